using System.Globalization;
using Larn.Platform;
using Larn.Protocol.Masters;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Rhythm.Skills;

/// <summary>When, in the course of a judgement, an effect is asked for.</summary>
[Flags]
public enum SkillPhase
{
    None = 0,

    /// <summary>Before the rating is final.</summary>
    Rating = 1,

    /// <summary>Before damage and combo.</summary>
    Damage = 2,

    /// <summary>Before the score.</summary>
    Score = 4,
}

/// <summary>One thing that a skill does.</summary>
public sealed class SkillEffect
{
    private const int ParamCount = 10;
    private const int Worst = (int)EJudgeRating.Miss;

    /// <summary>Mostly a value for each rating, from Miss to Perfect.</summary>
    private readonly decimal[] values = new decimal[ParamCount];

    public SkillEffect(ProcDataDetail data)
    {
        Type = data.ProcType;
        var texts = data.ProcParam.Split('@');
        for (var i = 0; i < Math.Min(texts.Length, ParamCount); i++)
            values[i] = decimal.TryParse(texts[i], NumberStyles.Float, CultureInfo.InvariantCulture, out var value) ? value : 0;

        if (IsShare(Type)) for (var i = 0; i < ParamCount; i++) values[i] /= 10000;
        else if (Type == EProcType.ComboContinuation) values[0] = (int)RatingOf((int)values[0]);
        else if (Phase == SkillPhase.Rating)
            for (var i = 0; i <= Worst; i++) values[i] = values[i] == 0 ? Worst - i : (int)RatingOf((int)values[i]);
    }

    public EProcType Type { get; }

    public SkillPhase Phase => Type switch
    {
        EProcType.JudgeEnhanced or EProcType.JudgeStrict => SkillPhase.Rating,
        EProcType.HpRecoverJudgeRate or EProcType.HpDecreaseJudgeRate or (>= EProcType.DamageGuardRate and <= EProcType.ComboContinuation) =>
            SkillPhase.Damage,
        _ => SkillPhase.Score,
    };

    /// <summary>Names the effect's pictures; its second digit is the colour. Harm has none.</summary>
    public string? Icon => Type switch
    {
        EProcType.ScoreUpRate => "0101",
        EProcType.ComboBonusPlus => "0201",
        EProcType.ComboContinuation when values[0] > (int)PlayRules.MinEnableComboJudge => "0202",
        EProcType.JudgeEnhanced => "0301",
        EProcType.HpRecoverJudgeRate or EProcType.HpRecoverAutoRate => "0401",
        EProcType.DamageGuardRate => "0501",
        EProcType.DamageDisable => "0502",
        _ => null,
    };

    /// <summary>
    /// A share, an amount or, for effects on ratings and the combo, a rating: what the judged one becomes, or the worst
    /// that keeps the combo.
    /// </summary>
    public decimal ValueFor(EJudgeRating rating, int combo) => Type switch
    {
        EProcType.ScoreUpRate or EProcType.ScoreDownRate or EProcType.HpRecoverJudgeRate or EProcType.HpDecreaseJudgeRate
            or EProcType.JudgeEnhanced or EProcType.JudgeStrict => values[Worst - (int)rating],
        EProcType.ComboBonusPlus or EProcType.ComboBonusMinus => combo >= values[0] ? values[Worst + 1 - (int)rating] : 0,
        _ => values[0],
    };

    /// <summary>The tables count ratings from 1 (Miss) to 5 (Perfect).</summary>
    internal static EJudgeRating RatingOf(int grade)
    {
        if (grade is >= 1 and <= 5) return (EJudgeRating)(5 - grade);
        Log.Error($"The skill table has a rating of {grade}.");
        return EJudgeRating.Perfect;
    }

    private static bool IsShare(EProcType type) => type is EProcType.ScoreUpRate or EProcType.ScoreDownRate
        or (>= EProcType.HpRecoverJudgeRate and <= EProcType.DamageGuardRate) or EProcType.DamageIncreaseRate;
}
