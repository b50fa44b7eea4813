using Larn.Content.Tables;

namespace Larn.Content.Art;

/// <summary>One row of cards.csv: a member in the clothes, pose and mood of one moment, and the scene around her.</summary>
/// <param name="Scene">One of the visions, or a place and its hour.</param>
public sealed record Card(int Id, int Member, Rarity Rarity, Attribute Attribute, string Title, Wardrobe Wardrobe, string Scene, Frame Frame)
{
    public static IReadOnlyDictionary<int, Card> Load(string file, IReadOnlyDictionary<int, Member> members) =>
        Rows.Read(file).Select(row => Read(row, members)).ToDictionary(card => card.Id);

    /// <summary>The member dressed for the card.</summary>
    public Member Dress(Member member) => Wardrobe.Dress(member);

    private static Card Read(Row row, IReadOnlyDictionary<int, Member> members) => new(
        row.Id, row["member"].In(members).Id, row["rarity"].Of<Rarity>(), row["attribute"].Of<Attribute>(), row["title"].Text, Wardrobe.Read(row),
        row["scene"].Checked(scene => CardPicture.SceneOf(scene, row.Id)), row["frame"].To(Frame.Read));
}
