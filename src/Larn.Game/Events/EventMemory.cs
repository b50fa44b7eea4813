using Larn.Game.Data.Records;
using MessagePack;

namespace Larn.Game.Events;

/// <summary>The event for which each of these was last shown or done.</summary>
[MessagePackObject(keyAsPropertyName: true)]
public sealed class EventMemory : FeatureMemory
{
    [Key("TransLastEventId")]
    public int ShownEventId { get; set; }
    [Key("TransLastExchangeItemEventId")]
    public int ShownExchangeEventId { get; set; }
    [Key("TransLastEventAdvId")]
    public int ToldEventId { get; set; }
    [Key("TransLastVoteEventId")]
    public int VotedEventId { get; set; }
    [Key("CheckedRealEventId")]
    public int AskedEntryEventId { get; set; }

    /// <summary>The member last chosen in that vote.</summary>
    [Key("EventGirlId")]
    public int VotedGirlId { get; set; }

    protected internal override FeatureMemory ForNextPlayer() =>
        new EventMemory { ShownExchangeEventId = ShownExchangeEventId, VotedEventId = -1, VotedGirlId = -1 };
}
