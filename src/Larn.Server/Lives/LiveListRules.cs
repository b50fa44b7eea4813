/*
 * Answers what a player sees when choosing a live: the lives that can be played with the player's
 * own results, and the best scores on one stage. GetLive leaves out the tutorial, locked and
 * closed lives, and Describe turns each stage's stored record into its status and bests. The live
 * itself shows the highest status number among its stages. GetLiveRanking reads the scores that
 * LiveRules saves in the same store.
 */
using Larn.Protocol.Masters;
using Larn.Protocol.Requests;
using Larn.Server.Missions;
using Larn.Server.Players;
using Larn.Server.Storage;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Server.Lives;

/// <summary>The lives to choose from, with what the player and others reached in them.</summary>
public sealed class LiveListRules(PlayerStore store)
{
    private const int RankingLength = 100;

    public GetLiveResponse GetLive(GetLiveRequest request, Player player) => new(
    [
        .. from live in player.Tables.Lives.Masters
           where live.Id != TutorialLiveId && MainMissions.IsUnlocked(player, live) && LiveCatalogue.IsOpenNow(live, player)
           let stages = live.StageData.Select(stage => Describe(stage, player.State.StageOf(live.Id, stage.StageId))).ToArray()
           select new GetLiveResponse.LiveDataDetail(live.Id, stages.Max(stage => stage.status), stages),
    ]);

    private static GetLiveResponse.StageDataDetail Describe(LiveMaster.StageDataDetail stage, StageRecord record)
    {
        // Clears are tested first, because a cleared stage has plays too: 3 plays with 1 clear is
        // Cleared, 3 plays with none is Played.
        var status = record.Clears > 0 ? ELiveStatus.Cleared : record.Plays > 0 ? ELiveStatus.Played : ELiveStatus.Found;
        return new(
            stage.StageId, (int)status, record.Clears, record.Highscore, record.MaxCombo, record.FullCombos, record.FullExcellents,
            record.ScoreRank, record.ComboRank, record.ClearRank);
    }

    /// <summary>
    /// The place is the position in the list plus 1, so equal scores still get different places.
    /// </summary>
    public GetLiveRankingResponse GetLiveRanking(GetLiveRankingRequest request, Player player) => new([.. store
        .BestScores(request.live_id, request.stage_id, RankingLength)
        .Select((best, place) => new GetLiveRankingResponse.RankingDataDetail(place + 1, best.Score, player.Meet(best.Player)))]);
}
