/*
 * Holds the calculations behind the game's previews (PowerUp, Sale, Evolution and the card's own
 * growth) against what the server answers. Each test works out the promise from Player and Tables
 * first, sends the request without any scene, and compares the two. Because no scene books the
 * answer, a test that goes on with the same player has to do so itself.
 */
using Larn.Game.Core;
using Larn.Protocol.Cards;
using Larn.Protocol.Player;
using Larn.Protocol.Requests;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.App.Tests;

/// <summary>Whatever the game shows before the player agrees is what the server books.</summary>
public sealed class PromiseTests : IDisposable
{
    private readonly PlayedGame game = new();

    /// <summary>
    /// The gifts supply the cards, materials and gold that the tests search through, so they must
    /// arrive before Spare is read.
    /// </summary>
    public PromiseTests()
    {
        game.SignUp();
        foreach (var gift in (EDebug[])[EDebug.FullBox, EDebug.AllMixMaterial, EDebug.AllEvoMaterial, EDebug.AllItem, EDebug.Gold100000])
            game.Run(DebugStock.Ask(gift));
    }

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Evaluated anew at each use, so cards that were fed away drop out as soon as Player has lost
    /// them.
    /// </summary>
    private static IEnumerable<UnitStructure> Spare => Player.UnitStructure.Values.Where(static card => card.CanBeSold(Tables, Player.DeckStructure.Values));

    [Fact]
    public void APowerUpCostsAndGivesWhatWasShownForEveryRarityAndUpToTheLastLevel()
    {
        var pencil = Tables.MixMaterialMaster.Masters[0];
        foreach (var rarity in Enum.GetValues<ERarity>())
        {
            var grown = Spare.Where(card => card.rarity == (int)rarity && PowerUp.MissingExp(card, 0, Tables) > 0).OrderBy(static card => card.level).ToArray();
            // The lowest and the highest level of each rarity that can still grow. A rarity
            // without such a card makes the test fail here.
            foreach (var card in (UnitStructure[])[grown[0], grown[^1]])
            {
                // One card of each rarity that this card can be fed, none of them from level 50
                // up.
                var materials = Spare.Where(other => other.level < 50 && other.CanFeed(card, Tables, Player.DeckStructure.Values))
                    .DistinctBy(static other => other.rarity).ToArray();
                var shown = PowerUp.Of(card, materials, [(pencil, 2)], Tables, Clock.Now);
                while (Player.Gold.Value < shown.Price) game.Run(DebugStock.Ask(EDebug.Gold100000));
                while (Player.Goods.Count(EDataType.MixMaterial, pencil.Id) < 2) game.Run(DebugStock.Ask(EDebug.AllMixMaterial));
                var gold = Player.Gold.Value;
                var answer = game.Run(Network.Send(new MixUnitRequest(
                    shown.Price, card.user_unit_id, [.. materials.Select(static material => material.user_unit_id)], [pencil.Id, pencil.Id])));
                Assert.Equal(gold - shown.Price, answer.gold);
                // The preview is exact for a plain success; with any other result the experience
                // must differ from it.
                Assert.Equal((EMixResult)answer.result == EMixResult.Success, shown.Exp == answer.total_get_exp);
                Assert.Equivalent(card.Grown(answer.total_get_exp, Tables), answer.unit_structure);
                // Booked by hand, or the next round would feed cards that the server no longer has
                // and compare with outdated gold.
                Player.Gold.Value = answer.gold;
                Player.Remove(materials);
                Player.Goods.Pay(EDataType.MixMaterial, 2, pencil.Id);
                Player.Replace(answer.unit_structure);
            }
        }
    }

    [Fact]
    public void ASaleBringsWhatWasShown()
    {
        // Different cards, and no more than one sale may hold.
        var cards = Spare.DistinctBy(static card => card.unit_id).TakeLast(Sale.MostCards).ToArray();
        var (shown, gold, points) = (Sale.Of(cards, Tables), Player.Gold.Value, Player.CraftPoint.Value);
        var answer = game.Run(Network.Send(new SellUnitRequest(shown.Gold, [.. cards.Select(static card => card.user_unit_id)])));
        Assert.Equal((gold + shown.Gold, points + shown.Points), (answer.gold, answer.craft_point));
    }

    [Fact]
    public void AnEvolvedCardIsTheOneThatWasShown()
    {
        // Only a card with no experience missing is taken, and only one that has a next form.
        var card = Spare.First(static card => card.Evolved(Tables) != null && PowerUp.MissingExp(card, 0, Tables) == 0);
        var step = Tables.UnitEvolutionMaster.Search(card.unit_id)!;
        // One gift may not be enough, so each material is asked for until its count is reached.
        foreach (var material in step.EvoMaterialData)
            while (Player.Goods.Count(EDataType.EvoMaterial, material.EvoMaterialId) < material.EvoMaterialNum) game.Run(DebugStock.Ask(EDebug.AllEvoMaterial));
        var answer = game.Run(Network.Send(new EvoUnitRequest(Evolution.PriceOf(step, Tables, Clock.Now), card.user_unit_id)));
        Assert.Equivalent(card.Evolved(Tables), answer.unit_structure);
    }
}
