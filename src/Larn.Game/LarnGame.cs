using Larn.Game.Core;
using Larn.Game.Ui;
using Larn.Platform;

namespace Larn.Game;

/// <summary>The whole game, put on a stage.</summary>
public static class LarnGame
{
    public static void Start(Stage stage, GameOptions options)
    {
        stage.Root.Add(new ManagerObject());
        if (options.Scene == nameof(Gallery)) Layers.Instance.Scene.Add(new Gallery());
    }
}
