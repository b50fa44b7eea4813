namespace Larn.Platform.Animation;

/// <summary>Courses from 0 to 1.</summary>
public static class Ease
{
    public static float Linear(float t) => t;
    public static float InCubic(float t) => t * t * t;
    public static float OutQuad(float t) => 1 - (1 - t) * (1 - t);
    public static float OutCubic(float t) => 1 - MathF.Pow(1 - t, 3);
    public static float OutQuint(float t) => 1 - MathF.Pow(1 - t, 5);
    public static float InOutSine(float t) => (1 - MathF.Cos(t * MathF.PI)) / 2;
    public static float OutBack(float t) => 1 + 2.7f * MathF.Pow(t - 1, 3) + 1.7f * MathF.Pow(t - 1, 2);

    /// <summary>The course of a part of the way: 0 before it begins, 1 after its end.</summary>
    public static float Part(float t, float from, float to) => Math.Clamp((t - from) / (to - from), 0, 1);

    public static float Mix(float from, float to, float t) => from + (to - from) * t;
}
