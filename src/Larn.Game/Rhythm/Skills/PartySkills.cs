/*
 * Builds a LaneSkill for each lane whose card has a skill with rules for its level; other lanes
 * stay null, so callers must check. The whole party is looked up first, because each LaneSkill
 * works out from it which lanes it targets.
 */
using Larn.Platform;
using Larn.Protocol.Masters;

namespace Larn.Game.Rhythm.Skills;

/// <summary>The skills of a party, by lane.</summary>
public sealed class PartySkills
{
    private readonly LaneSkill?[] skills = new LaneSkill?[PlayRules.MaxLane];

    public PartySkills(PlayContext context)
    {
        // A place of the party may be empty.
        UnitMaster?[] party = [.. Enumerable.Range(0, skills.Length).Select(lane =>
            context.PartyUnits.ElementAtOrDefault(lane) is { } card ? Tables.UnitMaster.Search(card.unit_id) : null)];
        for (var lane = 0; lane < skills.Length; lane++)
        {
            if (party[lane] is not { ActiveSkillId: not 0 } master) continue;
            var level = context.PartyUnits[lane].skill_level;
            // Null when the skill is unknown as well as when it lacks this level; either way the
            // lane stays empty and a warning is logged.
            var rules = Tables.ActiveSkillMaster.Search(master.ActiveSkillId)?.LevelData.FirstOrDefault(data => data.Level == level);
            if (rules != null) skills[lane] = new(context, lane, master, master.ActiveSkillId, rules, party);
            else Log.Warn($"Skill {master.ActiveSkillId} has no level {level}");
        }
    }

    /// <summary>None where the card has no skill.</summary>
    public LaneSkill? this[int lane] => skills[lane];

    public ReadOnlySpan<LaneSkill?> Skills => skills;
}
