/*
 * Carries one note's rating into the PlayContext in two steps: Rate lets skills change the rating,
 * and Apply books a rating as damage, combo, score and counts. Within Apply, damage and combo come
 * before score, so the score is worked out with the combo that this note has just made.
 * CheckSkills runs ahead of each phase, so skills get their chance to fire before the effects are
 * summed. The damage fields are shared by these steps and hold for one note only.
 */
using Larn.Game.Rhythm.Charts;
using Larn.Game.Rhythm.Scoring;
using Larn.Game.Rhythm.Skills;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Rhythm;

/// <summary>What a judgement does to the play: score, combo, HP and skills, in their fixed order.</summary>
public sealed class JudgementRules
{
    private readonly PlayContext context;
    private readonly PartySkills skills;
    private readonly NoteModel[][] notes;
    private readonly ScoreRules scores = new();

    /// <summary>
    /// Product of the guards and increases that apply to the note: a guard of 0.3 and an increase
    /// of 0.2 give 0.7 * 1.2 = 0.84.
    /// </summary>
    private decimal damageRate;
    private bool isDamageReduced, isDamageInvalid, isNoteDeadly;

    public JudgementRules(PlayContext context, PartySkills skills, NoteModel[][] notes, int musicLevel)
    {
        (this.context, this.skills, this.notes) = (context, skills, notes);
        scores.Initialize(context.GP, musicLevel, context.TotalNoteCount);
    }

    /// <summary>No damage of any kind: the player has just come back to life.</summary>
    private bool IsGuarded => context.ElapsedGameTime < context.LiveContinueDamageGuardTime;

    /// <summary>What took part since they were last shown.</summary>
    public SkillIcons Icons { get; set; }

    /// <summary>
    /// Raised in the middle of Rate and Apply, before the effects of that phase are summed, so a
    /// handler sees the context as it was before that step.
    /// </summary>
    public event Action<LaneSkill>? SkillActivated;

    /// <summary>The rating that skills make of it. The best change for the better wins over every one for the worse.</summary>
    public EJudgeRating Rate(EJudgeRating rating, int lane)
    {
        // Both lists take the rating as it came in, so a miss that a skill turns into something
        // better is still noted here.
        if (rating == EJudgeRating.Miss) context.MissMilliSecList.Add((int)(context.ElapsedGameTime * 1000));
        if (rating == EJudgeRating.Bad) context.BadMilliSecList.Add((int)(context.ElapsedGameTime * 1000));
        CheckSkills(SkillPhase.Rating, rating);

        var (best, worst) = (rating, rating);
        foreach (var skill in skills.Skills)
        {
            if (skill?.AppliesTo(lane) != true) continue;
            foreach (var effect in skill.Effects)
            {
                if (effect.Phase != SkillPhase.Rating) continue;
                var changed = (EJudgeRating)effect.ValueFor(rating, context.Combo);
                if (effect.Type == EProcType.JudgeEnhanced && changed < best) best = changed;
                if (effect.Type == EProcType.JudgeStrict && changed > worst) worst = changed;
            }
        }
        // Lower values are better. If Good meets one effect that makes it Perfect and one that
        // makes it Bad, Perfect wins; without the first it becomes Bad.
        return best < rating ? best : worst;
    }

    /// <summary>
    /// The rating also serves as an index into JudgeCount, so the values below 0 don't belong here.
    /// </summary>
    public void Apply(EJudgeRating rating, int lane)
    {
        isNoteDeadly = false;
        CheckSkills(SkillPhase.Damage, rating);
        ApplyDamageAndCombo(rating, lane);
        CheckSkills(SkillPhase.Score, rating);
        foreach (var skill in skills.Skills) skill?.AddPoint(rating);

        var (damage, recovery) = ApplyScore(rating, lane);
        // Has to follow ApplyScore, which still reads IsFresh for the effects that act once.
        foreach (var skill in skills.Skills) skill?.PassNote();
        context.JudgeCount[(int)rating]++;
        Hurt(damage);
        context.HP = Math.Min(context.HP + decimal.Ceiling(recovery), context.MaxHP);
        if (!isNoteDeadly && context.HP <= 0) context.HP = 1; // skills alone never end a live
        // NoteJudgeCounts isn't raised in this class, so it must already include this note;
        // otherwise the last note isn't recognised.
        context.IsLastNoteJudged = AreAllJudged();
    }

