using System.Diagnostics;
using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using Larn.Game;
using Larn.Game.Core;
using Larn.Game.Core.Resources;
using Larn.Game.Events;
using Larn.Game.LoginBonus;
using Larn.Game.Ui;
using Larn.Game.Ui.Dialog;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Tests;
using Larn.Platform.Views;
using Larn.Protocol;
using Larn.Protocol.Requests;
using Larn.Server;
using Larn.Server.Storage;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.App.Tests;

/// <summary>The whole game beside a server of its own, played by reading what is on the stage and tapping it.</summary>
public sealed class PlayedGame : IDisposable
{
    private static readonly TimeSpan Patience = TimeSpan.FromMinutes(2);

    private readonly List<string> devices = [];
    private readonly bool isCommon;
    private readonly string serverFolder = Directory.CreateTempSubdirectory("larn").FullName;
    private string folder = "";
    private TestStage stage = new();
    private string address = "http://127.0.0.1:0";

    /// <summary>On a device that has never seen the game.</summary>
    /// <param name="isCommon">The server isn't the device's own.</param>
    public PlayedGame(bool isCommon = false)
    {
        this.isCommon = isCommon;
        BringServerBack();
        ChangeDevice();
    }

    public GameServer Server { get; private set; }
    public ServerClock Time { get; } = new();

    /// <summary>The number that the server would give to the next new player.</summary>
    public int NextPlayerId
    {
        get
        {
            using var store = PlayerStore.Open(serverFolder);
            return store.NextId();
        }
    }

    /// <summary>Ends the program, once it has all its answers, and starts it again.</summary>
    public void Restart()
    {
        for (var quiet = 0; quiet < 10; quiet++)
        {
            Until(() => !stage.Stage.IsWaiting);
            stage.Frames(1);
        }
        stage.Dispose();
        stage = new();
        Open();
    }

    /// <summary>The player goes on where the game has never been.</summary>
    public void ChangeDevice()
    {
        devices.Add(Directory.CreateTempSubdirectory("larn").FullName);
        UseDevice(devices.Count - 1);
    }

    /// <summary>One of those that the player has used, from the first on.</summary>
    public void UseDevice(int number)
    {
        stage.Dispose();
        folder = devices[number];
        stage = new();
        Open();
    }

    /// <summary>The program ends without a word: it writes nothing any more. The next start may lead past the title.</summary>
    public void Kill(string? scene = null, string? live = null)
    {
        var files = Directory.GetFiles(Path.Combine(folder, "files")).ToDictionary(static file => file, File.ReadAllBytes);
        stage.Dispose();
        foreach (var (file, content) in files) File.WriteAllBytes(file, content);
        stage = new();
        Open(scene, live);
    }

    /// <summary>Neither copy of the account can be read any more.</summary>
    public void SpoilAccount()
    {
        foreach (var name in (string[])["Network", "Network.bck"]) File.WriteAllBytes(Path.Combine(folder, "files", name), [1, 2, 3]);
    }

    /// <summary>The server forgets everybody.</summary>
    public void LosePlayers()
    {
        PullServerAway();
        Directory.Delete(serverFolder, recursive: true);
        BringServerBack();
    }

    public void PullServerAway() => Task.Run(async () => await Server.DisposeAsync()).Wait();

    [MemberNotNull(nameof(Server))]
    public void BringServerBack()
    {
        var options = new ServerOptions { DataFolder = serverFolder, Address = address, IsGenerous = true, IsCommon = isCommon, Time = Time };
        Server = Task.Run(() => GameServer.Start(options)).Result;
        address = Server.Address.GetLeftPart(UriPartial.Authority);
    }

    private void Open(string? scene = null, string? live = null) =>
        GameStart.Begin(stage.Stage, new GameOptions { DataFolder = folder, Host = Task.FromResult(Server.Address), Scene = scene, Live = live });

    public void Until(Func<bool> isSo)
    {
        var begun = Stopwatch.GetTimestamp();
        while (!isSo())
        {
            if (Stopwatch.GetElapsedTime(begun) > Patience)
            {
                var state = stage.Stage.IsWaiting ? "which waits for an answer" : $"with dialogs {Input.GetState(EInputGroup.Dialog)}d";
                throw new TimeoutException($"It never came to this. On the stage, {state}: {string.Join(" | ", Texts)}");
            }
            if (stage.Stage.IsWaiting) Thread.Yield();
            else stage.Frames(1);
        }
    }

    /// <summary>Whatever is on its way stays there.</summary>
    public void Frame() => stage.Frames(1);

    public T Run<T>(Task<T> work)
    {
        Until(() => work.IsCompleted);
        return work.GetAwaiter().GetResult();
    }

    public void Run(Task work)
    {
        Until(() => work.IsCompleted);
        work.GetAwaiter().GetResult();
    }

    public void UntilShown(string text) => Until(() => Texts.Any(shown => shown.Contains(text)));

    public void Press(string button) => Tap<Button>(one => one.Text == button);

    /// <summary>Whatever a text stands on and can be tapped.</summary>
    public void PressOn(string text) => Tap<Pressable>(one => one.All<Label>().Any(label => label.Text == text));

    public void SwitchOn() => Tap<Toggle>();

