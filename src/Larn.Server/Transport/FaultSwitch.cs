using Larn.Protocol.Requests;

namespace Larn.Server.Transport;

public enum Fault { None, TimeOut, Maintenance, VersionMismatch, MasterList, Error, SilentError, Rubbish, LostAnswer }

/// <summary>Lets developers see how the client takes a server in trouble.</summary>
public sealed class FaultSwitch
{
    public Fault Fault { get; set; }

    /// <summary>The one endpoint that fails, such as "start_live.php"; empty for all.</summary>
    public string Endpoint { get; set; } = "";

    /// <summary>How many requests fail before all is well again.</summary>
    public int Times { get; set; } = int.MaxValue;

    internal Fault Take(string endpoint)
    {
        if (Fault == Fault.None || Times <= 0 || Endpoint != "" && Endpoint != endpoint) return Fault.None;
        Times--;
        return Fault;
    }

    internal static void Throw(Fault fault) => throw (fault switch
    {
        Fault.Maintenance => new GameError("Maintenance", ErrorCode.Maintenance, EErrorType.maintenance),
        Fault.VersionMismatch => GameError.OldClient(),
        Fault.MasterList => GameError.OldTables(),
        Fault.Error => new GameError("TryAgain"),
        _ => new GameError(),
    });
}
