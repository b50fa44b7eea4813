using Larn.Game.MusicSelect;
using Larn.Game.Rhythm;
using Larn.Protocol.Definitions;
using Larn.Protocol.Masters;

namespace Larn.Game.Live;

/// <summary>The live in which the player tries the settings. It costs nothing and has no result.</summary>
internal static class TestLive
{
    /// <summary>Null, and the player is told, when its files don't come.</summary>
    public static async Task<PlayContext?> Prepare()
    {
        if (Tables.LiveMaster.Search(LarnDefines.TutorialLiveId) is not { } live)
        {
            await Dialogs.Tell("DownloadMiss");
            return null;
        }
        var play = new PlayContext("", "", live, Tables.MusicMaster.Search(live.MusicId) ?? new MusicMaster());
        return await Fetching.Try(progress => LiveFiles.Download(new() { Play = play }, progress)) ? play : null;
    }
}
