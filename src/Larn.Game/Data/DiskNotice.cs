using Larn.Platform;
using Larn.Platform.Files;

namespace Larn.Game.Data;

/// <summary>Tells the player what keeps the disk from taking a file: that is theirs to set right.</summary>
internal static class DiskNotice
{
    public static void Tell(Exception error)
    {
        var text = DiskFault.IsFull(error) ? "FullDisk" : "LockedDisk";
        // The game may still be in the making.
        Stage.Current.Post(() => _ = Dialogs.TellOnce(text));
    }
}
