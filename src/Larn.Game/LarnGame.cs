using Larn.Game.Core;
using Larn.Game.Core.Sounds;
using Larn.Game.Data;
using Larn.Game.Data.Player;
using Larn.Game.Download;
using Larn.Game.Live;
using Larn.Game.Live.Samples;
using Larn.Game.Live.Timing;
using Larn.Game.Net;
using Larn.Game.Title;
using Larn.Game.Ui;
using Larn.Game.Ui.Gallery;
using Larn.Platform;
using Larn.Platform.Files;
using Larn.Platform.Streams;
using R3;
using SkiaSharp;

namespace Larn.Game;

/// <summary>The whole game, put on a stage.</summary>
public static class LarnGame
{
    /// <summary>Tables first, as all texts come from them; then the player's files, which say how loud the managers are; then the first scene.</summary>
    /// <exception cref="ArgumentException">There is no such scene or live to start with.</exception>
    public static void Start(Stage stage, GameOptions options)
    {
        FileUtility.Data = new DataFolder(options.DataFolder);
        TextReplacer.AddCommon("br /", "\n");
        LarnGameDataManager.Instance.Initialize();
        LarnPlayData.Instance.Load();
        Connect(options.Host);
        var managers = stage.Root.Add(new ManagerObject());
        LarnPlayData.Instance.UserData.RunLpClock().AddTo(managers);
        SetVolumes(LarnPlayData.Instance.ConfigData);
        RegisterScenes();
        LiveTest.IsAutoPlay = options.Auto;
        Open(options, managers);
    }

    private static void RegisterScenes()
    {
        SceneManager.Register(ESceneType.Title, static () => new TitleScene());
        SceneManager.Register(ESceneType.DataDL, static () => new DataDLScene());
        SceneManager.Register(ESceneType.Live, static () => new LiveScene());
        SceneManager.Register(ESceneType.TimingAdjust, static () => new TimingAdjustScene());
        // Until music selection and the result are there, the sample songs stand in for both.
        SceneManager.Register(ESceneType.MusicSelect, static () => new SampleSongsScene());
        SceneManager.Register(ESceneType.Result, static () => new SampleSongsScene());
    }

    private static void Connect(Task<Uri> host)
    {
        NetworkConfiguration.Found = Find();
        var network = LarnNetworkManager.Instance;
        network.SetUserId(LarnPlayData.Instance.NetworkData.UserId);
        network.SetInitializeMasterVersion(LarnPlayData.Instance.UserData.SavingUserData.MasterListVersion);
        NetworkFailures.Watch(network);

        async Task Find() => NetworkConfiguration.DomainServerHost = (await host).AbsoluteUri;
    }

    private static void SetVolumes(ConfigData config)
    {
        SoundManager.Instance.SetBgmVolume(config.SystemBgmVolume);
        SoundManager.Instance.SetSeVolume(config.SystemSeVolume);
        VoiceManager.Instance.SetSoundVolume(config.VoiceVolume);
        MusicPreviewManager.Instance.SetSoundVolume(config.SystemBgmVolume);
    }

    private static void Open(GameOptions options, Node managers)
    {
        var isGallery = options.Scene == "Gallery";
        if (isGallery) GalleryScene.Register();
        FadeController.Instance.FadeOut(SKColors.Black, 0);
        var scene = isGallery ? ESceneType.Home : SceneOf(options.Scene ?? nameof(ESceneType.Title));
        if (options.Live is { } live) LogIn(managers, SampleLives.Opening(live));
        else if (scene == ESceneType.Title) SceneManager.Instance.ChangeScene(scene);
        else LogIn(managers, () => SceneManager.Instance.ChangeScene(scene));
    }

    private static ESceneType SceneOf(string name) =>
        Enum.TryParse<ESceneType>(name, ignoreCase: true, out var scene) && SceneManager.IsRegistered(scene) ? scene : throw new ArgumentException($"There is no scene {name}.");

    /// <summary>For a start beyond the title, which is where it ends when something is in the way.</summary>
    private static void LogIn(Node managers, Action next)
    {
        var way = managers.Add(new TitlePresenter());
        way.OnErrorObservable.Subscribe(static error =>
        {
            Log.Error(error.Message);
            if (!SceneManager.Instance.IsChanging) SceneManager.Instance.ChangeScene(ESceneType.Title);
        });
        way.LeadTo(next);
    }
}
