using Larn.Protocol.Masters;
using Larn.Server.Players;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Server.Events;

/// <summary>
/// Gives players what their final place in an event has earned them, as soon as they ask for anything after its end. Nobody's points
/// change any more by then, so it makes no difference who comes when.
/// </summary>
public sealed class EventResults(EventRanking ranking)
{
    public void Settle(Player player)
    {
        foreach (var record in player.State.Events)
        {
            if (record.IsSettled || player.Tables.Of<EventMaster>().Search(record.EventId) is not { } over) continue;
            if (player.Now < over.SummedAt(player.Tables.Of<DefineMaster>())) continue;
            record.IsSettled = true;
            var place = ranking.PlaceOf(over, record, player.Now);
            foreach (var goods in over.RewardsOf(place).Where(static goods => goods.DataType != EDataType.RealGoods))
                player.Goods.Present(goods, "EventPlace", $"{over.EventName} {place}");
        }
    }
}
