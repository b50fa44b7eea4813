using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Home;

/// <summary>The room at this season and hour.</summary>
internal sealed class HomeBackground : Image
{
    private const int UsualRoom = 1;

    public HomeBackground()
    {
        Fill();
    }

    /// <summary>Ends when there is a picture: its own, or the one that ships with the program.</summary>
    public async Task Load()
    {
        var now = Clock.Now;
        var room = Tables.HomeBgMaster.Masters.FirstOrDefault(room => room.IsInForce(now))?.ResourceId ?? UsualRoom;
        try { Picture = Own(await Downloads.GetPicture(EResourceType.CommonBackground, room)); }
        catch (Exception error)
        {
            Log.Warn($"Home has no picture: {error.Message}");
            Picture = await Pictures.Get("BackGround/empty_home_bg");
        }
    }

    private Picture Own(Picture picture)
    {
        Own(picture.Image);
        return picture;
    }
}
