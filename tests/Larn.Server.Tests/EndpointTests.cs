/*
 * Signs up one player on a test server and sends each endpoint listed in EndpointAttribute.All a
 * request read from an empty JSON object, keeping the answers by endpoint name.
 */
using Larn.Protocol.Json;
using Larn.Protocol.Requests;

namespace Larn.Server.Tests;

public sealed class EndpointTests
{
    /// <summary>What the server can't do yet, and says so.</summary>
    private static readonly string[] Refused =
    [
        "buy_item.php", "debug.php",
    ];

    [Fact]
    public async Task EveryEndpointAnswersOrSaysThatItCannot()
    {
        await using var server = new TestServer();
        await server.Start();
        using var client = server.Connect();
        await client.SignUp("device");
        var answers = new Dictionary<string, Answer>();
        foreach (var (type, endpoint) in EndpointAttribute.All)
            answers[endpoint.Name] = ProtocolJson.Read<Answer>(await client.Ask((RequestBase)ProtocolJson.Read("{}", type)));

        // Two request types with the same endpoint name would share one entry, so the count also
        // guards against a name used twice.
        Assert.Equal(97, answers.Count);
        // The names come sorted, so Refused has to be kept in alphabetical order.
        Assert.Equal(Refused, answers.Where(answer => answer.Value.error_data?.userMessage == "NotYet").Select(answer => answer.Key).Order());
        Assert.DoesNotContain(answers, answer => answer.Value.mstlist_version == 0 || answer.Value.error_data?.userMessage == "Failure");
        Assert.All(answers.Where(answer => answer.Key.StartsWith("get_")), answer => Assert.True(answer.Value.success));
    }

    private sealed record Answer : ResponseBase;
}
