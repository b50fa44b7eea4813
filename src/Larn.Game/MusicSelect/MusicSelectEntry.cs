using Larn.Game.Data.Records;
using Larn.Game.Events;
using Larn.Protocol.Player;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.MusicSelect;

/// <summary>How the player comes to the choice of songs.</summary>
/// <param name="LiveId">The song in front; one that isn't there leaves the first.</param>
internal sealed record MusicSelectEntry(int LiveId, SongTab Tab)
{
    /// <summary>With the songs of the event, whichever is in front.</summary>
    public bool IsOfEvent { get; init; }

    /// <summary>A live that ended without a result.</summary>
    public LeftLive? Left { get; init; }

    /// <summary>How the player stands in the event, when that is known already.</summary>
    public EventDataParameter? EventState { get; init; }

    /// <summary>Comes along to the player's first live, for which everything is explained.</summary>
    public OtherUserStructure? FirstSupporter { get; init; }

    /// <summary>The lists as they were, for a player who comes back from the settings.</summary>
    public SongCatalogue? Catalogue { get; init; }

    /// <summary>What had been chosen then, up to the supporter, and among whom.</summary>
    public LivePlan? Plan { get; init; }
    public OtherUserStructure[] Offered { get; init; } = [];

    /// <summary>What counted before that player began to change the settings.</summary>
    public GameSettings? FormerSettings { get; init; }

    /// <summary>The song chosen last, at what was done with it last.</summary>
    public static MusicSelectEntry Usual()
    {
        var memory = Memory.Of<MusicSelectMemory>();
        return new(memory.LastPicks.GetValueOrDefault(memory.Tab, -1), memory.Difficulty) { IsOfEvent = memory.Tab == ELiveCategory.Event };
    }
}
