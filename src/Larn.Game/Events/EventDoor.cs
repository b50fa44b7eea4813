using Larn.Game.Core;
using Larn.Game.Story;
using Larn.Game.Story.Members;
using Larn.Protocol.Masters;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Events;

/// <summary>The way to the event on show: its story, once; then the choice of a member, where the event asks for one.</summary>
public static class EventDoor
{
    public static async void Open()
    {
        if (CurrentEvent.GetNowEventMaster_Display() is not { } master)
        {
            await Dialogs.Tell("EventNoOpen");
            return;
        }
        var state = await EventDataParameter.Ask(master.Id).Blocking();
        Player.EventPushGirlId = state.GirlId;
        var isNews = master.IsRunning(Clock.Now) && master.ScenarioId > 0 && Memory.Of<EventMemory>().ToldEventId != master.Id;
        if (isNews) AdventureScene.OpenForEvent(master.ScenarioId, master.Id, () => ChooseMember(master, state));
        else ChooseMember(master, state);
    }

    /// <summary>For developers, who know its story and its rules.</summary>
    public static void OpenFrontPage()
    {
        var memory = Memory.Of<EventMemory>();
        memory.ToldEventId = memory.ShownEventId = memory.ShownExchangeEventId = CurrentEvent.GetNowEventMaster_Display()?.Id ?? 0;
        Open();
    }

    private static void ChooseMember(EventMaster master, EventDataParameter state)
    {
        var isMissing = master.IsRunning(Clock.Now) && master.EventType == EEventType.RealToken && Player.EventPushGirlId == 0;
        if (isMissing) PushMemberScene.Open(master, () => EventScene.Open(master, state));
        else EventScene.Open(master, state);
    }
}
