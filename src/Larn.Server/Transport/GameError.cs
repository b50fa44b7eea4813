using Larn.Protocol.Requests;

namespace Larn.Server.Transport;

/// <summary>Refuses a request. The player reads <see cref="Exception.Message"/> when there is one.</summary>
public sealed class GameError(string userMessage = "", int code = GameError.Refused, EErrorType type = EErrorType.cancel) : Exception(userMessage)
{
    /// <summary>Any number without a meaning of its own to the client.</summary>
    public const int Refused = 3000;

    public int Code => code;
    public EErrorType Type => type;

    public static GameError BadConnection() => new("", ErrorCode.InvalidConnectionKey, EErrorType.reboot);
    public static GameError FewDiamonds() => new("ダイヤが足りません。", ErrorCode.ShortageDia);
    public static GameError OldClient() => new("新しいバージョンがあります。", ErrorCode.VersionMismatch, EErrorType.versionup);
    public static GameError OldTables() => new("新しいデータが届いています。\nダウンロードして、つづけます。", Refused, EErrorType.mstlist_versionup);
}
