/*
 * Lists, counts and hands out what waits in the player's present box. All three requests go
 * through Waiting, which hides presents whose end, worked out by EndOf, has come; they are
 * filtered out, not deleted. Receiving passes each present to Unwrap, which removes it only once
 * its goods have been taken.
 */
using System.Text.Json;
using Larn.Protocol.Masters;
using Larn.Protocol.Requests;
using Larn.Server.Players;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Server.Goods;

/// <summary>The present box.</summary>
public sealed class PresentRules(Texts texts)
{
    public GetPresentboxResponse GetPresentbox(GetPresentboxRequest request, Player player) => new([.. Waiting(player).Select(present =>
        new GetPresentboxResponse.PresentDataDetail(
            present.Id, texts.Fill(present.Message, ("About", present.About)), present.DataType, present.DataId, present.DataNum, EndOf(present, player), present.Date,
            present.Level == 0 ? null : JsonSerializer.Serialize(new { level = present.Level, skill_level = present.SkillLevel })))]);

    public CountPresentboxResponse CountPresentbox(CountPresentboxRequest request, Player player) => new(Waiting(player).Count());

    /// <summary>What finds no room stays in the box.</summary>
    public ReceivePresentboxResponse ReceivePresentbox(ReceivePresentboxRequest request, Player player)
    {
        var received = new List<ReceivePresentboxResponse.PresentDataDetail>();
        var refused = new List<long>();
        // An id sent twice is handled once; otherwise the second would find its present gone and
        // be reported as refused too.
        foreach (var id in request.present_data.Distinct())
        {
            // The box is searched anew for each id, and the search is over before Unwrap removes
            // from the same list. An id that is unknown or has ended is refused just like one
            // without room.
            var present = Waiting(player).FirstOrDefault(present => present.Id == id);
            if (present != null && Unwrap(present, player) is { } gain) received.Add(gain with { present_id = id });
            else refused.Add(id);
        }
        return new([.. received], [], [.. refused]);
    }

    /// <summary>
    /// The end itself is already too late: with an end of 1000, a present shows at 999 and not at
    /// 1000. The query is lazy, so don't change Presents while going through it.
    /// </summary>
    public static IEnumerable<Present> Waiting(Player player) =>
        player.State.Presents.Where(present => EndOf(present, player) is var end && (end == 0 || player.Now < end));

    /// <summary>Null, with nothing changed, when there is no room for it.</summary>
    internal static ReceivePresentboxResponse.PresentDataDetail? Unwrap(Present present, Player player)
    {
        // Take is all or nothing: 5 items with room for 3 stay in the box as 5.
        var gain = player.Goods.Take(new((EDataType)present.DataType, present.DataId, present.DataNum), present.Level, present.SkillLevel);
        if (gain != null) player.State.Presents.Remove(present);
        return gain;
    }

    /// <summary>0 for what stays. An event's items and tickets go when they can't be used any more, and when nobody knows it any more.</summary>
    private static int EndOf(Present present, Player player)
    {
        var (events, id) = (player.Tables.Of<EventMaster>(), present.DataId);
        // The first match wins, so a present's own Expire overrides its event's end. When the
        // event isn't found, the date of arrival serves as the end, which hides the present at
        // once. An event item missing from its table falls through to 0 and stays.
        return (EDataType)present.DataType switch
        {
            _ when present.Expire > 0 => present.Expire,
            EDataType.EntryTicket => events.Search(id)?.DrawnAt(player.Tables.Of<DefineMaster>()) ?? present.Date,
            EDataType.EventItem when player.Tables.Of<EventItemMaster>().Search(id) is { } item => events.Search(item.EventId)?.EndDate ?? present.Date,
            _ => 0,
        };
    }
}
