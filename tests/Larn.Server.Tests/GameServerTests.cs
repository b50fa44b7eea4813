/*
 * Plays against a running server over HTTP, as a client does, and checks what has to hold across
 * requests, restarts and days. TestServer starts the server, moves its clock with Pass and hands
 * out clients; a client signs up first and then sends requests as that player. Starting the server
 * again within a test shows what was kept, and Return gives a client for the same player
 * afterwards. A few tests use a bare HttpClient instead, to see how requests without a session are
 * met.
 */
using System.Net;
using Larn.Protocol.Requests;
using Larn.Server.Transport;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Server.Tests;

public sealed class GameServerTests : IAsyncLifetime
{
    /// <summary>
    /// xUnit makes a new instance of the class for each test, so no test sees the players or the
    /// clock of another.
    /// </summary>
    private readonly TestServer server = new();

    public Task InitializeAsync() => server.Start();

    /// <summary>
    /// The server's DisposeAsync gives a ValueTask, but IAsyncLifetime wants a Task.
    /// </summary>
    public Task DisposeAsync() => server.DisposeAsync().AsTask();

    [Fact]
    public async Task ANewPlayerPlaysALiveAndKeepsWhatItBrought()
    {
        using var client = server.Connect();
        await client.SignUp("device");
        var started = await client.StartLive();
        // A new player has 21 LP and the live costs 8.
        Assert.Equal((true, 21 - 8), (started.success, started.now_lp));
        Assert.Equal([9], started.synergy_data);
        Assert.True((await client.Send(new GetLiveStatusRequest())).exist_flag);

        // The server starts anew while the live is still open, so the finish below works only if
        // the live was stored and not just held in memory.
        await server.Start();
        using var later = await server.Return(client);
        // The number is kept because the same finish is sent a second time further down.
        var action = RequestBase.NewActionNumber();
        var finished = await later.FinishLive(2500, action);
        Assert.Equal((true, 2500, 1), (finished.highscore_flag, finished.highscore, finished.clear_num));
        // Both score ranks are reached for the first time, but only the first brings a reward.
        Assert.Equal([(1, true, 1), (2, true, 0)], finished.score_rank.Select(rank => (rank.rank_id, rank.first, rank.reward_data.Length)));
        Assert.Equal((2, 60), (finished.player_data[0].user_game_structure.level, finished.player_data[0].user_game_structure.exp));
        Assert.Equal(100 + 20 + 10, finished.get_gold[0].total_gold);

        await later.LogIn();
        // The same action number after a new login has to bring the first answer again and not a
        // second payment. The gold and materials read next prove that nothing was added twice.
        var again = await later.FinishLive(2500, action);
        var all = await later.Send(new GetUserAllRequest());
        Assert.Equal(finished.get_gold, again.get_gold);
        Assert.Equal(finished.player_data[0].user_game_structure.gold, all.user_game_structure.gold);
        // The player had no materials before, so the sum of both kinds must equal what the live
        // dropped.
        var materials = all.mix_material_data.Sum(one => one.num) + all.evo_material_data.Sum(one => one.num);
        Assert.Equal(finished.drop_data.Sum(drop => drop.data_num), materials);
        Assert.False((await later.Send(new GetLiveStatusRequest())).exist_flag);
        // This finish isn't the repeated action, and no live is open any more, so it is refused.
        Assert.False((await later.FinishLive(9999)).success);
        var places = (await later.Send(new GetLiveRankingRequest(TestContent.LiveId, TestContent.StageId))).ranking_data;
        Assert.Contains(places, place => place.other_user_structure.user_id == client.UserId);
    }

    [Fact]
    public async Task LpComeBackOnceAClockThatWasAheadIsSetRight()
    {
        using var client = server.Connect();
        await client.SignUp("device");
        // The live is started a day ahead, so the time from which its LP recover lies in the
        // future once the clock goes back.
        server.Pass(TimeSpan.FromDays(1));
        Assert.Equal(21 - 8, (await client.StartLive()).now_lp);
        server.Pass(-TimeSpan.FromDays(1));
        // The server sees the corrected clock here for the first time. Five minutes later one LP
        // has come back, 13 to 14, where waiting for the old time would have taken a whole day.
        await client.Send(new HomeRequest());
        server.Pass(TimeSpan.FromMinutes(5));
        Assert.Equal(21 - 8 + 1, (await client.Send(new GetUserRequest(0))).user_game_structure.now_lp);
    }

