/*
 * Shows the missions tab by tab, lets the player receive rewards singly or all together, and keeps
 * the list up to date while it is open. TakeOver turns a server answer into missions, and ShowTab
 * derives from them the rows, badges and times of the open tab. Receiving goes through Settle to
 * Stamp, which marks the missions here without asking for the list again. Two alarms drive the
 * rest: renewal fetches a new list, countdown refreshes the remaining times.
 */
using Larn.Game.Cards;
using Larn.Game.Core;
using Larn.Game.Core.Resources;
using Larn.Game.Events;
using Larn.Game.Net;
using Larn.Game.Ui;
using Larn.Game.Ui.Bars;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Dialog;
using Larn.Game.Ui.Kit;
using Larn.Game.Ui.Lists;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using Larn.Protocol;
using Larn.Protocol.Requests;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Missions;

/// <summary>What there is to do, by how often it comes again, and what it brings.</summary>
internal sealed class MissionScreen : Screen
{
    private const float TabWidth = 168;
    private const int RetrySeconds = 60;

    private readonly RowList<MissionRow> list;
    private readonly Tabs tabs;
    /// <summary>
    /// One for each tab in the same order, so an index here is also the number of a MissionTab.
    /// </summary>
    private readonly Badge[] badges;
    private readonly Glass time = new(22);
    private readonly Label left = new("", Skin.Strong.In(Skin.White)) { Align = TextAlign.Centre };
    private readonly Alarm renewal, countdown;
    /// <summary>
    /// The first holds every tab; the second holds the rows of the open tab, which the list looks
    /// up by index. Whoever replaces it has to call list.Show with the new count.
    /// </summary>
    private List<ListedMission> missions = [], shown = [];
    private MissionTab open;

    public MissionScreen(GetAllMissionResponse answer, MissionTab first)
    {
        renewal = new Alarm(Renew);
        countdown = new Alarm(() => ShowTab(open, keepsPlace: true));
        // Needs the renewal alarm, which it sets, and has to come before the tabs, which depend on
        // the missions.
        TakeOver(answer);
        // Special is the last value of the enum, so leaving it out doesn't shift the others, and a
        // tab's index can be cast to MissionTab and back.
        var kinds = Enum.GetValues<MissionTab>().Where(tab => tab != MissionTab.Special || missions.Exists(static one => one.Tab == MissionTab.Special));
        tabs = new Tabs(kinds.Select(static tab => Texts[$"Mission{tab}"]));
        tabs.Size = new(TabWidth * kinds.Count(), 48);
        // Each badge is centred 20 before the right edge of its tab: at 148 for the first, at 316
        // for the second.
        badges = [.. kinds.Select((_, i) => tabs.Add(new Badge()).Around(TabWidth * (i + 1) - 20, 4))];
        list = new(MissionRow.RowHeight, () => new MissionRow(Receive, ShowDetails), (row, item) => row.Show(shown[item]), Texts["MissionNone"]);
        time.Add(left).Fill(16, 0, 16);
        Content =
        [
            new Panel { Content = [tabs.At(24, 16), list.At(24, 76, 1192, 376)] }.At(24, 88, 1232, 464),
            time.At(24, 566, 320, 44),
            new Button(Texts["ReceiveAll"], icon: Icon.Gift) { Clicked = ReceiveAll }.At(912, 560, 344, 64),
            renewal, countdown,
        ];
        // When the wanted tab has no missions, open keeps its default, Daily. The rows themselves
        // wait for ShowLogic.
        if (missions.Exists(mission => mission.Tab == first)) tabs.Selected = (int)(open = first);
        tabs.Chosen += tab => ShowTab(open = (MissionTab)tab);
    }

    protected override async void ShowLogic()
    {
        base.ShowLogic();
        TopBar.SetCurrentPlace("MissionListScreen");
        TopBar.ShowUI(StatusBar.EStatusBarKind.CurrentPlace);
        BottomBar.Show();
        ShowTab(open);
        await HelpPages.Explain(EHelpPages.OutGameMission);
    }

    /// <summary>At midnight the day's missions begin anew, and those of an event go with it, for a player who is looking on as well.</summary>
    private async void Renew()
    {
        // Puts the alarm out of reach while the request runs. TakeOver sets the next time, or the
        // catch sets one a minute from now.
        renewal.At = long.MaxValue;
        try
        {
            TakeOver(await Network.Send(new GetAllMissionRequest()).Blocking().WaitAsync(Life));
            ShowTab(open);
        }
        catch (RequestException)
        {
            // Yesterday's missions don't stay: the server is asked again.
            renewal.At = Clock.Now + RetrySeconds;
        }
    }

