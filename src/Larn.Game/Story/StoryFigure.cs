using System.Numerics;
using Larn.Game.Ui;
using Larn.Platform;
using Larn.Platform.Animation;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using SkiaSharp;

namespace Larn.Game.Story;

/// <summary>
/// A member in a story, down to the stage's lower edge. The one who speaks lifts her head and breathes; the others stand back
/// in the shade.
/// </summary>
public sealed class StoryFigure : Node
{
    public const float FadeSeconds = 10f / 60;

    private const float Enlarged = 1.1f, UsualWidth = 660, UsualHeight = 716, BreathSeconds = 3, Breath = 0.003f, Nod = 10;

    private readonly Painted bright, dark;
    private float light, nod;

    public StoryFigure(Picture? picture, bool isLit)
    {
        Pivot = Anchors.Top;
        Size = new(UsualWidth, UsualHeight);
        Touchable = false;
        FadesAsOne = true;
        dark = Add(new Painted(picture == null ? null : new Look(picture, false)) { Size = Size });
        bright = Add(new Painted(picture == null ? null : new Look(picture, true)) { Size = Size });
        SetLight(isLit ? 1 : 0);
    }

    public bool IsLit
    {
        set
        {
            var (from, to) = (light, value ? 1 : 0);
            if (from != to) this.Tween("light", Skin.SlideSeconds, t => SetLight(Ease.Mix(from, to, t)));
        }
    }

    public void Speak() => this.Tween("nod", 0.3f, t => nod = Nod * MathF.Sin(t * MathF.PI), Ease.Linear);

    private void SetLight(float part)
    {
        (light, bright.Alpha) = (part, part);
        dark.Active = part < 1;
    }

    protected override void LateUpdate()
    {
        // Whoever stands still is drawn pixel by pixel, which is much cheaper.
        var breath = light < 1 ? 0 : Breath * MathF.Sin((float)(Stage.Time.Now / BreathSeconds % 1) * MathF.Tau);
        bright.Scale = new Vector2(1, 1 + breath);
        bright.Y = dark.Y = nod;
    }

    /// <summary>Her picture in the size and light in which it is shown.</summary>
    private sealed record Look(Picture Picture, bool IsLit) : Painting
    {
        public override float Bleed => 0;

        public override void Paint(SKCanvas canvas, SKRect area)
        {
            using var paint = new SKPaint();
            if (!IsLit) paint.ColorFilter = SKColorFilter.CreateBlendMode(new SKColor(216, 211, 246), SKBlendMode.Modulate);
            var part = Picture.Part with { Bottom = Picture.Part.Top + area.Height / Enlarged };
            canvas.DrawImage(Picture.Image, part, area, new SKSamplingOptions(SKFilterMode.Linear), paint);
        }
    }
}