    [Fact]
    public async Task ALoginBonusComesOnceADayAndIsReceivedOnce()
    {
        using var client = server.Connect();
        await client.SignUp("device");
        // The first request of a day marks day 1 as today's; the second finds no such mark, so
        // Today gives 0. A day later it is day 2.
        Assert.Equal(1, Today(await client.Send(new DailyRequest())));
        Assert.Equal(0, Today(await client.Send(new DailyRequest())));
        server.Pass(TimeSpan.FromDays(1));
        Assert.Equal(2, Today(await client.Send(new DailyRequest())));

        var before = (await client.Send(new GetUserRequest(0))).user_game_structure;
        Assert.Equal(4, (await client.Send(new HomeRequest())).presentbox_num);
        // The two days brought four presents. 99 is the id of none of them, and it should come
        // back as a failure without stopping the others.
        long[] presents = [.. (await client.Send(new GetPresentboxRequest())).present_data.Select(present => present.id), 99];
        var received = await client.Send(new ReceivePresentboxRequest(presents));
        var after = (await client.Send(new GetUserRequest(0))).user_game_structure;

        Assert.Equal([99], received.failure_present_data);
        Assert.Equal((3000, 300, 50), (after.gold - before.gold, after.medal - before.medal, after.free_diamond - before.free_diamond));
        Assert.Equal(1, Assert.Single((await client.Send(new GetItemRequest())).item_data).num);
        // Now each id fails, the four real ones too, because what was received is gone from the
        // box.
        Assert.Equal(presents, (await client.Send(new ReceivePresentboxRequest(presents))).failure_present_data);

        server.Pass(TimeSpan.FromDays(1));
        var third = await client.Send(new DailyRequest());
        // The day after day 2 is marked as day 1 again, with no sequential bonus and a single
        // present.
        Assert.Equal((1, 0), (Today(third), third.sequential_login_bonus.Length));
        Assert.Equal(1, (await client.Send(new HomeRequest())).presentbox_num);
    }

    /// <summary>Two lives alike: both are paid and played, however often the client has to say so.</summary>
    [Theory]
    [InlineData("")]
    [InlineData("login")]
    [InlineData("refusal")]
    [InlineData("login repeat")]
    [InlineData("repeat login repeat")]
    [InlineData("home login restart tomorrow repeat")]
    public async Task EachActionIsDoneOnce(string between)
    {
        // The variable is replaced when the server restarts, which a using declaration forbids, so
        // the last client is disposed at the end.
        var client = server.Connect();
        await client.SignUp("device");
        // Each live has its own number for finishing, and equal numbers mean the same action said
        // again. Only the number tells the two lives apart, as their scores are alike.
        var (first, second) = (RequestBase.NewActionNumber(), RequestBase.NewActionNumber());
        var before = (await client.Send(new GetUserRequest(0))).user_game_structure.gold;
        await client.StartLive();
        var once = await client.FinishLive(2500, first);
        // Splitting an empty text gives one empty step that matches nothing, so that case plays
        // the two lives back to back.
        foreach (var step in between.Split(' '))
        {
            if (step == "login") await client.LogIn();
            if (step == "home") await client.Send(new HomeRequest());
            // No second live has begun yet, so the finish is refused. The refusal must not use up
            // the number, since the real finish below sends it again.
            if (step == "refusal") Assert.False((await client.FinishLive(2500, second)).success);
            if (step == "tomorrow") server.Pass(TimeSpan.FromDays(1));
            // A repeat gets the gold of the first finish, also after a login, a restart or a new
            // day.
            if (step == "repeat") Assert.Equal(once.get_gold, (await client.FinishLive(2500, first)).get_gold);
            if (step == "restart")
            {
                await server.Start();
                client = await server.Return(client);
            }
        }
        Assert.True((await client.StartLive()).success);
        var twice = await client.FinishLive(2500, second);
        Assert.Equal((1, 2), (once.clear_num, twice.clear_num));
        var gold = (await client.Send(new GetUserRequest(0))).user_game_structure.gold;
        // The gold in the account is the real proof: it grew by exactly two lives, however many
        // finishes were sent.
        Assert.Equal(once.get_gold[0].total_gold + twice.get_gold[0].total_gold, gold - before);
        client.Dispose();
    }

