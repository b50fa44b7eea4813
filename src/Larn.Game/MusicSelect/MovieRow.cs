/*
 * Draws one movie of the list in MovieDialog and passes clicks on through events that carry the
 * movie last shown. The list binds a row by calling Show, which sets every part that varies, so
 * nothing of an earlier movie stays behind. ShowFile refreshes the button alone, as after a
 * download.
 */
using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;

namespace Larn.Game.MusicSelect;

/// <summary>A movie to choose; under a cover when the player doesn't have it, with the way to the cards that bring it.</summary>
internal sealed class MovieRow : Node
{
    public const float RowHeight = 112;

    private readonly Label title = new("", Skin.Heading), performance = new("", Skin.Small), place = new("", Skin.Note);
    private readonly Badge kind = new("", Skin.Violet), isNew = new();
    private readonly Painted ring = new(new RingShape());
    private readonly Button choose, cards;
    private readonly Node cover = new Painted(new Plain(Skin.Cream.Fade(0.55f), Skin.TileRadius));

    public MovieRow()
    {
        choose = new Button { Clicked = () => Chosen?.Invoke(Movie) };
        cards = new Button(Texts["MovieCards"], ButtonKind.Secondary, Icon.Card) { Clicked = () => CardsAsked?.Invoke(Movie) };
        // Order is depth: the cover lies over ring and texts but under both buttons. These share
        // one place, and Show activates just one of them.
        Content =
        [
            new Painted(new Plain(Skin.Well, Skin.TileRadius)).Fill(), ring.Fill(),
            new Row { Spacing = 12, Content = [kind, title] }.At(20, 12, 548, 36), isNew.Around(740, 8),
            performance.At(20, 50, 548, 26), place.At(20, 78, 548, 22), cover.Fill(), choose.At(584, 32, 168, 48), cards.At(584, 32, 168, 48),
        ];
    }

    public event Action<SongMovie>? Chosen, CardsAsked;

    public Node Choice => choose;

    /// <summary>
    /// Starts with an empty movie, so that it is never null before the first Show.
    /// </summary>
    public SongMovie Movie { get; private set; } = new(new(MovieKind.Normal, 0), "", "", "", "");

    public void Show(SongMovie movie, bool isChosen, bool isMarkedNew)
    {
        Movie = movie;
        (title.Text, performance.Text, place.Text) = (movie.Title, movie.Performance, $"{movie.Date}　{movie.Location}");
        // Other movies get the same badge text as the song's own; only Focus differs.
        kind.Text = Texts[movie.Choice.Kind == MovieKind.Focus ? "FilmFocus" : "FilmUsual"];
        (ring.Active, isNew.Active) = (isChosen, isMarkedNew);
        (cover.Active, cards.Active, choose.Active) = (!movie.IsOwned, !movie.IsOwned, movie.IsOwned);
        ShowFile();
    }

    public void ShowFile()
    {
        var isHere = Movie.Choice.IsHere();
        choose.Text = Texts[isHere ? "MovieChoose" : "MovieDownload"];
        choose.Kind = isHere ? ButtonKind.Primary : ButtonKind.Secondary;
    }

    private sealed record RingShape : Painting
    {
        public override float Bleed => 1;

        /// <summary>
        /// The stroke is 4 wide and centred on its path, so an inset of 2 puts its outer edge on
        /// the row's edge. Taking 2 off the radius keeps the corners in line with the tile.
        /// </summary>
        public override void Paint(SkiaSharp.SKCanvas canvas, SkiaSharp.SKRect area) =>
            canvas.Round(area.Inset(2), Skin.TileRadius - 2, Brush.Stroke(Skin.Rose, 4));
    }
}
