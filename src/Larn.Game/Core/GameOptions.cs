using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Core;

/// <summary>How this run of the game was asked to start.</summary>
public sealed record GameOptions
{
    /// <summary>The player's files lie here.</summary>
    public required string DataFolder { get; init; }

    /// <summary>Where the host list is asked for; the game starts before this is known.</summary>
    public required Task<Uri> Host { get; init; }

    /// <summary>A scene to open in place of the title, or "Gallery" for the widgets.</summary>
    public string? Scene { get; init; }

    /// <summary>A live to play at once: its id and difficulty.</summary>
    public string? Live { get; init; }

    /// <summary>The live plays itself.</summary>
    public bool Auto { get; init; }

    /// <summary>What the player is given first, where the server allows it.</summary>
    public IReadOnlyList<EDebug> Gifts { get; init; } = [];
}
