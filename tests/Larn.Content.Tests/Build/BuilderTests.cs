/*
 * Runs small builds in a temporary folder and checks which steps are made again and what becomes
 * of their files. Copy makes a step that notes its name in the shared list when it runs, and Run
 * returns those names. Every Run uses a new Builder, so what was built before has to be known from
 * the disk.
 */
using Larn.Content.Build;

namespace Larn.Content.Tests.Build;

public sealed class BuilderTests : IDisposable
{
    private readonly string root = Directory.CreateTempSubdirectory("content").FullName;
    private readonly List<string> made = [];

    public BuilderTests()
    {
        File.WriteAllText(Path.Combine(root, "a.txt"), "a");
        File.WriteAllText(Path.Combine(root, "b.txt"), "b");
    }

    public void Dispose() => Directory.Delete(root, recursive: true);

    private string Built(string path) => Path.Combine(root, "out", path);

    private Step Copy(string name, object? data = null) => new(name, [name + ".txt"], output =>
    {
        // The lock keeps the list whole if steps run at the same time.
        lock (made) made.Add(name);
        output.Write($"app/{name}", File.ReadAllBytes(Path.Combine(root, name + ".txt")));
    }) { Data = data };

    private string Run(params Step[] steps)
    {
        made.Clear();
        new Builder(root, Path.Combine(root, "out")).Run([steps]);
        // Sorted, so that the order in which the steps ran does not matter.
        return string.Join(' ', made.Order());
    }

    [Fact]
    public void OnlyWhatChangedIsMadeAgain()
    {
        Assert.Equal("a b", Run(Copy("a"), Copy("b")));
        Assert.Equal("", Run(Copy("a"), Copy("b")));

        File.WriteAllText(Path.Combine(root, "a.txt"), "changed");
        Assert.Equal("a", Run(Copy("a"), Copy("b")));
        Assert.Equal("changed", File.ReadAllText(Built("app/a")));

        // The text of b is unchanged; its new data alone has to set the step off.
        Assert.Equal("b", Run(Copy("a"), Copy("b", data: "new row")));

        // A missing output must be made again, even though nothing it is made from has changed.
        File.Delete(Built("app/a"));
        Assert.Equal("a", Run(Copy("a"), Copy("b", data: "new row")));
    }

    [Fact]
    public void FilesOfDroppedStepsDisappear()
    {
        Run(Copy("a"), Copy("b"));
        Run(Copy("a"));
        Assert.True(File.Exists(Built("app/a")));
        Assert.False(File.Exists(Built("app/b")));
    }

    [Fact]
    public void AStepThatFailedIsMadeAtTheNextBuild()
    {
        var broken = new Step("a", ["a.txt"], output =>
        {
            output.Write("app/a", "half"u8.ToArray());
            throw new IOException("The disk is full.");
        });
        Assert.ThrowsAny<Exception>(() => Run(broken, Copy("b")));
        // The half-written file must not pass for a finished one. Whether b is made again depends
        // on how far the first build got, so the check is for a alone.
        Assert.Contains("a", Run(Copy("a"), Copy("b")));
        Assert.Equal("a", File.ReadAllText(Built("app/a")));
    }

    [Fact]
    public void WhatIsMissingIsNamed()
    {
        var lost = new Step("song", [], _ => File.ReadAllText(Path.Combine(root, "7.txt")));
        // The builder wraps the failure; the mistake inside must name the step as well as the
        // missing file.
        var mistake = Assert.IsType<ContentException>(Assert.Throws<AggregateException>(() => Run(lost)).InnerException);
        Assert.StartsWith("song: error", mistake.Message);
        Assert.Contains("7.txt", mistake.Message);
    }
}
