/*
 * Shows an event's front page, with logo, banners and story at the left and standing, goods, tiles
 * and the button for songs at the right. The constructor places the right-hand panels and notes
 * where each belongs; ShowLogic then rebuilds the goods and lets the panels slide in. Rewards,
 * ranking and exchange are opened through callbacks that the owner sets. On the first visit while
 * the event is held, Welcome shows the rules.
 */
using Larn.Game.Core;
using Larn.Game.Core.Resources;
using Larn.Game.Missions;
using Larn.Game.MusicSelect;
using Larn.Game.Story;
using Larn.Game.Title;
using Larn.Game.Ui;
using Larn.Game.Ui.Banners;
using Larn.Game.Ui.Bars;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Dialog;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Animation;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using Larn.Protocol.Masters;
using Larn.Protocol.Requests;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Events;

/// <summary>An event's front page: at the left what it is about, at the right where the player stands in it.</summary>
internal sealed class EventTopScreen : Screen
{
    private const float Right = 552, Wide = 704, EnterPitch = 0.04f;
    private const int MostShown = 99;

    private readonly EventMaster master;
    private readonly EventDataParameter state;
    /// <summary>
    /// Read once for this screen, so the end of the count shows only on a new one.
    /// </summary>
    private readonly bool isCounted = CurrentEvent.CheckAggregate();
    private readonly Image logo = new();
    /// <summary>
    /// An empty holder with a fixed place among the panels, so its content can be replaced at each
    /// showing without disturbing the slide.
    /// </summary>
    private readonly Node goods = new();
    private readonly Node[] panels;
    private readonly float[] places;

    /// <param name="counts">Missions that wait; null when that is unknown.</param>
    public EventTopScreen(EventMaster master, EventDataParameter state, HomeResponse? counts)
    {
        (this.master, this.state, EndsWhenLeft) = (master, state, true);
        logo.WhenLoaded(Pictures.GetOfEvent(EEventPicture.Logo, master.Id), atlas => logo.Picture = atlas.SpriteList[0]);
        var banners = new BannerCarousel();
        banners.Initialize(Tables.EventTopBannerMaster.Masters);
        // Without a goods panel there is room for a second reward row: the standing then ends at
        // 96 + 272 = 368, above the tiles at 400. With goods it ends at 280, above the 296 where
        // they begin.
        var hasGoods = master.EventType != EEventType.Marathon;
        panels =
        [
            new EventStanding(master, state, isCounted, nextRewards: hasGoods ? 1 : 2).At(Right, 96),
            goods.At(Right, 296, Wide, 88), .. Ways(counts),
            new Button(Texts["EventLives"], icon: Icon.Mic)
            {
                IsEnabled = CurrentEvent.CheckHeldPeriod(), Clicked = () => MusicSelectScene.OpenEvent(state),
            }.At(736, 520, 520, 88),
        ];
        // Enter moves the panels, so their resting places have to be noted before it first runs.
        places = Array.ConvertAll(panels, static panel => panel.X);
        Content =
        [
            logo.At(62, 80, 420, 117), new Glass(20).At(72, 200, 400, 40),
            new Label(GameTexts.GetPeriodText(master.StartDate, master.EndDate), new TextStyle(18, Skin.White)) { Align = TextAlign.Centre }
                .At(72, 200, 400, 40),
            banners.At(24, 256),
            new Row
            {
                Spacing = 12,
                Content =
                [
                    .. master.ScenarioId > 0 ? (Node[])[Small("EventStory", TellStory, Icon.Film)] : [],
                    Small("EventRules", () => _ = ShowRules()), Small("EventHelp", ShowHelp),
                ],
            }.At(24, 542, 496, 44),
            .. panels,
        ];
    }

    /// <summary>
    /// Object initializers run after the constructor, so Ways can't read the callbacks yet and
    /// wraps them in lambdas that look them up on a tap.
    /// </summary>
    public required Action RewardsAsked { get; init; }
    public required Action RankingAsked { get; init; }
    public required Action ExchangeAsked { get; init; }

    protected override async void ShowLogic()
    {
        base.ShowLogic();
        TopBar.ShowUI(StatusBar.EStatusBarKind.StatusUI);
        BottomBar.Show();
        // Coins may have been spent meanwhile.
        goods.DestroyChildren();
        if (EventGoodsPanel.Of(master, state) is { } panel) goods.Add(panel).At(0, 0, Wide, 88);
        logo.Pop(1.2f);
        // Linear, because Enter eases each panel by itself. The time covers one slide plus a delay
        // for each panel, so the last one also arrives.
        this.Tween("enter", Skin.InSeconds + EnterPitch * panels.Length, Enter, Ease.Linear);
        // Puts the panels at their starting point at once, before the tween takes its first step.
        Enter(0);
        if (CurrentEvent.CheckHeldPeriod() && Memory.Of<EventMemory>().ShownEventId != master.Id) await Welcome();
    }