    /// <summary>
    /// Gathers the effects of all skills before the first Hurt, because a guard found in a later
    /// skill must also reduce the damage of an earlier one. Effects see the combo from before this
    /// note.
    /// </summary>
    private void ApplyDamageAndCombo(EJudgeRating rating, int lane)
    {
        var (damage, recovery, worstKept) = (0m, 0m, EJudgeRating.None);
        (damageRate, isDamageReduced, isDamageInvalid) = (1, false, false);
        foreach (var skill in skills.Skills)
        {
            if (skill?.AppliesTo(lane) != true) continue;
            foreach (var effect in skill.Effects)
            {
                var value = effect.ValueFor(rating, context.Combo);
                switch (effect.Type)
                {
                    case EProcType.HpRecoverJudgeRate:
                        recovery += context.MaxHP * value;
                        if (value > 0) Icons |= SkillIcons.Recovery;
                        break;
                    case EProcType.HpDecreaseJudgeRate: damage += context.MaxHP * value; break;
                    case EProcType.DamageGuardRate:
                        damageRate *= 1 - value;
                        isDamageReduced = true;
                        break;
                    case EProcType.DamageIncreaseRate: damageRate *= 1 + value; break;
                    case EProcType.DamageDisable: isDamageInvalid = true; break;
                    // The most lenient skill decides, as higher ratings are worse: Good and Bad
                    // together keep the combo down to Bad.
                    case EProcType.ComboContinuation: worstKept = (EJudgeRating)Math.Max((int)worstKept, (int)value); break;
                }
            }
        }
        Hurt(damage);
        // HP may exceed MaxHP until Apply caps it, so recovery softens the note's damage first: 95
        // of 100, plus 10, minus 8, leaves 97.
        context.HP += decimal.Ceiling(recovery);
        Hurt(PlayRules.GetDamage(rating, context.Difficulty, context.MaxHP), byNote: true);

        // A skill that keeps the combo decides alone, even when it is stricter than the rule.
        var isKept = rating <= (worstKept == EJudgeRating.None ? PlayRules.MinEnableComboJudge : worstKept) || rating == EJudgeRating.Perfect;
        // Lit only when the rule alone would have broken the combo.
        if (isKept && rating > PlayRules.MinEnableComboJudge) Icons |= SkillIcons.ComboAssist;
        context.Combo = isKept ? context.Combo + 1 : 0;
    }

    /// <summary>Adds the note's score; returns what skills do to HP once, when they have just fired.</summary>
    private (decimal Damage, decimal Recovery) ApplyScore(EJudgeRating rating, int lane)
    {
        // Score is a factor that starts at 1, and its effects add up instead of multiplying: +0.2
        // and -0.05 give 1.15. The combo bonus starts at 0.
        var (score, combo, damage, recovery) = (1m, 0m, 0m, 0m);
        foreach (var skill in skills.Skills)
        {
            if (skill?.AppliesTo(lane) != true) continue;
            foreach (var effect in skill.Effects)
            {
                var value = effect.ValueFor(rating, context.Combo);
                // An effect without value for this rating mustn't light its icon.
                if (value == 0) continue;
                switch (effect.Type)
                {
                    case EProcType.ScoreUpRate:
                        score += value;
                        Icons |= SkillIcons.ScoreBonus;
                        break;
                    case EProcType.ScoreDownRate: score -= value; break;
                    case EProcType.ComboBonusPlus:
                        combo += value;
                        Icons |= SkillIcons.ComboBonus;
                        break;
                    case EProcType.ComboBonusMinus: combo -= value; break;
                    case EProcType.HpRecoverAutoRate when skill.IsFresh:
                        recovery += context.MaxHP * value;
                        Icons |= SkillIcons.Recovery;
                        break;
                    case EProcType.HpDecreaseAutoRate when skill.IsFresh: damage += context.MaxHP * value; break;
                }
            }
        }
        context.Score += scores.CalcNoteScore(rating, context.Combo, score, combo);
        return (damage, recovery);
    }

    /// <summary>
    /// Only the note's own damage may mark the note deadly, which Apply needs to tell a lost live
    /// from one that skills have drained.
    /// </summary>
    private void Hurt(decimal damage, bool byNote = false)
    {
        if (damage <= 0) return;
        // Set before the guard is checked, so the icons light even while the guard time lets no
        // damage through.
        if (isDamageInvalid) Icons |= SkillIcons.DamageInvalid;
        else if (isDamageReduced) Icons |= SkillIcons.DamageGuard;
        if (IsGuarded || isDamageInvalid) return;
        // Damage is rounded down and recovery up, both in the player's favour: 7 * 0.84 = 5.88
        // costs 5 HP.
        context.HP -= decimal.Floor(damage * damageRate);
        isNoteDeadly |= byNote && context.HP <= 0;
    }

    private void CheckSkills(SkillPhase phase, EJudgeRating rating)
    {
        foreach (var skill in skills.Skills)
            if (skill != null && (skill.Phases & phase) != 0 && skill.CheckSkillTrigger(rating)) SkillActivated?.Invoke(skill);
    }

    private bool AreAllJudged()
    {
        for (var lane = 0; lane < notes.Length; lane++)
            if (context.NoteJudgeCounts[lane] < notes[lane].Length) return false;
        return true;
    }
}
