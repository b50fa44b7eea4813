using Larn.Game.Events;
using Larn.Game.Missions;
using Larn.Protocol.Goods;
using Larn.Protocol.Masters;
using Larn.Protocol.Requests;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Home;

/// <summary>What waits for the player at home, as the server tells it.</summary>
internal sealed record HomeReport(HomeResponse Counts, int[] ClearedMissions)
{
    /// <summary>An event whose prizes can be had now, how the player stands in it, and the address that the prize shall go to.</summary>
    public EventMaster? PrizeEvent { get; private init; }
    public GetEventDataResponse? PrizeData { get; private init; }
    public string PrizeAddress { get; private init; } = "";

    /// <summary>What a newcomer could try next.</summary>
    public FirstStep? FirstStep { get; private init; }

    /// <summary>One question after the other; the first that fails ends it.</summary>
    public static async Task<HomeReport> Ask()
    {
        var report = new HomeReport(await Network.Send(new HomeRequest()), (await Network.Send(new GetMainMissionRequest())).main_mission_data)
        {
            FirstStep = await FirstStep.Find(),
        };
        if (CurrentEvent.GetEventMasterExtensionTime() is { } ended && IsOfInterest(ended))
        {
            var data = await Network.Send(new GetEventDataRequest(ended.Id));
            var address = data.form_flag ? (await Network.Send(new GetEventMailRequest(ended.Id))).mail : "";
            report = report with { PrizeEvent = ended, PrizeData = data, PrizeAddress = address };
            if (data is { event_ranking_reward: true, form_flag: false }) StopAsking(ended);
        }
        // What a lost answer said about them is unknown.
        if (Network.IsTimeOutErr && CurrentEvent.GetNowEventMaster() is { } running)
        {
            foreach (var item in (await Network.Send(new GetEventItemRequest(running.Id))).event_item_data)
                Player.Goods.Set(new Parcel(EDataType.EventItem, item.event_item_id, item.num));
        }
        return report;
    }

    private static bool IsOfInterest(EventMaster ended) =>
        ended.EventType == EEventType.EntryToken || ended.Id != Memory.Of<EventMemory>().AskedEntryEventId;

    /// <summary>The ranking is settled, and the player has won nothing.</summary>
    private static void StopAsking(EventMaster ended)
    {
        Memory.Of<EventMemory>().AskedEntryEventId = ended.Id;
        Memory.Save();
    }
}
