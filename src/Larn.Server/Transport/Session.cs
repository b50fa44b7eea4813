using Larn.Protocol.Requests;
using Larn.Server.Events;
using Larn.Server.Players;
using Larn.Server.Storage;

namespace Larn.Server.Transport;

/// <summary>Lets a rule work on the player who asks, as one transaction, and once for each action, however often it is asked for.</summary>
public sealed class Session(PlayerStore store, EventResults results, Tables tables, TimeProvider time, Random chance)
{
    /// <param name="finish">Makes the answer ready to be sent.</param>
    public string Answer(RuleBook.Route route, RequestBase request, Func<ResponseBase, string> finish) =>
        store.InTransaction(() => route.Endpoint.IsLogin ? finish(route.Handle!(request, null)) : AnswerPlayer(route, request, finish));

    private string AnswerPlayer(RuleBook.Route route, RequestBase request, Func<ResponseBase, string> finish)
    {
        var state = store.Find(request.user_id ?? 0);
        if (state == null || !Secret.Fits(request.connect_key, state.ConnectionDigest)) throw GameError.BadConnection();

        if (state.GivenAnswers.Find(answer => answer.Action == request.action_number) is { } given) return given.Answer;
        var player = new Player(state, tables, (int)time.GetUtcNow().ToUnixTimeSeconds(), chance);
        var stored = PlayerStore.Write(state);
        player.Arrive();
        var before = PlayerStore.Write(state);
        results.Settle(player);
        var answer = finish(route.Handle!(request, player));
        var after = PlayerStore.Write(state);
        if (after != before && request.action_number is { } action) GivenAnswer.Keep(state.GivenAnswers, new(action, answer));
        // What time alone has changed lasts too, or a date put right would be wrong again at the next request.
        if (after != stored) store.Save(state);
        return answer;
    }
}
