/*
 * One row of the file lists, with picture, names, size and a button. The constructor builds the
 * views once and Show fills them, so the same row can be given one file after another. It has to
 * be shown a file before the button is pressed, since the button hands on whatever file the row
 * holds then. The picture is the file's card or, without one, the song's jacket, which arrives
 * later.
 */
using Larn.Game.Cards;
using Larn.Game.Net;
using Larn.Game.Ui;
using Larn.Game.Ui.Kit;
using Larn.Game.Ui.Lists;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using Larn.Protocol.Cards;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Menu.Files;

/// <summary>A file with its weight, to be fetched or dropped.</summary>
internal sealed class FileRow : Node
{
    public const float RowHeight = 96;

    private readonly CardCell card = new(76) { Touchable = false };
    private readonly Image jacket = new();
    private readonly Node window;
    private readonly Badge kind = new("", Skin.Violet);
    private readonly Label title = new("", Skin.Heading), about = new("", Skin.Small), place = new("", Skin.Note);
    private readonly Label size = new("", Skin.Strong) { Align = TextAlign.Right };
    private readonly Button button;
    /// <summary>
    /// Null until the first Show. The button reads it when pressed, not when built, so it acts on
    /// the file now in the row.
    /// </summary>
    private OptionalFile? file;

    /// <param name="pressed">The player wants to fetch or drop the file.</param>
    public FileRow(Action<OptionalFile> pressed)
    {
        window = new Node { Clip = true, ClipRadius = 10, Content = [jacket.Fill()] };
        button = new Button("", ButtonKind.Secondary) { Clicked = () => pressed(file!) };
        Content =
        [
            new Painted(new RowFace()).Fill(), card.At(12, 10), window.At(12, 10, 76, 76),
            new Row { Spacing = 12, Content = [kind, title] }.At(108, 8, 700, 34), about.At(108, 42, 700, 26), place.At(108, 67, 700, 22),
            new Node
            {
                Anchor = Anchors.Right, Pivot = Anchors.Right, Size = new(344, RowHeight),
                Content = [size.At(0, 0, 132, RowHeight), button.At(156, 26, 172, 44)],
            },
        ];
    }

    public void Show(OptionalFile shown)
    {
        file = shown;
        (title.Text, about.Text, place.Text) = (shown.Title, shown.About, shown.Place);
        (kind.Active, kind.Text) = shown.Kind switch
        {
            EResourceType.FocusMovie => (true, Texts["FilmFocus"]),
            EResourceType.LiveBg or EResourceType.OtherMovie => (true, Texts["FilmUsual"]),
            _ => (false, ""),
        };
        // Weight counts a megabyte as 1,000,000 bytes, so 25,400,000 bytes show as 25.4.
        size.Text = Weight(GameDownloads.SizeOf(shown.Kind, shown.Id));
        // Asked once, so that the button's text and the colour of the size agree: dark with Delete
        // when the file is here, pale with Download when it isn't.
        var isHere = shown.IsHere;
        button.Text = Texts[isHere ? "FilesDelete" : "MovieDownload"];
        size.Style = Skin.Strong.In(isHere ? Skin.Ink : Skin.Mist);
        // Either the card or the window is in use, as both lie in the same place. A file without a
        // card empties the cell, and the jacket takes over.
        card.Card = shown.Card is { } master ? ListedCard.Of(master.Make(Tables), ECardMarks.None, ECardValue.None) : null;
        window.Active = shown.Card == null;
        if (window.Active) ShowJacket(shown);
    }

    /// <summary>In millions of bytes.</summary>
    public static string Weight(long bytes) => $"{bytes / 1e6:N1} MB";

    private void ShowJacket(OptionalFile shown)
    {
        // Cleared first, or the row would show the jacket of its former file until the new one is
        // loaded.
        jacket.Picture = null;
        this.WhenLoaded(Downloads.GetPicture(EResourceType.Jacket, shown.JacketId), picture =>
        {
            // By now the row may hold another file, and a late picture must not land on it.
            // Records compare by value, so an equal file made anew still gets its picture.
            if (file == shown) jacket.Picture = picture;
        });
    }
}
