using Larn.Game.Live;
using Larn.Game.Results;
using Larn.Protocol.Requests;

namespace Larn.Game.MusicSelect;

/// <summary>Tells the server of a live that was not cleared.</summary>
internal static class LiveSettlement
{
    /// <summary>Does nothing when the server knows of no such live.</summary>
    public static async Task Settle(LeftLive left)
    {
        var open = await Network.Send(new GetLiveStatusRequest());
        if (open.exist_flag && open.live_id == left.LiveId && Tables.LiveMaster.Search(left.LiveId) is { } live)
        {
            var answer = await Network.Send(left.Request!.ToRequest(live, left.Difficulty, left.Result));
            Player.UserGameStructure = answer.player_data[0].user_game_structure;
        }
        OpenLive.Delete();
    }

    /// <summary>Gives back what was paid for a live whose start got no answer, so that it was never played. Any other stays open.</summary>
    public static async Task CancelUnplayed()
    {
        if (!OpenLive.Load() || OpenLive.DataType != ESuspendedDataType.None) return;
        var open = await Network.Send(new GetLiveStatusRequest());
        // The start may never have arrived, while the server still knows of one that the player gave up.
        if (open.exist_flag && open.live_id == OpenLive.Play?.LiveMaster.Id) await Network.Send(new CancelLiveRequest(open.live_id, open.stage_id));
        // An earlier try may have given it back already, and only its answer got lost.
        Player.Set(await Network.Send(new GetUserAllRequest()));
        OpenLive.Delete();
    }
}
