/*
 * Runs the scene of one event. Prepare loads the background and the mission counts, then ShowTop
 * pushes the front page, whose callbacks fetch what the reward, ranking and exchange screens need
 * and push those. ShowTop also sets the alarm for the event's next change; when it goes off,
 * Follow leaves the event, renews the front page or tries again. The screens share the state
 * object they were given, and Renew replaces it, which is why it builds a new front page.
 */
using Larn.Game.Core;
using Larn.Game.Core.Resources;
using Larn.Game.Home;
using Larn.Game.MusicSelect;
using Larn.Game.Net;
using Larn.Game.Ui;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Animation;
using Larn.Platform.Streams;
using Larn.Platform.Views;
using Larn.Protocol.Masters;
using Larn.Protocol.Requests;
using R3;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Events;

/// <summary>One event: its front page, and from there its rewards, its ranking and what its coins can be exchanged for.</summary>
public sealed class EventScene : SceneBase
{
    private readonly EventMaster master;
    private EventDataParameter state;
    private readonly Image place = new();
    private readonly PreviewPlayer song = new();
    private readonly Alarm change;
    private EventTopScreen? top;

    private EventScene(EventMaster master, EventDataParameter state)
    {
        (this.master, this.state) = (master, state);
        change = new Alarm(Follow);
        Content = [new DuskScene(), place.Fill(), song, change];
        TopBar.OnPressedBack.Subscribe(_ => Pop()).AddTo(this);
    }

    internal static void Open(EventMaster master, EventDataParameter state) => Scenes.Change(ESceneType.Event, () => new EventScene(master, state));

    protected internal override async Task Prepare()
    {
        // Started before the missions are asked for and awaited after them, so both load side by
        // side.
        var pictures = Pictures.GetOfEvent(EEventPicture.BackGround, master.Id);
        if (Tables.LiveMaster.Search(master.LiveData[0].LiveId) is { } live) song.Play(live.PreviewId);
        var counts = await CountMissions();
        // A missing background is only logged and the scene opens without it, but a cancellation
        // still goes through.
        try { place.Picture = (await pictures).SpriteList[0]; }
        catch (Exception error) when (error is not OperationCanceledException) { Log.Warn($"The event has no picture: {error.Message}"); }
        ShowTop(counts);
    }

    private void ShowTop(HomeResponse? counts)
    {
        change.At = CurrentEvent.NextChange();
        // The handler below needs its own screen, not whichever one the field holds after a
        // renewal, hence the local variable. It is attached before the push so that it sees the
        // first change of state.
        var next = top = new EventTopScreen(master, state, counts)
        {
            RewardsAsked = ShowRewards, RankingAsked = ShowRanking, ExchangeAsked = ShowExchange,
        };
        // The event's own place belongs to its front page.
        next.StateChanged += () => place.FadeTo(next.State is View.EState.Showing or View.EState.Showed ? 1 : 0, Skin.InSeconds);
        Push(next);
    }

    private void Follow()
    {
        // Nothing is replaced while a dialog is open, the scene is changing or another screen
        // covers the front page. The alarm is then set to the present, so that this is checked
        // again.
        var isFree = !Scenes.IsChanging && !Dialogs.IsOpen;
        if (isFree && !master.IsShown(Clock.Now)) End();
        else if (isFree && top?.State == View.EState.Showed) Renew();
        else change.At = Clock.Now;
    }

    /// <summary>The event has ended, or its ranking is final.</summary>
    private async void Renew()
    {
        var counts = await CountMissions().Blocking().WaitAsync(Life);
        // The old page stays until both answers are in. If this request fails, the page is still
        // rebuilt, with the former state.
        try { state = await EventDataParameter.Ask(master.Id).Blocking().WaitAsync(Life); }
        catch (RequestException) { Log.Warn("How the player stands in the event is as it was."); }
        Pop();
        ShowTop(counts);
    }

    /// <summary>The next event is entered anew, with its own story and goods.</summary>
    private async void End()
    {
        await Dialogs.Tell("EventOverdue").WaitAsync(Life);
        HomeScene.Open();
    }

    /// <summary>Null when that is unknown; the event goes on without.</summary>
    private async Task<HomeResponse?> CountMissions()
    {
        // Either call may fail; in both cases the counts are unknown.
        try
        {
            await RunningBoost.Load();
            return await Network.Send(new HomeRequest());
        }
        catch (RequestException) { return null; }
    }

    private async void ShowRewards()
    {
        var received = await Network.Send(new GetEventPointRewardRequest(master.Id)).Blocking().WaitAsync(Life);
        Push(new EventRewardScreen(master, state.EventPoint, received.reward_data));
    }

    private async void ShowRanking()
    {
        // Without a standing in the event there are no players around, so that request is left out
        // and the tab stays empty.
        var around = state.Found ? (await Ask(EEventRankingType.User)).ranking_data : [];
        Push(new EventRankingScreen(master, around, (await Ask(EEventRankingType.Top)).ranking_data));

        Task<GetEventRankingResponse> Ask(EEventRankingType type) =>
            Network.Send(new GetEventRankingRequest(master.Id, (int)type)).Blocking().WaitAsync(Life);
    }

    private async void ShowExchange()
    {
        // Asked for at each opening, as the counts may have changed since the last one.
        var taken = await Network.Send(new GetEventExchangeRequest(master.Id)).Blocking(0).WaitAsync(Life);
        Push(new EventExchangeScreen(master, state, taken.event_exchange_data));
    }
}
