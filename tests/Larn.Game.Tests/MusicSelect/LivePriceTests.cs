/*
 * Checks what playing a song costs, in LP or in event tokens, and the rate that goes with it, for
 * several kinds of event, a halving campaign and a chosen factor.
 */
using Larn.Game.MusicSelect;
using Larn.Protocol.Masters;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Tests.MusicSelect;

public class LivePriceTests
{
    private static readonly LiveMaster Live = TestSongs.Live(1);

    [Theory]
    [InlineData(null, false, 1, 10000, "15 LP x10000")]
    [InlineData(null, false, 3, 10000, "45 LP x30000")]
    [InlineData(null, true, 3, 10000, "21 LP x30000")]
    [InlineData(EEventType.Token, true, 3, 20000, "50 tokens x10000")]
    [InlineData(EEventType.Marathon, false, 1, 15000, "37 tokens x10000")]
    [InlineData(EEventType.ItemExchange, false, 2, 20000, "30 LP x20000")]
    [InlineData(EEventType.Vote, true, 1, 20000, "7 LP x10000")]
    public void WhatALiveCosts(EEventType? type, bool isHalved, int factor, int tokenRate, string expected)
    {
        // Stage 13 is the Hard stage of song 1. Its 25 tokens grow with the token rate: at 15000
        // they make 37.5, cut to 37. Factor and halving leave a token price alone.
        var running = type is not { } kind ? null
            : new EventMaster { EventType = kind, LiveData = [new() { LiveId = 1, StageData = [new() { StageId = 13, BaseToken = 25 }] }] };
        // A campaign is over at its end, so 1000 does not count at now = 1000. Halving comes
        // before the factor: 15 LP become 7, and three times that is 21, not 22.
        var campaigns = new MasterData<LiveCampaignMaster>(new LiveCampaignMaster
        {
            CampaignType = ELiveCampaignType.LpDec, LiveId = 1, EndDate = isHalved ? 1001 : 1000,
        });
        var price = LivePrice.Of(Live, Live.StageData[0], running, tokenRate, factor, campaigns, now: 1000);
        Assert.Equal(expected, (price.IsInTokens ? $"{price.Tokens} tokens" : $"{price.Lp} LP") + $" x{price.Rate}");
        var (lp, tokens) = (price.Lp, price.Tokens);
        // Exactly the price is enough and one less is not. The 99 of the other currency must not
        // help.
        Assert.Equal((true, false), (price.CanBePaidWith(lp, tokens), price.CanBePaidWith(lp == 0 ? 99 : lp - 1, tokens == 0 ? 99 : tokens - 1)));
    }

    [Fact]
    public void AnEventThatDoesNotHaveTheSongTakesNoTokens() =>
        Assert.False(LivePrice.Of(Live, Live.StageData[0], new EventMaster { EventType = EEventType.Token }, 10000, 1, new(), now: 0).IsInTokens);
}
