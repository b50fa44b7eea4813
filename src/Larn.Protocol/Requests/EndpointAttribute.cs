using System.Reflection;

namespace Larn.Protocol.Requests;

/// <summary>How a request is sent: where to, with which common keys, and what its answer means to answers kept earlier.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class EndpointAttribute(string name) : Attribute
{
    /// <summary>The file name in the URL, such as "get_user.php".</summary>
    public string Name => name;
    public string Version => "1.0";

    public bool SendsUserId { get; init; } = true;
    public bool SendsConnectKey { get; init; } = true;
    public bool SendsMstlistVersion { get; init; } = true;

    /// <summary>False for what must not happen twice: after a time-out nobody knows whether it did.</summary>
    public bool CanRetry { get; init; } = true;

    /// <summary>The request opens a connection itself, so no login goes before it.</summary>
    public bool IsLogin { get; init; }

    /// <summary>The answer serves like requests for so many seconds of game time.</summary>
    public int KeepSeconds { get; init; }

    /// <summary>The answer serves like requests until a request of another type succeeds.</summary>
    public bool KeepUntilOther { get; init; }

    /// <summary>Requests whose kept answers are outdated once this one succeeds.</summary>
    public Type[] Outdates { get; init; } = [];

    /// <summary>The entry of the key table that enciphers request and answer; the request's class name unless it says otherwise.</summary>
    public string? KeyName { get; init; }

    /// <summary>Every request that the game server answers, one for each endpoint.</summary>
    public static IEnumerable<(Type Request, EndpointAttribute Endpoint)> All =>
        from type in typeof(RequestBase).Assembly.GetTypes()
        where type.IsSubclassOf(typeof(RequestBase)) && !type.IsAbstract
        let endpoint = Of(type)
        where endpoint.KeyName == null
        select (type, endpoint);

    public static EndpointAttribute Of(Type request) =>
        request.GetCustomAttribute<EndpointAttribute>() ?? throw new InvalidOperationException($"{request.Name} names no endpoint.");
}
