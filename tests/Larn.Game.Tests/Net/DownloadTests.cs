/*
 * Checks that files are fetched once, shared, versioned and replaced when damaged. A local server
 * notes each path in calls and sends whatever answer holds at that moment, so tests count the
 * requests that really went out. Some tests use the downloader built here on its own temporary
 * folder; others go through Downloads, for which Publish must first write the resource table. The
 * game loop has to run for a download to go on.
 */
using System.Collections.Concurrent;
using Larn.Game.Net;
using Larn.Protocol.Masters;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Tests.Net;

public sealed class DownloadTests : IDisposable
{
    private static readonly TimeSpan Limit = TimeSpan.FromSeconds(30);

    private readonly string folder = Directory.CreateTempSubdirectory().FullName;
    private readonly TestGame loop = new();
    private readonly TestServer server;
    private readonly ConcurrentQueue<string> calls = new();
    private readonly Downloader downloader;
    /// <summary>
    /// Holds back the server's answers while isHeld is set. Once completed it stays so, and later
    /// requests pass at once although isHeld is still true.
    /// </summary>
    private readonly TaskCompletionSource held = new();
    private bool isHeld;
    private int toldOfDisk;
    /// <summary>
    /// Read anew for each request, after any wait, so a test may swap it between two fetches.
    /// </summary>
    private byte[] answer = TestServer.Reply([1, 2, 3]);

    public DownloadTests()
    {
        server = new()
        {
            Answer = async (path, _, _) =>
            {
                // Noted before the wait, so that a test can see a request whose answer is still
                // held back.
                calls.Enqueue(path);
                if (isHeld) await held.Task;
                return answer;
            },
        };
        Servers.Domain = server.Address;
        downloader = new(new Caches(folder), _ => toldOfDisk++);
    }

