/*
 * Draws one song's cover with its signs, and places it by its distance from the front. Show
 * decides what is on it and Stand where and how it appears; neither needs the other, so a jacket
 * can be moved often without loading anything. ShowFiles renews only the sign for missing files.
 * The same jacket is given other songs over time, which is why a picture that arrives late is
 * checked against the current song.
 */
using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Animation;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using SkiaSharp;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.MusicSelect;

/// <summary>A song's cover, as large and as light as its distance from the front allows.</summary>
internal sealed class Jacket : Node
{
    /// <summary>
    /// The distance between the front and its neighbour; JacketWheel also uses it to turn a drag or
    /// a tap into places.
    /// </summary>
    public const float Pitch = 196;

    private const float FrontSize = 336, NextSize = 240, LastSize = 160, Rim = 7;

    private readonly Image image = new();
    private readonly Node shade = new Painted(new Plain(Skin.Night)), words = new(), lockSign = new IconDisc(Icon.Lock, Skin.Plum, 96, hasRim: true);
    private readonly Label title = new("", Skin.OnPicture(28)), note = new("", Skin.OnPicture(18));
    private readonly Node missing = new IconDisc(Icon.Down, Skin.Violet, 44, hasRim: true);
    private readonly Badge isNew = new(), isEvent = new("EVENT", Skin.Violet);

    public Jacket()
    {
        Size = new(FrontSize + 2 * Rim);
        Touchable = false;
        words.Fill(Rim, Rim, Rim, Rim);
        words.Add(new Painted(new FootShade())).Fill();
        words.Add(title).At(24, 250, 288, 40);
        words.Add(note).At(24, 290, 288, 28);
        words.Add(missing).At(280, 286);
        // The frame lies over the picture and hides its corners, which is cheaper than cutting them off each frame.
        Content =
        [
            new Painted(new Plain(Skin.Violet)).Fill(Rim, Rim, Rim, Rim), image.Fill(Rim, Rim, Rim, Rim), words,
            shade.Fill(Rim, Rim, Rim, Rim), new Painted(new FrameShape()).Fill(), lockSign, isEvent.Around(40, 8), isNew.Around(FrontSize - 18, 8),
        ];
    }

    /// <summary>The one that is shown; the same again costs nothing.</summary>
    public Song? Song { get; private set; }

    public void Show(Song? song, SongTab tab, bool isOfEvent)
    {
        Active = song != null;
        if (song == null) return;
        (isNew.Active, isEvent.Active, lockSign.Active) =
            (song.IsNew(tab), isOfEvent || song.Live.LiveCategory == ELiveCategory.Event, song.IsLocked);
        image.Tint = song.IsLocked ? new(128, 128, 128) : SKColors.White;
        // The signs and the tint are set above this line, so a song that stays still shows a
        // changed lock or a changed tab, while its picture isn't loaded again.
        if (song.Id == Song?.Id) return;
        Song = song;
        // Must follow the change of Song, which it reads.
        ShowFiles();
        title.Text = song.Live.LiveName;
        note.Text = Tables.MusicMaster.Search(song.Live.MusicId)?.MusicSubName ?? "";
        // Takes the former song's cover away, so that it isn't seen under the new title while the
        // new one loads.
        image.Picture = null;
        image.WhenLoaded(Downloads.GetPicture(EResourceType.Jacket, song.Live.JacketId), picture =>
        {
            // The jacket may show another song by the time this picture comes; it is then dropped.
            if (Song == song) image.Picture = picture;
        });
    }

    /// <summary>Whether something has to be fetched before the song can be played.</summary>
    public void ShowFiles() => missing.Active = Song is { IsLocked: false } && !LivePreparation.IsHere(Song);

    /// <param name="away">Places from the front; to the left when negative.</param>
    /// <param name="reach">How far away a jacket can still be seen on its side.</param>
    public void Stand(float away, float reach)
    {
        var distance = MathF.Abs(away);
        // Full up to the reach and gone half a place beyond it: with a reach of 2, a distance of
        // 2.25 gives 0.5.
        Alpha = Math.Clamp((reach + 0.5f - distance) * 2, 0, 1);
        // The way is split in two: near covers the first place, far the next two. A distance of
        // 1.5 gives near 1 and far 0.5, hence a size of 200, an X of 246 and a shade of 0.32.
        var (near, far) = (Math.Min(distance, 1), Math.Clamp(distance - 1, 0, 2));
        Scale = new(Ease.Mix(Ease.Mix(FrontSize, NextSize, near), LastSize, Math.Min(far, 1)) / FrontSize);
        X = MathF.Sign(away) * (near * Pitch + far * 100);
        // The nearer jacket gets the higher order and so lies in front: 0 at the front, -10 one
        // place away.
        Order = -(int)MathF.Ceiling(distance * 10);
        shade.Alpha = 0.22f * near + 0.2f * far;
        // The words are gone at half a place, so only the jacket nearest the front shows its
        // title.
        words.Alpha = 1 - Math.Min(1, distance * 2);
    }

    private sealed record FrameShape : Painting
    {
        public override float Bleed => 40;

        public override void Paint(SKCanvas canvas, SKRect area)
        {
            // Cuts the picture's area out before anything is drawn; otherwise the white fill below
            // would cover the cover. The radius of 17 is the outer 24 less the rim of 7, which
            // keeps the rim even around the corners.
            using (var hole = new SKRoundRect(area.Inset(Rim), 17)) canvas.ClipRoundRect(hole, SKClipOperation.Difference, antialias: true);
            canvas.Round(area.Inset(-2), 26, Brush.Soft(Skin.Rgb(0xFFB9DC).Fade(0.5f), 36));
            canvas.Shadow(area, 24, 8, 20, 0.4f);
            canvas.Round(area, 24, Brush.Fill(Skin.White));
        }
    }

    private sealed record FootShade : Painting
    {
        public override float Bleed => 0;

        /// <summary>
        /// Darkens only the lowest 130, from clear to 0.8, so that the white words can be read on a
        /// bright cover.
        /// </summary>
        public override void Paint(SKCanvas canvas, SKRect area) =>
            canvas.Box(area, Brush.Along(new(0, area.Bottom - 130), new(0, area.Bottom), [Skin.Night.Fade(0), Skin.Night.Fade(0.8f)]));
    }
}
