using Larn.Content.Art;
using Larn.Content.Tables;
using Larn.Protocol.Masters;

namespace Larn.Content.Tests.Tables;

public class CardTableTests
{
    [Fact]
    public void EveryCardIsAPictureOfItsOwn()
    {
        var cards = Card.Load(Repository.Path("content/members/cards.csv"));
        var members = Member.Load(Repository.Path("content/members/members.json")).ToDictionary(member => member.Id);

        // A scene that does not exist is reported here, before anything is drawn.
        Assert.All(cards, card => Assert.NotNull(new CardPicture(members[card.Member], card)));
        Assert.Equal(cards.Length, cards.DistinctBy(card => (card.Scene, card.Frame)).Count());
        Assert.All(cards.GroupBy(card => card.Member), own => Assert.Equal(own.Count(), own.DistinctBy(card => card.Wardrobe.Outfit).Count()));
        Assert.All(cards, card => Assert.True(card.Frame.Head(side: 280, low: 0).Contains(card.Frame.X, card.Frame.Y), $"{card.Id} hides her face"));
    }

    [Fact]
    public void EvolvedCardsGoOnWhereTheOnesBeforeThemEnd()
    {
        var tables = new TableSet(Repository.Path("content/tables"), new Problems(), MemberRows.Begin(Repository.Path("content/members"))).Write()
            .ToDictionary(table => table.Table.RecordType, table => table.Table.Read(table.Json));
        var cards = tables[typeof(UnitMaster)].Cast<UnitMaster>().ToDictionary(card => card.Id);
        var levels = tables[typeof(UnitLevelMaster)].Cast<UnitLevelMaster>().ToDictionary(row => row.Rarity, row => row.LevelData);

        Assert.All(cards.Values, card => Assert.Equal(levels[card.Rarity][^1].Level, card.MaxLevel));
        Assert.All(tables[typeof(UnitEvoMaster)].Cast<UnitEvoMaster>(), evolution =>
        {
            var (before, after) = (cards[evolution.Id], cards[evolution.EvoUnitId]);
            Assert.Equal((before.GirlId, before.MaxLevel), (after.GirlId, after.InitialLevel));
            // Or evolving would create experience, for others to be fed with.
            Assert.Equal(levels[before.Rarity], levels[after.Rarity][..before.MaxLevel], static (one, other) => one.CumulativeExp == other.CumulativeExp);
            Assert.True(after.InitialHp > before.MaxHp && after.InitialGp > before.MaxGp, $"{before.Id} loses by evolving");
        });
        Assert.All(levels.Values, rows =>
        {
            Assert.Equal((0, 0), (rows[0].Exp, rows[0].CumulativeExp));
            Assert.All(rows.Zip(rows.Skip(1)), pair => Assert.Equal(pair.Second.CumulativeExp, pair.First.CumulativeExp + pair.Second.Exp));
        });
    }
}
