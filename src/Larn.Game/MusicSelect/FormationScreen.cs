/*
 * Shows the player's decks beside the chosen supporter and starts the live with the deck in front.
 * Turning the pager runs ShowDeck, which brings name, synergies and status in line with the
 * current deck. Start leads through IsReady, Begin and Jump to LiveScene, and any step that yields
 * nothing leaves the player without a live. The plan must already carry a supporter, as the
 * constructor and ShowDeck both rely on it.
 */
using Larn.Game.Cards.Decks;
using Larn.Game.Core;
using Larn.Game.Events;
using Larn.Game.Home;
using Larn.Game.Live;
using Larn.Game.Live.Trial;
using Larn.Game.Rhythm;
using Larn.Game.Ui;
using Larn.Game.Ui.Bars;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Animation;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using Larn.Protocol.Player;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.MusicSelect;

/// <summary>The last look before the live: five of one's own, the supporter, what it costs, and the start.</summary>
internal sealed class FormationScreen : Screen
{
    private const float JumpSeconds = 0.3f, JumpHeight = 12, RiseHeight = 32;

    private readonly LivePlan plan;
    private readonly DeckPager pager = new(840, 152, 184, 12);
    private readonly DeckStatus status = new(840);
    private readonly Node party = new();
    private readonly SynergyButton synergies = new();
    private readonly Label name = new("", Skin.Title) { Align = TextAlign.Centre };
    private readonly SupporterPanel supporter;
    private readonly StartBar bar;

    /// <param name="change">Lets the player choose a card for this place of the deck.</param>
    /// <param name="askSettings">Opens the settings of lives.</param>
    public FormationScreen(LivePlan plan, Picture? token, Action<Deck, int> change, Action askSettings)
    {
        this.plan = plan;
        EndsWhenLeft = true;
        supporter = new SupporterPanel(plan.Supporter!, plan.Song.Live.Attribute);
        bar = new StartBar(plan, token, Start, askSettings);
        pager.Song = plan.Song.Live.Attribute;
        Content =
        [
            new Panel
            {
                Content =
                [
                    party.At(12, 12, 880, 334), name.At(252, 16, 400, 48), synergies.At(728, 18),
                    new RoundButton(Icon.Back, radius: 24) { Clicked = () => pager.TurnBy(-1) }.Around(220, 40),
                    new RoundButton(Icon.Next, radius: 24) { Clicked = () => pager.TurnBy(1) }.Around(684, 40),
                    pager.At(32, 60, 840, 312), status.At(32, 368),
                ],
            }.At(24, 88, 904, 488),
            supporter.At(944, 88, 312, 488), bar.At(24, 592),
        ];
        pager.Turned += ShowDeck;
        pager.Tapped += place => change(pager.Current, place);
    }

    /// <summary>What newcomers are told about, in this order, the start being the last.</summary>
    public (Node Party, Node Status, Node Supporter, Node Settings, Node Start) Sights => (party, status, supporter, bar.Settings, bar.Start);

    protected override void ShowLogic()
    {
        base.ShowLogic();
        TopBar.SetCurrentPlace("FormationSelectScreen");
        TopBar.ShowUI(plan.IsTutorial ? StatusBar.EStatusBarKind.CurrentPlaceDisableBack : StatusBar.EStatusBarKind.CurrentPlace);
        bar.ShowPrice();
        // The first showing opens the main deck and lets its cards come in. Later ones, such as
        // after a card was changed, only refresh, so the player stays on the deck that was being
        // looked at.
        if (pager.IsOpen) pager.Refresh();
        else
        {
            pager.Open(PlayerDecks.MainId);
            RaiseCards();
        }
        ShowDeck();
    }

    /// <summary>One after the other.</summary>
    private void RaiseCards()
    {
        foreach (var place in pager.All<DeckPlace>())
        {
            // The resting height is read before the tween moves the card. Each place waits 0.04 s
            // longer than the one before: index 0 starts at once, index 4 after 0.16 s.
            var (card, rest, delay) = (place.View, place.View.Y, place.Index * 0.04f);
            // Hidden by hand, because the fade of a delayed card begins later and the card would
            // be seen at rest until then.
            card.Alpha = 0;
            card.FadeTo(1, Skin.InSeconds, delay: delay);
            // At t = 0 the card is 32 above its rest, at t = 1 exactly on it.
            card.Tween("rise", Skin.InSeconds, t => card.Y = rest - RiseHeight * (1 - t), delay: delay);
        }
    }

    private void ShowDeck()
    {
        var deck = pager.Current;
        name.Text = deck.Name;
        synergies.Show(deck);
        status.Show(deck, plan.Supporter!.support_unit_structure, plan.Song.Live.Attribute);
    }

    // ---- the start

    private async void Start()
    {
        // CanStart also serves as a lock: it is off while the checks and requests are awaited, so
        // a second tap can't begin another live.
        if (!bar.CanStart) return;
        bar.CanStart = false;
        try
        {
            if (await IsReady() && await Begin(pager.Current.ToStructure()) is { } play)
            {
                await Jump();
                LiveScene.Open(play);
            }
        }
        finally
        {
            // Reached after a refusal or an exception too, so that the player can try again.
            bar.CanStart = true;
        }
    }

    /// <summary>What plays itself doesn't count, and so costs nothing.</summary>
    private async Task<PlayContext?> Begin(DeckStructure deck)
    {
        // Renewed at the last moment, so that the live begins with the state of the event that
        // runs now, should another have begun meanwhile.
        var current = await plan.Renew().Blocking();
        // The tutorial goes through LiveStart even when LiveTest is on.
        return await (LiveTest.IsOn && !plan.IsTutorial ? TrialLive.Begin(current, deck) : new LiveStart(current, deck).Begin());
    }

    private async Task<bool> IsReady()
    {
        // False without a running event, and also when the running event isn't the one the plan
        // was made with.
        var isHeld = CurrentEvent.GetNowEventMaster() is { } running && running.Id == plan.EventState?.EventId;
        // The first reason that applies wins. A full deck passes at once for a song outside the
        // event category. An event song needs its event to be held still: without any event state
        // it gets "EventNoOpenGoHome", with the state of another or ended event "EventOverdue".
        var missing = !pager.Current.IsFull ? "FormationSpace"
            : plan.Song.Live.LiveCategory != ELiveCategory.Event || isHeld ? null
            : plan.EventState == null ? "EventNoOpenGoHome" : "EventOverdue";
        if (missing == null) return true;
        await Dialogs.Tell(missing);
        // An empty place can be filled on this screen, but an event that is over can't be mended
        // here, so the player is taken home.
        if (missing != "FormationSpace") HomeScene.Open();
        return false;
    }

    /// <summary>The cards are as eager as the player.</summary>
    private Task Jump()
    {
        var over = new TaskCompletionSource();
        var rest = pager.Y;
        // The sine is 0 at both ends and 1 halfway, so the pager moves 12 away and is back at its
        // old height without a reset. Then completes the task, which lets Start go on to the
        // scene.
        pager.Tween("jump", JumpSeconds, t => pager.Y = rest + JumpHeight * MathF.Sin(t * MathF.PI), Ease.Linear).Then(over.SetResult);
        return over.Task.GuardAllInput();
    }
}
