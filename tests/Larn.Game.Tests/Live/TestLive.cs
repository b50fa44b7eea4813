/*
 * Gives the live tests a game, the files of a live and a sound device that can be measured. Make
 * writes chart and pack and returns the context, Open brings up the scene, and Play goes on until
 * the notes move. All waiting ends in Frames, which tells the device whether the song runs and
 * then steps the stage, so time passes only as a test asks for it. Heard and Cue need the device
 * and can't be used without one.
 */
using System.IO.Compression;
using Larn.Game.Core;
using Larn.Game.Core.Resources;
using Larn.Game.Live;
using Larn.Game.Rhythm;
using Larn.Game.Rhythm.Charts;
using Larn.Game.Ui.Dialog;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Sound;
using Larn.Platform.Tests.Sound;

namespace Larn.Game.Tests.Live;

/// <summary>A live on a stage of its own, with a short chart and a song that is one tone, heard through a simulated device.</summary>
internal sealed class TestLive : IDisposable
{
    private const int PieceFrames = 512, HeldFrames = 2048;

    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(30);
    /// <summary>
    /// Kept for all tests by length in seconds, so that each tone is encoded once.
    /// </summary>
    private static readonly Dictionary<int, byte[]> Songs = [];

    private readonly TestGame stage;
    private SimulatedDevice? device;

    public TestLive(bool hasDevice = true)
    {
        stage = hasDevice ? new(OpenSounds) : new();
        // Only the live is built for real. Any other scene is an empty one, of which the tests see
        // just the type.
        Scenes.Maker = static (type, make) => type == ESceneType.Live ? make() : new Exit();
        // Marks the tutorial's pages as seen, so that they don't open over the live.
        Memory.Of<HelpMemory>().Seen = [(int)EHelpPages.InGameTutorial];
    }

    public PlayContext Context { get; private set; } = null!;

    /// <summary>Which place in the song is heard, in seconds.</summary>
    public double Heard => device!.Heard;

    public ESceneType Scene => Scenes.CurrentSceneType;

    /// <summary>Notes are milliseconds of the middle lane, where no chart is given.</summary>
    public PlayContext Make(
        int songSeconds = 6, int[]? notes = null, ImportNoteData[]? records = null, byte[]? movie = null, byte[]? background = null)
    {
        notes ??= [1000, 2000, 3000, 4000];
        records ??= Array.ConvertAll(notes, static time => new ImportNoteData(time, 2, ImportNoteType.Normal, 0));
        var (chart, pack) = (TestGame.FileOf("notes"), TestGame.FileOf("pack"));
        using (var writer = new BinaryWriter(File.Create(chart)))
        {
            // Six numbers come first, the fourth the song's length in milliseconds and the sixth
            // the count of notes, then four for each note: the usual 4 notes make 22 numbers.
            int[] numbers =
            [
                3000, 500, 1000, songSeconds * 1000, 0, records.Length,
                .. records.SelectMany(static one => (int[])[one.MilliSec, one.Lane, (int)one.Type, one.AdditionalData]),
            ];
            foreach (var number in numbers) writer.Write(number);
        }
        if (!Songs.TryGetValue(songSeconds, out var song)) Songs[songSeconds] = song = TestOgg.Tone(songSeconds, rate: 8000, channels: 1);
        // Create refuses a path where a file already lies, so the pack can't be written over.
        using (var archive = ZipFile.Open(pack, ZipArchiveMode.Create))
        {
            foreach (var (name, data) in ((string, byte[]?)[])[("music", song), ("movie", movie), ("background", background)])
            {
                if (data == null) continue;
                // Closed at the end of each round, since a zip being created takes one open entry
                // at a time.
                using var entry = archive.CreateEntry(name, CompressionLevel.NoCompression).Open();
                entry.Write(data);
            }
        }
        return Context = new() { ChartFilePath = chart, PackPath = pack, HP = 1000, MaxHP = 1000, LiveMaster = new() { Id = 7 } };
    }

    public void Open(PlayContext context)
    {
        // Set before any frame runs, because Frames and the message of a timeout read it.
        Context = context;
        LiveScene.Open(context);
        Until(() => !Scenes.IsChanging);
        // The stage's time runs faster than the song is decoded.
        if (device != null && stage.Stage.Sounds.Find($"Sounds/Id{context.LiveMaster.Id}", "music") is { } song)
            SpinWait.SpinUntil(() => song.Ready == song.Length, Patience);
    }

    /// <summary>To the first moment of the play.</summary>
    public void Play(PlayContext context)
    {
        Open(context);
        Until(() => context.GameState == EGameState.Playing);
    }

    public void Until(Func<bool> isSo)
    {
        for (var frame = 0; !isSo(); frame++)
        {
            // The limit is 200 seconds of the stage's time, enough for the longest song here, 112
            // seconds, with its pauses.
            if (frame > 200 * Stage.FramesPerSecond)
                throw new TimeoutException($"It never came to this: {Context.GameState} at {Context.ElapsedGameTime}.");
            Frames(1);
        }
    }

    public void Seconds(double seconds) => Frames((int)(seconds * Stage.FramesPerSecond));

    public void Frames(int count)
    {
        for (var i = 0; i < count; i++)
        {
            // Holds the next frame back while the stage waits for work on other threads, which
            // would otherwise seem to take many frames.
            SpinWait.SpinUntil(() => !stage.Stage.IsWaiting, Patience);
            // Set before each step, so the device knows whether the sound it takes belongs to a
            // running song. Context is null until the first Make or Open.
            if (device != null) device.SongRuns = Context?.GameState == EGameState.Playing;
            stage.Frames(1);
        }
    }

    /// <summary>Presses the button once it can be pressed.</summary>
    public void Press(string text)
    {
        Button? button = null;
        Until(() => (button = Planes.All<Button>().FirstOrDefault(one => one.Text == text && one.IsInteractive)) != null);
        // The button is looked for anew in each frame until it reacts, then gets a moment more
        // before the tap.
        stage.Seconds(0.3);
        stage.Tap(button!);
    }

    /// <summary>The game that the live runs in.</summary>
    public TestGame Game => stage;

    public void GoBack() => stage.Stage.GoBack();

    public void Key(string key) => stage.Type(key);

    /// <summary>Tells the device from where the song is about to sound.</summary>
    public void Cue(double seconds) => device!.SongSeconds = seconds;

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// Each reading of the clock first runs the device up to that time, so what is heard keeps pace
    /// with the stage. The device is made only when the sound system asks for it, so it can still
    /// be null here.
    /// </summary>
    private SoundSystem OpenSounds(Func<double> clock) => new(
        () =>
        {
            var now = clock();
            device?.RunTo(now);
            return now;
        },
        (mixer, _) => device = new(mixer, PieceFrames, HeldFrames, Mixer.Rate, static () => 0.002));

    private sealed class Exit : SceneBase;
}
