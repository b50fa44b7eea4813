using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;

namespace Larn.Game.Ui.Kit;

public static class PictureLoading
{
    /// <summary>Shows the picture once it has come. One that can't be had leaves the place as it is.</summary>
    public static void Show(this Image image, Task<Picture> loading) => image.WhenLoaded(loading, picture => image.Picture = picture);

    /// <summary>Hands over what was loaded, unless the node is gone by then.</summary>
    public static async void WhenLoaded<T>(this Node node, Task<T> loading, Action<T> show)
    {
        try
        {
            var loaded = await loading;
            if (!node.IsDestroyed) show(loaded);
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            Log.Info($"{node} does without: {error.Message}");
        }
    }
}
