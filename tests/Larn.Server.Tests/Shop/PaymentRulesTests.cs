/*
 * Plays purchases against one player and checks what is credited, what is refused and why. The
 * main test reads a small script: each step may move the clock or reset the purchase record, then
 * either asks whether an article may be bought or hands in a receipt for it. State, clock and the
 * list of paid articles live on from step to step, while the player around them is built anew. The
 * other tests cover broken receipts and diamonds that don't fit.
 */
using System.Text.Json;
using Larn.Protocol.Masters;
using Larn.Protocol.Requests;
using Larn.Server.Players;
using Larn.Server.Shop;
using Larn.Server.Tests.Rules;
using Larn.Server.Transport;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Server.Tests.Shop;

public sealed class PaymentRulesTests
{
    /// <summary>
    /// As long as the longest month, so that one step lands in a later month from any day.
    /// </summary>
    private const int Month = 31 * 24 * 60 * 60;

    /// <summary>
    /// Purchases one after the other: the article, s m l or the pack p, and the number of its transaction; ' one begun by somebody
    /// else; &gt; a month later; &lt; after an update; ? asks whether the player may buy it, who then pays, and ! one who doesn't. Expected:
    /// what each brought, or why it was not credited; then all diamonds.
    /// </summary>
    [Theory]
    [InlineData("s1", "ok 110")]
    [InlineData("s1 s1", "ok AlreadyProcessed 110")]
    [InlineData("s1'", "InvalidDeveloperPayload 0")]
    [InlineData("x1", "InvalidPrdocutId 0")]
    [InlineData("p1 p2", "ok NotBuyable 1")]
    [InlineData("m1 s2 s3", "ok ok NotBuyable 310")]
    [InlineData("m1 s2 >s3 >s4", "ok ok ok ok 530")]
    [InlineData("?m ?m ?s m1 s2", "ok StoreLimit ok ok ok 310")]
    [InlineData("?m s1 s2 m3", "ok ok NotBuyable ok 310")]
    [InlineData("!m ?m m1", "ok ok ok 200")]
    [InlineData("?p ?p p1", "ok NotBuyable ok 1")]
    [InlineData("m1 <m2 >?s m3 m4", "ok ok ok ok NotBuyable 600")]
    [InlineData("s1 ?m <?s m2", "ok ok StoreLimit ok 310")]
    public void APurchaseIsCreditedOnceAndWithinTheMonth(string purchases, string expected)
    {
        var (state, now) = (new PlayerBuilder().Build().State, PlayerBuilder.Now);
        var (log, paid) = (new List<string>(), new List<string>());
        foreach (var one in purchases.Split(' '))
        {
            if (one[0] == '>') now += Month;
            // Only the month and the 200 paid in it are kept; transactions, counts and whatever
            // else the record holds fall back to their defaults.
            if (one[0] == '<') state.Purchases = JsonSerializer.Deserialize<PurchaseRecord>($$"""{"Month":{{state.Purchases.Month}},"PaidOfMonth":200}""")!;
            var step = one.TrimStart('<', '>');
            if (step[0] is '?' or '!')
            {
                log.Add(Check(step[1..]));
                // Only somebody who pays goes on the list that later checks send along. In "!m ?m
                // m1" the first m is missing from it, so it no longer takes up room in the month.
                if (step[0] == '?' && log[^1] == "ok") paid.Add(step[1..]);
                continue;
            }
            var owner = step.EndsWith('\'') ? 1 : state.Profile.user_id;
            // Article and transaction are one character each: s1 twice is the same transaction,
            // and the second brings nothing.
            var receipt = $$"""{"Store":"Test","TransactionID":"{{step[1]}}","ProductID":"{{step[0]}}","Payload":"{{owner}}"}""";
            // In "?m s1 s2 m3" the m that was allowed keeps its 200 free: s1 fits beside it, s2
            // would make 400 and is refused, and m3 is credited. That leaves 110 + 200 = 310.
            var answer = (DoPaymentResponse)RuleCase.Ask(At(now), new DoPaymentRequest(receipt));
            log.Add(answer.success_data.Length > 0 ? "ok" : $"{(EPaymentErrorCode)answer.failure_data[0].error_code}");
        }
        Assert.Equal(expected, $"{string.Join(' ', log)} {state.Profile.paid_diamond + state.Profile.free_diamond}");

        string Check(string product)
        {
            try
            {
                var answer = (CheckPaymentResponse)RuleCase.Ask(At(now), new CheckPaymentRequest(product, [.. paid]));
                return answer.buyable ? "ok" : $"{(EPaymentErrorCode)answer.error_code}";
            }
            catch (GameError error) { return error.Text; }
        }

        // A new player around the same state, so whatever has to outlast a step must be kept in
        // the state.
        Player At(int moment) => new(state, Offers, moment, new Rolls());
    }

    /// <summary>
    /// The payload is missing, the transaction is empty, the JSON is null or it breaks off: each is
    /// refused before anything changes.
    /// </summary>
    [Theory]
    [InlineData("""{"TransactionID":"1","ProductID":"s"}""")]
    [InlineData("""{"TransactionID":"","ProductID":"s","Payload":"1"}""")]
    [InlineData("null")]
    [InlineData("{")]
    public void WhatIsNoReceiptBringsNothing(string receipt) =>
        new RuleCase("", static player => player, new DoPaymentRequest(receipt), "refused BadReceipt").Check();

    /// <summary>
    /// The purchase is booked although the diamonds go to the presents: its transaction is kept,
    /// and its 100 count towards the month.
    /// </summary>
    [Fact]
    public void DiamondsThatFindNoRoomWaitInThePresentBox() => new RuleCase("",
        static player => player.Where(new PaymentMaster { Id = 1, ProductId = "s", PaidNum = 100 }).Has(EDataType.FreeDiamond, 99_950),
        new DoPaymentRequest("""{"Store":"Test","TransactionID":"1","ProductID":"s","Payload":"100000001"}"""),
        "+Presents, LastPresentId 0>1, +Purchases.Transactions, +Purchases.Counts.1, Purchases.Month 0>202607, Purchases.PaidOfMonth 0>100").Check();

    /// <summary>
    /// The shared rows are copied, so that only this class sees these prices. m and s make 300 and
    /// fit into one month; a further s doesn't.
    /// </summary>
    private static Tables Offers => new(new Dictionary<Type, IMasterData[]>(TestContent.Rows)
    {
        [typeof(PaymentMaster)] =
        [
            new PaymentMaster { Id = 1, ProductId = "s", PaidNum = 100, FreeNum = 10 },
            new PaymentMaster { Id = 2, ProductId = "m", PaidNum = 200 },
            new PaymentMaster { Id = 3, ProductId = "p", PaidNum = 1, RestrictionCount = 1 },
        ],
    });
}
