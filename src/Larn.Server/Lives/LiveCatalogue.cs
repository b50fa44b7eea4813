/*
 * Looks up a live with its stage, and tells whether a live can be played now. For IsOpenNow both
 * conditions must hold: schedule group 0 means no schedule, while a group missing from the table
 * counts as closed.
 */
using Larn.Protocol.Masters;
using Larn.Server.Players;
using Larn.Server.Transport;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Server.Lives;

/// <summary>Which lives there are for a player.</summary>
internal static class LiveCatalogue
{
    /// <summary>
    /// Throws the same error for an unknown live and an unknown stage, so callers get both values
    /// or none.
    /// </summary>
    public static (LiveMaster Live, LiveMaster.StageDataDetail Stage) Find(Tables tables, int liveId, int stageId) =>
        tables.Lives.Search(liveId) is { } live && live.StageData.FirstOrDefault(stage => stage.StageId == stageId) is { } found
            ? (live, found)
            : throw new GameError("NoSuchLive");

    /// <summary>By its schedule, and by its event when it has one.</summary>
    public static bool IsOpenNow(LiveMaster live, Player player) =>
        (live.ScheduleGroupId == 0 || player.Tables.Of<ScheduleMaster>().Search(live.ScheduleGroupId)?.IsOpen(player.Now) == true)
        && (live.LiveCategory != ELiveCategory.Event || player.Tables.Of<EventMaster>().Masters.Any(running => running.Holds(live.Id, player.Now)));
}
