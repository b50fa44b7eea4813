/*
 * Numbers what describes a live, its outcome, and the conditions and effects of skills. Some
 * enumerations start at 0 and others at 1, so a value must be read with its own type.
 */
namespace Larn.Protocol.Definitions;

public static partial class LarnDefines
{
    public enum EDifficulty { Easy = 1, Normal, Hard, Expert, Ultra }

    public enum EMusicType { Single = 1, Coupling, Album, Notyet }

    /// <summary>
    /// Found is 0, which is also what an unset value reads as.
    /// </summary>
    public enum ELiveStatus { Found, Played, Cleared }

    /// <summary>
    /// Rises from D = 0 to S = 4, so a greater number is a better rank.
    /// </summary>
    public enum ELiveRank { D, C, B, A, S }

    public enum ERankType { Score = 1, Combo, Clear }

    public enum ELiveCategory { Main = 1, Event, Guerrilla }

    public enum ELiveResult { Failed, Success, Retire, Start, Continue, Cancel }

    public enum ELiveBgType { Movie = 1, Image }

    public enum ESkillWorkTerms
    {
        None = 1, HpLessThan, HpMoreThan, RarityLessThan, RarityMoreThan, RarityEqual, ComboLessThan, ComboMoreThan,
    }

    /// <summary>
    /// None is 0 here, but 1 in ESkillWorkTerms.
    /// </summary>
    public enum ECenterEffectWorkTerms { None, OnlyAttribute, MultipleAttribute, OnlyLineage, MultipleLineage }

    /// <summary>From 11 on a value is the <see cref="ETeam"/> it names.</summary>
    public enum ESynergyWorkTerms
    {
        /// <summary>
        /// The team numbers repeat those of ETeam and must change together with them, or a cast
        /// between the two names another team.
        /// </summary>
        Free = 1, Member, Team, TeamCedar = 11, TeamJuniper, TeamWillow, TeamLarch, TeamRowan, TeamIvy = 21, TeamCypress, TeamPoplar,
        TeamRedwood = 31, TeamLaurel, TeamOlive, TeamPlum = 41, TeamYew, TeamOak, TeamPine = 51, TeamLinden,
    }

    public enum EEffectTarget { Game = 1, Self, Deck }

    /// <summary>The hundreds digit is the family: live rules, statuses, rewards, LP, skill level, events.</summary>
    public enum EProcType
    {
        /// <summary>
        /// Dividing by 100 gives the family: JudgeStrict is 114, so 1. A family's first member
        /// needs its explicit number, or it would go on counting in the family before.
        /// </summary>
        ScoreUpRate = 101, ScoreDownRate, ComboBonusPlus, ComboBonusMinus, HpRecoverJudgeRate, HpDecreaseJudgeRate, HpRecoverAutoRate,
        HpDecreaseAutoRate, DamageGuardRate, DamageDisable, DamageIncreaseRate, ComboContinuation, JudgeEnhanced, JudgeStrict,
        StatusChangeAttribute = 201, StatusChangeLineage, SkillWorksTapDecreaseAttribute, SkillWorksTapDecreaseLineage, ExpIncrease = 301,
        GoldIncrease, MedalIncrease, LpRecoverValue = 401, LpRecoverRate, SkillLevelup = 501, EventTokenPointUp = 701,
    }
}
