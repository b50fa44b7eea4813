using Larn.Game.Core;
using Larn.Platform.Animation;
using Larn.Platform.Drawing;
using SkiaSharp;

namespace Larn.Game.Ui;

/// <summary>Covers the whole stage. Nothing behind it is touched from the start of a fade out to the end of the next fade in.</summary>
public sealed class FadeController : SingletonBehaviour<FadeController>
{
    public const float DefaultFadeSec = 0.125f;

    private SKColor color;
    private Action? finished;

    public FadeController()
    {
        Fill();
        Alpha = 0;
    }

    public bool IsFading { get; private set; }

    /// <summary>Nothing behind can be seen.</summary>
    public bool IsFade => Alpha == 1;

    public void OnTouchTarget() => Solid = true;

    public void FadeOut(SKColor color, float seconds = DefaultFadeSec, Action? finished = null)
    {
        if (!IsFading) Solid = true;
        Fade(color, 0, 1, seconds, finished);
    }

    public void FadeIn(SKColor color, float seconds = DefaultFadeSec, Action? finished = null) => Fade(color, 1, 0, seconds, finished);

    /// <summary>A fade that is running goes on; who asks for another is called back at its end.</summary>
    private void Fade(SKColor to, float from, float end, float seconds, Action? done)
    {
        finished += done;
        if (IsFading) return;
        IsFading = true;
        color = to.WithAlpha(255);
        Alpha = from;
        this.FadeTo(end, seconds).Then(() =>
        {
            IsFading = false;
            Solid = end > 0;
            var callbacks = finished;
            finished = null;
            callbacks?.Invoke();
        });
    }

    protected override void Draw(Painter painter) => painter.Fill(SKRect.Create(Size.X, Size.Y), color);
}
