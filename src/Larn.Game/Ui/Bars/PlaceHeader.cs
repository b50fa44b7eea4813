/*
 * Shows a place's name in a header with the way back, and its description beside it. StatusBar
 * fills both through Show and decides with HasBack whether the back button is there.
 */
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;

namespace Larn.Game.Ui.Bars;

/// <summary>Where the player is, and a line about it.</summary>
internal sealed class PlaceHeader : Node
{
    private const float DescriptionEnd = 784;

    private readonly Header header;
    private readonly Label description;

    public PlaceHeader(Action back)
    {
        Fill();
        header = Add(new Header("", back));
        description = Add(new Label("", new TextStyle(18, Skin.White, Bold: false) { Outline = Skin.Ink.Fade(0.5f), OutlineWidth = 2 }));
    }

    public bool HasBack
    {
        set => header.Back.Active = value;
    }

    public void Show(string name, string about)
    {
        (header.Title, description.Text) = (name, about);
        // Measured after the new title is set, so the description starts past the header and still
        // ends at 784.
        var left = Skin.Margin + header.Width + Skin.Gap;
        description.At(left, 16, DescriptionEnd - left, 56);
        // An empty name hides the header; the description stays as set.
        header.Active = name != "";
    }
}
