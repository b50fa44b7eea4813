/*
 * Checks how ProtocolJson turns text into messages and back: lists that are absent or null read as
 * empty, unknown keys are skipped, and unusable text ends in a JsonException. The tests pass
 * literal JSON through Read and Write and share no state, so they can run in any order.
 */
using System.Text.Json;
using Larn.Protocol.Json;
using Larn.Protocol.Requests;

namespace Larn.Protocol.Tests.Json;

public class ProtocolJsonTests
{
    [Theory]
    [InlineData("{}")]
    [InlineData("""{"unit_data":null,"deck_data":null,"later_addition":{"a":[1]}}""")]
    public void MissingListsReadAsEmpty(string json)
    {
        var response = ProtocolJson.Read<UpdateTutorialStep2Response>(json);

        Assert.Empty(response.unit_data);
        Assert.Empty(response.deck_data);
        Assert.Null(response.connect_key);
    }

    [Fact]
    public void ElementsTravelUnderTheirKey()
    {
        const string Json = """{"unit_data":[{"note":"skipped","unit_structure":{"user_unit_id":9000000000,"unit_id":4}}],"success":true}""";
        var response = ProtocolJson.Read<GetUnitResponse>(Json);

        // The first id is above int.MaxValue, so it comes through only as a 64-bit number.
        // Contains stops after unit_id because Write goes on with the element's other keys.
        Assert.Equal((9000000000, 4), (response.unit_data[0].user_unit_id, response.unit_data[0].unit_id));
        Assert.Contains("""{"unit_data":[{"unit_structure":{"user_unit_id":9000000000,"unit_id":4,""", ProtocolJson.Write(response));
    }

    [Fact]
    public void FloatsTravelAsDoubles()
    {
        var json = ProtocolJson.Write(new FinishLiveResponse.GetPlayerExpDetail(3, 2, 0.1f, 2));

        Assert.Equal("""{"total_player_exp":3,"base_player_exp":2,"synergy":0.10000000149011612,"campaign":2}""", json);
        Assert.Equal(0.1f, ProtocolJson.Read<FinishLiveResponse.GetPlayerExpDetail>(json).synergy);
    }

    /// <summary>
    /// The cases fail at different depths: the whole text, the syntax, the list and an element of
    /// the list.
    /// </summary>
    [Theory]
    [InlineData("null")]
    [InlineData("<html>")]
    [InlineData("""{"unit_data":3}""")]
    [InlineData("""{"unit_data":[3]}""")]
    public void RubbishIsRefused(string json) => Assert.Throws<JsonException>(() => ProtocolJson.Read<GetUnitResponse>(json));

    /// <summary>
    /// A null list becomes empty, but a null element is not dropped: the whole read fails.
    /// </summary>
    [Fact]
    public void AGapInAListIsRefused() =>
        Assert.Throws<JsonException>(() => ProtocolJson.Read<FavoriteUnitRequest>("""{"unit_data":[{"favorite":1},null]}"""));
}
