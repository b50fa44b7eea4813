using Larn.Content.Art;

namespace Larn.Content.Pictures;

/// <summary>All members and their cards, and the letters to write their names with.</summary>
public sealed class Cast(string root)
{
    public const string Folder = "content/members";

    public IReadOnlyDictionary<int, Member> Members { get; } = Member.Load(Path.Combine(root, Folder, "members.json"))
        .ToDictionary(member => member.Id);
    public IReadOnlyDictionary<int, Card> Cards { get; } = Card.Load(Path.Combine(root, Folder, "cards.csv")).ToDictionary(card => card.Id);
    public IEnumerable<IGrouping<Group, Member>> Groups => Members.Values.GroupBy(member => member.Group);
    public Lettering Lettering { get; } = new(Path.Combine(root, "content/fonts"));

    public Member Dressed(int card) => Cards[card].Dress(Members[Cards[card].Member]);
}
