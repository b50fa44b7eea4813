using Larn.Protocol.Json;
using Larn.Protocol.Requests;
using Larn.Server.Players;
using Larn.Server.Storage;

namespace Larn.Server.Transport;

/// <summary>Lets a rule work on the player who asks, as one transaction, and once even when the answer was lost.</summary>
public sealed class Session(PlayerStore store, Tables tables, TimeProvider time, Random chance)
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
        if (state.LastAnswer?.Repeats(asked, state.ConnectionDigest, now) == true) return state.LastAnswer.Answer;

        // Whoever goes on with something else after a login has missed nothing.
        var isOver = state.LastAnswer != null && state.LastAnswer.Connection != state.ConnectionDigest;
        if (isOver) state.LastAnswer = null;
        var player = new Player(state, tables, now, chance);
        player.Arrive();
        var before = PlayerStore.Write(state);
        var answer = finish(route.Handle!(request, player));
        var hasChanged = PlayerStore.Write(state) != before;
        if (hasChanged) state.LastAnswer = route.Endpoint.CanRetry ? new(asked, answer, state.ConnectionDigest, now) : null;
        if (hasChanged || isOver) store.Save(state);
        return answer;
    }
}
