using Larn.Game.Core;
using Larn.Game.Live;
using Larn.Game.Live.Trial;
using Larn.Game.Title;
using Larn.Game.Ui.Gallery;
using Larn.Platform;
using SkiaSharp;

namespace Larn.Game;

/// <summary>Puts the game on a stage and opens the first scene.</summary>
public static class GameStart
{
    /// <exception cref="ArgumentException">There is no such scene or live to start with.</exception>
    public static void Begin(Stage stage, GameOptions options)
    {
        _ = new LarnGame(stage, options.DataFolder, options.Host);
        LiveTest.IsAutoPlay = options.Auto;
        _ = Fade.FadeOut(SKColors.Black, 0);
        if (options.Live is { } live) LogIn(stage, options, TrialLive.Opening(live));
        else if (options.Scene is "Gallery") LogIn(stage, options, GalleryScene.Open);
        else if (SceneOf(options.Scene) is var scene and not ESceneType.Title) LogIn(stage, options, () => SceneCatalogue.Open(scene));
        else TitleScene.Open();
    }

    private static ESceneType SceneOf(string? name)
    {
        if (name == null) return ESceneType.Title;
        var isKnown = Enum.TryParse<ESceneType>(name, ignoreCase: true, out var scene) && SceneCatalogue.Has(scene);
        return isKnown ? scene : throw new ArgumentException($"There is no scene {name}.");
    }

    /// <summary>For a start beyond the title, which is where it ends when something is in the way.</summary>
    private static void LogIn(Stage stage, GameOptions options, Action next)
    {
        var way = stage.Root.Add(new WayIn());
        way.Failed += static error =>
        {
            Log.Error(error.Message);
            if (!Scenes.IsChanging) TitleScene.Open();
        };
        way.LeadTo(options.FullBox ? FillBox : next);

        async void FillBox()
        {
            await DebugStock.FillBox();
            next();
        }
    }
}
