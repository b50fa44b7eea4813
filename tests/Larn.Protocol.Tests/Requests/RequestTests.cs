/*
 * Checks the bodies of requests, their equality and the endpoint names. The bodies are compared as
 * exact text, so the order of the keys counts: a request's own keys come first and the common ones
 * from AddCommonParam after them.
 */
using Larn.Protocol.Json;
using Larn.Protocol.Requests;

namespace Larn.Protocol.Tests.Requests;

public class RequestTests
{
    private const string Common = "\"application_version\":10402,\"store_id\":0";
    /// <summary>
    /// Most requests carry the full set. DoModelChangeRequest goes without key, user and list
    /// version, and the first tutorial step without the list version alone, as their bodies show.
    /// </summary>
    private const string Full = Common + ",\"connect_key\":\"key\",\"user_id\":7,\"mstlist_version\":5";

    /// <summary>
    /// Optional values that are null, zero or false are left out, such as target_user_id 0 or an
    /// unpaid gacha. An empty list is still written, and so is store_id 0.
    /// </summary>
    public static TheoryData<RequestBase, string> Bodies => new()
    {
        { new GetLiveRequest(), $"{{{Full}}}" },
        { new GetUserRequest(0), $"{{{Full}}}" },
        { new GetUserRequest(12), $"{{\"target_user_id\":12,{Full}}}" },
        { new DoGachaRequest(3, 10), $"{{\"gacha_id\":3,\"number\":10,{Full}}}" },
        { new DoGachaRequest(3, 1, paid: true), $"{{\"gacha_id\":3,\"number\":1,\"paid\":true,{Full}}}" },
        { new StartLiveRequest(1, 2, 3, 4, 10000, null, 0, 0, 9, 0, 5),
            $"{{\"live_id\":1,\"stage_id\":2,\"deck_id\":3,\"support_user_id\":4,\"dec_lp_rate\":10000,\"event_id\":9,\"dec_token\":5,{Full}}}" },
        { new MixUnitRequest(100, 5000000000, [], [8, 8]),
            $"{{\"mix_price\":100,\"base_user_unit_id\":5000000000,\"unit_data\":[]," +
            $"\"mix_material_data\":[{{\"mix_material_id\":8}},{{\"mix_material_id\":8}}],{Full}}}" },
        { new DoModelChangeRequest("a", "b", "c"), $"{{\"link_user_id\":\"a\",\"oauth_token\":\"b\",\"server_token\":\"c\",{Common}}}" },
        { new UpdateTutorialStep1Request("Mio"),
            $"{{\"nickname\":\"Mio\",\"tutorial_id\":1,{Common},\"connect_key\":\"key\",\"user_id\":7}}" },
        { new UpdateTutorialStep4Request(), $"{{\"tutorial_id\":4,{Full}}}" },
    };

    [Theory, MemberData(nameof(Bodies))]
    public void ABodyHoldsItsOwnKeysAndTheCommonOnesItNeeds(RequestBase request, string body)
    {
        // The same values go to every request, so a common key that is missing from a body was
        // left out by the request's type.
        request.AddCommonParam(10402, 0, "key", 7, 5);

        Assert.Equal(body, ProtocolJson.Write(request));
        var read = (RequestBase)ProtocolJson.Read(body, request.GetType());
        // Writing what was read shows that no key gets lost on the way in, since Read takes the
        // run-time type of the request.
        Assert.Equal(body, ProtocolJson.Write(read));
    }

    /// <summary>
    /// The common values are set on one side only and must not matter. 12 and 3 against 1 and 23
    /// have the same digits in a row, so gluing the values together would wrongly make them equal;
    /// the type counts too.
    /// </summary>
    [Fact]
    public void RequestsAreAlikeByTheirOwnKeysAlone()
    {
        var sent = new GetLiveRankingRequest(12, 3);
        sent.AddCommonParam(10402, 0, "key", 7, 5);

        Assert.Equal(new GetLiveRankingRequest(12, 3), sent);
        Assert.NotEqual(new GetLiveRankingRequest(1, 23), sent);
        Assert.NotEqual<RequestBase>(new GetSupporterRequest(12, 3), sent);
    }

    [Fact]
    public void EveryEndpointHasOneNameAndOneKey()
    {
        var all = EndpointAttribute.All.ToArray();

        // Adding or removing an endpoint means changing this count.
        Assert.Equal(97, all.Length);
        Assert.Equal(all.Length, all.Select(one => one.Endpoint.Name).Distinct().Count());
        Assert.All(all, one => Assert.EndsWith(".php", one.Endpoint.Name));
        // The tutorial steps share one key name, while other requests such as GetLiveRequest go by
        // their own type name.
        Assert.Equal("UpdateTutorialRequest", new UpdateTutorialStep3Request().KeyName);
        Assert.Equal("GetLiveRequest", new GetLiveRequest().KeyName);
    }
}
