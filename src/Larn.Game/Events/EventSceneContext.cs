using Larn.Game.Core;
using Larn.Protocol.Masters;

namespace Larn.Game.Events;

/// <param name="eventDataParameter">What the player has in the event; null when that is still to be asked for.</param>
public sealed class EventSceneContext(EventMaster master, EventDataParameter? eventDataParameter) : SceneContext
{
    public EventMaster Master { get; } = master;
    public EventDataParameter? EventDataParameter { get; set; } = eventDataParameter;
}