    /// <summary>The panels come from the right, one after another.</summary>
    private void Enter(float part)
    {
        // Panel i starts 0.04 s times i after the first, so the sixth waits 0.2 s. Clamping keeps
        // a panel at the side before its turn and in its place afterwards.
        var time = part * (Skin.InSeconds + EnterPitch * panels.Length);
        foreach (var (i, panel) in panels.Index())
            panel.X = places[i] + Skin.SlideIn * (1 - Ease.OutQuint(Math.Clamp((time - EnterPitch * i) / Skin.InSeconds, 0, 1)));
    }

    private async Task Welcome()
    {
        // Stored before the rules appear, so they don't come again by themselves even if the
        // player leaves midway.
        Memory.Of<EventMemory>().ShownEventId = master.Id;
        Memory.Save();
        await ShowRules();
        if (master.EventType == EEventType.EntryToken) await AccountMove.OfferLink();
    }

    private MenuTile[] Ways(HomeResponse? counts)
    {
        (string Name, Icon Icon, SkiaSharp.SKColor Color, Action Open)[] ways =
        [
            ("EventMissions", Icon.Mission, Skin.Sun, static () => MissionScene.Open(MissionTab.Special, EventDoor.Open)),
            ("EventRewardList", Icon.Gift, Skin.Rose, () => RewardsAsked()),
            ("EventRanking", Icon.Crown, isCounted ? Skin.Mist : Skin.Gold, AskRanking),
            ("EventExchange", Icon.Shop, Skin.Good, () => ExchangeAsked()),
        ];
        // Cuts off the exchange, which therefore has to stay last. The badge and the lock below
        // also rely on missions being 0 and ranking 2.
        if (master.EventType != EEventType.ItemExchange) ways = ways[..3];
        // There is one gap fewer than there are tiles, so one is added before dividing; tiles and
        // gaps then fill the width exactly.
        var wide = (Wide + Skin.Gap) / ways.Length - Skin.Gap;
        var tiles = Array.ConvertAll(ways, way => new MenuTile(Texts[way.Name], way.Icon, way.Color, wide, 104) { Clicked = way.Open });
        for (var i = 0; i < tiles.Length; i++) tiles[i].At(Right + i * (wide + Skin.Gap), 400);
        var waiting = counts == null ? 0
            : counts.daily_mission_num + counts.general_mission_num + counts.special_mission_num + counts.weekly_mission_num;
        // 99 is shown as it is, 100 as 99+. Unknown counts become 0 and get no badge.
        if (waiting > 0) tiles[0].Add(new Badge(waiting > MostShown ? $"{MostShown}+" : $"{waiting}")).Around(wide - 8, 6);
        if (master.SpecialMissionFlag == 1 && master.IsRunning(Clock.Now))
            tiles[0].Add(new Tag(Texts["EventOwnMissions"], Skin.RoseInk, Icon.Star)).Around(wide / 2, 108);
        // Closed while the places are being counted, which the paler colour above also shows.
        tiles[2].Interactive = !isCounted;
        return tiles;
    }

    private void AskRanking()
    {
        // The ranking opens if either the event's state or the player's own data names a member;
        // only when both are 0 is the player told to choose.
        if (master.EventType == EEventType.RealToken && state.GirlId == 0 && Player.EventPushGirlId == 0) _ = Dialogs.Tell("EventNoMember");
        else RankingAsked();
    }

    private static Button Small(string textId, Action open, Icon? icon = null) =>
        new(Texts[textId], ButtonKind.Secondary, icon) { Height = 44, Grow = icon == null ? 1 : 1.2f, Clicked = open };

    private void TellStory() => AdventureScene.OpenForEvent(master.ScenarioId, 0, EventDoor.Open);

    private async Task ShowRules()
    {
        var pages = await Pictures.GetOfEvent(EEventPicture.HowToPlay, master.Id).Blocking().WaitAsync(Life);
        await Dialogs.Show(new HelpPages(pages.SpriteList));
    }

    private static void ShowHelp() => _ = WebPage.Open(WebViewPathHelp, Texts["HelpDialog"]);
}
