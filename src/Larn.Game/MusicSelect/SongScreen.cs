/*
 * Runs the screen on which the player picks a song and a difficulty or movie. Arrange builds the
 * list from the catalogue and the remembered options, hands it to the wheel and ends in Choose,
 * which brings panel, sky, preview and memory in line with the song in front. The wheel, the tabs
 * and the tools lead back into these two methods. Decide goes on from there: a movie opens the
 * live scene, while a stage is planned, gets its supporters from the server and is passed to
 * Decided.
 */
using Larn.Game.Core;
using Larn.Game.Core.Audio;
using Larn.Game.Core.Resources;
using Larn.Game.Events;
using Larn.Game.Home;
using Larn.Game.Live;
using Larn.Game.Ui;
using Larn.Game.Ui.Bars;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Dialog;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using Larn.Protocol.Masters;
using Larn.Protocol.Player;
using Larn.Protocol.Requests;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.MusicSelect;

/// <summary>The songs on their wheel, and all there is to know of the one in front.</summary>
internal sealed class SongScreen : Screen
{
    private readonly SongCatalogue catalogue;
    private readonly AttributeSky sky;
    private readonly EventMaster? running;
    private readonly MusicSelectMemory memory = Memory.Of<MusicSelectMemory>();
    private readonly LivePreparation preparation;
    private readonly Header header = new(Texts["MusicSelectScreen"], HomeScene.Open);
    private readonly PreviewPlayer preview = new();
    private readonly Image token = new();
    private readonly JacketWheel wheel;
    private readonly SongPanel panel;
    private readonly SongTools tools = new();
    private readonly EventCorner corner;
    private readonly Label position = new("", Skin.OnPicture(20)) { Align = TextAlign.Centre };
    private BoostPanel? boost;
    /// <summary>
    /// The front node only marks the place of the songs for Sights.
    /// </summary>
    private readonly Node arrows = new(), front = new(), empty = new Glass();
    /// <summary>
    /// The wheel speaks in indexes into this array, so both have to change together.
    /// </summary>
    private Song[] songs = [];
    private Song? chosen;
    /// <summary>
    /// True from a decision until its dialogs and requests are over.
    /// </summary>
    private bool isDeciding;

    public SongScreen(SongCatalogue catalogue, MusicSelectEntry entry, AttributeSky sky)
    {
        (this.catalogue, this.sky, EndsWhenLeft) = (catalogue, sky, true);
        // Events come after the first live.
        running = catalogue.Event == null ? null : CurrentEvent.GetNowEventMaster();
        // Each visit sets this anew from the entry, whatever was chosen before. It must stand
        // before AddEventParts and Arrange, which read it.
        memory.Options.IsEvent = running != null && (entry.IsOfEvent || running.Lists(entry.LiveId));
        // Handed over as a function because the token's picture is loaded later and is still null
        // here.
        preparation = new(catalogue, () => Token);
        panel = new SongPanel(Decide) { Tokens = catalogue.EventState?.Token ?? 0 };
        wheel = new JacketWheel { Taken = Decide };
        corner = new EventCorner(catalogue, token);
        arrows.Add(new RoundButton(Icon.Back) { Sound = SoundManager.ESeTable.se_menu_button_slide01, Clicked = wheel.Back }).Around(56, 324);
        arrows.Add(new RoundButton(Icon.Next) { Sound = SoundManager.ESeTable.se_menu_button_slide01, Clicked = wheel.Next }).Around(728, 324);
        empty.Add(new Label(Texts["SongsNone"], Skin.Title.In(Skin.White)) { Align = TextAlign.Centre }).Fill();
        Content =
        [
            preview, header, corner, wheel.Around(392, 324), arrows.Fill(),
            empty.At(232, 284, 320, 80), position.At(292, 520, 200, 32), front.At(217, 149, 350, 400),
            tools.At(40, 600, 704, 80), panel.At(784, 88, 472, 608),
        ];
        // Comes before Arrange, which shows or hides the boost panel made here.
        if (running != null) AddEventParts();
        Listen();
        // The tab goes first: Arrange sorts by it, and Choose writes it to memory.
        panel.Tabs.Selected = entry.Tab;
        Arrange(entry.LiveId);
        // Another tab can change the order, so the list is built again around the same song.
        panel.Tabs.Chosen += _ => Arrange(chosen?.Id);
    }

    public required Action<LivePlan, OtherUserStructure[]> Decided { get; init; }
    public required Action SettingsAsked { get; init; }

    /// <summary>What newcomers are told about: the songs, their difficulties, the attribute and the way on.</summary>
    public (Node Songs, Node Tabs, Node Attribute, Node Decide) Sights => (front, panel.Tabs, panel.Sights.Attribute, panel.Sights.Decide);

    /// <summary>Leads on in place of the usual way.</summary>
    public Action? Guided { get; init; }

    /// <summary>The song in front takes the event's tokens in place of LP.</summary>
    public bool IsPaidInTokens => chosen != null && running?.TakesTokensFor(chosen.Id) == true;

    /// <summary>The event's token.</summary>
    public Picture? Token => token.Picture;

