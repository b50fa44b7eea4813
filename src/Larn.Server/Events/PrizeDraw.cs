using Larn.Protocol.Masters;
using Larn.Server.Players;
using Larn.Server.Social;
using Larn.Server.Storage;

namespace Larn.Server.Events;

/// <summary>Draws the winners of an event's prizes among all entries, once, when the first player asks after the time for them is over.</summary>
public sealed class PrizeDraw(PlayerStore store, Companions companions)
{
    private const int WinnersOfEach = 3, MostEntries = 5;

    /// <summary>The prize that the player has won; 0 for none.</summary>
    public int PrizeOf(EventMaster over, Player player)
    {
        if (player.Tables.Of<EventEntryMaster>().Search(over.Id) is not { } offer || player.Now < over.DrawnAt(player.Tables.Of<DefineMaster>()))
            return 0;
        if (!store.IsDrawn(over.Id)) Array.ForEach(offer.TargetData, prize => Draw(over.Id, prize.TargetId, player.Chance));
        return store.PrizeWonBy(over.Id, player.Profile.user_id);
    }

    /// <summary>Who entered more often has the better chance, but nobody wins twice in an event.</summary>
    private void Draw(int eventId, int prizeId, Random chance)
    {
        var entries = store.Entries(eventId, prizeId)
            .Concat(companions.People.Select((one, i) => (one.user_id, 1 + (i + prizeId) % MostEntries)))
            .Where(entry => store.PrizeWonBy(eventId, entry.Item1) == 0).ToList();
        for (var i = 0; i < WinnersOfEach && entries.Count > 0; i++)
        {
            var ticket = chance.Next(entries.Sum(static entry => entry.Item2));
            var winner = entries.FindIndex(entry => (ticket -= entry.Item2) < 0);
            store.SaveWinner(eventId, prizeId, entries[winner].Item1);
            entries.RemoveAt(winner);
        }
    }
}
