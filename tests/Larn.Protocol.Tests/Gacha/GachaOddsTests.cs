/*
 * Checks the odds of a gacha, both as they are shown and as they are drawn. The test class is
 * itself the source of the master tables and hands itself to GachaOdds. There are four cards to a
 * rarity: number 1 belongs to the group that the gacha favours, and card 52 is the featured one.
 */
using Larn.Protocol.Gacha;
using Larn.Protocol.Masters;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Protocol.Tests.Gacha;

public sealed class GachaOddsTests : IMasters
{
    private const int Draws = 200_000;

    /// <summary>
    /// Filled before the constructor's body runs, as GachaOdds is given this object there. Of
    /// throws for a type that has no entry.
    /// </summary>
    private readonly Dictionary<Type, MasterData> tables = new()
    {
        [typeof(GachaRateMaster)] = new MasterData<GachaRateMaster>(
            new GachaRateMaster { GachaType = EGachaType.Premium, R = 8200, Sr = 1500, Ssr = 300, SureRarity = ERarity.Sr, SureNumber = 10 }),
        [typeof(GirlMaster)] = new MasterData<GirlMaster>(
            new GirlMaster { Id = 1, BelongingMain = EBelonging.Larn }, new GirlMaster { Id = 2, BelongingMain = EBelonging.Pavon }),
        [typeof(UnitMaster)] = new MasterData<UnitMaster>([.. from rarity in Enum.GetValues<ERarity>()
            from number in Enumerable.Range(1, 4)
            select new UnitMaster { Id = 10 * (int)rarity + number, Rarity = rarity, GirlId = number == 1 ? 1 : 2 }]),
    };

    private readonly GachaOdds odds;

    public GachaOddsTests()
    {
        var gacha = new GachaMaster { GachaType = EGachaType.Premium, TeamId = EPremiumGachaTeam.TeamCedar, PickupData = [new() { UnitId = 52 }] };
        odds = new(gacha, this);
    }

    public MasterData<T> Of<T>() where T : class, IMasterData => (MasterData<T>)tables[typeof(T)];

    /// <summary>The group's own card has half of its rarity; among the rarest it shares that with the featured one.</summary>
    [Theory]
    [InlineData(21, 0.41)]
    [InlineData(22, 0.82 / 6)]
    [InlineData(31, 0.075)]
    [InlineData(51, 0.0075)]
    [InlineData(52, 0.0075)]
    [InlineData(53, 0.0075)]
    [InlineData(11, 0)]
    [InlineData(41, 0)]
    [InlineData(61, 0)]
    public void AreShownForEachCard(int card, double chance) =>
        Assert.Equal(chance, odds.Usual.Where(share => share.Card.Id == card).Sum(static share => share.Chance), 0.0001);

    [Fact]
    public void WhatIsDrawnIsWhatIsShown()
    {
        // A fixed seed gives the same draws in each run, so the test cannot fail now and then by
        // chance.
        var chance = new Random(1);
        Compare(odds.Usual, [.. Enumerable.Range(0, Draws).Select(_ => odds.Draw(1, chance)[0])]);
        // The tenth card of a draw of ten is the sure one and has odds of its own, so only the
        // last is counted.
        Compare(odds.Sure, [.. Enumerable.Range(0, Draws / 10).Select(_ => odds.Draw(10, chance)[^1])]);

        static void Compare(IReadOnlyList<GachaOdds.Share> shown, UnitMaster[] drawn)
        {
            var counts = drawn.CountBy(static card => card.Id).ToDictionary();
            // Each card that is shown must turn up at least once, and no other may.
            Assert.Equal(shown.Select(static share => share.Card.Id).Order(), counts.Keys.Order());
            foreach (var (card, share, _) in shown)
            {
                // The standard deviation of a measured share: for 0.41 in 200000 draws about
                // 0.0011, so five of them allow 0.0055.
                var spread = Math.Sqrt(share * (1 - share) / drawn.Length);
                Assert.Equal(share, counts[card.Id] / (double)drawn.Length, 5 * spread);
            }
        }
    }
}
