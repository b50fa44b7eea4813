/*
 * Shows the words of a story and who says them. StoryPlay calls Say for a new text, raises Shown
 * as the characters appear, and sets IsWaiting once the text is whole. Say opens the window if it
 * is closed, and Hide closes it; isOpen keeps either from starting its fade twice. Position is
 * given by the middle of the window, with Y growing upwards.
 */
using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Animation;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using SkiaSharp;

namespace Larn.Game.Story;

/// <summary>The speaker's name on a ribbon, her words below, and a sign that waits for the finger.</summary>
public sealed class StoryWindow : Node
{
    private const float ShakeSeconds = 0.5f;

    private readonly Node ribbon, sign;
    private readonly Label name = new("", Skin.Title.In(Skin.White)) { Align = TextAlign.Centre };
    private readonly Label words = new("", Skin.Body with { Size = 28 }) { FromTop = true, Wraps = true, IsMarked = true, Pitch = 1.57f };
    private bool isOpen;

    public StoryWindow()
    {
        Size = new(1232, 184);
        Alpha = 0;
        Touchable = false;
        FadesAsOne = true;
        ribbon = new Painted(new NamePlate()) { Content = [name] };
        sign = new Painted(new NextSign());
        Content = [new Painted(new PanelShape(Skin.PanelRadius, 0.45f)).Fill(), ribbon, words.At(72, 42, 1060, 136), sign.At(1160, 120, 40, 40)];
    }

    /// <summary>The text is whole and waits for the player.</summary>
    public bool IsWaiting
    {
        set => sign.Active = value;
    }

    /// <summary>Characters to be seen; those beyond the text's end don't matter.</summary>
    public int Shown
    {
        set => words.VisibleCharacters = value;
    }

    /// <summary>
    /// Clears what the former text left behind, so that the new one starts unseen and without the
    /// sign. An empty speaker hides the ribbon.
    /// </summary>
    public void Say(string speaker, string text)
    {
        Open();
        words.Text = text;
        Shown = 0;
        IsWaiting = false;
        ribbon.Active = speaker != "";
        name.Text = speaker;
        // The name must be set before it is measured. A name 150 wide gives a ribbon of 246; one
        // of 90 would give 186 and is raised to 200.
        var width = MathF.Max(200, MathF.Round(name.TextSize.X) + 96);
        ribbon.At(40, -32, width, 56);
        name.At(0, 0, width - 16, 56);
    }

    public void Hide()
    {
        if (!isOpen) return;
        // Set at once and not after the fade, so that a Say during the fade opens the window
        // again.
        isOpen = false;
        this.FadeTo(0, Skin.OutSeconds);
    }

    /// <summary>
    /// Nine half swings in half a second, shrinking from 14 to 0, so the window ends in the middle
    /// by itself.
    /// </summary>
    public void Shake() => this.Tween("shake", ShakeSeconds, t => X = Stage.Width / 2 + 14 * (1 - t) * MathF.Sin(t * 9 * MathF.PI), Ease.Linear);

    /// <summary>
    /// Needed when the player goes on early: killing the tween alone would leave the window off the
    /// middle.
    /// </summary>
    public void StopShake()
    {
        Stage.Tweens.Kill(this, "shake");
        X = Stage.Width / 2;
    }

    private void Open()
    {
        if (isOpen) return;
        isOpen = true;
        // The resting place, -512 - 92 = -604, repeats the top of 512 at which StoryPlay puts the
        // window; change both together. The window rises to it from SlideIn below.
        var y = -512 - Height / 2;
        this.Tween("open", Skin.InSeconds, t => Y = y - Skin.SlideIn * (1 - t));
        this.FadeTo(1, Skin.InSeconds);
    }

    /// <summary>
    /// Swings by 4 around the middle of the sign, -(120 + 20), as placed in the constructor. The
    /// remainder is taken before the cast to float, so that the swing stays smooth when the time
    /// grows large.
    /// </summary>
    protected override void LateUpdate() => sign.Y = -140 + 4 * MathF.Sin((float)(Stage.Time.Now / 0.8 % 1) * MathF.Tau);

    private sealed record NamePlate : Painting
    {
        private const float Lean = 18;

        public override void Paint(SKCanvas canvas, SKRect area)
        {
            // Leaves room on the right for the lean and for the gold strip, which ends at end +
            // 14, within the 16 kept free.
            var end = area.Right - Lean - 16;
            // The same shape twice: a soft shadow 4 lower, then the face over it.
            Face(Brush.Soft(Skin.Ink.Fade(0.4f), 10), 4);
            Face(Brush.Across(area, Skin.Rgb(0xF94B7D), Skin.RoseLight), 0);
            canvas.Slant(Brush.Fill(Skin.White.Fade(0.16f)), end - 58, 24, area.Top, area.Bottom, Lean);
            canvas.Slant(Brush.Fill(Skin.White.Fade(0.16f)), end - 26, 8, area.Top, area.Bottom, Lean);
            canvas.Slant(Brush.Fill(Skin.Gold), end + 6, 8, area.Top, area.Bottom, Lean);

            void Face(SKPaint paint, float drop) => canvas.Slant(paint, area.Left, end - area.Left, area.Top + drop, area.Bottom + drop, Lean);
        }
    }

    private sealed record NextSign : Painting
    {
        public override float Bleed => 8;

        public override void Paint(SKCanvas canvas, SKRect area)
        {
            canvas.Shadow(area, area.Width / 2, 3, 8, 0.28f);
            canvas.Pill(area, Brush.Down(area, Skin.RoseLight, Skin.RoseFoot));
            Icon.Down.Paint(canvas, area.MidX, area.MidY + 1, area.Width * 0.56f, Brush.Fill(Skin.White));
        }
    }
}
