using Larn.Game.Events;
using Larn.Protocol.Masters;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Ui.Banners;

/// <summary>One banner of any table. Ids count in each table anew, so only the table and the id together name a banner.</summary>
public sealed record BannerData(IBannerMaster Master)
{
    /// <summary>Under which the picture is found.</summary>
    public EResourceType BannerMasterType { get; } = Master switch
    {
        HomeBannerMaster => EResourceType.HomeBanner,
        EventBannerMaster => EResourceType.EventBanner,
        ShopBannerMaster => EResourceType.ShopBanner,
        EventTopBannerMaster => EResourceType.EventTopBanner,
        GachaTopBannerMaster => EResourceType.GachaTopBanner,
        _ => throw new ArgumentException($"{Master.GetType().Name} has no pictures.", nameof(Master)),
    };

    /// <summary>Among the pictures of its kind.</summary>
    public int PictureId => Master is EventBannerMaster { ResourceSubId: > 0 and var id } ? id : Master.Id;

    /// <summary>The place that a tap leads to, and what is wanted there.</summary>
    public string[] Words => Master.BannerValue.Split('@');

    /// <summary>The table wants the end of the banner's time told.</summary>
    public bool IsDispBalloon => Words[1..].Contains("b");

    /// <summary>Without a beginning or an end a banner always shows; one that leads to an event's lives, as long as there are any.</summary>
    public bool IsShown(long now) => (Master.StartDate == 0 || Master.EndDate == 0 || Master.IsShown(now))
        && (Words is not [BannerValueLive, BannerValueEvent] || CurrentEvent.CheckHeldPeriod());
}
