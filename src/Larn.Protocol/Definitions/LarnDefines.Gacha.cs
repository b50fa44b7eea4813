/*
 * Numbers campaigns and the kinds and limits of gachas.
 */
namespace Larn.Protocol.Definitions;

public static partial class LarnDefines
{
    public enum ECampaignType
    {
        /// <summary>
        /// PowerUp looks up MixPrice (3) and Evolution EvoPrice (4); without a campaign their
        /// factor is 1.
        /// </summary>
        LpRecoverTime = 1, MixSuperSuccess, MixPrice, EvoPrice, ExceedPrice, SkillLevelup, LpDec, LiveDrop, LiveExp, LiveGold, LiveMedal,
    }

    public enum ELiveCampaignType
    {
        /// <summary>
        /// A separate numbering: LpDec is 1 here but 7 in ECampaignType.
        /// </summary>
        LpDec = 1, ExpUp, GoldUp, MedalUp, MixMaterialDropRateUp, EvoMaterialDropRateUp, MixMaterialDropNumUp, EvoMaterialDropNumUp,
    }

    public enum EGachaType { Premium = 1, Limited, Medal, Event, Paid10, Birthday }

    public enum EGachaMultipleType { Single = 1, SingleAnd10, SingleAndMultiple, Only10 }

    public enum EPaidRestriction { PeriodN = 1, EverydayN }

    public enum EGachaDisplayScene { Team = 1, MedalAndLimited }
}
