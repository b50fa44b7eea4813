using Larn.Game.Core;
using Larn.Game.Events;
using Larn.Game.MusicSelect;
using Larn.Game.Net;
using Larn.Game.Title;
using Larn.Game.Ui.Dialog;
using Larn.Platform;
using Larn.Protocol.Requests;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Story;

/// <summary>Fetches a story, plays it and leads on from it.</summary>
public sealed class AdventureScene : SceneBase
{
    private const int OpeningId = 1, EndingId = 2, WeakEndingId = 3, UsualId = 100001, FirstLiveId = 1, Block = 1;

    private readonly int storyId;
    private readonly Func<Task> next;
    private StoryPlay? play;

    private AdventureScene(int storyId, Func<Task> next) => (this.storyId, this.next) = (storyId, next);

    /// <summary>What has to be done before the story can be fetched.</summary>
    private Func<Task>? Before { get; init; }

    /// <summary>The event that begins with this story, which is told once.</summary>
    private int EventId { get; init; }

    // ---- ways in

    public static void Open() => OpenAfterLive(FirstLiveId, EDifficulty.Easy, UsualId);

    /// <summary>A new player's first story, which leads to the first live.</summary>
    public static void OpenBeforeFirstLive() => Open(() => new(OpeningId, StartFirstLive));

    /// <param name="isWeak">The live went badly. Nobody is praised for that.</param>
    public static void OpenAfterFirstLive(bool isWeak = false) => Open(() => new(isWeak ? WeakEndingId : EndingId, EndTutorial));

    /// <summary>The player has left out the first live, and the server is still to hear of it.</summary>
    public static void OpenAfterSkippedLive() => Open(static () => new(EndingId, EndTutorial) { Before = ReportFirstLive });

    /// <summary>A story that a live has brought.</summary>
    public static void OpenAfterLive(int liveId, EDifficulty difficulty, int storyId) =>
        Open(() => new(storyId, () => ReturnToSongs(liveId, difficulty)));

    /// <param name="eventId">0 when the player only wants to see it again.</param>
    /// <param name="back">Where it leads.</param>
    public static void OpenForEvent(int storyId, int eventId, Action back) => Open(() => new(storyId, () => Follow(back)) { EventId = eventId });

    private static void Open(Func<AdventureScene> make) => Scenes.Change(ESceneType.Adventure, make);

    // ---- the story

    protected internal override async Task Prepare()
    {
        TopBar.Hide();
        BottomBar.Hide();
        if (Before != null) await Before();
        if (await Fetch() is not { } text) return;
        if (EventId > 0)
        {
            Memory.Of<EventMemory>().ToldEventId = EventId;
            Memory.Save();
        }
        var favourite = Tables.GirlMaster.Search(Player.PushGirlId);
        play = Add(new StoryPlay(StoryScript.Read(text, Block, favourite), GoOn));
        await play.Load();
    }

    protected internal override void OnRevealed() => play?.Begin();

    /// <summary>Null when the player gives up. A story that the server doesn't have is an empty one: it keeps nobody from going on.</summary>
    private async Task<string?> Fetch()
    {
        while (true)
        {
            try
            {
                var path = "";
                await Waiting.ShowProgress(async progress => path = await Downloads.Get(EResourceType.Adventure, storyId, progress));
                return await File.ReadAllTextAsync(path);
            }
            catch (FileNotFoundException missing)
            {
                Log.Warn(missing.Message);
                return "";
            }
            catch (Exception error) when (error is not OperationCanceledException)
            {
                Log.Warn(error.Message);
                if (await WantsToLeave()) break;
            }
        }
        TitleScene.Open();
        return null;
    }

    /// <summary>"Yes" gives up and "no" tries again.</summary>
    private static async Task<bool> WantsToLeave()
    {
        var question = new TextContent("AdvDownloadMiss")
        {
            Buttons = EButtonSet.YesNo, IsNoPreferred = true, NeedsAnswer = true, IsOnTop = true, Priority = EPriority.First,
        };
        using (Loading.Forbid()) return await Dialogs.Show(question) == EAnswer.Yes;
    }

    // ---- ways on

    private async void GoOn()
    {
        _ = Dialogs.CloseAll();
        try { await next(); }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            // Nobody stays behind in a story that is over.
            Log.Warn(error.Message);
            if (error is not RequestException) await Dialogs.Tell("DownloadMissTitle");
            if (!Scenes.IsChanging) TitleScene.Open();
        }
    }

    private static Task Follow(Action way)
    {
        way();
        return Task.CompletedTask;
    }

    private static async Task StartFirstLive()
    {
        var supporters = (await Network.Send(new UpdateTutorialStep3Request()).Blocking(0)).supporter_data;
        MusicSelectScene.OpenTutorial(supporters[0]);
    }

    /// <summary>From here on the tutorial goes on behind its live.</summary>
    public static async Task ReportFirstLive()
    {
        await Network.Send(new UpdateTutorialStep5Request());
        OpenLive.Delete();
    }

    private static async Task EndTutorial()
    {
        await Network.Send(new UpdateTutorialStep6Request()).Blocking(0);
        WayIn.GoOnFrom(Scenes.CurrentScene!);
    }

    private static Task ReturnToSongs(int liveId, EDifficulty difficulty)
    {
        MusicSelectScene.Open(liveId, difficulty);
        return Task.CompletedTask;
    }
}
