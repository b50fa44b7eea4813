/*
 * Fills an in-memory store with 100,000 players of one event and times three questions to the
 * ranking. Player i has i points, so the places are known beforehand and no two players tie. The
 * player who asks is number 50,000, with 50,000 others above. Each question is repeated by Measure
 * and its mean printed.
 */
using System.Diagnostics;
using Larn.Protocol;
using Larn.Protocol.Masters;
using Larn.Protocol.Player;
using Larn.Server.Events;
using Larn.Server.Players;
using Larn.Server.Social;
using Larn.Server.Storage;
using Larn.Server.Transport;

namespace Larn.Bench;

/// <summary>The place of somebody in the middle of an event with very many players, and who stands around and above them.</summary>
internal static class Ranking
{
    private const int Players = 100_000, Rounds = 50;

    public static void Run(string[] args)
    {
        using var store = PlayerStore.InMemory();
        var tables = Larn.Server.Tables.Read(ContentFolder.Host, CryptKeys.Read(ContentFolder.Host));
        var running = tables.Of<EventMaster>().Masters[^1];
        // One transaction around all the rows, as one for each would make the filling far slower.
        store.InTransaction(() =>
        {
            for (var i = 1; i <= Players; i++)
            {
                store.Show(new OtherUserStructure { user_id = i, friend_id = $"{i}", nickname = "ベンチ" });
                store.SaveEventPoints(running.Id, 0, i, i);
            }
            return true;
        });
        var ranking = new EventRanking(store, new Companions(store, tables, TimeProvider.System));
        var player = new Player(new PlayerState { Profile = { user_id = Players / 2 } }, tables, running.EndDate, Random.Shared);
        // The player's own state must agree with the points stored under the same id above.
        player.State.EventOf(running.Id).Points = Players / 2;
        Measure("place", () => ranking.PlaceOf(running, player.State.FindEvent(running.Id), player.Now));
        Measure("around", () => ranking.Around(running, player, 10));
        Measure("best", () => ranking.Best(running, null, player.Now, 100));
    }

    /// <summary>
    /// The first call is not timed, so compiling the code and any first-time work stay out of the
    /// mean.
    /// </summary>
    private static void Measure(string name, Action ask)
    {
        ask();
        var watch = Stopwatch.StartNew();
        for (var i = 0; i < Rounds; i++) ask();
        Console.WriteLine($"{name}_ms {watch.Elapsed.TotalMilliseconds / Rounds:0.00}");
    }
}
