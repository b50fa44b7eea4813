/*
 * Numbers possessions, items and the limits on purchases.
 */
namespace Larn.Protocol.Definitions;

public static partial class LarnDefines
{
    /// <summary>What a reward or a possession is, in every table and answer.</summary>
    public enum EDataType
    {
        /// <summary>
        /// The count runs to EventItem at 17, then jumps to RequestTicket at 97.
        /// </summary>
        Unit = 1, RewardImage, Item, MixMaterial, EvoMaterial, ExceedMaterial, FocusMovie, RewardMovie, Title, Gold, Medal, PaidDiamond,
        FreeDiamond, EventMedal, CraftPoint, ExchangeTicket, EventItem, RequestTicket = 97, EntryTicket, RealGoods,
    }

    /// <summary>
    /// SkillTraining gives a chance to SkillLevelup items only.
    /// </summary>
    public enum EItemType { Bring = 1, Recover, SkillLevelup, Boost }

    public enum EEventItemEffectType { TokenPointUp = 1 }

    /// <summary>
    /// The reverse of EEventEntryTicketType, where Lottery is 1 and Certainty 2.
    /// </summary>
    public enum ERealGoodsType { Certainty = 1, Lottery }

    public enum ERewardMovieType { Special = 1, Focus, Live }

    public enum EExchangePurchaseType { Period = 1, Lifetime }

    public enum EItemShopPurchaseType { None, Period, Everyday }
}
