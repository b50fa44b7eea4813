/*
 * Builds home from one HomeReport: the push member with her speech, the round signs at the left,
 * and banners and offers at the right. The report stays the same while the screen lives, but what
 * is offered also depends on the clock. So an alarm calls Follow at the next change, which builds
 * the offers anew and sets the alarm again through ShowBanners. Only the count of the presents is
 * asked from the server again, after a prize draw.
 */
using Larn.Game.Core;
using Larn.Game.Core.Resources;
using Larn.Game.Events;
using Larn.Game.Events.Tickets;
using Larn.Game.Home.Prizes;
using Larn.Game.Ui;
using Larn.Game.Ui.Banners;
using Larn.Game.Ui.Bars;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Dialog;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Input;
using Larn.Platform.Views;
using Larn.Protocol.Masters;
using Larn.Protocol.Requests;
using SkiaSharp;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Home;

/// <summary>The push member, what waits for the player, and what is worth a visit.</summary>
internal sealed class HomeScreen : Screen
{
    private const float RightSide = 760, RightWidth = 496;

    private readonly HomeReport report;
    private readonly EInformationTab? news;
    /// <summary>
    /// A field, unlike the other signs, because Enter changes its count later.
    /// </summary>
    private readonly HomeButton presents = new(Icon.Gift, Skin.Rose, Texts["HomePresents"])
    {
        Clicked = static () => SceneCatalogue.Open(ESceneType.Present),
    };
    private readonly StandingMember member = new() { Scale = new(0.86f) };
    private readonly MemberSpeech? speech;
    private readonly BannerCarousel banners = new();
    private readonly Alarm change;
    /// <summary>
    /// Replaced as a whole by Follow, so don't hold on to the column or its tiles elsewhere.
    /// </summary>
    private Column offers;

    /// <param name="news">Opens with the screen, when the player has just come into the game.</param>
    public HomeScreen(HomeReport report, EInformationTab? news)
    {
        (this.report, this.news) = (report, news);
        // Set to a time only in ShowBanners.
        change = new Alarm(Follow);
        Content = [member.At(12, 36), banners.At(RightSide, 96), .. Signs(), offers = Offers(), change];
        ShowBanners();
        if (report.FirstStep is { } step) Add(step).At(128, 108);
        speech = MemberSpeech.OfPushMember(member);
        // Without a speech there is neither a bubble nor an area to tap, and Prepare has nothing
        // to wait for.
        if (speech == null) return;
        Add(speech).At(484, 136, 256, 0);
        Add(new Node().On(TouchKind.Click, _ => speech.Answer())).At(184, 112, 320, 520).ToBack();
    }

    /// <summary>Ends when the member is there.</summary>
    public Task Prepare() => speech?.SayNext() ?? Task.CompletedTask;

    protected override async void ShowLogic()
    {
        base.ShowLogic();
        TopBar.ShowUI(StatusBar.EStatusBarKind.StatusUI);
        BottomBar.Show();
        // The help comes only when the task of the news has ended, so the two don't open at once.
        if (news is { } tab) await NewsDialog.Open(tab).WaitAsync(Life);
        await HelpPages.Explain(EHelpPages.OutGameHome);
    }

    /// <summary>One event gives way to the next, and prizes are drawn, for a player who is looking on as well.</summary>
    private void Follow()
    {
        // The old column goes first, as the field is about to point to the new one.
        offers.Destroy();
        Add(offers = Offers());
        ShowBanners();
    }

    private void ShowBanners()
    {
        var (defines, ended) = (Tables.DefineMaster, report.PrizeEvent);
        // The prizes' end counts one later, so that the rebuild finds them over: an end of 1000
        // wakes at 1001. The addition binds before the ??, so without a prize event both values
        // are 0.
        change.SetToNextOf([CurrentEvent.NextChange(), ended?.DrawnAt(defines) ?? 0, ended?.PrizesEnd(defines) + 1L ?? 0]);
        banners.Initialize([.. Tables.EventBannerMaster.Masters, .. Tables.HomeBannerMaster.Masters]);
    }