    public void Dispose()
    {
        server.Dispose();
        loop.Dispose();
        // One test deletes the folder itself, and deleting it twice would throw.
        if (Directory.Exists(folder)) Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void AFileIsFetchedOnce()
    {
        Assert.Equal([1, 2, 3], File.ReadAllBytes(loop.Run(Fetch())));
        // A cached file gives a task that is complete on return, without running the loop.
        Assert.True(Fetch().IsCompletedSuccessfully);
        loop.Run(Fetch(ignoreCache: true));

        Assert.Equal(["/movies/a?ver=2", "/movies/a?ver=2"], calls);
    }

    /// <summary>Backgrounds share files, and several covers of a song show at once.</summary>
    [Fact]
    public void WhoeverAsksForAFileOnItsWayWaitsForThatOne()
    {
        Publish([1, 2, 3]);
        isHeld = true;
        var seen = new Follower[3];
        // The ids asked for are 1, 2 and 1 again. Both lead to the same file, so all three must
        // share a single request.
        Task<string>[] asked = [.. seen.Select((_, i) => Downloads.Get(EResourceType.LiveBg, 1 + i % 2, seen[i] = new()))];
        using var impatience = new CancellationTokenSource();
        // This gives up only the waiting, not the download: asked[0] itself must still finish with
        // the others.
        var given = asked[0].WaitAsync(impatience.Token);
        impatience.Cancel();
        Assert.ThrowsAny<OperationCanceledException>(() => loop.Run(given));
        held.SetResult();

        Assert.Equal([1, 2, 3], File.ReadAllBytes(loop.Run(Task.WhenAll(asked))[2]));
        // Each caller's progress reaches 1, also for those who joined a download already begun.
        Assert.All(seen, static one => Assert.Equal(1, one.Latest));
        Assert.True(Downloads.Has(EResourceType.LiveBg, 1) && Downloads.Has(EResourceType.LiveBg, 2));
        Assert.Single(calls);
    }

    [Fact]
    public void AFileThatIsHereUnderAnotherIdIsNotFetchedAgain()
    {
        Publish([1, 2, 3]);
        var path = loop.Run(Downloads.Get(EResourceType.LiveBg, 1));
        Assert.Equal(path, loop.Run(Downloads.Get(EResourceType.LiveBg, 2)));
        Assert.True(Downloads.Has(EResourceType.LiveBg, 2));
        Assert.Single(calls);
    }

    [Fact]
    public void AnotherVersionWaitsForTheOneOnItsWay()
    {
        isHeld = true;
        var both = Task.WhenAll(Fetch(), downloader.Fetch(server.Address, "/movies/a", 3, Limit));
        loop.Until(() => !calls.IsEmpty);
        // Gives the request for version 3 time to reach the server, in case it did not wait for
        // version 2.
        loop.Frames(10);
        Assert.Single(calls);
        held.SetResult();
        loop.Run(both);
        Assert.Equal(["/movies/a?ver=2", "/movies/a?ver=3"], calls);
    }

    [Fact]
    public void ABrokenDownloadLeavesNothingBehind()
    {
        // Three bytes are announced and two sent, so the transfer breaks off in the middle.
        answer = TestServer.Reply([1, 2], length: 3);
        Assert.ThrowsAny<HttpRequestException>(() => loop.Run(Fetch()));
        // The folder is compared as a whole, so this test must not call Publish, which puts a file
        // there.
        Assert.Empty(Directory.GetFiles(folder));
        Assert.Null(downloader.GetCachePath("/movies/a"));

        answer = TestServer.Reply([1, 2, 3]);
        Assert.Equal(3, File.ReadAllBytes(loop.Run(Fetch())).Length);
    }

    [Fact]
    public void WhatACrashLeftIsNoFile()
    {
        // The name starts with the key of a real path, as an unfinished download would, and still
        // must not be found as that file.
        var left = Path.Combine(folder, Caches.GetKey("/movies/a") + ".1.new");
        File.WriteAllBytes(left, [1]);
        // Some systems don't delete what another program holds; the game starts all the same.
        using (File.Open(left, FileMode.Open, FileAccess.Read, FileShare.None)) _ = new Caches(folder);

        // The file is no longer held here, so this new cache can delete it.
        Assert.Null(new Caches(folder).GetPath("/movies/a", ignoreExpire: true));
        Assert.Empty(Directory.GetFiles(folder));
    }

    [Fact]
    public void AnExpiredFileIsFoundOnlyWhenThatDoesNotMatter()
    {
        var cache = new Caches(folder);
        // A lifetime of minus one second makes the entry expired as soon as it is added.
        loop.Run(cache.Add("a", TimeSpan.FromSeconds(-1), static _ => Task.CompletedTask));

        Assert.Null(cache.GetPath("a", ignoreExpire: false));
        Assert.NotNull(cache.GetPath("a", ignoreExpire: true));
    }

    [Fact]
    public void APlayerHearsOfADiskThatCannotBeWritten()
    {
        // Without its folder the cache cannot write, which must reach both the caller, as an
        // exception, and the player, through the callback, once.
        Directory.Delete(folder);

        Assert.Throws<DiskException>(() => loop.Run(Fetch()));
        Assert.Equal(1, toldOfDisk);
    }

    [Fact]
    public void AnotherVersionIsFetchedAgain()
    {
        Publish([1, 2, 3]);
        Assert.False(Downloads.Has(EResourceType.LiveData, 12));
        Assert.Equal([1, 2, 3], Get());
        Assert.True(Downloads.Has(EResourceType.LiveData, 12));
        // Served from the disk; only the first Get and the one after the new version count among
        // the two calls.
        Get();
        Publish([4]);
        Assert.False(Downloads.Has(EResourceType.LiveData, 12));
        Assert.Equal([4], Get());
        Assert.Equal(2, calls.Count);
    }

    /// <summary>As when another program held the file.</summary>
    [Fact]
    public void WhatADroppedFileLeavesBehindIsNotTakenForIt()
    {
        Publish([1, 2, 3]);
        var path = loop.Run(Downloads.Get(EResourceType.LiveData, 12));
        Downloads.Drop(EResourceType.LiveData, 12);
        Assert.False(File.Exists(path));
        // Puts other content at the very path the dropped file had. Has must not trust the mere
        // presence of a file, and Get must fetch again.
        File.WriteAllBytes(path, [1]);
        Assert.False(Downloads.Has(EResourceType.LiveData, 12));
        Assert.Equal([1, 2, 3], Get());
    }

    [Fact]
    public void AFileThatWasDamagedSinceIsFetchedAgain()
    {
        Publish([1, 2, 3]);
        var path = loop.Run(Downloads.Get(EResourceType.LiveData, 12));
        // An undamaged file needs no repair, so this returns false and makes no request.
        Assert.False(loop.Run(Downloads.Repair(path)));
        File.WriteAllBytes(path, [1, 2]);
        Assert.True(loop.Run(Downloads.Repair(path)));
        Assert.Equal([1, 2, 3], File.ReadAllBytes(path));
        File.WriteAllBytes(path, [1, 2]);

        // Starts the game anew with the file damaged a second time, so the damage must be noticed
        // without Repair. The domain and the tables are set again for the new run.
        loop.Begin();
        Servers.Domain = server.Address;
        Publish([1, 2, 3]);
        Assert.Equal([1, 2, 3], Get());
        Get();
        // One request each for the first fetch, the repair and the fetch after the restart; the
        // last Get adds none.
        Assert.Equal(3, calls.Count);
    }

    [Fact]
    public void AFileThatArrivesDamagedIsNoFile()
    {
        Publish([1, 2, 3]);
        // The answer is complete as a transfer, but its two bytes don't match the version
        // published for three. Only the comparison with the table can tell.
        answer = TestServer.Reply([1, 2]);
        Assert.ThrowsAny<HttpRequestException>(() => Get());
        Publish([1, 2, 3]);
        Assert.Equal([1, 2, 3], Get());
    }

    private byte[] Get() => File.ReadAllBytes(loop.Run(Downloads.Get(EResourceType.LiveData, 12)));

    /// <summary>
    /// Makes content the current state of the server: the answer, and a table whose version is
    /// computed from the same bytes. The three resources share path, name and version, and so one
    /// file. The table is saved first and then loaded, since loading reads what was saved.
    /// </summary>
    private void Publish(byte[] content)
    {
        answer = TestServer.Reply(content);
        var original = Path.Combine(folder, "original");
        File.WriteAllBytes(original, content);
        Tables.PathMaster.Set([new PathMaster { Id = 1, PathValue = "/live" }]);
        Tables.SaveMaster(EGameDataType.RESOURCE,
            [Resource(1, EResourceType.LiveData, 12), Resource(2, EResourceType.LiveBg, 1), Resource(3, EResourceType.LiveBg, 2)]);
        Tables.Load(EGameDataType.RESOURCE);

        ResourceMaster Resource(int id, EResourceType type, int subId) =>
            new() { Id = id, ResourceType = type, SubId = subId, PathId = 1, Filename = "file", Version = FileVersion.Of(original) };
    }

    private Task<string> Fetch(bool ignoreCache = false) => downloader.Fetch(server.Address, "/movies/a", 2, Limit, ignoreCache);

    /// <summary>
    /// Stores each report directly in the call. The library's Progress would post it elsewhere, and
    /// an assert could run before it arrived.
    /// </summary>
    private sealed class Follower : IProgress<float>
    {
        public float Latest { get; private set; }
        public void Report(float value) => Latest = value;
    }
}
