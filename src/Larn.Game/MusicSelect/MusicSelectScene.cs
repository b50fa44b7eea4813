/*
 * Runs the way from the song through the supporter to the party as a stack of screens, with a
 * LivePlan handed on from one to the next. Prepare first settles or cancels a live left open, then
 * loads the catalogue and pushes the screens; OnRevealed follows with the tutorial, the
 * announcements or the reopened settings. Going to the settings can leave the scene: an entry
 * carries catalogue, plan and supporters along, and the next scene rebuilds the stack from it.
 */
using Larn.Game.CardBox.Organize;
using Larn.Game.Cards.Decks;
using Larn.Game.Core;
using Larn.Game.Core.Resources;
using Larn.Game.Data.Records;
using Larn.Game.Events;
using Larn.Game.Home;
using Larn.Game.Live;
using Larn.Game.LoginBonus;
using Larn.Game.Menu.Settings;
using Larn.Game.MusicSelect.Tutorial;
using Larn.Game.Net;
using Larn.Game.Ui;
using Larn.Game.Ui.Dialog;
using Larn.Platform.Streams;
using Larn.Protocol.Definitions;
using Larn.Protocol.Player;
using R3;

namespace Larn.Game.MusicSelect;

/// <summary>From the song to the start of the live: the song, a supporter, the party.</summary>
public sealed class MusicSelectScene : SceneBase
{
    private readonly MusicSelectEntry entry;
    private readonly AttributeSky sky;
    /// <summary>
    /// Null before loading, during a renewal and throughout the tutorial, which keeps Update from
    /// starting a renewal then.
    /// </summary>
    private SongCatalogue? catalogue;
    private SongScreen? songs;
    private SupporterScreen? supporters;
    private DeckChangeScreen? change;
    /// <summary>
    /// Set only for the first live; other methods test it to tell that case apart.
    /// </summary>
    private FirstLive? tutorial;

    private MusicSelectScene(MusicSelectEntry entry)
    {
        this.entry = entry;
        sky = Add(new AttributeSky());
        TopBar.OnPressedBack.Subscribe(_ => Pop()).AddTo(this);
    }

    // ---- ways in

    /// <summary>With the song that was chosen last.</summary>
    public static void Open() => Enter(MusicSelectEntry.Usual());

    public static void Open(int liveId, LarnDefines.EDifficulty difficulty) => Enter(new(liveId, difficulty.ToTab()));

    /// <summary>With the songs of the event.</summary>
    /// <param name="state">How the player stands in it, when that is known already.</param>
    public static void OpenEvent(EventDataParameter? state = null)
    {
        var memory = Memory.Of<MusicSelectMemory>();
        // Without an earlier pick, -1 matches no song, which leaves the first one in front.
        Enter(new(memory.LastPicks.GetValueOrDefault(LarnDefines.ELiveCategory.Event, -1), memory.Difficulty) { IsOfEvent = true, EventState = state });
    }

    /// <summary>After a live without a result.</summary>
    internal static void Open(LeftLive left) =>
        Enter(new(left.LiveId, left.Request == null ? SongTab.LiveView : left.Difficulty.ToTab()) { Left = left });

    private static void Enter(MusicSelectEntry entry) => Scenes.Change(ESceneType.MusicSelect, () => new MusicSelectScene(entry));

    /// <summary>For a new player, who is led to the first live.</summary>
    public static void OpenTutorial(OtherUserStructure supporter) =>
        Enter(new(LarnDefines.TutorialLiveId, SongTab.Easy) { FirstSupporter = supporter });

    // ---- the scene

    protected internal override async Task Prepare()
    {
        BottomBar.Hide();
        // Runs before songs are loaded. A left live with a request is reported with its result;
        // one without goes the other way, like a plain visit. A player back from the settings
        // brings a catalogue and skips both.
        if (entry.Left is { Request: not null } left) await LiveSettlement.Settle(left);
        else if (entry.Catalogue == null) await LiveSettlement.CancelUnplayed();
        if (entry.FirstSupporter != null) await PrepareTutorial();
        else if (!await NewDay.HasBegun()) await PrepareSongs();
    }

    private async Task PrepareSongs()
    {
        // A catalogue brought along spares loading it again.
        catalogue = entry.Catalogue ?? await SongCatalogue.Load(entry.EventState);
        new MovieNews(Memory.Of<MusicSelectMemory>(), catalogue).Refresh(MovieFiles.IsHere);
        songs = MakeSongs(catalogue, entry);
        if (entry.Plan is not { } plan) Push(songs);
        else
        {
            // Rebuilds the stack from the bottom up, so that Back leads from the party to the
            // supporters and then the songs. The songs must exist first, since MakeFormation reads
            // their token.
            PushBeneath(songs);
            PushBeneath(MakeSupporters(plan, entry.Offered));
            Push(MakeFormation(plan, entry.Offered));
        }
    }

