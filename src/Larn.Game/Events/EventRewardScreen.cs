/*
 * Shows an event's rewards on two sheets, one for points and one for places in the ranking, with
 * tabs to switch between them. The constructor fills both sheets and finds the first point reward
 * not yet received, and ShowLogic scrolls to it. An event without point rewards gets the ranking
 * tab alone.
 */
using Larn.Game.Ui;
using Larn.Game.Ui.Bars;
using Larn.Game.Ui.Kit;
using Larn.Game.Ui.Lists;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using Larn.Protocol.Masters;

namespace Larn.Game.Events;

/// <summary>What an event gives for points, and for a place in its ranking.</summary>
internal sealed class EventRewardScreen : Screen
{
    private readonly PlateSheet points = new(), places = new();
    private readonly int next;

    /// <param name="received">Rewards for points that the player has.</param>
    public EventRewardScreen(EventMaster master, int owned, int[] received)
    {
        EndsWhenLeft = true;
        var rewards = master.PointRewardData;
        points.Show(rewards.Select(reward => new EventRewardPlate(
            Texts.Filled("EventPointsOf", ("Points", $"{reward.EventPoint:N0}")), reward.RewardData, received.Contains(reward.RewardId))));
        // The received mark is always off here, as the list of received rewards covers only those
        // for points.
        places.Show(master.RankingRewardData.Select(static band => new EventRewardPlate(NameOf(band), band.RewardData, false)));
        // With the first two of three received this is 2. When all are received FindIndex gives
        // -1, which becomes 0, the top.
        next = Math.Max(0, Array.FindIndex(rewards, reward => !received.Contains(reward.RewardId)));
        (string, Node?)[] pages = [(Texts["EventPoints"], points), (Texts["EventRanking"], places)];
        Content =
        [
            new Panel
            {
                Content =
                [
                    new TabPages(rewards.Length > 0 ? pages : pages[1..]).At(24, 16, 400, 48),
                    new Label(Texts["EventPoints"], Skin.Strong.In(Skin.Mist)) { Align = TextAlign.Right }.At(760, 16, 200, 48),
                    new Label(owned > 0 ? $"{owned:N0}" : "--", Skin.Headline) { Align = TextAlign.Right }.At(968, 14, 240, 48),
                    points.At(24, 72, 1192, 536), places.At(24, 72, 1192, 536),
                ],
            }.At(24, 88, 1232, 608),
        ];
        // Both sheets lie at the same spot. Without point rewards the tabs don't know this one, so
        // it has to be switched off here.
        points.Active = rewards.Length > 0;
    }

    /// <summary>
    /// A band from 1 to 1 reads as a single place, one from 2 to 10 names both ends.
    /// </summary>
    private static string NameOf(EventMaster.RankingRewardDataDetail band) => band.RankFrom == band.RankTo
        ? Texts.Filled("EventPlace", ("Place", $"{band.RankFrom:N0}")) : Texts.Filled("EventPlaces", ("First", $"{band.RankFrom:N0}"), ("Last", $"{band.RankTo:N0}"));

    protected override void ShowLogic()
    {
        base.ShowLogic();
        TopBar.SetCurrentPlace("EventsRewardsScreen");
        TopBar.ShowUI(StatusBar.EStatusBarKind.CurrentPlace);
        BottomBar.Hide();
        if (points.Active) points.ScrollTo(next);
    }
}
