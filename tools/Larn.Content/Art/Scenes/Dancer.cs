using SkiaSharp;

namespace Larn.Content.Art.Scenes;

/// <summary>A member who dances in eight beats: a new pose every second beat, a bounce on each.</summary>
public sealed class Dancer : IDisposable
{
    public const int Beats = 8;

    private static readonly (Pose Pose, Expression Face)[] Steps =
        [(Pose.Microphone, Expression.Smile), (Pose.Wave, Expression.Laugh), (Pose.Microphone, Expression.Smile), (Pose.Peace, Expression.Wink)];

    private readonly SKImage[] pictures;

    /// <summary>The poses are drawn once; a film only moves them.</summary>
    public Dancer(Member member) => pictures = [.. Steps.Select(step => Studio.Standing(member with { Pose = step.Pose }, step.Face))];

    public void Dispose()
    {
        foreach (var picture in pictures) picture.Dispose();
    }

    /// <param name="phase">From 0 to 1 through the eight beats.</param>
    public void Draw(Pen pen, float phase, float x, float foot, float size)
    {
        var beat = phase * Beats;
        var hop = MathF.Abs(MathF.Sin(MathF.PI * beat));
        var landing = MathF.Pow(1 - hop, 4);
        var (step, into) = ((int)(beat / 2) % Steps.Length, beat % 2);
        var pop = 1 + 0.06f * MathF.Exp(-into * 9);
        pen.With(SKMatrix.CreateTranslation(x, foot - 22 * hop * size), () =>
            pen.With(SKMatrix.CreateRotationDegrees(3.2f * MathF.Sin(MathF.PI * beat / 2)), () =>
        {
            pen.Canvas.Scale(size * pop * (1 + 0.02f * landing), size * pop * (1 - 0.025f * landing));
            pen.Canvas.DrawImage(pictures[step], -300, -880, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        }));
    }
}
