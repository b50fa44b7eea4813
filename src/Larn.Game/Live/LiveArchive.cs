using System.IO.Compression;
using Larn.Game.Core.Resources;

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

        byte[]? Extract(string name) => archive.Extract(name, file.Length);
    }
}
