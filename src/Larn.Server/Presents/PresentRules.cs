/*
 * Lists, counts and hands over what waits in the player's present box. ReceivePresentbox tries the
 * presents in the order asked for, so earlier ones use up the room first, and sorts the ids into
 * received and refused.
 */
using Larn.Protocol.Requests;
using Larn.Server.Players;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Server.Presents;

/// <summary>The present box.</summary>
public sealed class PresentRules
{
    public GetPresentboxResponse GetPresentbox(GetPresentboxRequest request, Player player) => new([.. player.State.Presents
        .Select(present => new GetPresentboxResponse.PresentDataDetail(
            present.Id, present.Message, present.DataType, present.DataId, present.DataNum, 0, present.Date, null))]);

    public CountPresentboxResponse CountPresentbox(CountPresentboxRequest request, Player player) => new(player.State.Presents.Count);

    /// <summary>What finds no room stays in the box.</summary>
    public ReceivePresentboxResponse ReceivePresentbox(ReceivePresentboxRequest request, Player player)
    {
        var presents = player.State.Presents;
        var received = new List<ReceivePresentboxResponse.PresentDataDetail>();
        var refused = new List<long>();
        // Without Distinct, an id sent twice would be received and then also refused, as its
        // present is gone by then.
        foreach (var id in request.present_data.Distinct())
        {
            var present = presents.Find(present => present.Id == id);
            // Take changes nothing when it returns null, so the present can stay. An id that isn't
            // in the box is refused too.
            if (present != null && player.Take((EDataType)present.DataType, present.DataId, present.DataNum) is { } gain)
            {
                received.Add(gain with { present_id = id });
                presents.Remove(present);
            }
            else refused.Add(id);
        }
        return new([.. received], [], [.. refused]);
    }
}
