/*
 * Numbers missions, login bonuses and the steps of the tutorial. A mission has both a type and
 * terms, which are counted separately.
 */
namespace Larn.Protocol.Definitions;

public static partial class LarnDefines
{
    public enum EMissionType
    {
        /// <summary>
        /// Counts on from 101 to EventItem at 120.
        /// </summary>
        LiveClear = 101, ItemCollect, MixUnit, EvoUnit, ExceedUnit, PlayerLevel, Gacha, Album, LoginCount, UpdateDeck, UpdateDeckName,
        PushUnit, SupportUnit, Backup, LiveSetting, FollowCount, Highscore, OtherMission, EventToken, EventItem,
    }

    public enum EMissionTerms
    {
        /// <summary>
        /// Some names also occur in EMissionType with other numbers: LoginCount is 1 here and 109
        /// there. New terms belong at the end, since the members after the first take their numbers
        /// from their place.
        /// </summary>
        LoginCount = 1, ContinuingLoginCount, LiveCount, LiveSuccessCount, LiveFullComboSuccessCount, LiveNoContinueSuccessCount,
        LiveEasySuccessCount, LiveNormalSuccessCount, LiveHardSuccessCount, LiveExpertSuccessCount, LiveUltraSuccessCount, SkillCount,
        LevelMaxCount, NLevelMaxCount, RLevelMaxCount, SrLevelMaxCount, SrPlusLevelMaxCount, SsrLevelMaxCount, SsrPlusLevelMaxCount,
        MixCount, EvoCount, ExceedCount, SkillLvUpCount, DeckCount, DeckNameCount, PushUnitCount, SupportUnitCount, SunLiveSuccessCount,
        StarLiveSuccessCount, MoonLiveSuccessCount, PremiumGachaCount, MedalGachaCount, EventGachaCount, LimitedGachaCount, ExchangeCount,
        FollowCount, BackupCount, PlayerLevelCount, DictionaryCount, LiveFullExcellentSuccessCount, PaidGachaCount, BirthdayGachaCount,
    }

    public enum EMissionStatus { Notyet, Done, Received }

    public enum ELoginBonusType { Normal = 1, Campaign, Supply, Sequential }

    public enum ELoginBonusStatus { Yet, Today, Done }

    /// <summary>
    /// The steps rise in order from Start = 0 to Finish = 6.
    /// </summary>
    public enum ETutorial { Start, Nickname, Unit, Adv1, LiveStart, LiveFinish, Finish }
}