    private void TakeOver(GetAllMissionResponse answer)
    {
        missions = ListedMission.AllOf(answer, Tables, Clock.Now).ByStatus(static mission => mission.Status);
        // In the second in which an event ends its missions are still there.
        renewal.At = Math.Min(JapanTime.NextDay(Clock.Now), CurrentEvent.NextChange() + 1L);
    }

    private void ShowTab(MissionTab tab, bool keepsPlace = false)
    {
        // Badges cover all tabs, so they are counted anew whichever tab is shown.
        ShowBadges();
        shown = missions.In(tab);
        time.Active = tab is MissionTab.Daily or MissionTab.Weekly;
        left.Text = Texts.Filled("MissionReset",
            ("Time", GameTexts.GetRemainTimeText(tab == MissionTab.Daily ? JapanTime.NextDay(Clock.Now) : JapanTime.NextWeek(Clock.Now))));
        list.Show(shown.Count, keepsPlace);
        // Rings when the first of the remaining times shown would read differently; ShowTab then
        // runs again in place and sets the next one. Daily and weekly missions end at their reset,
        // so this moves the clock below the list too.
        countdown.SetToNextOf(shown.Select(static mission => GameTexts.GetRemainTimeChange(mission.EndDate)));
    }

    private void ShowBadges()
    {
        foreach (var (tab, badge) in badges.Index())
        {
            // In yields one step for each general mission, so two finished steps of the same one
            // count once.
            var waiting = missions.In((MissionTab)tab).Count(static mission => mission.IsDone);
            (badge.Active, badge.Text) = (waiting > 0, $"{waiting}");
        }
    }

    private static void ShowDetails(ListedMission mission) => _ = Dialogs.Show(new MissionDetailDialog(mission));

    private async void Receive(ListedMission mission)
    {
        // Checked at the click, since the mission may have ended after its row was drawn.
        if (mission.IsOver(Clock.Now)) await Dialogs.Tell("MissionOverdue");
        else await Settle(MissionReceipt.Ask(mission));
    }

    /// <summary>Of every tab.</summary>
    private async void ReceiveAll()
    {
        // Unlike the badges this takes every finished step, and also missions whose parent is
        // itself about to be received.
        var wanted = missions.Receivable(Clock.Now);
        if (wanted.Count == 0) await Dialogs.Tell("MissionReceiveEmpty");
        else await Settle(MissionReceipt.AskForAll(wanted));
    }

    /// <summary>
    /// The request is already under way when it gets here. Only a failure that leaves open whether
    /// the server acted is caught, and only while no scene change runs; any other goes on to the
    /// caller.
    /// </summary>
    private async Task Settle(Task<MissionReceipt[]> asked)
    {
        try { await Stamp(await asked.Blocking().WaitAsync(Life)); }
        catch (RequestException error) when (error.MayBeDone && !Scenes.IsChanging)
        {
            // Whether they were received the server tells.
            Renew();
        }
    }

    /// <summary>Rows get their stamp where they stand, and go to their new places once the player has seen what came.</summary>
    private async Task Stamp(MissionReceipt[] answer)
    {
        var given = answer.Where(static receipt => receipt.IsGiven).ToList();
        // Records don't change in place, so both lists are converted. Order and count stay the
        // same, and since only the status differs, the visible rows recognise their mission and
        // play the stamp.
        missions = missions.ConvertAll(Stamped);
        shown = shown.ConvertAll(Stamped);
        ShowBadges();
        list.Show(shown.Count, keepsPlace: true);
        await RewardsDialog.Tell("MissionReceiveSuccess", given.SelectMany(static receipt => receipt.Rewards)).WaitAsync(Life);
        await RewardsDialog.Tell("MissionReceiveFailure",
            from refused in answer.Except(given)
            from mission in missions.Where(refused.IsOf)
            select (RewardDataDetail)mission.Reward, isGlad: false).WaitAsync(Life);
        // Now the tab is filtered and sorted anew: the next step takes the place of a received
        // one, missions that waited for it appear, and received ones move to the end.
        ShowTab(open);

        ListedMission Stamped(ListedMission mission) =>
            given.Exists(receipt => receipt.IsOf(mission)) ? mission with { Status = EMissionStatus.Received } : mission;
    }
}
