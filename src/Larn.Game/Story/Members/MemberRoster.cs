using Larn.Protocol.Masters;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Story.Members;

/// <summary>The members that can be chosen, by group and team.</summary>
public sealed class MemberRoster
{
    private readonly HashSet<int> ids;
    private readonly GirlMaster[] members;

    public MemberRoster(IEnumerable<int> girlIds, IEnumerable<GirlMaster> girls)
    {
        ids = [.. girlIds];
        members = [.. girls.Where(girl => ids.Contains(girl.Id))];
    }

    /// <summary>As they are first met among those offered.</summary>
    public IReadOnlyList<EBelonging> Groups => [.. ids.Select(Find).OfType<GirlMaster>().Select(static girl => girl.BelongingMain).Distinct()];

    public IReadOnlyList<ETeam> TeamsOf(EBelonging group) =>
        [.. members.Where(girl => girl.BelongingMain == group).Select(static girl => girl.TeamMain).Distinct().Order()];

    /// <summary>By the reading of their names.</summary>
    public IReadOnlyList<GirlMaster> MembersOf(ETeam team) =>
        [.. members.Where(girl => girl.TeamMain == team).OrderBy(static girl => girl.GirlNameKana, StringComparer.Ordinal)];

    public GirlMaster? Find(int girlId) => Array.Find(members, girl => girl.Id == girlId);

    /// <summary>Those who have a card to start with.</summary>
    public static MemberRoster ForBeginners() => new(FirstCards.Select(static card => card.GirlId), Tables.GirlMaster.Masters);

    public static MemberRoster ForEvent(int eventId) =>
        new((Tables.EventSelectableGirlMaster.Search(eventId)?.GirlData ?? []).Select(static girl => girl.GirlId), Tables.GirlMaster.Masters);

    /// <summary>The best card that a member has for beginners; null when there is none.</summary>
    public static UnitMaster? FirstCardOf(int girlId) => FirstCards.Where(card => card.GirlId == girlId).MaxBy(static card => card.Rarity);

    private static IEnumerable<UnitMaster> FirstCards => Tables.UnitMaster.Masters.Where(static card => card.InitialSelect == 1);
}
