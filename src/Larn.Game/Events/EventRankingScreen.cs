/*
 * Shows two rankings in one list, switched by two tabs. The caller supplies both, and shown says
 * which of them the list is reading. ShowRanking sets shown and gives the list its row count, and
 * the list fills its plates through Show, which looks the entry up by that same index. So shown
 * has to change before the list is told to show anything.
 */
using Larn.Game.Cards;
using Larn.Game.Menu.Profile;
using Larn.Game.Ui;
using Larn.Game.Ui.Bars;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Kit;
using Larn.Game.Ui.Lists;
using Larn.Platform;
using Larn.Platform.Views;
using Larn.Protocol.Masters;
using Larn.Protocol.Player;
using Larn.Protocol.Requests;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Events;

/// <summary>The players around one's own place, and the best of all.</summary>
internal sealed class EventRankingScreen : Screen
{
    private readonly EventMaster master;
    /// <summary>
    /// In the order of the tabs: index 0 holds the players around, index 1 the best.
    /// </summary>
    private readonly GetEventRankingResponse.RankingDataDetail[][] rankings;
    private int shown;
    private readonly RowList<RankingPlate> list;

    public EventRankingScreen(
        EventMaster master, GetEventRankingResponse.RankingDataDetail[] around, GetEventRankingResponse.RankingDataDetail[] best)
    {
        (this.master, rankings, EndsWhenLeft) = (master, [around, best], true);
        var tabs = new Tabs([Texts["RankingAround"], Texts["RankingBest"]]);
        list = new(RankingPlate.PlateHeight, static () => new RankingPlate(ShowProfile), Show, Texts["RankingNone"]);
        Content = [new Panel { Content = [tabs.At(24, 16, 400, 48), list.At(24, 80, 936, 512)] }.At(148, 88, 984, 608)];
        // In these events the ranking belongs to the member the player supports, so her name
        // stands above it, provided the table knows her.
        if (master.EventType == EEventType.RealToken && Tables.GirlMaster.Search(Player.EventPushGirlId) is { } girl)
        {
            Add(new Row
            {
                Spacing = 8, Align = Anchors.Right,
                Content = [new IconView(Icon.Heart, 28, Skin.Rose), new Label(girl.GirlName, Skin.Heading)],
            }).At(620, 104, 464, 48);
        }
        if (CurrentEvent.CheckHeldPeriod() && Tables.EventItemShopMaster.Search(master.Id) != null) Add(new BoostPanel()).At(1072, 22);
        tabs.Chosen += ShowRanking;
    }

    protected override void ShowLogic()
    {
        base.ShowLogic();
        TopBar.SetCurrentPlace(master.EventType == EEventType.RealToken ? "EventsPushGirlPointRankingScreen" : "EventsRankingScreen");
        TopBar.ShowUI(StatusBar.EStatusBarKind.CurrentPlace);
        BottomBar.Hide();
        // The first filling happens here, not in the constructor; shown is 0 until a tab is
        // chosen.
        ShowRanking(shown);
    }

    /// <summary>From the top; among the others around it, the player's own place comes first.</summary>
    private void ShowRanking(int tab)
    {
        shown = tab;
        var ranking = rankings[tab];
        var own = Array.FindIndex(ranking, static entry => entry.other_user_structure.user_id == Player.UserGameStructure.user_id);
        list.Show(ranking.Length);
        // FindIndex gives -1 when the player is not listed, and 0 is already at the top, so
        // neither scrolls. At index 10 the list moves down to row 10.
        if (tab == 0 && own > 0) list.ScrollTo(own);
    }

    private static void ShowProfile(OtherUserStructure player) => _ = ProfileScreen.Open(player.user_id, "RankingProfileScreen");

    private void Show(RankingPlate plate, int item)
    {
        var (rank, points, player) = rankings[shown][item];
        plate.Show(rank, $"{points:N0}", player);
    }
}
