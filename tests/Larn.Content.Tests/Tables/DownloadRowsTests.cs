/*
 * Writes two small downloads into a temporary folder and checks that a version number follows the
 * content of its own file and nothing else.
 */
using Larn.Content.Build;
using Larn.Content.Tables;
using Larn.Protocol.Masters;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Content.Tests.Tables;

public sealed class DownloadRowsTests : IDisposable
{
    private static readonly Download Live = new(EResourceType.LiveBg, 1), Voice = new(EResourceType.Voice, 7);

    private readonly string content = Directory.CreateTempSubdirectory("content").FullName;

    public void Dispose() => Directory.Delete(content, recursive: true);

    /// <summary>Or a player who has the old one would keep it for good.</summary>
    [Fact]
    public void AFileThatChangedGetsAnotherVersion()
    {
        Write(Live, "old");
        Write(Voice, "hello");
        var before = Versions();

        Write(Live, "new");
        var after = Versions();
        Assert.NotEqual(before[0], after[0]);
        Assert.Equal(before[1], after[1]);

        // The old content has to bring the old number back, so a version can't be a counter or
        // depend on the time of writing.
        Write(Live, "old");
        Assert.Equal(before, Versions());
    }

    private int[] Versions()
    {
        // Fresh rows each time, so no version is left over from an earlier call. The test expects
        // them in the order given: 0 is Live, 1 is Voice.
        var rows = DownloadRows.All([Live, Voice])[EGameDataType.RESOURCE].Values;
        DownloadRows.Complete(rows, content, [Live, Voice]);
        return [.. rows.Select(row => (int)row["version"]!)];
    }

    private void Write(Download download, string data)
    {
        var path = Path.Combine(content, download.File);
        // The file may lie in subfolders; creating one that exists does nothing.
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, data);
    }
}
