/*
 * Holds what FollowList sorts and filters by; FollowMemory keeps one of each.
 */
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Follows;

public enum EOtherUserSortType { UnitLevel, Hp, Gp, Attribute, Login, Rarity, PlayerLevel }

/// <summary>The order of other players, mostly by their support card.</summary>
public sealed class FollowListSortConfig
{
    /// <summary>
    /// Starts as UnitLevel, the enum's first value, so a new config equals one after Reset.
    /// </summary>
    public EOtherUserSortType Type { get; set; }
    public bool IsDescending { get; set; } = true;

    public void Reset() => (Type, IsDescending) = (EOtherUserSortType.UnitLevel, true);
}

public sealed class FollowListFilterConfig
{
    public int EnableGirlId { get; set; }
    public List<EAttribute> EnableAttributes { get; set; } = [];
    public List<ELineage> EnableLineages { get; set; } = [];
    public List<ETeam> EnableTeams { get; set; } = [];

    public void Reset()
    {
        EnableGirlId = 0;
        // Emptied in place, so whoever holds this list sees the change.
        EnableAttributes.Clear();
        EnableTeams.Clear();
    }
}
