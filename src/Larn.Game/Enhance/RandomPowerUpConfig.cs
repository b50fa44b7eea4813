using Larn.Protocol.Player;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Enhance;

/// <summary>What the game may take as material when it chooses by itself.</summary>
public sealed class RandomPowerUpConfig
{
    /// <summary>From which end of their experience items are taken.</summary>
    public enum RandomItemType { None, Low, High }

    /// <summary>What nobody misses.</summary>
    public static RandomPowerUpConfig Usual => new() { N = true, ItemType = RandomItemType.Low };

    public bool SSR { get; set; }
    public bool SR { get; set; }
    public bool R { get; set; }
    public bool N { get; set; }
    /// <summary>Only cards of level 1.</summary>
    public bool Level { get; set; }
    /// <summary>Only cards of skill level 1.</summary>
    public bool SkillLevel { get; set; }
    public RandomItemType ItemType { get; set; }

    public bool Takes(UnitStructure card) => (!Level || card.level == 1) && (!SkillLevel || card.skill_level == 1) && (ERarity)card.rarity switch
    {
        ERarity.N => N,
        ERarity.R => R,
        ERarity.Sr or ERarity.SrP => SR,
        _ => SSR,
    };
}
