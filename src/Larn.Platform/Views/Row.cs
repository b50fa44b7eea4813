namespace Larn.Platform.Views;

/// <summary>Nodes side by side, from the left, centred on one line.</summary>
public class Row : Line
{
    public Row() : base(isUpright: false)
    {
        Align = Anchors.Left;
    }
}