    /// <summary>
    /// Called only while an event runs, hence running! below.
    /// </summary>
    private void AddEventParts()
    {
        var kinds = new Tabs([Texts["SongsUsual"], Texts["SongsEvent"]]);
        Add(kinds).At(232, 88, 320, 44);
        kinds.Selected = memory.Options.IsEvent ? 1 : 0;
        kinds.Chosen += kind =>
        {
            memory.Options.IsEvent = kind == 1;
            // Each kind of list returns to its own last pick. With none yet, -1 matches no song
            // and the first one comes to the front.
            Arrange(memory.LastPicks.GetValueOrDefault(kind == 1 ? ELiveCategory.Event : ELiveCategory.Main, -1));
        };
        if (Tables.EventItemShopMaster.Search(running!.Id) != null) Add(boost = new BoostPanel()).At(40, 90);
        // For the two other types no token picture is loaded, and Token stays null. The image is
        // the same one that the corner was given, so it fills in there too.
        if (running.EventType is not (EEventType.ItemExchange or EEventType.Vote))
            token.WhenLoaded(Pictures.GetOfEvent(EEventPicture.Token, running.Id),
                atlas => panel.Token = token.Picture = atlas.SpriteList.FirstOrDefault());
    }

    private void Listen()
    {
        wheel.Chosen += index => Choose(songs[index]);
        tools.OrderAsked += async () =>
        {
            // Without a song to keep in front, the new order starts at its first.
            if (await Dialogs.Show(new SongSortDialog(memory.Options)) == EAnswer.Yes) Arrange(front: null);
        };
        tools.DirectionAsked += () =>
        {
            memory.Options.IsDescending = !memory.Options.IsDescending;
            Arrange(front: null);
        };
        tools.SettingsAsked += () => SettingsAsked();
        tools.ModeAsked += async () =>
        {
            await new MovieModeDialog().Ask();
            ShowMovie();
        };
        tools.MovieAsked += async () =>
        {
            // Locked songs have no movie to choose. The button is refreshed either way, as the
            // choice may have used up the news.
            if (chosen is { IsLocked: false } song) await preparation.ChooseMovie(song);
            ShowMovie();
        };
    }

    protected override void ShowLogic()
    {
        base.ShowLogic();
        header.Back.Active = Guided == null;
        TopBar.ShowUI(StatusBar.EStatusBarKind.StatusUI, isLive: true);
        // Price and LP factor may have changed while the screen was hidden.
        panel.ShowStage();
    }

    // ---- the list

    /// <param name="front">The song to stand in front; the first when it isn't there.</param>
    private void Arrange(int? front)
    {
        songs = new SongSorter(Tables.MusicMaster, catalogue.Event).Arrange(catalogue.Songs, memory.Options, panel.Tabs.Selected);
        // FindIndex gives -1 for a song that isn't listed and for null, which becomes 0. In an
        // empty list 0 finds nothing either, and Choose gets null.
        var index = Math.Max(0, Array.FindIndex(songs, song => song.Id == front));
        var isAllEvent = running?.EventType is EEventType.ItemExchange or EEventType.Vote;
        // The answer is the same for every song, as it depends on the event's type alone.
        wheel.Show(songs, index, panel.Tabs.Selected, _ => isAllEvent);
        (arrows.Active, empty.Active) = (songs.Length > 1, songs.Length == 0);
        tools.Show(memory.Options);
        corner.IsEvent = memory.Options.IsEvent;
        // What an event's boosts do concerns its own songs alone.
        if (boost != null) boost.Active = memory.Options.IsEvent;
        Choose(songs.ElementAtOrDefault(index));
    }

    private void Choose(Song? song)
    {
        chosen = song;
        var category = song?.Live.LiveCategory ?? ELiveCategory.Main;
        // Kept by the song's own category, which is where the switch between usual and event songs
        // looks it up. An empty list writes 0 under Main.
        memory.LastPicks[category] = song?.Id ?? 0;
        (memory.Tab, memory.Difficulty) = (category, panel.Tabs.Selected);
        panel.Show(song);
        position.Text = song == null ? "" : Texts.Filled("SongPosition", ("Place", Array.IndexOf(songs, song) + 1), ("Count", songs.Length));
        ShowMovie();
        if (song != null) sky.SetBgImage(song.Live.Attribute);
        // When the list is only arranged anew around the same song, its preview plays on, since
        // Play ignores an id that it already has.
        if (song is { IsLocked: false }) preview.Play(song.Live.PreviewId);
        else preview.Stop();
    }

    private void ShowMovie() =>
        tools.ShowMovie(chosen is { IsLocked: false } song && new MovieNews(memory, catalogue).HasAny(song.Id), Settings.IsMovieModeSaving);

    // ---- the way on

    private async void Decide()
    {
        // A guide takes over every press, before any check of the song.
        if (Guided != null)
        {
            Guided();
            return;
        }
        // The wheel calls this as well as the panel's button, so a closed song has to be turned
        // away here too. A second press during a decision does nothing.
        if (isDeciding || chosen is not { } song || !song.IsOpen(panel.Tabs.Selected, running)) return;
        isDeciding = true;
        try
        {
            // The movie has no stage. For the other tabs IsOpen has already made sure that there
            // is one.
            if (panel.Tabs.Selected == SongTab.LiveView) await Watch(song);
            else await LookForSupporters(song, song.StageOf(panel.Tabs.Selected)!);
        }
        finally
        {
            // Also after a failure or a cancelled wait, or the player could never decide again.
            isDeciding = false;
        }
    }

    private async Task Watch(Song song)
    {
        // Null when no movie was planned; the player then stays here.
        if (await preparation.PlanMovie(song) is { } play) LiveScene.Open(play);
    }

    private async Task LookForSupporters(Song song, SongStage stage)
    {
        var plan = await preparation.Plan(song, stage);
        // Stands before the check for null, so it also runs when no plan came about.
        wheel.ShowFiles();
        if (plan == null) return;
        // The wait ends with the screen's Life, so that Decided isn't called for a screen already
        // left.
        var offer = await Network.Send(new GetSupporterRequest(song.Id, stage.Master.StageId)).Blocking().WaitAsync(Life);
        Decided(plan, offer.supporter_data);
    }
}
