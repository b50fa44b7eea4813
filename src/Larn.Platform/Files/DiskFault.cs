namespace Larn.Platform.Files;

/// <summary>Tells why the system refused a file: it has only numbers of its own for that.</summary>
public static class DiskFault
{
    private static readonly int[]
        InUse = Here(linux: [11], mac: [35], windows: [32]),
        Full = Here(linux: [28, 122], mac: [28, 69], windows: [112, 39]);

    /// <summary>Another program holds the file.</summary>
    public static bool IsInUse(Exception error) => Is(error, InUse);

    /// <summary>There is no room left, as opposed to a disk or folder that must not be written to.</summary>
    public static bool IsFull(Exception error) => Is(error, Full);

    private static bool Is(Exception error, int[] codes) => error is IOException && codes.Contains(error.HResult & 0xFFFF);

    private static int[] Here(int[] linux, int[] mac, int[] windows) =>
        OperatingSystem.IsWindows() ? windows : OperatingSystem.IsMacOS() ? mac : linux;
}
