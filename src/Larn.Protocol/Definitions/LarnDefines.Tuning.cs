/*
 * Names the tuning rows by number, for DefineMaster.GetValue. Members after the first are numbered
 * by their place, so a row inserted in the middle would make later names read other rows.
 */
namespace Larn.Protocol.Definitions;

public static partial class LarnDefines
{
    /// <summary>The rows of the tuning table.</summary>
    public enum EDefine
    {
        LpRecoverTime = 1, // seconds for one LP
        MaxGold,
        MaxMedal,
        MaxDiamond,
        DiamondLpRecover,
        DiamondUnit, // for one growth of the card box
        DiamondItem,
        DiamondContinue,
        LevelCap,
        InitUnitNum,
        MaxUnitNum,
        AddUnitNum,
        SupportHpAddRate, // per 10,000
        SupportGpAddRate, // per 10,000
        /// <summary>
        /// PowerUp divides this by 10,000 and multiplies it by the weight of the materials: 5000
        /// would cost half a gold for each point.
        /// </summary>
        MixGoldCoefficient, // per 10,000
        MixSuperSuccessRate,
        MixSuperSuccessExp,
        MixHyperSuccessRate,
        MixHyperSuccessExp,
        /// <summary>
        /// Sale counts from here by rarity, so these four rows must stay together, in the order Sr
        /// to SsrP.
        /// </summary>
        RaritySrCraftPoint,
        RaritySrPCraftPoint,
        RaritySsrCraftPoint,
        RaritySsrPCraftPoint,
        /// <summary>
        /// PowerUp adds the distance from ERarity.N: SrP is 4 - 1 = 3 rows on, at RaritySrPBaseExp.
        /// </summary>
        RarityNBaseExp,
        RarityRBaseExp,
        RaritySrBaseExp,
        RaritySrPBaseExp,
        RaritySsrBaseExp,
        RaritySsrPBaseExp,
        EventGetTokenRankDCoefficient,
        EventGetTokenRankCCoefficient,
        EventGetTokenRankBCoefficient,
        EventGetTokenRankACoefficient,
        EventGetTokenRankSCoefficient,
        EventGetTokenFullComboBonus,
        EventGetPointFullComboBonus,
        EventRankingSummaryTime, // minutes
        OrvikUiEnable,
        EventMailInputTerm, // minutes
        EventComboRankDCoefficient,
        EventComboRankCCoefficient,
        EventComboRankBCoefficient,
        EventComboRankACoefficient,
        EventComboRankSCoefficient,
        EventVoteMaxRequestTicket,
    }
}
