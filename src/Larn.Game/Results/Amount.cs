using Larn.Platform.Drawing;
using Larn.Platform.Views;

namespace Larn.Game.Results;

/// <summary>A number at the right end of its place.</summary>
internal sealed class Amount : Label
{
    private readonly string sign;

    /// <param name="sign">Stands before it, as the plus of a gain.</param>
    public Amount(TextStyle style, double value = 0, string sign = "") : base("", style)
    {
        this.sign = sign;
        Align = TextAlign.Right;
        Value = value;
    }

    /// <summary>On its way it shows whole numbers only.</summary>
    public double Value
    {
        set => Text = $"{sign}{(int)value:N0}";
    }
}
