/*
 * Records votes on an event's questions and charges request tickets for them. UseRequestTicket
 * checks each vote against the event's master tables, pays through player.Goods, adds to the
 * counts kept in the player's event record, and answers with the tickets left and all votes so
 * far.
 */
using Larn.Protocol.Masters;
using Larn.Protocol.Requests;
using Larn.Server.Players;
using Larn.Server.Transport;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Server.Events;

/// <summary>Votes for members, each paid with tickets.</summary>
public sealed class VoteRules
{
    public UseRequestTicketResponse UseRequestTicket(UseRequestTicketRequest request, Player player)
    {
        EventLives.CheckShown(player, request.event_id);
        var questions = player.Tables.Of<EventVoteMaster>().Search(request.event_id)?.VoteData ?? [];
        var offered = player.Tables.Of<EventSelectableGirlMaster>().Search(request.event_id)?.GirlData ?? [];
        var votes = player.State.EventOf(request.event_id).Votes;
        foreach (var (id, members) in request.vote_data)
        {
            var question = Array.Find(questions, question => question.TargetId == id) ?? throw new GameError();
            foreach (var (girl, number) in members)
            {
                // A count below 1 is refused here because zero would cost nothing and a negative
                // one would lower the votes.
                if (number < 1 || offered.All(one => one.GirlId != girl)) throw new GameError("NoSuchMember");
                // Multiplied as long and capped, so 1,500,000,000 votes at 2 tickets ask for
                // 2,147,483,647 instead of wrapping to a negative price.
                player.Goods.Pay(EDataType.RequestTicket, (int)Math.Min(int.MaxValue, (long)number * question.NeedCount), request.event_id);
                if (!votes.TryGetValue(id, out var given)) votes[id] = given = [];
                given[girl] = given.GetValueOrDefault(girl) + number;
            }
        }
        return new(player.Goods.Count(EDataType.RequestTicket, request.event_id), VotesOf(player.State.FindEvent(request.event_id)));
    }

    /// <summary>
    /// Gives an empty array when the player has no record of the event.
    /// </summary>
    internal static VoteDataDetail[] VotesOf(EventRecord? record) => [.. record?.Votes.Select(static question => new VoteDataDetail(
        question.Key, [.. question.Value.Select(static vote => new VoteDataDetail.GirlDataDetail(vote.Key, vote.Value))])) ?? []];
}
