using System.Text.Json.Serialization;

namespace Larn.Protocol.Requests;

public abstract record ResponseBase
{
    public bool success { get; set; }

    /// <summary>The version of the master list that the server goes by; 0 when not sent.</summary>
    public int mstlist_version { get; set; }

    /// <summary>A new connection key; null leaves the old one in force.</summary>
    public string? connect_key { get; set; }
    public ErrorDetail? error_data { get; set; }
}

/// <param name="type">Mostly the name of an <see cref="EErrorType"/>.</param>
/// <param name="code">One of <see cref="ErrorCode"/> or another number; 0 has a meaning of its own.</param>
public sealed record ErrorDetail(
    string? type,
    int code,
    [property: JsonPropertyName("developerMessage")] string? developerMessage = null,
    [property: JsonPropertyName("userMessage")] string? userMessage = null);

/// <summary>The codes that the client tells apart.</summary>
public static class ErrorCode
{
    public const int VersionMismatch = 0;
    public const int Maintenance = 1002;
    public const int InvalidConnectionKey = 1004;
    public const int EventCancelled = 3003;
    public const int ShortageDia = 3006;
    public const int AlreadyAuthedOrvik = 3009;

    /// <summary>The server has lost the account, or never had it.</summary>
    public const int UnknownAccount = 3010;

    /// <summary>It was taken over by another device.</summary>
    public const int MovedAccount = 3011;

    /// <summary>A result is of no live that is open, nor of the last ones.</summary>
    public const int UnknownResult = 3012;
}

public enum EErrorType
{
    versionup,
    mstlist_versionup,
    maintenance,
    critical,
    reboot,
    retry,
    cancel,
    payment,
    authenticated,
}
