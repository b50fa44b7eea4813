using Larn.Platform;
using Larn.Platform.Animation;
using Larn.Platform.Drawing;
using SkiaSharp;

namespace Larn.Game.Ui;

/// <summary>Covers the whole stage. Nothing behind it is touched from the start of a fade out to the end of the next fade in.</summary>
public sealed class FadeController : Node
{
    public const float DefaultFadeSec = 0.125f;

    private SKColor color;
    private Task running = Task.CompletedTask;

    public FadeController()
    {
        Fill();
        Alpha = 0;
    }

    public bool IsFading => !running.IsCompleted;

    /// <summary>Nothing behind can be seen.</summary>
    public bool IsFade => Alpha == 1;

    public void OnTouchTarget() => Solid = true;

    /// <summary>Covers the stage. Whoever asks for a fade while another runs gets it afterwards.</summary>
    public Task FadeOut(SKColor color, float seconds = DefaultFadeSec) => running = Follow(running, color, 1, seconds);

    /// <summary>Uncovers the stage.</summary>
    public Task FadeIn(SKColor color, float seconds = DefaultFadeSec) => running = Follow(running, color, 0, seconds);

    /// <summary>Until no fade runs or waits.</summary>
    public async Task Finish()
    {
        while (IsFading) await running;
    }

    private async Task Follow(Task before, SKColor next, float end, float seconds)
    {
        await before;
        Solid |= end > 0;
        color = next.WithAlpha(255);
        if (end == 0) Alpha = 1;
        var over = new TaskCompletionSource();
        this.FadeTo(end, seconds).Then(over.SetResult);
        await over.Task;
        Solid = end > 0;
    }

    protected override void Draw(Painter painter) => painter.Fill(SKRect.Create(Size.X, Size.Y), color);
}