    /// <summary>
    /// Looks through the days of all sheets for the one marked as today's and gives its number, or
    /// 0 if no day is marked.
    /// </summary>
    private static int Today(DailyResponse daily) =>
        daily.login_bonus.SelectMany(sheet => sheet.sheet_data).FirstOrDefault(day => day.status == (int)ELoginBonusStatus.Today)?.day ?? 0;

    [Fact]
    public async Task PlayersFindAndFollowEachOther()
    {
        using var client = server.Connect();
        using var other = server.Connect();
        await client.SignUp("one");
        await other.SignUp("two");
        // Players are searched for by friend_id, not by user id. The request with 0 is about the
        // player who sends it.
        var name = (await other.Send(new GetUserRequest(0))).user_game_structure.friend_id;

        var found = await client.Send(new SearchFollowRequest(name));
        Assert.Equal((other.UserId, (int)EFollowStatus.Other), (found.other_user_structure!.user_id, found.status));
        Assert.Equal(1, (await client.Send(new DoFollowRequest(other.UserId))).after_follow_num);
        Assert.NotEqual(0, Assert.Single((await client.Send(new GetFollowRequest())).follow_data).establishment_date);
        Assert.True((await client.Send(new DeleteFollowRequest(other.UserId))).success);
        // Nobody can follow themselves.
        Assert.False((await client.Send(new DoFollowRequest(client.UserId))).success);
        // The other player is no longer followed here but still leads the supporters, so following
        // isn't needed for that.
        Assert.Equal(other.UserId, (await client.Send(new GetSupporterRequest(TestContent.LiveId, TestContent.StageId))).supporter_data[0].user_id);
    }

    [Fact]
    public async Task OnlyTheOwnerOfAnAccountGetsIn()
    {
        using var client = server.Connect();
        await client.SignUp("device");
        using var thief = server.Connect();
        // Knowing the user id is not enough: the login with a guessed key fails, and so does a
        // request sent without a login.
        thief.UserId = client.UserId;
        Assert.False((await thief.LogIn("guess")).success);
        Assert.Equal(ErrorCode.InvalidConnectionKey, (await thief.Send(new GetUserAllRequest())).error_data?.code);

        using var returned = server.Connect();
        // Signing up with the same device name leads back to the same account and not to a new
        // one. From then on the earlier client can't log in any more.
        await returned.SignUp("device");
        Assert.Equal(client.UserId, returned.UserId);
        Assert.False((await client.LogIn()).success);
    }

    /// <summary>
    /// An empty header name means that none is added. A foreign Origin or Host is turned away even
    /// from an endpoint that is open to all, while localhost is accepted. The last two paths hide
    /// the step up to keys.json behind escapes and have to end as not found.
    /// </summary>
    [Theory]
    [InlineData("POST", "/get_domain.php", "", "", HttpStatusCode.OK)]
    [InlineData("POST", "/get_domain.php", "Origin", "https://elsewhere.example", HttpStatusCode.Forbidden)]
    [InlineData("POST", "/get_domain.php", "Host", "elsewhere.example", HttpStatusCode.Forbidden)]
    [InlineData("POST", "/get_domain.php", "Host", "localhost", HttpStatusCode.OK)]
    [InlineData("POST", "/1.0/home.php", "", "", HttpStatusCode.BadRequest)]
    [InlineData("POST", "/1.0/nothing.php", "", "", HttpStatusCode.NotFound)]
    [InlineData("GET", "/resource/mst/unit", "", "", HttpStatusCode.OK)]
    [InlineData("GET", "/link/", "", "", HttpStatusCode.NotFound)]
    [InlineData("GET", "/resource/..%2fkeys.json", "", "", HttpStatusCode.NotFound)]
    [InlineData("GET", "/resource/%2e%2e/keys.json", "", "", HttpStatusCode.NotFound)]
    public async Task StrangersGetNoFurtherThanTheDoor(string method, string path, string header, string value, HttpStatusCode status)
    {
        using var http = new HttpClient();
        using var request = new HttpRequestMessage(new(method), new Uri(server.Running.Address, path));
        if (header != "") request.Headers.Add(header, value);
        using var answer = await http.SendAsync(request);
        Assert.Equal(status, answer.StatusCode);
    }

