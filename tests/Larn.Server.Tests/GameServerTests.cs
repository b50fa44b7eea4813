using Larn.Protocol.Requests;
using Larn.Server.Transport;

namespace Larn.Server.Tests;

public sealed class GameServerTests : IAsyncLifetime
{
    private readonly string folder = Directory.CreateTempSubdirectory("larn-server").FullName;
    private GameServer server = null!;

    public async Task InitializeAsync()
    {
        TestContent.Write(Path.Combine(folder, "content"));
        server = await Start();
    }

    private Task<GameServer> Start() => GameServer.Start(new ServerOptions { DataFolder = folder, ContentFolder = Path.Combine(folder, "content") });

    public async Task DisposeAsync()
    {
        await server.DisposeAsync();
        Directory.Delete(folder, true);
    }

    [Fact]
    public async Task ANewPlayerPlaysALiveAndKeepsWhatItBrought()
    {
        using var client = new TestClient(server.Address);
        await client.SignUp("device");
        var started = await client.StartLive();
        Assert.Equal((true, 21 - 8), (started.success, started.now_lp));
        Assert.True((await client.Send(new GetLiveStatusRequest())).exist_flag);

        await server.DisposeAsync();
        server = await Start();
        using var later = new TestClient(server.Address) { UserId = client.UserId, Token = client.Token };
        Assert.True((await later.LogIn()).success);
        var finished = await later.FinishLive(2500);
        Assert.Equal((true, 2500, 1), (finished.highscore_flag, finished.highscore, finished.clear_num));
        Assert.Equal([(1, true, 1), (2, true, 0)], finished.score_rank.Select(rank => (rank.rank_id, rank.first, rank.reward_data.Length)));
        Assert.Equal(2, finished.player_data[0].user_game_structure.level);

        await later.LogIn();
        var again = await later.FinishLive(2500);
        var all = await later.Send(new GetUserAllRequest());
        Assert.Equal(finished.get_gold, again.get_gold);
        Assert.Equal(finished.player_data[0].user_game_structure.gold, all.user_game_structure.gold);
        Assert.Equal(1, (await later.Send(new HomeRequest())).presentbox_num);
        Assert.False((await later.Send(new GetLiveStatusRequest())).exist_flag);
        Assert.False((await later.FinishLive(9999)).success);
    }

    [Fact]
    public async Task OnlyTheOwnerOfAnAccountGetsIn()
    {
        using var client = new TestClient(server.Address);
        await client.SignUp("device");
        using var thief = new TestClient(server.Address) { UserId = client.UserId };
        Assert.False((await thief.LogIn("guess")).success);
        Assert.Equal(ErrorCode.InvalidConnectionKey, (await thief.Send(new GetUserAllRequest())).error_data?.code);

        using var returned = new TestClient(server.Address);
        await returned.SignUp("device");
        Assert.Equal(client.UserId, returned.UserId);
        Assert.False((await client.LogIn()).success);
    }

    [Theory]
    [InlineData(Fault.Maintenance, ErrorCode.Maintenance, "maintenance", true)]
    [InlineData(Fault.VersionMismatch, ErrorCode.VersionMismatch, "versionup", true)]
    [InlineData(Fault.MasterList, GameError.Refused, "mstlist_versionup", true)]
    [InlineData(Fault.Error, GameError.Refused, "cancel", true)]
    [InlineData(Fault.SilentError, GameError.Refused, "cancel", false)]
    public async Task FaultsComeOnDemand(Fault fault, int code, string type, bool speaks)
    {
        using var client = new TestClient(server.Address);
        await client.SignUp("device");
        (server.Faults.Fault, server.Faults.Endpoint, server.Faults.Times) = (fault, "home.php", 1);
        var refused = await client.Send(new HomeRequest());
        Assert.Equal((false, code, type, speaks), (refused.success, refused.error_data!.code, refused.error_data.type, refused.error_data.userMessage != null));
        Assert.True((await client.Send(new HomeRequest())).success);
    }

    [Fact]
    public async Task WhatTheServerCannotDoYetIsRefusedInWords()
    {
        using var client = new TestClient(server.Address);
        await client.SignUp("device");
        var refused = await client.Send(new EvoUnitRequest(0, 1));
        Assert.False(refused.success);
        Assert.NotEmpty(refused.error_data!.userMessage!);
        Assert.Equal(1, (await client.StartLive(rate: 5)).error_data is null ? 0 : 1);
    }
}
