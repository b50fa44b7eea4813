/*
 * Checks the repository's real card data, first that no two cards look alike and then that
 * evolving a card never sets its owner back. The first test works on the cast alone, the second on
 * the finished tables, read back as records and looked up by their type. Faults of looks are
 * gathered before the assertion, so one run names all of them.
 */
using Larn.Content.Art;
using Larn.Content.Pictures;
using Larn.Content.Tables;
using Larn.Protocol.Masters;

namespace Larn.Content.Tests.Tables;

public class CardTableTests
{
    [Fact]
    public void EveryCardIsAPictureOfItsOwn()
    {
        Card[] cards = [.. new Cast(Repository.Path("")).Cards.Values];
        string[] faults =
        [
            .. Alike(card => (card.Scene, card.Frame)).Select(ids => $"{ids} have the same scene and frame"),
            .. Alike(card => (card.Member, card.Wardrobe.Outfit)).Select(ids => $"{ids} wear the same outfit"),
            .. from card in cards where !card.Frame.Head(side: 280, low: 0).Contains(card.Frame.X, card.Frame.Y) select $"{card.Id} hides her face",
        ];
        Assert.True(faults.Length == 0, $"In members/cards.csv, {string.Join("; ", faults)}");

        // Joins the ids of cards that share a look into one text for each group, such as "101 and
        // 102".
        IEnumerable<string> Alike<T>(Func<Card, T> look) =>
            from same in cards.GroupBy(look) where same.Count() > 1 select string.Join(" and ", same.Select(card => card.Id));
    }

    [Fact]
    public void EvolvedCardsGoOnWhereTheOnesBeforeThemEnd()
    {
        var tables = new TableSet(Repository.Path("content/tables"), new Problems(), MemberRows.Begin(new Cast(Repository.Path("")))).Write()
            .ToDictionary(table => table.Table.RecordType, table => table.Table.Read(table.Json));
        var cards = tables[typeof(UnitMaster)].Cast<UnitMaster>().ToDictionary(card => card.Id);
        var levels = tables[typeof(UnitLevelMaster)].Cast<UnitLevelMaster>().ToDictionary(row => row.Rarity, row => row.LevelData);

        // Cards of one rarity share its level rows, so each must end at the last of them.
        Assert.All(cards.Values, card => Assert.Equal(levels[card.Rarity][^1].Level, card.MaxLevel));
        Assert.All(tables[typeof(UnitEvoMaster)].Cast<UnitEvoMaster>(), evolution =>
        {
            var (before, after) = (cards[evolution.Id], cards[evolution.EvoUnitId]);
            // The evolved card stays with the same girl and starts at the level where the earlier
            // one stops.
            Assert.Equal((before.GirlId, before.MaxLevel), (after.GirlId, after.InitialLevel));
            // Or evolving would create experience, for others to be fed with.
            Assert.Equal(levels[before.Rarity], levels[after.Rarity][..before.MaxLevel], static (one, other) => one.CumulativeExp == other.CumulativeExp);
            // Even the weakest state of the evolved card has to beat the best state of the one
            // before.
            Assert.True(after.InitialHp > before.MaxHp && after.InitialGp > before.MaxGp, $"{before.Id} loses by evolving");
        });
        Assert.All(levels.Values, rows =>
        {
            Assert.Equal((0, 0), (rows[0].Exp, rows[0].CumulativeExp));
            // Each sum is the one before plus the row's own step: steps of 0, 10 and 15 need sums
            // of 0, 10 and 25.
            Assert.All(rows.Zip(rows.Skip(1)), pair => Assert.Equal(pair.Second.CumulativeExp, pair.First.CumulativeExp + pair.Second.Exp));
        });
    }
}
