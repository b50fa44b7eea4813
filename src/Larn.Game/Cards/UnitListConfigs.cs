using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Cards;

public enum EUnitSortType
{
    Level, Hp, Gp, Attribute, Get, Rarity, No, Favorite, GetExp, AlbumAllUnit, AlbumRewardMovie, AlbumRewardImage,
}

public sealed class UnitListSortConfig
{
    public EUnitSortType Type { get; set; }
    public bool IsDescending { get; set; } = true;
}

/// <summary>Which cards a list shows. An empty list of values, and a member of 0, leave all of them in.</summary>
public sealed class UnitListFilterConfig
{
    public int EnableGirlId { get; set; }
    public List<EAttribute> EnableAttributes { get; set; } = [];
    public List<ELineage> EnableLineages { get; set; } = [];
    public List<ERarity> EnableRarities { get; set; } = [];
    public List<ETeam> EnableTeams { get; set; } = [];
    public bool GetUnit { get; set; }
    public bool AlbumAllUnit { get; set; }
    public bool HasRewardMovie { get; set; }
    public bool HasRewardImage { get; set; }

    /// <summary>Some cards may be missing from the list. That the album keeps the unknown ones to itself is no filter.</summary>
    public bool Narrows() => EnableGirlId != 0 || HasRewardMovie || HasRewardImage
        || EnableAttributes.Count + EnableLineages.Count + EnableRarities.Count + EnableTeams.Count > 0;

    public void ClearFilter()
    {
        EnableGirlId = 0;
        EnableAttributes.Clear();
        EnableLineages.Clear();
        EnableRarities.Clear();
        EnableTeams.Clear();
        GetUnit = AlbumAllUnit = HasRewardMovie = HasRewardImage = false;
    }
}
