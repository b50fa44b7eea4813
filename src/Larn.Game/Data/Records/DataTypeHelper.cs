/*
 * Builds a card's structure from the master tables, with HP, GP and experience worked out from its
 * level.
 */
using System.Text.Json;
using Larn.Protocol.Cards;
using Larn.Protocol.Json;
using Larn.Protocol.Player;

namespace Larn.Game.Data.Records;

public static class DataTypeHelper
{
    private sealed record UnitExtParam(int Level, int SkillLevel);

    /// <summary>A card as it will be once the player has it. The reward may name its level and skill level, as JSON text.</summary>
    public static UnitStructure? GetUnitStructure(int dataId, string? extParam)
    {
        var data = Tables;
        if (data.UnitMaster.Search(dataId) is not { } unit) return null;
        // Parsed text replaces both values together; without it the card has the master's initial
        // level and skill level 1.
        var (level, skillLevel) = Read(extParam) ?? new(unit.InitialLevel, 1);
        var (hp, gp) = unit.StatusAt(level);
        // Both ids are the master id, so user_unit_id does not point to an owned card here.
        return new()
        {
            user_unit_id = dataId,
            unit_id = dataId,
            rarity = (int)unit.Rarity,
            attribute = (int)unit.Attribute,
            level = level,
            exp = data.UnitLevelMaster.CurveOf(unit.Rarity)?.ExpAt(level) ?? 0,
            hp = hp,
            gp = gp,
            skill_level = skillLevel,
        };
    }

    /// <summary>
    /// Null, empty and malformed text all give null, which leaves the caller with its defaults.
    /// </summary>
    private static UnitExtParam? Read(string? extParam)
    {
        if (string.IsNullOrEmpty(extParam)) return null;
        try { return ProtocolJson.Read<UnitExtParam>(extParam); }
        catch (JsonException) { return null; }
    }
}
