using System.Collections.Concurrent;
using Larn.Game.Data.Player;
using Larn.Game.Net;
using Larn.Protocol.Masters;
using R3;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Tests.Net;

public sealed class DownloadTests : IDisposable
{
    private static readonly TimeSpan Limit = TimeSpan.FromSeconds(30);

    private readonly string folder = Directory.CreateTempSubdirectory().FullName;
    private readonly GameLoop loop = new();
    private readonly TestServer server;
    private readonly ConcurrentQueue<string> calls = new();
    private readonly Downloader downloader;
    private int toldOfFullDisk;
    private byte[] answer = TestServer.Reply([1, 2, 3]);

    public DownloadTests()
    {
        server = new()
        {
            Answer = (path, _, _) =>
            {
                calls.Enqueue(path);
                return Task.FromResult<byte[]?>(answer);
            },
        };
        NetworkConfiguration.DomainServerHost = server.Address;
        downloader = new(new Caches(folder), () => toldOfFullDisk++);
    }

    public void Dispose()
    {
        server.Dispose();
        loop.Dispose();
        if (Directory.Exists(folder)) Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void AFileIsFetchedOnce()
    {
        Assert.Equal([1, 2, 3], File.ReadAllBytes(loop.Run(Fetch())));
        Assert.True(Fetch().IsCompletedSuccessfully);
        loop.Run(Fetch(ignoreCache: true));

        Assert.Equal(["/movies/a?ver=2", "/movies/a?ver=2"], calls);
    }

    [Fact]
    public void ABrokenDownloadLeavesNothingBehind()
    {
        answer = TestServer.Reply([1, 2], length: 3);
        Assert.ThrowsAny<HttpRequestException>(() => loop.Run(Fetch()));
        Assert.Empty(Directory.GetFiles(folder));
        Assert.Null(downloader.GetCachePath("/movies/a"));

        answer = TestServer.Reply([1, 2, 3]);
        Assert.Equal(3, File.ReadAllBytes(loop.Run(Fetch())).Length);
    }

    [Fact]
    public void WhatACrashLeftIsNoFile()
    {
        File.WriteAllBytes(Path.Combine(folder, Caches.GetKey("/movies/a") + ".1.new"), [1]);

        Assert.Null(new Caches(folder).GetPath("/movies/a", ignoreExpire: true));
        Assert.Empty(Directory.GetFiles(folder));
    }

    [Fact]
    public void AnExpiredFileIsFoundOnlyWhenThatDoesNotMatter()
    {
        var cache = new Caches(folder);
        loop.Run(cache.Add("a", TimeSpan.FromSeconds(-1), static _ => Task.CompletedTask));

        Assert.Null(cache.GetPath("a", ignoreExpire: false));
        Assert.NotNull(cache.GetPath("a", ignoreExpire: true));
    }

    [Fact]
    public void APlayerHearsOfADiskThatCannotBeWritten()
    {
        Directory.Delete(folder);

        Assert.Throws<DiskFullException>(() => loop.Run(Fetch()));
        Assert.Equal(1, toldOfFullDisk);
    }

    [Fact]
    public void AnotherVersionIsFetchedAgain()
    {
        var chart = new ResourceMaster { ResourceType = EResourceType.LiveData, SubId = 12, PathId = 1, Filename = "chart", Version = 5 };
        var saved = 0;
        var game = new LarnDownloader(downloader, (_, _) => chart, static _ => "/live", new ResourceVersionData(), () => saved++);

        Assert.False(game.LiveDataNotesExist(12));
        Assert.Equal([1, 2, 3], Get());
        Assert.True(game.LiveDataNotesExist(12));
        Get();
        chart = chart with { Version = 2 };
        Assert.False(game.LiveDataNotesExist(12));
        Assert.NotNull(game.GetLiveDataNotesCachePath(12));
        Get();

        Assert.Equal(["/resource/live/00000012/chart?ver=5", "/resource/live/00000012/chart?ver=2"], calls);
        Assert.Equal(2, saved);

        byte[] Get() => loop.Run(game.GetLiveDataNotes(12).FirstAsync());
    }

    private Task<string> Fetch(bool ignoreCache = false) => downloader.Fetch(server.Address, "/movies/a", 2, Limit, ignoreCache);
}
