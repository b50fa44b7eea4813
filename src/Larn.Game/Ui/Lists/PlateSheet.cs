using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Views;

namespace Larn.Game.Ui.Lists;

/// <summary>Plates, two in a row, for so few that each can have a node of its own. 1192 wide for plates of 572.</summary>
public sealed class PlateSheet : Node
{
    private readonly Grid plates = new(2) { Spacing = Skin.Gap, Padding = (0, 24) };
    private readonly ScrollArea area;

    public PlateSheet()
    {
        area = new() { Sheet = plates };
        var bar = new ScrollBar(area) { AnchorMin = Anchors.BottomRight, AnchorMax = Anchors.TopRight, Pivot = Anchors.Right };
        Content = [area.Fill(0, 0, 32), new Node { Content = [bar] }.Fill(0, 24, 0, 24)];
    }

    /// <summary>In the place of those before, where the player has scrolled to.</summary>
    public void Show(IEnumerable<Node> shown)
    {
        Node[] next = [.. shown];
        plates.DestroyChildren();
        foreach (var plate in next) plates.Add(plate);
    }

    /// <summary>Brings the row with this plate to the top, as far as there is enough below it.</summary>
    public void ScrollTo(int plate)
    {
        var row = plate / 2 * (plates.Children[0].Height + Skin.Gap);
        area.Offset = new(0, Math.Clamp(row, 0, Math.Max(0, plates.Height - area.Height)));
    }
}
