using Larn.Protocol.Requests;

namespace Larn.Game.Net;

/// <summary>Answers that serve like requests for a while, as their endpoints say.</summary>
internal sealed class ResponseCache
{
    private readonly Dictionary<RequestBase, (ResponseBase Response, int Since)> kept = [];

    public ResponseBase? Find(RequestBase request) =>
        kept.TryGetValue(request, out var answer)
        && (request.Endpoint.KeepUntilOther || Math.Abs(Clock.Now - answer.Since) < request.Endpoint.KeepSeconds)
            ? answer.Response
            : null;

    /// <summary>Takes note of a success: it outdates some answers and may be kept itself.</summary>
    public void Add(RequestBase request, ResponseBase response)
    {
        foreach (var old in kept.Keys)
        {
            if (IsOutdated(old, request)) kept.Remove(old);
        }
        if (request.Endpoint.KeepUntilOther || request.Endpoint.KeepSeconds > 0) kept[request] = (response, Clock.Now);
    }

    public void Clear() => kept.Clear();

    private static bool IsOutdated(RequestBase old, RequestBase by) =>
        old.Endpoint.KeepUntilOther && old.GetType() != by.GetType() || by.Endpoint.Outdates.Contains(old.GetType());
}