    private SongScreen MakeSongs(SongCatalogue offered, MusicSelectEntry first) =>
        new(offered, first, sky) { Decided = ChooseSupporter, SettingsAsked = () => _ = AskSettings() };

    protected override void Update()
    {
        base.Update();
        // Waits until the song screen itself shows and no dialog is open, because RenewSongs pops
        // whatever is on top.
        if (songs?.State == View.EState.Showed && !Dialogs.IsOpen && catalogue?.IsOutdated == true) RenewSongs();
    }

    /// <summary>An event has ended, or another begun, while the player was looking on.</summary>
    private async void RenewSongs()
    {
        // Cleared before the wait, so that the next Update doesn't start a second load.
        catalogue = null;
        try { catalogue = await SongCatalogue.Load(null).Blocking().WaitAsync(Life); }
        catch (RequestException)
        {
            HomeScene.Open();
            return;
        }
        Pop();
        // Starts from the remembered pick instead of the entry, which may name a song of the ended
        // event.
        Push(songs = MakeSongs(catalogue, MusicSelectEntry.Usual()));
        await Welcome();
    }

    private async Task PrepareTutorial()
    {
        tutorial = Add(new FirstLive());
        // When the download doesn't succeed, songs stays null and OnRevealed does nothing.
        if (!await tutorial.Download()) return;
        songs = new SongScreen(tutorial.Catalogue, entry, sky)
        {
            Decided = ChooseSupporter, SettingsAsked = () => _ = AskSettings(), Guided = tutorial.Decide,
        };
        Push(songs);
    }

    protected internal override void OnRevealed()
    {
        if (songs == null) return;
        // An entry with a catalogue means the player is back from trying the settings, so the
        // dialog opens again with the former ones instead of the greeting.
        if (tutorial != null) _ = tutorial.Lead(songs, entry.FirstSupporter!, ShowFirstParty);
        else _ = entry.Catalogue == null ? Welcome() : AskSettings(entry.Plan, entry.Offered, entry.FormerSettings);
    }

    private FormationScreen ShowFirstParty(LivePlan plan)
    {
        var formation = MakeFormation(plan, []);
        Push(formation);
        return formation;
    }

    private async Task Welcome()
    {
        // A player sent to the event scene gets no further announcements here.
        if (await IsAskedToCheer()) return;
        await NewLiveDialog.Announce();
        if (songs is { IsPaidInTokens: false }) await HelpPages.Explain(EHelpPages.OutGameLpMag);
    }

    /// <summary>Some events are played for a member, whom the player chooses there first.</summary>
    private async Task<bool> IsAskedToCheer()
    {
        // Asks only when both the event state and the player have 0 as the member; an unknown
        // event state asks nothing.
        var isMissing = CurrentEvent.GetNowEventMaster()?.EventType == LarnDefines.EEventType.RealToken
            && catalogue!.EventState is { GirlId: 0 } && Player.EventPushGirlId == 0;
        if (!isMissing) return false;
        await Dialogs.Tell("EventNonePushGirl");
        SceneCatalogue.Open(ESceneType.Event);
        return true;
    }

    private void ChooseSupporter(LivePlan plan, OtherUserStructure[] offered) => Push(MakeSupporters(plan, offered));

    private SupporterScreen MakeSupporters(LivePlan plan, OtherUserStructure[] offered)
    {
        supporters ??= new SupporterScreen();
        // The screen is reused, but each call hands it the current plan and supporters. The with
        // expression copies the plan, so going back and picking another supporter starts from the
        // plan without one.
        supporters.Offer(offered, supporter => Push(MakeFormation(plan with { Supporter = supporter }, offered)));
        return supporters;
    }

    private FormationScreen MakeFormation(LivePlan plan, OtherUserStructure[] offered) =>
        new(plan, songs!.Token, ChangeCard, () => AskSettings(plan, offered));

    private void ChangeCard(Deck deck, int place)
    {
        change ??= new(() => Pop());
        change.Prepare(deck, place);
        Push(change);
    }

    /// <summary>Trying them leads away and back to where the player was; not from the first live, which would lose its guide.</summary>
    private Task AskSettings(LivePlan? plan = null, OtherUserStructure[]? offered = null, GameSettings? former = null)
    {
        // Usual gives the song and tab now in memory; plan and supporters are null and empty when
        // asked from the song screen.
        var here = MusicSelectEntry.Usual() with { Catalogue = catalogue, Plan = plan, Offered = offered ?? [] };
        // The former inside the lambda is its own parameter and hides the method's, which goes to
        // the dialog as the second argument.
        return SettingsDialog.Open(tutorial == null ? former => Enter(here with { FormerSettings = former }) : null, former);
    }

    protected internal override Task Close()
    {
        // Writes out picks that were only changed in memory during the scene.
        Memory.Save();
        return Task.CompletedTask;
    }
}
