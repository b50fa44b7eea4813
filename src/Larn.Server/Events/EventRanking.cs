using Larn.Protocol.Masters;
using Larn.Protocol.Player;
using Larn.Server.Players;
using Larn.Server.Social;
using Larn.Server.Storage;
using static Larn.Protocol.Definitions.LarnDefines;
using static Larn.Protocol.Requests.GetEventRankingResponse;

namespace Larn.Server.Events;

/// <summary>Who has how many points in an event. Where players cheer for members, each is ranked among those who cheer for the same one.</summary>
public sealed class EventRanking(PlayerStore store, Companions companions)
{
    /// <summary>Of the best companion at the end: within reach of somebody who plays all day.</summary>
    private const int MostPoints = 200000;

    /// <summary>What they earn at a time.</summary>
    private const int Live = 10;

    /// <summary>Takes over what the player has earned.</summary>
    public void Count(Player player, int eventId)
    {
        var record = player.State.EventOf(eventId);
        store.SaveEventPoints(eventId, LeagueOf(player.Tables.Of<EventMaster>().Search(eventId), record), player.Profile.user_id, record.Points);
    }

    /// <summary>Counted from 1, players with equal points share a place; 0 for somebody without any.</summary>
    public int PlaceOf(EventMaster running, EventRecord? record, int now) => record is not { Points: > 0 and var points } ? 0
        : 1 + store.CountBetter(running.Id, LeagueOf(running, record), points) + Rivals(running, now).Count(rival => rival.Points > points);

    public RankingDataDetail[] Best(EventMaster running, EventRecord? record, int now, int most)
    {
        var all = store.UpTo(running.Id, LeagueOf(running, record), int.MaxValue, most).Concat(Rivals(running, now))
            .OrderByDescending(static one => one.Points).Take(most).ToArray();
        return [.. all.Select(one => new RankingDataDetail(1 + all.Count(other => other.Points > one.Points), one.Points, one.Player))];
    }

    /// <summary>The player among those nearest above and below; nobody for a player without a place.</summary>
    public RankingDataDetail[] Around(EventMaster running, Player player, int reach)
    {
        var record = player.State.FindEvent(running.Id);
        var (place, league) = (PlaceOf(running, record, player.Now), LeagueOf(running, record));
        if (record == null || place == 0) return [];
        var (own, rivals) = (record.Points, Rivals(running, player.Now).ToArray());
        var above = store.Above(running.Id, league, own, reach).Concat(rivals.Where(rival => rival.Points > own))
            .OrderByDescending(static one => one.Points).TakeLast(reach);
        var below = store.UpTo(running.Id, league, own, reach + 1).Where(one => one.Player.user_id != player.Profile.user_id)
            .Concat(rivals.Where(rival => rival.Points <= own)).OrderByDescending(static one => one.Points).Take(reach);
        (int Points, OtherUserStructure Player)[] all = [.. above, (own, player.State.Describe()), .. below];
        return [.. all.Select(one => new RankingDataDetail(PlaceNear(one.Points), one.Points, one.Player))];

        int PlaceNear(int points) => points > own
            ? place - all.Count(other => own < other.Points && other.Points <= points)
            : place + all.Count(other => points < other.Points && other.Points <= own);
    }

    private static int LeagueOf(EventMaster? running, EventRecord? record) => running?.EventType == EEventType.RealToken ? record?.GirlId ?? 0 : 0;

    /// <summary>Companions earn points as the event goes on, in each event others the most.</summary>
    private IEnumerable<(int Points, OtherUserStructure Player)> Rivals(EventMaster running, int now)
    {
        var people = companions.People;
        var part = Math.Clamp((now - running.StartDate) / (double)Math.Max(1, running.EndDate - running.StartDate), 0, 1);
        return people.Select((one, i) => ((int)(MostPoints / Live / (1 + (i + running.Id * 5) % people.Count) * part) * Live, one)).Where(static one => one.Item1 > 0);
    }
}
