using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Views;
using Larn.Protocol.Masters;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Gacha;

/// <summary>Leads from the gachas of the groups to all others, or back, with a picture of what is there.</summary>
internal sealed class SideBanner : Pressable
{
    /// <param name="isOfGroups">The groups' gachas are open.</param>
    public SideBanner(bool isOfGroups)
    {
        Size = new(GachaTab.TabWidth, 100);
        var (now, leadsTo) = (Clock.Now, isOfGroups ? EGachaDisplayScene.MedalAndLimited : EGachaDisplayScene.Team);
        var banner = Tables.GachaTopBannerMaster.Masters
            .Where(banner => banner.GachaDisplayScene == leadsTo && banner.IsShown(now) && banner.Priority > 0)
            .MaxBy(static banner => banner.Priority);
        var picture = new Painted();
        if (banner != null)
            picture.WhenLoaded(Downloads.GetPicture(EResourceType.GachaTopBanner, banner.Id), loaded => picture.Look = new ScaledPicture(loaded, 10));
        Content =
        [
            new Painted(new Plain(Skin.White, 12)).Fill(), picture.Fill(3, 3, 3, 3),
            new IconDisc(Icon.Next, Skin.Rose, 32, hasRim: true).Around(Width - 10, Height / 2),
        ];
    }
}
