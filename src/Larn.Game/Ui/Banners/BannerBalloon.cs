using Larn.Game.Events;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Ui.Banners;

/// <summary>Until when a banner holds, or how far its event is; without a text it hides.</summary>
public sealed class BannerBalloon : Node
{
    private const float LineHeight = 26;

    private readonly Label label = new("", new TextStyle(16, Skin.White)) { Align = TextAlign.Centre };

    public BannerBalloon()
    {
        Pivot = Anchors.TopLeft;
        Content = [new Glass(LineHeight / 2).Fill(), label];
    }

    public string Text
    {
        set
        {
            label.Text = value;
            Size = new(MathF.Round(label.TextSize.X) + 24, LineHeight);
            Active = value != "";
        }
    }

    public static string TextOf(BannerData banner) =>
        banner.BannerMasterType == EResourceType.EventBanner ? GetEventText()
        : banner.IsDispBalloon ? GameTexts.GetUntilText(banner.Master.EndDate) : "";

    /// <summary>Of the event that is on now, whichever a banner announces.</summary>
    public static string GetEventText()
    {
        if (CurrentEvent.GetNowEventMaster_Display() is not { } master) return "";
        if (CurrentEvent.CheckHeldPeriod()) return GameTexts.GetUntilText(master.EndDate);
        return Texts[CurrentEvent.CheckAggregate() ? "RankingCounted" : "RankingOut"];
    }
}
