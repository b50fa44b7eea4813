using Larn.Protocol.Masters;
using Larn.Protocol.Player;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.MusicSelect;

public enum SupporterOrder { Level, Hp, Gp }

/// <summary>How the list of supporters is ordered and narrowed. Those whom the player follows always come first.</summary>
public sealed record SupporterOptions
{
    public SupporterOrder Order { get; init; }
    public bool IsDescending { get; init; }

    /// <summary>Of the cards to show; none for all.</summary>
    public IReadOnlyCollection<EAttribute> Attributes { get; init; } = [];
    public IReadOnlyCollection<ELineage> Lineages { get; init; } = [];

    public int ValueOf(UnitStructure card) => Order switch { SupporterOrder.Hp => card.hp, SupporterOrder.Gp => card.gp, _ => card.level };

    /// <summary>Leaves out players whose card this client doesn't know.</summary>
    public OtherUserStructure[] Arrange(IEnumerable<OtherUserStructure> offered, MasterData<UnitMaster> cards)
    {
        var wanted = offered.Where(one => one.support_unit_structure is { } lent && cards.Search(lent.unit_id) is { } card
            && (Attributes.Count == 0 || Attributes.Contains(card.Attribute)) && (Lineages.Count == 0 || Lineages.Contains(card.Lineage)));
        var ordered = wanted.OrderBy(one => ValueOf(one.support_unit_structure!));
        return [.. (IsDescending ? ordered.Reverse() : ordered).OrderBy(static one => one.establishment_date == 0)];
    }
}
