using Microsoft.Data.Sqlite;

namespace Larn.Server.Storage;

/// <summary>What only whoever owns the machine can set right.</summary>
internal static class DiskTrouble
{
    private const int ReadOnly = 8, Unreadable = 10, Full = 13, CantOpen = 14;

    /// <summary>The id of the text that names it; null for any other error.</summary>
    public static string? NameOf(Exception error) => error switch
    {
        SqliteException { SqliteErrorCode: Full } => "FullDisk",
        SqliteException { SqliteErrorCode: ReadOnly or Unreadable or CantOpen } or UnauthorizedAccessException or IOException => "LockedDisk",
        _ => null,
    };
}
