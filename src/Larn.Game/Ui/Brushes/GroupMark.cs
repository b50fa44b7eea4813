/*
 * Paints a group's icon in white on a round face in the group's colour.
 */
using Larn.Protocol.Definitions;
using SkiaSharp;

namespace Larn.Game.Ui.Brushes;

/// <summary>A group's sign in white on its colour.</summary>
internal sealed record GroupMark(LarnDefines.EBelonging Group) : Mark
{
    public override void Paint(SKCanvas canvas, float x, float y, float radius)
    {
        Face(canvas, x, y, radius, Skin.ColorOf(Group));
        // At a radius of 20 the icon's size is 27 for Tirel and 23 for the others; Larn's also
        // sits 0.8 lower.
        var size = radius * (Group == LarnDefines.EBelonging.Tirel ? 1.35f : 1.15f);
        SignOf(Group).Paint(canvas, x, y + (Group == LarnDefines.EBelonging.Larn ? radius * 0.04f : 0), size, Brush.Fill(Skin.White));
    }

    /// <summary>
    /// Any group not named here gets the jewel, so an unknown value still paints.
    /// </summary>
    public static Icon SignOf(LarnDefines.EBelonging group) => group switch
    {
        LarnDefines.EBelonging.Larn => Icon.Heart,
        LarnDefines.EBelonging.Pavon => Icon.Leaf,
        LarnDefines.EBelonging.Tirel => Icon.Spark,
        LarnDefines.EBelonging.Govan => Icon.Crown,
        _ => Icon.Jewel,
    };
}
