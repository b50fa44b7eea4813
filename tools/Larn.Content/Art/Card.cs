using Larn.Content.Tables;

namespace Larn.Content.Art;

/// <summary>One row of cards.csv: a member in the clothes, pose and mood of one moment, and the scene around her.</summary>
/// <param name="Scene">One of the visions, or a place and its hour.</param>
public sealed record Card(int Id, int Member, Rarity Rarity, Attribute Attribute, string Title, Wardrobe Wardrobe, string Scene, Frame Frame)
{
    public static Card[] Load(string file) => [.. Rows.Read(file).Select(Read)];

    /// <summary>The member dressed for the card.</summary>
    public Member Dress(Member member) => Wardrobe.Dress(member);

    private static Card Read(Row row) => new(row.Id, int.Parse(row["member"]), Enum.Parse<Rarity>(row["rarity"]),
        Enum.Parse<Attribute>(row["attribute"]),
        row["title"], Wardrobe.Read(row), row["scene"], Frame.Read(row["frame"]));
}
