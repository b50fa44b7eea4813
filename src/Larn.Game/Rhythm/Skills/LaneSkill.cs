using Larn.Protocol.Masters;
using Larn.Protocol.Player;

namespace Larn.Game.Rhythm.Skills;

/// <summary>
/// The skill of the card on one lane. Its gauge fills with every judged note of any lane; then it fires by itself, as soon
/// as its conditions hold, and stays in force for a number of notes. How it stands is kept in the play's context.
/// </summary>
public sealed class LaneSkill
{
    private const int MostConditions = 3;

    private readonly PlayContext context;
    private readonly UnitStructure card;
    private readonly ActiveSkillMaster.LevelDataDetail rules;
    private readonly SkillCondition[] conditions;
    private readonly bool[] targets;

    internal LaneSkill(PlayContext context, int lane, UnitMaster master, int skillId, ActiveSkillMaster.LevelDataDetail rules, UnitMaster?[] party)
    {
        (this.context, this.rules, Lane, Id, Name) = (context, rules, lane, skillId, master.ActiveSkillName);
        card = context.PartyUnits[lane];
        conditions = [.. rules.WorkData.Take(MostConditions).Select(static data => new SkillCondition(data))];
        Effects = [.. rules.ProcData.Select(static data => new SkillEffect(data))];
        Phases = Effects.Aggregate(SkillPhase.None, static (phases, effect) => phases | effect.Phase);
        Icons = [.. Effects.Select(static effect => effect.Icon).OfType<string>()];
        targets = Array.ConvertAll(party, other => other != null && CardTargets.Include(rules.TargetAttributeData, rules.TargetLineageData, other));
    }

    public int Lane { get; }
    public int Id { get; }
    public string Name { get; }
    public SkillEffect[] Effects { get; }

    /// <summary>One for each effect that has one.</summary>
    public string[] Icons { get; }

    /// <summary>1 when full, and above.</summary>
    public float Gauge => rules.Gauge > 0 ? (float)context.SkillPoints[Lane] / rules.Gauge : 0;
    public bool IsActive => context.IsSkillActivate[Lane];
    public bool IsReady => !IsActive && Gauge >= 1;

    /// <summary>Whether it changes the judgement of this lane's notes now.</summary>
    public bool AppliesTo(int lane) => IsActive && targets[lane];

    /// <summary>No note was judged since it fired but the one that made it fire.</summary>
    public bool IsFresh => context.SkillPassingNoteCount[Lane] == 0;

    /// <summary>The moments of a judgement at which it may fire.</summary>
    public SkillPhase Phases { get; }

    /// <summary>Fires if it is ready and the judgement is what it waits for.</summary>
    public bool CheckSkillTrigger(EJudgeRating rating)
    {
        if (!IsReady) return false;
        foreach (var condition in conditions)
            if (!condition.Holds(context, rating)) return false;

        context.IsSkillActivate[Lane] = true;
        context.SkillPoints[Lane] = 0;
        context.SkillActivateCount[Lane]++;
        context.ActiveSkillDataDetailList.Add(new(Id, card.user_unit_id, (int)context.ElapsedGameTime * 1000));
        return true;
    }

    public void AddPoint(EJudgeRating rating)
    {
        if (rating != EJudgeRating.Miss && context.SkillActivateCount[Lane] < rules.ValidCount) context.SkillPoints[Lane]++;
    }

    /// <summary>Counts a note, of whatever lane, and ends with the last of its activation.</summary>
    public void PassNote()
    {
        if (!IsActive || ++context.SkillPassingNoteCount[Lane] < rules.ProcCount) return;
        context.SkillPassingNoteCount[Lane] = 0;
        context.IsSkillActivate[Lane] = false;
    }
}
