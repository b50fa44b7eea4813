/*
 * Shows a song's cover inside a white frame, which stands empty until Show has loaded a picture.
 */
using Larn.Game.Ui;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Views;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Home;

/// <summary>The cover of a song in a white frame.</summary>
internal sealed class JacketView : Node
{
    /// <summary>
    /// Its rounded corners go with the margin of 3 that it leaves to the frame.
    /// </summary>
    private readonly Image picture = new() { Clip = true, ClipRadius = 13 };

    public JacketView(float size)
    {
        Size = new(size, size);
        Content = [new Painted(new Plain(Skin.White, Skin.TileRadius)).Fill(), picture.Fill(3, 3, 3, 3)];
    }

    public void Show(int jacketId) => this.WhenLoaded(Downloads.GetPicture(EResourceType.Jacket, jacketId), loaded =>
    {
        Own(loaded.Image);
        picture.Picture = loaded;
    });
}
