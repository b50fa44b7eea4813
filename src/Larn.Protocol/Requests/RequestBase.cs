using System.Collections.Concurrent;
using System.Text.Json.Serialization;

namespace Larn.Protocol.Requests;

/// <summary>
/// The JSON body of one request: the record's own keys, then those that the client adds when it sends it.
/// Two requests are equal when type and own keys agree, whenever and by whom they are sent.
/// </summary>
public abstract record RequestBase
{
    private static readonly ConcurrentDictionary<Type, EndpointAttribute> Endpoints = new();

    [JsonPropertyOrder(1)] public int application_version { get; set; }
    [JsonPropertyOrder(1)] public int store_id { get; set; }
    [JsonPropertyOrder(1)] public string? connect_key { get; set; }
    [JsonPropertyOrder(1)] public int? user_id { get; set; }
    [JsonPropertyOrder(1)] public int? mstlist_version { get; set; }

    /// <summary>One for each time that the player wants something. It stays the same however often the request is sent for that.</summary>
    [JsonPropertyOrder(1)] public long? action_number { get; set; }

    [JsonIgnore] public EndpointAttribute Endpoint => Endpoints.GetOrAdd(GetType(), EndpointAttribute.Of);
    [JsonIgnore] public string KeyName => Endpoint.KeyName ?? GetType().Name;

    public static long NewActionNumber() => Random.Shared.NextInt64(1, long.MaxValue);

    public void AddCommonParam(int clientVersion, int storeId, string connectKey, int userId, int mslistVersion)
    {
        application_version = clientVersion;
        store_id = storeId;
        connect_key = Endpoint.SendsConnectKey ? connectKey : null;
        user_id = Endpoint.SendsUserId ? userId : null;
        mstlist_version = Endpoint.SendsMstlistVersion ? mslistVersion : null;
    }

    public virtual bool Equals(RequestBase? other) => EqualityContract == other?.EqualityContract;

    public override int GetHashCode() => EqualityContract.GetHashCode();
}

public abstract record RequestBase<TResponse> : RequestBase where TResponse : ResponseBase;