    [Fact]
    public async Task AnEndlessRequestIsCutShort()
    {
        using var http = new HttpClient();
        // The body is 2 << 20 = 2097152 bytes of zeros. An empty one gets BadRequest from this
        // endpoint, so the answer here comes from the size and not from the content.
        using var answer = await http.PostAsync(new Uri(server.Running.Address, "/1.0/home.php"), new ByteArrayContent(new byte[2 << 20]));
        Assert.Equal(HttpStatusCode.RequestEntityTooLarge, answer.StatusCode);
    }

    /// <summary>
    /// Three faults share the code Refused, so a client has to go by the type. Error and
    /// SilentError have even that in common and differ only in whether there is a userMessage.
    /// </summary>
    [Theory]
    [InlineData(Fault.Maintenance, ErrorCode.Maintenance, "maintenance", true)]
    [InlineData(Fault.VersionMismatch, ErrorCode.VersionMismatch, "versionup", true)]
    [InlineData(Fault.MasterList, GameError.Refused, "mstlist_versionup", true)]
    [InlineData(Fault.Error, GameError.Refused, "cancel", true)]
    [InlineData(Fault.SilentError, GameError.Refused, "cancel", false)]
    public async Task FaultsComeOnDemand(Fault fault, int code, string type, bool speaks)
    {
        using var client = server.Connect();
        await client.SignUp("device");
        // The faults belong to the server now running. They are set after the sign-up, for one
        // endpoint and one time, so the second home request has to succeed.
        var faults = server.Running.Faults;
        (faults.Fault, faults.Endpoint, faults.Times) = (fault, "home.php", 1);
        var refused = await client.Send(new HomeRequest());
        var error = refused.error_data!;
        Assert.Equal((false, code, type, speaks), (refused.success, error.code, error.type, error.userMessage != null));
        Assert.True((await client.Send(new HomeRequest())).success);
    }

    [Fact]
    public async Task AStoreFromTheFutureIsRefusedInWords()
    {
        // Replaces the server that InitializeAsync started. It still has to come up and answer,
        // because only then can the player be told why nothing works.
        await server.StartOnANewerStore();
        using var client = server.Connect();
        var refused = await client.Send(new CreateIdRequest("", "", "", "", "", "", "device"));
        Assert.Equal((false, "NewerStore"), (refused.success, refused.error_data?.userMessage));
    }

    [Fact]
    public async Task AClientWithOtherTablesIsSentToFetchThem()
    {
        using var client = server.Connect();
        await client.SignUp("device");
        // Any version but the server's own is sent back with mstlist_versionup. The request for
        // the current version must be answered in spite of that, or the client could never catch
        // up.
        client.MstlistVersion = 1;
        Assert.Equal("mstlist_versionup", (await client.Send(new HomeRequest())).error_data?.type);
        client.MstlistVersion = (await client.Send(new GetMstlistRequest())).mstlist_version;
        Assert.True((await client.Send(new HomeRequest())).success);
    }

    [Fact]
    public async Task DevelopersHelpThemselvesWhereTheServerAllowsIt()
    {
        using var client = server.Connect();
        await client.SignUp("device");
        // The sign-up happens on the ordinary server, and the same player then returns to one that
        // allows debug requests.
        await server.Start(isGenerous: true);
        using var later = await server.Return(client);
        await later.Send(new DebugRequest((int)EDebug.Diamond1000));
        // The player began with 250 free diamonds, and both requests count: 250 + 2 * 1000.
        Assert.Equal(250 + 2000, (await later.Send(new DebugRequest((int)EDebug.Diamond1000))).free_diamond);
        Assert.Equal(5, (await later.Send(new DebugRequest((int)EDebug.AllUnit))).unit_data.Length);
    }
}
