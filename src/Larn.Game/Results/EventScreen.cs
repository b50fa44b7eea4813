/*
 * Lays out the event's gain and the player's holding, then plays them in Tell. First the gain
 * rises from Base to Total while the bonus lines come in, then the holding follows, then the
 * plates of side goods do the same two steps together, and last come the rewards for points. The
 * constructor calls Earn(0) and Keep(0), so everything stands at its start before Tell runs. The
 * tally's IsPoints decides the wording, the height of the held panel and whether a next reward is
 * shown.
 */
using Larn.Game.Cards;
using Larn.Game.Core.Resources;
using Larn.Game.Data;
using Larn.Game.Events;
using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Animation;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using Larn.Protocol.Goods;
using Larn.Protocol.Requests;
using static Larn.Game.Core.Audio.SoundManager;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Results;

/// <summary>What the live brought for the event, how much the player has now, and what that leads to next.</summary>
internal sealed class EventScreen : ResultScreen
{
    private const float LineSeconds = 0.6f, CountSeconds = 0.5f, Gap = 8;

    private readonly LiveReport report;
    private readonly EventTally tally;
    private readonly BonusLines bonuses;
    private readonly Amount gain = new(Skin.Headline.In(Skin.RoseInk), sign: "+"), held = new(Skin.Headline);
    private readonly EventGoodsPlate[] goods;

    public EventScreen(LiveReport report, EventTally tally) : base(Texts["ResultEvent"])
    {
        (this.report, this.tally) = (report, tally);
        var unit = tally.IsPoints ? Texts["EventPoints"] : tally.Event.TokenName;
        // The plates share a width of 736 with gaps of 8: three get a pitch of 248 and are 240
        // wide, a single one is 736 wide. Without goods the pitch is not used, and Max only keeps
        // the divisor from being 0.
        var pitch = (736 + Gap) / Math.Max(1, tally.Goods.Length);
        bonuses = new BonusLines(tally.Bonuses, 672);
        goods = Array.ConvertAll(tally.Goods, one => new EventGoodsPlate(one, pitch - Gap));
        var logo = new Image();
        logo.WhenLoaded(Pictures.GetOfEvent(EEventPicture.Logo, tally.Event.Id), atlas => logo.Picture = atlas.SpriteList[0]);
        var panel = Held(unit);
        // Held has to run first, because its height depends on IsPoints. Plates take the space
        // from 464 to 608, so the panels above them start at 24. Without plates the held panel
        // itself ends at 608: a height of 160 gives a top of 184, and 184 + 264 + 160 = 608.
        var top = goods.Length > 0 ? 24 : 344 - panel.Height;
        // The event's name stands where there is room for it.
        if (goods.Length > 0) logo.At(32, 585, 300, 84);
        else logo.At(678, top / 2 - 46, 420, 117);
        Content =
        [
            logo, new RankMedal($"{report.ScoreRank}", Texts["GoalKindScore"], 200) { Alpha = 1 }.Around(372, 464),
            new Panel
            {
                Content =
                [
                    new Label(Texts.Filled("EventGained", ("Name", unit)), Skin.Strong).At(32, 20, 380, 48), gain.At(412, 20, 292, 48),
                    new Painted(new RowLine()).At(32, 72, 672, 1),
                    new Label(Texts["EventBase"], Skin.Small.In(Skin.Mist)).At(32, 84, 300, 30),
                    new Amount(Skin.Heading, tally.Base).At(404, 84, 300, 30), bonuses.At(32, 114),
                ],
            }.At(520, top, 736, 248),
            panel.At(520, top + 264),
        ];
        for (var i = 0; i < goods.Length; i++) Add(goods[i]).At(520 + i * pitch, 464);
        if (report.Times > 1) Add(new Tag($"LP×{report.Times}", Skin.GoodInk, Icon.Bolt)).At(34, 100);
        Earn(0);
        Keep(0);
    }

    /// <summary>All that the player has: tokens, or points with the next reward for them.</summary>
    private Panel Held(string unit)
    {
        var label = new Label(Texts.Filled("EventHeld", ("Name", unit)), Skin.Strong);
        var panel = new Panel { Size = new(736, 88), Content = [held.At(412, 16, 292, 56)] };
        if (!tally.IsPoints)
        {
            var token = panel.Add(new RewardIcon(56)).At(28, 16);
            token.Show(EDataType.EventMedal, tally.Event.Id);
        }
        panel.Add(label).At(tally.IsPoints ? 32 : 96, 16, 312, 56);
        if (!tally.IsPoints) return panel;
        // Points need room for the way to the next reward, 64 high from 80 on. The constructor
        // reads this height to place both panels.
        panel.Height = 160;
        panel.Add(Coming()).At(32, 80, 672, 64);
        return panel;
    }

    /// <summary>A live may end after its event.</summary>
    private Node Coming()
    {
        if (tally.Event.EndDate <= Clock.Now) return EventStanding.WhatIsLeft(tally.Event);
        // This takes the full sum and not After, so the limit of what is shown does not shift the
        // next reward. Of a reward with several parcels only the first is shown; with none, or no
        // next reward, the end of the rewards is shown.
        var next = new NextEventReward(tally.Event, tally.Before + tally.Total);
        return next.NextReward?.RewardData is [var reward, ..] ? Missing(reward, next.NextItemPoint) : new RewardsEnd();
    }

    private static Well Missing(Parcel reward, int points)
    {
        var icon = new RewardIcon(56) { Marks = ECardMarks.EventBonus };
        icon.Show(reward);
        return new Well
        {
            Content =
            [
                new Label(Texts["EventNextReward"], Skin.Small).At(20, 0, 220, 64), icon.At(240, 4),
                new Label(Texts.Filled("EventMissing", ("Points", $"{points:N0}")), Skin.Heading.In(Skin.RoseInk)) { Align = TextAlign.Right }
                    .At(320, 0, 332, 64),
            ],
        };
    }

    protected override async Task Tell()
    {
        IsCounting = true;
        await Step(LineSeconds, Earn);
        await Step(CountSeconds, Keep);
        // Without plates these two steps would still hold the screen for a second.
        if (goods.Length > 0)
        {
            await Step(CountSeconds, part => Array.ForEach(goods, one => one.Earn(part)));
            await Step(CountSeconds, part => Array.ForEach(goods, one => one.Keep(part)));
        }
        IsCounting = false;
        // The index needs an entry in event_data; EventTally.Of gives a tally only when there is
        // one.
        await TellRewards(report.Answer.event_data[0].event_point_reward_data);
    }

    private void Earn(float part)
    {
        gain.Value = Ease.Mix(tally.Base, tally.Total, part);
        bonuses.Show(part);
    }

    /// <summary>
    /// A float holds whole numbers exactly only up to 16,777,216, so the sum is done in double.
    /// </summary>
    private void Keep(float part) => held.Value = tally.Before + (tally.After - tally.Before) * (double)part;

    private Task TellRewards(FinishLiveResponse.EventPointRewardDataDetail[] reached)
    {
        // One number of points stands for all the rewards reached at once: that of the last
        // matching row, so the order of PointRewardData matters. It is 0 when no row matches.
        var points = tally.Event.PointRewardData.LastOrDefault(row => reached.Any(one => one.reward_id == row.RewardId))?.EventPoint ?? 0;
        var words = new TextReplacer().Add("Points", $"{points:N0}");
        return RewardsDialog.Tell("EventRewards", reached.SelectMany(static one => one.reward_data), words);
    }
}
