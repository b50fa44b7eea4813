using System.Text.Json.Nodes;
using Larn.Protocol;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Content.Tables;

/// <summary>
/// Events are written once and take turns: those of the last half year, whose rewards may still be owed, and those of the next two
/// years. Each turn has an id of its own, as points, tokens and all that players remember of an event hang on it. An event that is over
/// stays on show for a while, so that players can spend what it brought them; then the next begins.
/// </summary>
/// <param name="turn">The one that runs now, counted from the first of all.</param>
public sealed class EventCalendar(int turn)
{
    private const int Days = 14, ShownDays = 2, Past = 13, Next = 53, LastDays = 3;

    /// <summary>An event has fewer items than this, and as many campaigns and missions.</summary>
    private const int IdsOfItems = 10;

    private static readonly int First = (int)JapanTime.SecondsOf(new(2025, 1, 6, 15, 0, 0));

    private static readonly EDataType[] OwnGoods = [EDataType.EventMedal, EDataType.RequestTicket, EDataType.EntryTicket];

    public static int TurnAt(long now) => 1 + (int)((now - First) / (Days * JapanTime.DaySeconds));

    /// <param name="written">A table's rows; those that belong to no event stay as they are.</param>
    /// <param name="events">The numbers of all, in the order in which they take turns.</param>
    /// <param name="idColumn">Names the event. A row with the event's own number, as its banner has, gets its dates too.</param>
    public List<JsonObject> LayOut(List<JsonObject> written, int[] events, string idColumn)
    {
        if (events.Length == 0) return written;
        var rows = written.ToLookup(row => (int?)row[idColumn] ?? 0);
        // What is left of items can be owed after any absence.
        var first = written.Exists(static row => row["event_item_id"] != null) ? 1 : FirstKept;
        return
        [
            .. rows[0],
            .. from id in TurnsFrom(first)
               from row in rows[events[(id - 1) % events.Length]]
               select Turn(row, id, idColumn),
        ];
    }

    /// <summary>Campaigns without dates come with every event, for its last days.</summary>
    public List<JsonObject> LayOutCampaigns(List<JsonObject> written)
    {
        var rows = written.ToLookup(static row => (int?)row["end_date"] > 0);
        return [.. rows[true], .. from id in TurnsFrom(FirstKept) from row in rows[false] select LastDaysOf(id, row)];
    }

    private int FirstKept => Math.Max(1, turn - Past);

    private IEnumerable<int> TurnsFrom(int first) => Enumerable.Range(first, FirstKept + Past + Next - first);

    private static int EndOf(int id) => First + id * Days * JapanTime.DaySeconds;

    private static int ShownUntil(int id) => EndOf(id) + ShownDays * JapanTime.DaySeconds;

    private static JsonObject LastDaysOf(int id, JsonObject written)
    {
        var row = written.DeepClone().AsObject();
        row["campaign_id"] = IdIn(id, (int)row["campaign_id"]!);
        row["start_date"] = EndOf(id) - LastDays * JapanTime.DaySeconds;
        row["end_date"] = EndOf(id);
        return row;
    }

    private static int IdIn(int id, int number) => id * IdsOfItems + number % IdsOfItems;

    private static JsonObject Turn(JsonObject written, int id, string idColumn)
    {
        var row = written.DeepClone().AsObject();
        // Banners and missions stay with the event on show: what was earned in its last minute can still be received.
        var (start, end, number) = (ShownUntil(id - 1), ShownUntil(id), (int)row[idColumn]!);
        row[idColumn] = id;
        if (idColumn != "event_id") row[idColumn == "id" ? "resource_id" : "resource_sub_id"] = number;
        if (idColumn != "event_id" || row["special_mission_id"] != null) (row["start_date"], row["end_date"]) = (start, end);
        if (idColumn == "id") (row["end_date"], row["display_end_date"]) = (EndOf(id), end);
        foreach (var record in Records(row)) Rename(record, number, id);
        if (row["event_data"] is JsonArray parts && parts[0]!["section"] != null) Share(parts, start, EndOf(id));
        return row;
    }

    private static void Rename(JsonObject record, int number, int id)
    {
        foreach (var column in (string[])["event_item_id", "product_id", "special_mission_id"])
        {
            if (record[column] is { } own) record[column] = IdIn(id, (int)own);
        }
        if (record["data_type"] is not { } type || record["data_id"] is not { } goods) return;
        if (OwnGoods.Contains((EDataType)(int)type) && (int)goods == number) record["data_id"] = id;
        if ((int)type == (int)EDataType.EventItem) record["data_id"] = IdIn(id, (int)goods);
    }

    /// <summary>The parts of an event last equally long, in whole days.</summary>
    private static void Share(JsonArray parts, int start, int end)
    {
        var days = (end - start) / JapanTime.DaySeconds;
        foreach (var (i, part) in parts.Index())
        {
            part!["start_date"] = BeginOf(i);
            part["end_date"] = BeginOf(i + 1);
        }

        int BeginOf(int part) => start + (part * days + parts.Count - 1) / parts.Count * JapanTime.DaySeconds;
    }

    private static IEnumerable<JsonObject> Records(JsonObject row) =>
        row.Select(static cell => cell.Value).OfType<JsonArray>().SelectMany(static list => list.OfType<JsonObject>()).SelectMany(Records).Prepend(row);
}
