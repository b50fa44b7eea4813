using System.IO.Compression;

namespace Larn.Game.Live;

/// <summary>The file that a live comes in: its song and what can be seen behind the notes. Only the song must be there.</summary>
public sealed record LiveArchive(byte[] Music, byte[]? Movie, byte[]? Background)
{
    /// <param name="isWatched">Takes the song's video for the movie, and not the calm one for those who look at notes.</param>
    /// <exception cref="IOException">The file can't be read.</exception>
    /// <exception cref="InvalidDataException">It is no archive, or one without a song.</exception>
    public static LiveArchive Read(string path, bool isWatched = false)
    {
        using var file = File.OpenRead(path);
        using var archive = new ZipArchive(file);
        var movie = (isWatched ? Extract("video") : null) ?? Extract("movie");
        return new(Extract("music") ?? throw new InvalidDataException($"{path} holds no music."), movie, Extract("background"));

        byte[]? Extract(string name)
        {
            if (archive.GetEntry(name) is not { } entry) return null;
            // Entries are stored as they are, so none can be larger than the whole.
            if (entry.Length > file.Length) throw new InvalidDataException($"{name} has an impossible size.");
            var data = new byte[entry.Length];
            using var stream = entry.Open();
            stream.ReadExactly(data);
            return data;
        }
    }
}
