/*
 * Counts three steps of 0.7 seconds, 2.1 in all, showing a digit within a shrinking ring. Play
 * resets the clock and switches the node on, Update advances it by frame time and poses the digit,
 * and Draw derives the ring from the same time. Play ends by switching the node off.
 */
using Larn.Game.Rhythm.Displays;
using Larn.Game.Ui;
using Larn.Platform;
using Larn.Platform.Animation;
using Larn.Platform.Drawing;
using Larn.Platform.Routines;
using Larn.Platform.Views;
using SkiaSharp;

namespace Larn.Game.Live.Captions;

/// <summary>Three, two, one, in a ring that runs out.</summary>
public sealed class CountDown : Node
{
    private const float StepSeconds = 0.7f, Radius = 64;
    private const int From = 3;

    private readonly Painted digit = new() { Size = new(120, 120) };
    private readonly SKPaint line = new() { IsAntialias = true, IsStroke = true, StrokeCap = SKStrokeCap.Round };
    private float time;

    public CountDown()
    {
        Touchable = false;
        Active = false;
        // Above the horizon, where neither notes nor the combo are.
        (Y, Scale) = (306, new(0.68f));
        Add(digit);
        Own(line);
    }

    public IEnumerable<Wait?> Play()
    {
        (time, Active) = (0, true);
        yield return Wait.Until(() => time >= From * StepSeconds);
        Active = false;
    }

    protected override void Update()
    {
        time += Stage.FrameSeconds;
        var part = time / StepSeconds % 1;
        // At 0.9 seconds the quotient is 1.28, so the digit is 3 - 1 = 2. The last frame can reach
        // a quotient of 3, and Max keeps it from showing 0.
        digit.Look = new WordShape($"{Math.Max(1, From - (int)(time / StepSeconds))}", 88, Skin.White, Skin.Rgb(0xFFC4D8), Skin.RoseDeep, 6);
        digit.Scale = new(Ease.Mix(1.5f, 1, Ease.OutQuint(Ease.Part(part, 0, 0.45f))));
        digit.Alpha = Ease.Part(part, 0, 0.12f) * (1 - Ease.Part(part, 0.85f, 1));
    }

    protected override void Draw(Painter painter)
    {
        painter.Canvas.DrawCircle(0, 0, Radius + 10, painter.Tinted(Skin.Night.Fade(0.88f)));
        Ring(painter, Skin.White.Fade(0.2f), 360);
        // The arc starts at the top and shrinks with the whole count, not with each step: 180
        // degrees remain at 1.05 seconds.
        Ring(painter, Skin.Rose, 360 * (1 - time / (From * StepSeconds)));
    }

    private void Ring(Painter painter, SKColor color, float sweep)
    {
        (line.StrokeWidth, line.Color) = (7, color.Fade(painter.Alpha));
        painter.Canvas.DrawArc(new(-Radius, -Radius, Radius, Radius), -90, sweep, false, line);
    }
}
