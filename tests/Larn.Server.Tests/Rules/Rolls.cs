namespace Larn.Server.Tests.Rules;

/// <summary>Chance that falls as a test wants it: each number in turn, then the lowest for ever.</summary>
public sealed class Rolls(params int[] numbers) : Random
{
    private readonly Queue<int> left = new(numbers);

    public override int Next(int maxValue) => Math.Min(left.TryDequeue(out var number) ? number : 0, maxValue - 1);
    public override double NextDouble() => 0;
    public override int Next(int minValue, int maxValue) => minValue + Next(maxValue - minValue);
}
