using Larn.Protocol.Cards;
using Larn.Protocol.Masters;
using Larn.Protocol.Player;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Enhance;

/// <summary>What a card is to be powered up with: other cards in the order of their choice, and units of items.</summary>
public sealed record Feed(IReadOnlyList<UnitStructure> Cards, IReadOnlyList<(MixMaterialMaster Item, int Count)> Items)
{
    public static readonly Feed None = new([], []);

    public int Count => Cards.Count + Items.Sum(static part => part.Count);
    public int Room => PowerUp.MostMaterials - Count;

    /// <summary>The id of each unit of an item.</summary>
    public IEnumerable<int> Units => Items.SelectMany(static part => Enumerable.Repeat(part.Item.Id, part.Count));

    public IEnumerable<Material> Materials =>
        [.. Cards.Select(static card => new Material(card)), .. Units.Select(static id => new Material(EDataType.MixMaterial, id))];

    public PowerUp EffectOn(UnitStructure card, IMasters masters, int now) => PowerUp.Of(card, Cards, Items, masters, now);

    /// <summary>
    /// What the game takes by itself: items first, of which no more than the card needs, then cards, those of its own attribute
    /// before others.
    /// </summary>
    /// <param name="spare">All that may be used up, by their ids.</param>
    /// <param name="owned">By their ids as well.</param>
    public static Feed Choose(
        UnitStructure card, IEnumerable<UnitStructure> spare, IEnumerable<(MixMaterialMaster Item, int Count)> owned, RandomPowerUpConfig wish,
        IMasters masters)
    {
        var feed = None;
        if (wish.ItemType != RandomPowerUpConfig.RandomItemType.None)
        {
            var sign = wish.ItemType == RandomPowerUpConfig.RandomItemType.High ? -1 : 1;
            foreach (var (item, count) in owned.OrderBy(part => sign * PowerUp.Of(card, [], [(part.Item, 1)], masters, now: 0).Exp))
            {
                var units = Math.Min(Math.Min(count, feed.Room), PowerUp.UnitsNeeded(card, GainOf(feed), item, masters));
                if (units > 0) feed = feed with { Items = [.. feed.Items, (item, units)] };
            }
        }
        foreach (var other in spare.Where(wish.Takes).OrderBy(other => other.attribute != card.attribute))
        {
            if (feed.Room == 0 || PowerUp.MissingExp(card, GainOf(feed), masters) == 0) break;
            feed = feed with { Cards = [.. feed.Cards, other] };
        }
        return feed;

        int GainOf(Feed chosen) => chosen.EffectOn(card, masters, now: 0).Exp;
    }
}
