using Larn.Game.Core;
using Larn.Game.Core.Audio;
using Larn.Game.Core.Resources;
using Larn.Game.Data;
using Larn.Game.Data.Records;
using Larn.Game.Live;
using Larn.Game.Net;
using Larn.Game.Title;
using Larn.Game.Ui;
using Larn.Game.Ui.Bars;
using Larn.Game.Ui.Dialog;
using Larn.Game.Ui.Keyboard;
using Larn.Platform;
using Larn.Platform.Streams;

namespace Larn.Game;

/// <summary>
/// The running game: all that outlives its scenes. It begins and ends with its stage, and its parts are reached from
/// everywhere by their names, as the stage is from nodes.
/// </summary>
public sealed class LarnGame : IDisposable
{
    private readonly GameClock clock;
    private readonly GameFolders folders;
    private readonly ServerList servers;
    private readonly GameTables tables;
    private readonly PlayerMemory memory;
    private readonly AccountRecord account;
    private readonly PlayerData player;
    private readonly SuspendedLive openLive = new();
    private readonly NetworkClient network;
    private readonly GameDownloads downloads;
    private readonly PictureLibrary pictures;
    private readonly InputGuard input;
    private readonly Layers planes;
    private readonly SceneManager scenes;
    private readonly DialogQueue dialogs;
    private readonly SoundManager sounds;
    private readonly VoiceManager voices;
    private readonly SongPreview previews;
    private readonly SharedMovie movies;
    private readonly AccountLink linking;
    private readonly StatusBar topBar;
    private readonly NavigationBar bottomBar;
    private readonly FadeController fade;
    private readonly LoadingSign loading;
    private readonly TouchEffect sparkles;

    /// <summary>Each part may use those made before it. Tables come first, as all texts stand there, then the player's files.</summary>
    /// <param name="dataFolder">The player's files lie here.</param>
    /// <param name="host">Where the host list is asked for; the game starts before this is known.</param>
    public LarnGame(Stage stage, string dataFolder, Task<Uri> host)
    {
        stage.Game = this;
        var root = stage.Root.Add(new Node().Fill());
        clock = new(stage.Time);
        folders = new(dataFolder);
        servers = new(host);
        tables = new(folders, BuiltIn.Files);
        memory = new();
        account = AccountRecord.Load();
        player = new();
        network = new(servers, tables.CryptKey.Search, static () => DeviceRequests.Initialize(Account));
        network.SetUserId(account.UserId);
        network.SetInitializeMasterVersion(memory.Of<TableMemory>().ListVersion);
        downloads = new(new Downloader(new(folders.Downloads), DiskNotice.Tell));
        pictures = new(downloads);
        input = root.Add(new InputGuard());
        planes = root.Add(new Layers());
        scenes = root.Add(new SceneManager());
        dialogs = root.Add(new DialogQueue());
        sounds = root.Add(new SoundManager());
        voices = root.Add(new VoiceManager());
        previews = root.Add(new SongPreview());
        movies = root.Add(new SharedMovie());
        linking = root.Add(new AccountLink());
        topBar = planes.Bars.Add(new StatusBar());
        bottomBar = planes.Bars.Add(new NavigationBar());
        fade = planes.Cover.Add(new FadeController());
        loading = planes.Cover.Add(new LoadingSign());
        sparkles = root.Add(new TouchEffect());
        root.Add(new KeyFocus());
        root.Add(new Reminders());
        root.Add(new DebugPanel());
        player.RunLpClock().AddTo(root);
        Settings.ApplyVolumes();
        var failures = new RequestFailures();
        network.OnTimeoutAction = failures.AskForRetry;
        network.OnErrorAction = failures.Tell;
        stage.Excuse = failures.Excuse;
        scenes.WayOut = TitleScene.Open;
    }

    /// <summary>The server's time.</summary>
    public static GameClock Clock => Current.clock;
    public static GameFolders Folders => Current.folders;
    public static ServerList Servers => Current.servers;
    public static GameTables Tables => Current.tables;

    /// <summary>Every text that the player reads.</summary>
    public static TextTable Texts => Current.tables.SystemText;

    /// <summary>What the features remember on this device.</summary>
    public static PlayerMemory Memory => Current.memory;
    public static GameSettings Settings => Current.memory.Settings;
    public static AccountRecord Account => Current.account;
    public static PlayerData Player => Current.player;

    /// <summary>A live that was started and is not settled yet.</summary>
    public static SuspendedLive OpenLive => Current.openLive;
    public static NetworkClient Network => Current.network;
    public static GameDownloads Downloads => Current.downloads;
    public static PictureLibrary Pictures => Current.pictures;

    /// <summary>Which parts of the interface take touches.</summary>
    public static InputGuard Input => Current.input;
    public static Layers Planes => Current.planes;
    public static SceneManager Scenes => Current.scenes;
    public static DialogQueue Dialogs => Current.dialogs;
    public static SoundManager Sounds => Current.sounds;
    public static VoiceManager Voices => Current.voices;
    public static SongPreview Previews => Current.previews;
    public static SharedMovie Movies => Current.movies;

    /// <summary>The way to the account service in the browser and back.</summary>
    public static AccountLink Linking => Current.linking;
    public static StatusBar TopBar => Current.topBar;
    public static NavigationBar BottomBar => Current.bottomBar;
    public static FadeController Fade => Current.fade;
    public static LoadingSign Loading => Current.loading;
    public static TouchEffect Sparkles => Current.sparkles;

    private static LarnGame Current => (LarnGame?)Stage.Current.Game ?? throw new InvalidOperationException("No game runs on this stage.");

    /// <summary>Whether there is one yet.</summary>
    public static bool IsRunning => Stage.Current.Game != null;

    public void Dispose() { }
}
