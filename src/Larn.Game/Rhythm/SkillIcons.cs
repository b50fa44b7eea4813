namespace Larn.Game.Rhythm;

/// <summary>The kinds of skill effects that took part in judgements, for the indicators beside score, HP and combo.</summary>
[Flags]
public enum SkillIcons
{
    None = 0,
    ScoreBonus = 1,
    ComboBonus = 2,
    ComboAssist = 4,
    Recovery = 8,
    DamageGuard = 16,
    DamageInvalid = 32,
}
