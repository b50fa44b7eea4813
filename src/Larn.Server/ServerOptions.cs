namespace Larn.Server;

public sealed record ServerOptions
{
    /// <summary>The players' state is kept here, in one file.</summary>
    public required string DataFolder { get; init; }

    /// <summary>Port 0 lets the system pick one.</summary>
    public string Address { get; init; } = "http://127.0.0.1:0";

    /// <summary>Tables, pictures and sounds to hand out.</summary>
    public string ContentFolder { get => field ??= Larn.Protocol.ContentFolder.Host; init; }

    /// <summary>Lets every player take diamonds, cards and more for nothing.</summary>
    public bool IsGenerous { get; init; }

    /// <summary>Players come from many devices, so an account can move from one to another.</summary>
    public bool IsCommon { get; init; }

    /// <summary>Takes the warnings; the console does by default.</summary>
    public ILoggerProvider? Log { get; init; }

    public TimeProvider Time { get; init; } = TimeProvider.System;

    /// <summary>Decides what is found, drawn and won.</summary>
    public Random Chance { get; init; } = Random.Shared;
}
