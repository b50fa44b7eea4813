namespace Larn.Platform.Views;

/// <summary>Room kept free inside the edges: <c>24</c> on all sides, <c>(24, 16)</c> beside and above, or each side by itself.</summary>
public readonly record struct Padding(float Left, float Top, float Right, float Bottom)
{
    public static implicit operator Padding(float all) => new(all, all, all, all);
    public static implicit operator Padding((float Beside, float Above) pair) => new(pair.Beside, pair.Above, pair.Beside, pair.Above);
}
