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

    public static Wardrobe Read(Row row) => new(Enum.Parse<Outfit>(row["outfit"]), Enum.Parse<Detail>(row["detail"]), Color(row["cloth"]),
        Color(row["trim"]),
        row["hat"] == "" ? Hat.None : Enum.Parse<Hat>(row["hat"]), row["thing"] == "" ? Thing.Microphone : Enum.Parse<Thing>(row["thing"]),
        Enum.Parse<Pose>(row["pose"]), Enum.Parse<Expression>(row["expression"]));

    private static SKColor? Color(string cell) => cell == "" ? null : SKColor.Parse(cell);
}
