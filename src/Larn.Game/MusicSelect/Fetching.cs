using Larn.Game.Core;
using Larn.Game.Net;
using Larn.Platform;

namespace Larn.Game.MusicSelect;

internal static class Fetching
{
    /// <summary>Whether the file has come. The player sees how far it is, and reads when it doesn't come.</summary>
    public static async Task<bool> Try(Func<IProgress<float>, Task> download, string notice = "DownloadMiss")
    {
        try
        {
            await Waiting.ShowProgress(download).GuardAllInput();
            return true;
        }
        catch (Exception error) when (error is HttpRequestException or TimeoutException or IOException or DiskException)
        {
            Log.Warn(error.Message);
            await Dialogs.Tell(notice);
            return false;
        }
    }
}
