using Larn.Game.Core;
using Larn.Game.Events;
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
        var live = options.Live == null ? null : TrialLive.Opening(options.Live);
        var isGallery = options.Scene == "Gallery";
        var scene = isGallery ? ESceneType.Title : SceneOf(options.Scene);
        if (live == null && !isGallery && scene == ESceneType.Title) TitleScene.Open();
        else LogIn(stage, Open);

        async Task Open()
        {
            foreach (var gift in options.Gifts) await DebugStock.Ask(gift);
            if (live != null) await live();
            else if (isGallery) GalleryScene.Open();
            else if (scene == ESceneType.Event) EventDoor.OpenFrontPage();
            else SceneCatalogue.Open(scene);
        }
    }

    private static ESceneType SceneOf(string? name)
    {
        if (name == null) return ESceneType.Title;
        var isKnown = Enum.TryParse<ESceneType>(name, ignoreCase: true, out var scene) && SceneCatalogue.Has(scene);
        return isKnown ? scene : throw new ArgumentException($"There is no scene {name}.");
    }

    /// <summary>For a start beyond the title, which is where it ends when something is in the way.</summary>
    private static void LogIn(Stage stage, Func<Task> open)
    {
        Planes.Cover.Add(new StartScreen());
        var way = stage.Root.Add(new WayIn());
        way.Failed += WayIn.ReturnToTitle;
        way.LeadTo(open);
    }
}
