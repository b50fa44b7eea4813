/*
 * Reads a member's look from a table row and puts it on a Member, as a changed copy that leaves
 * the given one as it was.
 */
using Larn.Content.Build;
using Larn.Content.Tables;
using SkiaSharp;

namespace Larn.Content.Art;

/// <summary>What a member wears, holds and does on a card.</summary>
public sealed record Wardrobe(Outfit Outfit, Detail Detail, SKColor? Cloth, SKColor? Trim, Hat Hat, Thing Thing, Pose Pose, Expression Face)
{
    public Member Dress(Member member) => member with
    {
        Outfit = Outfit, Detail = Detail, Cloth = Cloth, Trim = Trim, Hat = Hat, Thing = Thing, Pose = Pose, Face = Face,
    };

    public static Wardrobe Read(Row row) => new(row["outfit"].Of<Outfit>(), row["detail"].Of<Detail>(), Color(row["cloth"]), Color(row["trim"]),
        row["hat"].Or(Hat.None), row["thing"].Or(Thing.Microphone), row["pose"].Of<Pose>(), row["expression"].Of<Expression>());

    /// <summary>
    /// An empty cell gives null, meaning no colour is set, and never reaches the parser.
    /// </summary>
    private static SKColor? Color(Word cell) => cell.Text == "" ? null : cell.To(SKColor.Parse);
}
