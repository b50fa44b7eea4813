using Larn.Game.Results;
using Larn.Game.Rhythm;
using Larn.Protocol.Requests;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.MusicSelect;

/// <summary>Tells the server how the live ended that the player comes from.</summary>
internal static class LiveSettlement
{
    /// <summary>Null when the server knows of no such live.</summary>
    public static async Task<FinishLiveResponse?> Settle(MusicSelectEntry entry)
    {
        var request = entry switch
        {
            { Finished: { } finished } => finished.RequestParameter.ToRequest(finished.LiveMaster, finished.Difficulty.ToGame(), ELiveResult.Success),
            { Left: { Request: { } play } left } when Tables.LiveMaster.Search(left.LiveId) is { } live => play.ToRequest(live, left.Difficulty, left.Result),
            _ => null,
        };
        if (request == null) return null;
        var open = await Network.Send(new GetLiveStatusRequest());
        if (!open.exist_flag || open.live_id != request.live_id) return null;
        var answer = await Network.Send(request);
        Player.UserGameStructure = answer.player_data[0].user_game_structure;
        return answer;
    }
}
