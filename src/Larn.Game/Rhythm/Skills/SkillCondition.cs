/*
 * Tests one skill's condition against the state of play and a judgement. The constructor turns the
 * table's value into the unit that Holds compares, so that Holds only has to pick a comparison by
 * the term.
 */
using Larn.Protocol.Masters;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Rhythm.Skills;

/// <summary>What must be true of a judgement for a skill to fire at it.</summary>
public readonly struct SkillCondition
{
    private readonly ESkillWorkTerms terms;
    private readonly decimal value;

    public SkillCondition(ActiveSkillMaster.WorkDataDetail data)
    {
        terms = data.WorkTerms;
        // HP limits come in ten-thousandths, so 5000 becomes 0.5 of MaxHP. RatingOf turns rarity
        // limits round: grade 4 becomes 1, and RarityMoreThan then holds for ratings 0 and 1, the
        // limit included.
        value = terms switch
        {
            ESkillWorkTerms.HpLessThan or ESkillWorkTerms.HpMoreThan => data.WorkValue / 10000m,
            ESkillWorkTerms.RarityLessThan or ESkillWorkTerms.RarityMoreThan or ESkillWorkTerms.RarityEqual =>
                (int)SkillEffect.RatingOf(data.WorkValue),
            _ => data.WorkValue,
        };
    }

    /// <summary>A rating is worse the higher its number.</summary>
    public bool Holds(PlayContext context, EJudgeRating rating) => terms switch
    {
        ESkillWorkTerms.None => true,
        ESkillWorkTerms.HpLessThan => context.HP <= context.MaxHP * value,
        ESkillWorkTerms.HpMoreThan => context.HP >= context.MaxHP * value,
        ESkillWorkTerms.RarityLessThan => (int)rating >= value,
        ESkillWorkTerms.RarityMoreThan => (int)rating <= value,
        ESkillWorkTerms.RarityEqual => (int)rating == value,
        ESkillWorkTerms.ComboLessThan => context.Combo <= value,
        ESkillWorkTerms.ComboMoreThan => context.Combo >= value,
        _ => false,
    };
}
