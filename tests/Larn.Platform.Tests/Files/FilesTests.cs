/*
 * Checks safe writing, the log, the preferences and the search for assets on real files. Each test
 * gets an empty temporary folder from its own instance of the class, and Dispose deletes it with
 * its content.
 */
using Larn.Platform.Files;

namespace Larn.Platform.Tests.Files;

public sealed class FilesTests : IDisposable
{
    private readonly string root = Directory.CreateTempSubdirectory("larn").FullName;

    public void Dispose() => Directory.Delete(root, true);

    [Fact]
    public void AWriteThatDiedHalfwayLeavesTheOldFile()
    {
        var path = Path.Combine(root, "deep", "file");
        SafeFile.Write(path, "old"u8);
        // A write that broke off leaves half its content in this side file; the next Write has to
        // succeed all the same and leave no side file behind.
        File.WriteAllBytes(path + ".new", "ne"u8);
        Assert.Equal("old"u8, File.ReadAllBytes(path));

        SafeFile.Write(path, "new"u8);
        Assert.Equal("new"u8, File.ReadAllBytes(path));
        Assert.Single(Directory.GetFiles(Path.GetDirectoryName(path)!));
    }

    [Fact]
    public void TheLogStaysSmall()
    {
        var log = new LogFile(Path.Combine(root, "log.txt"));
        var line = new string('x', 100_000);
        for (var i = 0; i < 10; i++) log.Add(line);
        // A million letters went in. The sum covers every file in the folder, so old lines must be
        // deleted and not just moved, yet about three lines or more stay.
        Assert.InRange(Directory.GetFiles(root).Sum(static file => new FileInfo(file).Length), 300_000, 700_000);
    }

    [Fact]
    public void PreferencesOutliveTheProgram()
    {
        var first = new DataFolder(root).Preferences;
        first.Set("kept", "1.5");
        first.Set("gone", "x");
        first.Remove("gone");

        // A second instance finds on disk what the first stored without any call to save.
        var second = new DataFolder(root).Preferences;
        Assert.Equal("1.5", second.Get("kept"));
        Assert.Null(second.Get("gone"));
    }

    [Theory]
    [InlineData("")]
    [InlineData("{\"kept\":")]
    [InlineData("null")]
    [InlineData("{\"kept\":5}")]
    public void DamagedPreferencesCountAsNone(string content)
    {
        File.WriteAllText(Path.Combine(root, "preferences.json"), content);
        Assert.Null(new DataFolder(root).Preferences.Get("kept"));
        // Reading damaged content must not overwrite it.
        Assert.Equal(content, File.ReadAllText(Path.Combine(root, "preferences.json")));
    }

    [Theory]
    [InlineData("Images/title", "title.png")]
    [InlineData("Images/title.png", "title.png")]
    [InlineData("plain", "plain")]
    [InlineData("Images/none", null)]
    [InlineData("../plain", null)]
    public void AssetsAreFoundWithoutTheirExtension(string name, string? expected)
    {
        // Empty files are enough, as the test compares names alone.
        SafeFile.Write(Path.Combine(root, "Images", "title.png"), default);
        SafeFile.Write(Path.Combine(root, "plain"), default);
        Assert.Equal(expected, Path.GetFileName(new AssetFolder(root).Find(name)));
    }
}
