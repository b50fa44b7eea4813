using Larn.Game.Core;
using Larn.Platform.Animation;
using Larn.Platform.Drawing;
using SkiaSharp;

namespace Larn.Game.Ui;

/// <summary>Covers the whole stage. Nothing behind it is touched from the start of a fade out to the end of the next fade in.</summary>
public sealed class FadeController : SingletonBehaviour<FadeController>
{
    public const float DefaultFadeSec = 0.125f;

    private readonly Queue<Action> waiting = [];
    private SKColor color;

    public FadeController()
    {
        Fill();
        Alpha = 0;
    }

    public bool IsFading { get; private set; }

    /// <summary>Nothing behind can be seen.</summary>
    public bool IsFade => Alpha == 1;

    public void OnTouchTarget() => Solid = true;

    public void FadeOut(SKColor color, float seconds = DefaultFadeSec, Action? finished = null) => Fade(color, 1, seconds, finished);
    public void FadeIn(SKColor color, float seconds = DefaultFadeSec, Action? finished = null) => Fade(color, 0, seconds, finished);

    /// <summary>Whoever asks for a fade while another runs gets it afterwards.</summary>
    private void Fade(SKColor next, float end, float seconds, Action? finished)
    {
        if (IsFading)
        {
            waiting.Enqueue(() => Fade(next, end, seconds, finished));
            return;
        }
        (IsFading, Solid, color) = (true, Solid || end > 0, next.WithAlpha(255));
        if (end == 0) Alpha = 1;
        this.FadeTo(end, seconds).Then(() =>
        {
            (IsFading, Solid) = (false, end > 0);
            finished?.Invoke();
            if (!IsFading && waiting.TryDequeue(out var fade)) fade();
        });
    }

    protected override void Draw(Painter painter) => painter.Fill(SKRect.Create(Size.X, Size.Y), color);
}
