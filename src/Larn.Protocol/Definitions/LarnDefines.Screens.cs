/*
 * Numbers what screens show and load: follow states, banners, carousel slots, resources and debug
 * commands.
 */
namespace Larn.Protocol.Definitions;

public static partial class LarnDefines
{
    public enum EFollowStatus { Other, Follow, Penalty }

    public enum EScenarioType { Main = 1, Event }

    public enum EBannerType { Webview = 1, Internal, External }

    /// <summary>The slots of a carousel.</summary>
    public enum EDispOrder { OutLeft = 1, InLeft, Center, InRight, OutRight }

    public enum EResourceDataType { AssetBundle = 1, Bytes, Png, Pack, MovieFile, Txt, SoundSheet }

    public enum EResourceType
    {
        /// <summary>
        /// Its numbers differ from EDataType even where names agree: FocusMovie is 9 here and 7
        /// there, so the two can't be cast into each other.
        /// </summary>
        LiveData = 1, Girl, Card, HomeBanner, EventBanner, GachaBanner, ShopBanner, LiveBg, FocusMovie, RewardMovie, RewardImage,
        GachaMovie, CommonBackground, Adventure, Event, ItemIcon, MixIcon, EvoIcon, Jacket, ShopCampaignBanner, PreviewSound,
        SequentialLoginBonusBackground, EventTopBanner, OtherMovie, GachaTopBanner, Voice, RequestGirl,
    }

    public enum EDebug
    {
        /// <summary>
        /// Numbers in the names are not the values: Diamond100 is 1 and PaidDiamond100 is 15.
        /// </summary>
        Diamond100 = 1, Diamond1000, Gold100000, Medal100000, AllUnit, AllItem, AllMixMaterial, AllEvoMaterial, AllExceedMaterial, LpMax,
        Lp0, CraftPoint10000, ReleaseAllLive, Token1000, PaidDiamond100, PaidDiamond1000, EventItems1000, GachaExchangeTicket100,
        EventItemAll100, RequestTicket10000, FullBox, Everything, FullPresentBox, EventStanding,
    }
}
