using Larn.Server.Storage;

namespace Larn.Server.Tests;

/// <summary>A server with small content and a folder of its own. Its clock stands still until a test moves it.</summary>
internal sealed class TestServer : IAsyncDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("larn-server").FullName;
    private readonly HandClock clock = new();
    private GameServer? running;

    public GameServer Running => running!;

    public async Task Start(bool isGenerous = false, bool isCommon = false)
    {
        if (running == null) TestContent.Write(Path.Combine(folder, "content"));
        else await running.DisposeAsync();
        running = await GameServer.Start(new ServerOptions
        {
            DataFolder = folder, ContentFolder = Path.Combine(folder, "content"), IsGenerous = isGenerous, IsCommon = isCommon, Time = clock,
        });
    }

    /// <summary>As if a later version of the game had been here.</summary>
    public async Task StartOnANewerStore()
    {
        await Running.DisposeAsync();
        foreach (var file in Directory.GetFiles(folder, "*.db"))
        {
            using var store = new Database(file);
            store.Execute("PRAGMA user_version = 99");
        }
        running = null;
        await Start();
    }

    public void Pass(TimeSpan time) => clock.Now += time;

    public TestClient Connect() => new(Running.Address);

    /// <summary>The same player on a new connection, as after a restart.</summary>
    public async Task<TestClient> Return(TestClient player)
    {
        TestClient client = new(Running.Address) { UserId = player.UserId, Token = player.Token };
        Assert.True((await client.LogIn()).success);
        return client;
    }

    public async ValueTask DisposeAsync()
    {
        await Running.DisposeAsync();
        Directory.Delete(folder, true);
    }

    private sealed class HandClock : TimeProvider
    {
        public DateTimeOffset Now { get; set; } = new(2026, 8, 1, 3, 0, 0, TimeSpan.Zero);
        public override DateTimeOffset GetUtcNow() => Now;
    }
}
