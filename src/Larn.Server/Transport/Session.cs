using Larn.Protocol.Json;
using Larn.Protocol.Requests;
using Larn.Server.Events;
using Larn.Server.Players;
using Larn.Server.Storage;

namespace Larn.Server.Transport;

/// <summary>Lets a rule work on the player who asks, as one transaction, and once even when the answer was lost.</summary>
public sealed class Session(PlayerStore store, EventResults results, Tables tables, TimeProvider time, Random chance)
{
    /// <param name="finish">Makes the answer ready to be sent.</param>
    public string Answer(RuleBook.Route route, RequestBase request, Func<ResponseBase, string> finish) =>
        store.InTransaction(() => route.Endpoint.IsLogin ? finish(route.Handle!(request, null)) : AnswerPlayer(route, request, finish));

    private string AnswerPlayer(RuleBook.Route route, RequestBase request, Func<ResponseBase, string> finish)
    {
        var state = store.Find(request.user_id ?? 0);
        if (state == null || !Secret.Fits(request.connect_key, state.ConnectionDigest)) throw GameError.BadConnection();

        (request.connect_key, request.mstlist_version) = (null, null);
        var asked = Secret.Digest(route.Endpoint.Name + ProtocolJson.Write(request));
        var now = (int)time.GetUtcNow().ToUnixTimeSeconds();
        var connection = state.ConnectionDigest;

        // Whoever loses an answer logs in before anything else. So who asks on by the same connection has received all that it brought.
        var hasArrived = state.GivenAnswers.RemoveAll(answer => answer.Connection == connection || answer.IsOutdated(now)) > 0;
        var given = state.GivenAnswers.FindIndex(answer => answer.Request == asked);
        if (given >= 0)
        {
            state.GivenAnswers[given] = state.GivenAnswers[given] with { Connection = connection };
            store.Save(state);
            return state.GivenAnswers[given].Answer;
        }
        var player = new Player(state, tables, now, chance);
        player.Arrive();
        var before = PlayerStore.Write(state);
        results.Settle(player);
        var answer = finish(route.Handle!(request, player));
        var hasChanged = PlayerStore.Write(state) != before;
        if (hasChanged && route.Endpoint.CanRetry) state.GivenAnswers.Add(new(asked, answer, connection, now));
        if (hasChanged || hasArrived) store.Save(state);
        return answer;
    }
}
