/*
 * Signs up players on a test server and checks whom it offers one of them as supporters, before
 * and after a friend is followed.
 */
using Larn.Protocol.Requests;

namespace Larn.Server.Tests.Social;

public sealed class SupporterTests
{
    [Fact]
    public async Task FollowedPlayersComeFirstHoweverManyOthersThereAre()
    {
        await using var server = new TestServer();
        await server.Start();
        using var player = await SignUp(server, "player");
        using var friend = await SignUp(server, "friend");
        // Thirteen others are more than the 12 places, and each signs up an hour after the last,
        // which leaves the friend behind them all.
        for (var i = 0; i < 13; i++)
        {
            server.Pass(TimeSpan.FromHours(1));
            using var other = await SignUp(server, $"{i}");
        }
        Assert.DoesNotContain((await player.Send(new GetSupporterRequest(1, 1))).supporter_data, other => other.user_id == friend.UserId);

        await player.Send(new DoFollowRequest(friend.UserId));
        var offered = (await player.Send(new GetSupporterRequest(1, 1))).supporter_data;
        // The friend takes the first place within the 12, not a thirteenth.
        Assert.Equal((friend.UserId, 12), (offered[0].user_id, offered.Length));
        Assert.NotEqual(0, offered[0].establishment_date);
    }

    private static async Task<TestClient> SignUp(TestServer server, string device)
    {
        var client = server.Connect();
        await client.SignUp(device);
        return client;
    }
}
