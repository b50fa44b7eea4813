using System.IO.Compression;

namespace Larn.Game.Core.Resources;

internal static class ZipExtensions
{
    /// <summary>A file of the archive, if it is there.</summary>
    /// <param name="archiveSize">Entries are stored as they are, so none can be larger than the whole.</param>
    public static byte[]? Extract(this ZipArchive archive, string name, long archiveSize)
    {
        if (archive.GetEntry(name) is not { } entry) return null;
        if (entry.Length > archiveSize) throw new InvalidDataException($"{name} has an impossible size.");
        var data = new byte[entry.Length];
        using var stream = entry.Open();
        stream.ReadExactly(data);
        return data;
    }
}
