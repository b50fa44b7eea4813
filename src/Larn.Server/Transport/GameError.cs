using Larn.Protocol.Requests;

namespace Larn.Server.Transport;

/// <summary>Refuses a request and undoes all that it did.</summary>
/// <param name="text">The id of what the player reads; none for a client that asks for what no screen offers.</param>
public sealed class GameError(string text = "", int code = GameError.Refused, EErrorType type = EErrorType.cancel) : Exception(text)
{
    /// <summary>Any number without a meaning of its own to the client.</summary>
    public const int Refused = 3000;

    public string Text { get; } = text;
    public int Code => code;
    public EErrorType Type => type;

    /// <summary>Stands in the text for <c>&lt;Value&gt;</c>.</summary>
    public object Value { get; init; } = "";

    public static GameError BadConnection() => new("", ErrorCode.InvalidConnectionKey, EErrorType.reboot);
    public static GameError OldClient() => new("OldClient", ErrorCode.VersionMismatch, EErrorType.versionup);
    public static GameError OldTables() => new("OldTables", Refused, EErrorType.mstlist_versionup);
}
