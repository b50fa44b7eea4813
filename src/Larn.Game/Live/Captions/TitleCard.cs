/*
 * Builds the song's title card from the play context and an optional jacket picture, and animates
 * it through the poses that Telop asks for. Pose places ribbon, jacket and words from two numbers:
 * how far the entrance has come and how far the ribbon is open. Entering moves the first with the
 * second at 1, and leaving does the reverse while Telop fades the whole card.
 */
using Larn.Game.Rhythm;
using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Animation;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using SkiaSharp;

namespace Larn.Game.Live.Captions;

/// <summary>The card that names the song before it begins. Its jacket comes from the left, its words from the right.</summary>
public sealed class TitleCard : Telop
{
    private const float JacketSize = 280, Slide = 90;

    private readonly Node ribbon, jacket, words;

    public TitleCard(PlayContext context, Picture? picture) : base(enterSeconds: 0.6f, exitSeconds: 0.3f)
    {
        Fill();
        var music = context.MusicMaster;
        Content =
        [
            ribbon = new Painted(new RibbonShape()) { Size = new(Stage.Width, 248) },
            words = new Node
            {
                Content =
                [
                    Signs(context),
                    Line(
                        context.LiveMode == ELiveMode.TestLive ? Texts.Filled("TestLiveTitle", ("Song", music.MusicName)) : music.MusicName,
                        Skin.OnPicture(56), 22),
                    Line(music.MusicSubName, Skin.OnPicture(24).In(Skin.GoldLight), -28),
                    Line(
                        Texts.Filled("SongMakers", ("Lyricist", music.Lyricist), ("Composer", music.Composer)),
                        Skin.OnPicture(20).In(Skin.Rgb(0xE4D8F5)), -72),
                ],
            },
            jacket = new Node { Size = new(JacketSize + 12), Rotation = 4, Active = picture != null, Content = [new Panel(), Window(picture)] },
        ];
        // The panel covers all 292 units of the jacket and the window is inset by 6 on each side,
        // which leaves the picture its 280.
        jacket.Children[0].Fill();
        // Starts with the ribbon closed and the jacket and words transparent.
        Pose(0, 0);
    }

    /// <summary>How hard the live is and which cards it favours; a movie alone has neither.</summary>
    private static Node Signs(PlayContext context)
    {
        var signs = new Node { Position = new(0, 84), Active = context.LiveMode != ELiveMode.Mv };
        var pill = signs.Add(new DifficultyPill(context.Difficulty.ToGame()) { Pivot = Anchors.Left });
        // Placed from the pill's measured width, so it follows however long the difficulty's name
        // is.
        signs.Add(new Painted(Mark.Of(context.LiveMaster.Attribute)) { Size = new(44), X = pill.Width + 34 });
        return signs;
    }

    private static Label Line(string text, TextStyle style, float y) => new(text, style) { Pivot = Anchors.Left, Size = new(550, 72), Y = y };

    private static Node Window(Picture? picture)
    {
        // The radius shrinks by the same 6 as the inset, so the picture's corners run parallel to
        // the panel's.
        var window = new Node { Clip = true, ClipRadius = Skin.PanelRadius - 6 }.Fill(6, 6, 6, 6);
        window.Add(new Image { Picture = picture }).Fill();
        return window;
    }

    protected override void EnterPose(float t) => Pose(t, 1);

    protected override void ExitPose(float t)
    {
        base.ExitPose(t);
        // Jacket and words stay where they came to rest; only the ribbon closes, slowly at first:
        // at t = 0.5 it is still 0.875 open.
        Pose(1, 1 - Ease.InCubic(t));
    }

    private void Pose(float t, float open)
    {
        ribbon.Scale = new(1, Ease.OutQuint(Ease.Part(t, 0, 0.5f)) * open);
        // Staggered: of the 0.6 seconds, the jacket takes 0.06 to 0.48 and the words 0.15 to 0.6.
        var (first, second) = (Ease.OutQuint(Ease.Part(t, 0.1f, 0.8f)), Ease.OutQuint(Ease.Part(t, 0.25f, 1)));
        // With a jacket its centre rests at -470 + 140 = -330 and the words begin at -470 + 280 +
        // 56 = -134. Without one the words begin at -340, which keeps the card balanced.
        var left = jacket.Active ? -470 : -340;
        (jacket.Alpha, jacket.Position) = (first, new(left + JacketSize / 2 - Slide * (1 - first), 0));
        (words.Alpha, words.Position) = (second, new(left + (jacket.Active ? JacketSize + 56 : 0) + Slide * (1 - second), 0));
    }

    private sealed record RibbonShape : Painting
    {
        public override float Bleed => 0;

        public override void Paint(SKCanvas canvas, SKRect area)
        {
            canvas.Box(area, Brush.Across(area, Skin.Plum.Fade(0.92f), Skin.Violet.Fade(0.92f)));
            canvas.Beams(area, 0, area.Right - 215, Skin.Rose.Fade(0.85f));
            canvas.Beams(area, 0, area.Left - 60, Skin.White.Fade(0.08f));
            // The lower line starts 3 above the bottom edge, so both lie within the area; Bleed is
            // 0.
            foreach (var y in (float[])[area.Top, area.Bottom - 3]) canvas.Box(new(area.Left, y, area.Right, y + 3), Brush.Fill(Skin.RoseLight));
        }
    }
}
