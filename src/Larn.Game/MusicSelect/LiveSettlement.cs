using Larn.Game.Results;
using Larn.Protocol.Requests;

namespace Larn.Game.MusicSelect;

/// <summary>Tells the server of a live that was not cleared.</summary>
internal static class LiveSettlement
{
    /// <summary>Does nothing when the server knows of no such live.</summary>
    public static async Task Settle(LeftLive left)
    {
        if (left.Request == null || Tables.LiveMaster.Search(left.LiveId) is not { } live) return;
        var open = await Network.Send(new GetLiveStatusRequest());
        if (!open.exist_flag || open.live_id != live.Id) return;
        var answer = await Network.Send(left.Request.ToRequest(live, left.Difficulty, left.Result));
        Player.UserGameStructure = answer.player_data[0].user_game_structure;
    }

    /// <summary>Gives back what was paid for a live that was started and not played.</summary>
    public static async Task Cancel()
    {
        var open = await Network.Send(new GetLiveStatusRequest());
        if (!open.exist_flag) return;
        await Network.Send(new CancelLiveRequest(open.live_id, open.stage_id));
        Player.UserGameStructure = (await Network.Send(new GetUserRequest(0))).user_game_structure;
    }
}
