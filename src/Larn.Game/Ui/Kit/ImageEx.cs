using Larn.Platform.Drawing;
using Larn.Platform.Views;

namespace Larn.Game.Ui.Kit;

/// <summary>Shows a picture of its atlas by name; a name that the atlas lacks shows nothing.</summary>
public sealed class ImageEx(Atlas? atlas = null) : Image
{
    private string spriteName = "";

    public Atlas? Atlas
    {
        get => atlas;
        set
        {
            atlas = value;
            SpriteName = spriteName;
        }
    }

    public string SpriteName
    {
        get => spriteName;
        set
        {
            spriteName = value;
            Picture = atlas?.GetSprite(value);
        }
    }
}
