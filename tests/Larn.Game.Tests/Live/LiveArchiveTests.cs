using System.IO.Compression;
using Larn.Protocol;

namespace Larn.Game.Tests.Live;

public class LiveArchiveTests
{
    /// <summary>A live is played from one file: that of its song, or the movie of a member that was chosen instead.</summary>
    [Fact]
    public void EveryFileOfALiveHoldsItsSong()
    {
        var files = Directory.GetFiles(Path.Combine(ContentFolder.Host, "resource", "live"), "*.live");
        Assert.Contains(files, file => Path.GetFileName(file).StartsWith("focus_"));
        Assert.All(files, file =>
        {
            using var archive = ZipFile.OpenRead(file);
            Assert.Subset(archive.Entries.Select(entry => entry.Name).ToHashSet(), new HashSet<string> { "music", "movie", "video", "background" });
        });
    }
}
