using System.Globalization;
using Larn.Protocol.Masters;
using Larn.Protocol.Player;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Protocol.Cards;

/// <summary>Items that may raise a card's skill, each unit by one level.</summary>
public static class SkillTraining
{
    public const int MostItems = 5;

    /// <summary>The chance of an item that never fails.</summary>
    public const int Sure = 10000;

    /// <summary>Of one unit, per 10,000.</summary>
    public static int ChanceOf(ItemMaster item) =>
        item is { ItemType: EItemType.SkillLevelup, ProcData: [var effect, ..] }
        && int.TryParse(effect.ProcParam, NumberStyles.None, CultureInfo.InvariantCulture, out var chance) ? chance : 0;

    /// <summary>The highest level that the card's skill can reach; 0 for a card without one.</summary>
    public static int LastSkillLevel(this UnitStructure card, IMasters masters) =>
        masters.Of<UnitMaster>().Search(card.unit_id) is { } master
        && masters.Of<ActiveSkillMaster>().Search(master.ActiveSkillId) is { LevelData.Length: > 0 } skill
            ? skill.LevelData.Max(static row => row.Level)
            : 0;
}
