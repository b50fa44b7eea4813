using Larn.Content.Art;
using Larn.Content.Build;

namespace Larn.Content.Pictures;

/// <summary>All members and their cards, and the letters to write their names with.</summary>
public sealed class Cast
{
    public const string Folder = "content/members";

    public IReadOnlyDictionary<int, Member> Members { get; }
    public IReadOnlyDictionary<int, Card> Cards { get; }
    public IEnumerable<IGrouping<Group, Member>> Groups => Members.Values.GroupBy(member => member.Group);
    public Lettering Lettering { get; }

    public Cast(string root)
    {
        Members = Member.Load(Path.Combine(root, Folder, "members.json"));
        Cards = Card.Load(Path.Combine(root, Folder, "cards.csv"), Members);
        Lettering = new(Path.Combine(root, "content/fonts"));
    }

    /// <summary>It shows her on a day off.</summary>
    public Card FirstCardOf(int member) => Cards.Values.First(card => card.Member == member);

    public Member Dressed(Card card) => card.Dress(Members[card.Member]);

    /// <summary>As a card shows her: "602", or with other clothes and hat: "602 Coat KnitCap".</summary>
    public Member Dressed(Word cell) => cell.Split(' ') is [var card, var outfit, var hat]
        ? Dressed(card.In(Cards)) with { Outfit = outfit.Of<Outfit>(), Hat = hat.Of<Hat>() }
        : Dressed(cell.In(Cards));
}
