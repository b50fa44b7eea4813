/*
 * Shows the player's points and place in an event, and below them either the next rewards or what
 * can still be done. While the event runs, ShowComing fills the lower part with up to nextRewards
 * rows and closes it with an end mark if fewer remain. After that WhatIsLeft takes up the same
 * space with a single message. The numbers are read once, in the constructor.
 */
using Larn.Game.Cards;
using Larn.Game.Ui;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using Larn.Protocol.Masters;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Events;

/// <summary>The player's points and place, and what comes next for them. 704 wide.</summary>
internal sealed class EventStanding : Panel
{
    /// <summary>
    /// The pitch holds a row and the 16 below it.
    /// </summary>
    private const float RowHeight = 72, RowPitch = 88;

    /// <param name="isCounted">The ranking is not final yet.</param>
    public EventStanding(EventMaster master, EventDataParameter state, bool isCounted, int nextRewards)
    {
        // The final count goes before any place already known. A ranking of 0 means no place and
        // shows as dashes.
        var place = isCounted ? Texts["EventCounting"] : state.Ranking > 0 ? Texts.Filled("EventPlace", ("Place", $"{state.Ranking:N0}")) : "--";
        // One row makes the panel 184 high, two make it 272; the caller has to leave that much
        // room.
        Size = new(704, 96 + nextRewards * RowPitch);
        Content =
        [
            new Label(Texts["EventPoints"], Skin.Strong.In(Skin.Mist)).At(32, 20, 120, 64),
            new Label(state.EventPoint > 0 ? $"{state.EventPoint:N0}" : "--", Skin.Display).At(152, 16, 252, 68),
            new Painted(new Plain(Skin.Line)).At(420, 24, 2, 56),
            new Label(Texts["EventRank"], Skin.Strong.In(Skin.Mist)).At(444, 20, 60, 64),
            new Label(place, Skin.Headline.In(Skin.RoseInk)) { Align = TextAlign.Right }.At(504, 18, 168, 68),
        ];
        if (master.IsRunning(Clock.Now)) ShowComing(master, state, nextRewards);
        else Add(WhatIsLeft(master)).At(32, 92, 640, nextRewards * RowPitch - Skin.Gap);
    }

    /// <summary>No points can be earned any more, but some events can still be spent on.</summary>
    public static Well WhatIsLeft(EventMaster master)
    {
        // Exchange and voting go on until the display end date, after points have stopped, so
        // these two tell the player how long is left.
        var text = master.EventType switch
        {
            EEventType.ItemExchange => Texts.Filled("EventExchangeOpen", ("Until", GameTexts.GetUntilText(master.DisplayEndDate))),
            EEventType.Vote => Texts.Filled("EventVoteOpen", ("Until", GameTexts.GetUntilText(master.DisplayEndDate))),
            _ => Texts["EventThanks"],
        };
        return new() { Content = [new Label(text, Skin.Strong) { Align = TextAlign.Centre }.Fill()] };
    }

    private void ShowComing(EventMaster master, EventDataParameter state, int nextRewards)
    {
        // A reward at exactly the player's points is already reached and left out. With 1,500
        // points and rewards at 2,000 and 3,000, the rows say 500 and 1,500 are missing.
        var coming = master.PointRewardData.Where(reward => reward.EventPoint > state.EventPoint)
            .OrderBy(static reward => reward.EventPoint).Take(nextRewards).ToArray();
        foreach (var (i, reward) in coming.Index())
            Add(Next(reward, reward.EventPoint - state.EventPoint, i == 0)).At(32, 92 + i * RowPitch, 640, RowHeight);
        var left = nextRewards - coming.Length;
        // With one reward coming out of two rows, the end mark starts at 92 + 88 = 180 and fills
        // the second row. With none it takes up all of them.
        if (left > 0) Add(new RewardsEnd(hasMore: coming.Length > 0)).At(32, 92 + coming.Length * RowPitch, 640, left * RowPitch - Skin.Gap);
    }

    private static Well Next(EventMaster.PointRewardDataDetail reward, int missing, bool isFirst)
    {
        var icon = new RewardIcon(64) { Marks = ECardMarks.EventBonus };
        // Only the first of the goods is pictured; a reward without goods leaves the icon as it
        // is.
        if (reward.RewardData is [var goods, ..]) icon.Show(goods);
        return new Well
        {
            Content =
            [
                new Label(Texts[isFirst ? "EventNextReward" : "EventLaterReward"], Skin.Small).At(24, 0, 140, RowHeight), icon.At(176, 4),
                new Label(Texts.Filled("EventMissing", ("Points", $"{missing:N0}")), Skin.Title.In(Skin.RoseInk)) { Align = TextAlign.Right }
                    .At(296, 0, 320, RowHeight),
            ],
        };
    }
}