    /// <summary>
    /// Reads the report, so the constructor has to set that field before it calls this.
    /// </summary>
    private HomeButton[] Signs()
    {
        var counts = report.Counts;
        presents.Count = counts.presentbox_num;
        return
        [
            new HomeButton(Icon.Mission, Skin.Sun, Texts["HomeMissions"])
            {
                // Four kinds of missions share one number; a sum of 105 shows as 99+.
                Count = counts.daily_mission_num + counts.special_mission_num + counts.general_mission_num + counts.weekly_mission_num,
                Clicked = static () => SceneCatalogue.Open(ESceneType.Mission),
            }.At(24, 112),
            presents.At(24, 224),
            new HomeButton(Icon.News, Skin.Blue, Texts["News"])
            {
                Clicked = static () => _ = NewsDialog.Open(EInformationTab.Information),
            }.At(24, 336),
            new HomeButton(Icon.Heart, Skin.Moon, Texts["HomeFollows"]) { Clicked = static () => SceneCatalogue.Open(ESceneType.Friend) }.At(24, 448),
        ];
    }

    private Column Offers()
    {
        var offers = new Column { Spacing = Skin.Gap }.At(RightSide, 368, RightWidth, 0);
        // With no mission left to show, the events move up to the top of the column.
        if (MainMission.Next(report.ClearedMissions, Tables, Clock.Now) is { } mission) offers.Add(new MainMissionPanel(mission));
        // One has the whole width; several stand two in a row, so that their names can be read.
        (Icon Icon, SKColor Color, string Name, string Note, Action Open)[] events = [.. Events()];
        // Three events make a row of two and a row of one. The last argument looks at the number
        // of all events, so the single tile in the second row has the same form as those above it.
        foreach (var line in events.Chunk(2)) offers.Add(new Row
        {
            Spacing = Skin.Gap,
            Content = line.Select(one => new PanelTile(one.Icon, one.Color, one.Name, one.Note, events.Length > 1) { Clicked = one.Open }),
        });
        return offers;
    }

    /// <summary>Tickets that wait among the presents can go into the draw as well.</summary>
    private async void Enter(EventEntryMaster prizes)
    {
        await PrizeDraw.Open(prizes).WaitAsync(Life);
        // The draw may have used up presents, so the count in the report no longer holds.
        presents.Count = (await Network.Send(new CountPresentboxRequest()).WaitAsync(Life)).present_num;
    }

    /// <summary>The event that is on, and the prizes of the one before.</summary>
    private IEnumerable<(Icon, SKColor, string, string, Action)> Events()
    {
        // Checked against the clock at each rebuild, so these tiles vanish when the time for
        // prizes is over although the report still names the event.
        if (report is { PrizeEvent: { } ended, PrizeData: { } prizes } && ended.GivesPrizes(Tables.DefineMaster, Clock.Now))
        {
            var drawn = ended.DrawnAt(Tables.DefineMaster);
            // This and the draw below don't exclude each other; a player can see both tiles.
            if (prizes.form_flag)
            {
                var prize = new WonPrize(ended, prizes.real_goods_id, report.PrizeAddress);
                var until = GameTexts.GetUntilText(ended.PrizesEnd(Tables.DefineMaster));
                yield return (Icon.Gift, Skin.Gold, Texts["HomePrize"], until, () => _ = prize.Open());
            }
            // The draw is offered only until the drawing itself, while a won prize stays until the
            // prizes end.
            if (prizes.entry_ticket_have && Clock.Now < drawn && Tables.EventEntryMaster.Search(ended.Id) is { } offer)
                yield return (Icon.Ticket, Skin.Rose, Texts["HomeDraw"], GameTexts.GetUntilText(drawn), () => Enter(offer));
        }
        // The tiles for the earlier event have been handed out by now and remain even if no event
        // is on.
        if (CurrentEvent.GetNowEventMaster_Display() is not { } shown) yield break;
        yield return (Icon.Spark, Skin.Moon, shown.EventName, BannerBalloon.GetEventText(), static () => SceneCatalogue.Open(ESceneType.Event));
        // A vote gets a second tile, which leads straight to the voting.
        if (shown.EventType != EEventType.Vote) yield break;
        var end = GameTexts.GetUntilText(shown.DisplayEndDate);
        yield return (Icon.Heart, Skin.Rose, Texts["EventVote"], end, () => VoteScene.Open(shown, HomeScene.Open));
    }
}