    public void Write(string text)
    {
        Tap<TextField>();
        stage.Stage.TextInput.Insert(text);
    }

    public void Key(string key) => stage.Type(key);

    /// <summary>Whatever carries the word and can be tapped.</summary>
    public void Tap(string word) => Tap<Node>(node => node is Pressable or ButtonSwitch && node.All<Label>().Any(label => label.Text == word));

    public void Tap<T>() where T : Node => Tap<T>(static _ => true);

    /// <summary>As soon as there is one that takes it.</summary>
    public void Tap<T>(Func<T, bool> isIt) where T : Node
    {
        T? found = null;
        Until(() => (found = stage.Root.All<T>().LastOrDefault(one => isIt(one) && TestStage.IsWithinReach(one))) != null);
        stage.Tap(found!);
    }

    /// <summary>Wherever that is, once the game has its answers.</summary>
    public void TapAt(Vector2 place, int frames)
    {
        Until(() => !stage.Stage.IsWaiting);
        stage.Press(place);
        stage.Frames(1);
        stage.Release(place);
        stage.Frames(1 + frames);
    }

    public void TapTitle()
    {
        UntilShown("TAP TO START");
        stage.Seconds(2);
        stage.Press(new(0, 300));
        stage.Frames(1);
        stage.Release(new(0, 300));
        stage.Frames(1);
    }

    public void OpenTitleMenu()
    {
        UntilShown("TAP TO START");
        stage.Seconds(2);
        Tap<RoundButton>(static _ => true);
    }

    /// <summary>With a first member, and without the first stories and the first live.</summary>
    public void SignUp()
    {
        TapTitle();
        Register();
    }

    public void Register()
    {
        ChooseAMember();
        Press("とばす");
        UntilInside();
    }

    /// <summary>Up to the question whether to see how it begins.</summary>
    public void ChooseAMember()
    {
        FillInTheName();
        Press("はじめる");
        Press("この子に決める");
        Press("この子にする");
        UntilShown("はじめての舞台へ");
    }

    /// <summary>One key leads from the first song to its start.</summary>
    public void FollowTheGuide()
    {
        UntilShown("ライブを選ぼう");
        Until(() =>
        {
            Key("Return");
            return Scenes.CurrentSceneType == ESceneType.Live;
        });
    }

    public void FillInTheName()
    {
        Write("ひなた");
        SwitchOn();
    }

    /// <summary>At home, with the day's stamps taken and the news closed.</summary>
    public void UntilInside()
    {
        Until(static () => !Scenes.IsChanging && Scenes.CurrentSceneType is ESceneType.LoginBonus or ESceneType.Home);
        if (Scenes.CurrentSceneType == ESceneType.LoginBonus) TakeBonuses();
        Until(static () => !Scenes.IsChanging && Scenes.CurrentSceneType == ESceneType.Home && Dialogs.IsOpen);
        CloseDialogs(EHelpPages.OutGameHome);
    }

    /// <summary>News, and how the scene is used when it is seen for the first time.</summary>
    public void CloseDialogs(EHelpPages help)
    {
        while (!IsExplained() || Dialogs.IsOpen)
        {
            Until(() => IsExplained() || Dialogs.IsOpen);
            _ = Dialogs.Close();
            stage.Seconds(1);
        }

        bool IsExplained() => Memory.Of<HelpMemory>().Seen.Contains((int)help);
    }

    /// <summary>One of the day, one of the first week.</summary>
    private void TakeBonuses()
    {
        Press("スキップ");
        UntilShown("はじめての10日間");
        Press("スキップ");
        Press("OK");
    }

    public void PassTimeUntil(EEventType type)
    {
        while (CurrentEvent.GetNowEventMaster()?.EventType != type) PassTimeTo(Clock.Now + 7 * JapanTime.DaySeconds);
    }

    /// <summary>The new day has been greeted.</summary>
    public void PassTimeTo(int moment)
    {
        Time.Advance(TimeSpan.FromSeconds(moment - Clock.Now));
        Run(Network.Send(new HomeRequest()));
        Memory.Of<LoginBonusMemory>().TakeNote();
    }

    /// <summary>What each of the next frames allocates, in bytes.</summary>
    public long[] Allocations(int frames) => [.. Enumerable.Range(0, frames).Select(_ =>
    {
        var before = GC.GetAllocatedBytesForCurrentThread();
        stage.Frames(1);
        return GC.GetAllocatedBytesForCurrentThread() - before;
    })];

    public void ChooseSongs()
    {
        SceneCatalogue.Open(ESceneType.MusicSelect);
        Until(static () => !Scenes.IsChanging && Scenes.CurrentSceneType == ESceneType.MusicSelect);
        CloseDialogs(EHelpPages.OutGameLpMag);
    }

    /// <summary>Until all answers are there.</summary>
    public void Settle()
    {
        for (var quiet = 0; quiet < 10; quiet++)
        {
            Until(() => !stage.Stage.IsWaiting);
            stage.Frames(1);
        }
    }

    public void Dispose()
    {
        stage.Dispose();
        PullServerAway();
        Directory.Delete(serverFolder, true);
        foreach (var device in devices) Directory.Delete(device, true);
    }

    public IEnumerable<string> Texts => stage.Root.All<Label>().Select(label => label.Text);
}
