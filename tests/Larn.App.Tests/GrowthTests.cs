/*
 * Strengthens a card with materials and checks the price, the experience gained, and how the
 * screen copes with a lost answer, a card turned favourite and random taps. The constructor plays
 * up to the question whether to go on, so each test starts with that dialog open. It first records
 * items, cards and gold, and the payment is checked against these records.
 */
using System.Numerics;
using Larn.Game;
using Larn.Game.Cards;
using Larn.Game.Core;
using Larn.Game.Core.Resources;
using Larn.Game.Ui.Dialog;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Views;
using Larn.Protocol.Cards;
using Larn.Protocol.Masters;
using Larn.Protocol.Player;
using Larn.Server.Transport;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.App.Tests;

/// <summary>A card grows in the running game, beside a real server.</summary>
public sealed class GrowthTests : IDisposable
{
    private readonly PlayedGame game = new();
    private readonly Dictionary<MixMaterialMaster, int> items;
    /// <summary>
    /// A dictionary of its own, so cards used up later still have their entry here.
    /// </summary>
    private readonly Dictionary<long, UnitStructure> cards;
    private readonly int gold;

    /// <summary>The game has chosen items for one of the player's cards, and asks whether to go on.</summary>
    public GrowthTests()
    {
        game.SignUp();
        foreach (var gift in (EDebug[])[EDebug.AllMixMaterial, EDebug.AllUnit, EDebug.Gold100000]) game.Run(DebugStock.Ask(gift));
        Memory.Of<HelpMemory>().Seen.Add((int)EHelpPages.OutGameStreng);
        (items, cards, gold) = (Items, new(Player.UnitStructure), Player.Gold.Value);
        SceneCatalogue.Open(ESceneType.Card);
        game.Tap("強化");
        game.UntilShown("強化するカードを選びます");
        game.Tap<CardCell>();
        game.Press("おまかせ");
        game.Press("決定");
        game.Press("強化する");
        game.UntilShown("強化の確認");
    }

    /// <summary>
    /// Counted anew at each reading, which lets the same property serve for the record at the start
    /// and for the state afterwards.
    /// </summary>
    private static Dictionary<MixMaterialMaster, int> Items =>
        Tables.MixMaterialMaster.Masters.ToDictionary(static item => item, static item => Player.Goods.Count(EDataType.MixMaterial, item.Id));

    /// <summary>
    /// The last match is taken because more than one button can carry this text. It throws if there
    /// is none.
    /// </summary>
    private static Button PowerUpButton => Stage.Current.Root.All<Button>().Last(static button => button.Text == "強化する");

    public void Dispose() => game.Dispose();

    private static bool IsShown(string word) => Stage.Current.Root.All<Label>().Any(label => label.Text == word);

    [Fact]
    public void ALostAnswerIsPaidOnceAndAsPromised()
    {
        (game.Server.Faults.Fault, game.Server.Faults.Endpoint, game.Server.Faults.Times) = (Fault.LostAnswer, "mix_unit.php", 1);
        game.Press("強化する");
        game.Press("再試行");
        game.Press("スキップ");
        CheckPaid();
        game.Run(DebugStock.Ask(EDebug.LpMax));
        CheckPaid();

        void CheckPaid()
        {
            // What was used is the old count less the new one: 5 before and 3 now gives 2. Items
            // that didn't change drop out.
            var used = Items.Select(owned => (owned.Key, items[owned.Key] - owned.Value)).Where(static item => item.Item2 != 0).ToList();
            var grown = Assert.Single(Player.UnitStructure.Values, card => card.exp != cards[card.user_unit_id].exp);
            var before = cards[grown.user_unit_id];
            // Works out the promise from the old card and the items really used, with no cards as
            // material. Gold must fall by exactly its price, while experience may exceed it but
            // not fall short.
            var promised = PowerUp.Of(before, [], used, Tables, Clock.Now);
            Assert.Equal(gold - promised.Price, Player.Gold.Value);
            Assert.True(grown.exp >= before.Grown(promised.Exp, Tables).exp);
        }
    }

    [Fact]
    public void WhoGivesUpOnALostAnswerChoosesMaterialsAnew()
    {
        (game.Server.Faults.Fault, game.Server.Faults.Endpoint, game.Server.Faults.Times) = (Fault.LostAnswer, "mix_unit.php", 1);
        game.Press("強化する");
        game.Press("閉じる");
        // A disabled button shows that the old choice is gone, so the materials can't be sent
        // again unseen.
        game.Until(static () => !PowerUpButton.IsEnabled);
    }

    /// <summary>While the player looks for others.</summary>
    [Fact]
    public void ACardThatBecomesAFavouriteIsNoMaterialAnyMore()
    {
        Vector2 slot = new(-76, 106);
        // Leaves the question opened by the constructor and clears the automatic choice, so the
        // one card picked below is the only material.
        game.Press("やめる");
        game.Press("クリア");
        game.TapAt(slot, frames: 60);
        game.Tap<CardCell>(static cell => cell.Card is { IsFaded: false });
        var chosen = Stage.Current.Root.All<CardCell>().Single(static cell => cell.Card is { IsSelected: true }).Card!;
        game.Press("決定");
        game.Until(static () => PowerUpButton.IsEnabled);
        game.TapAt(slot, frames: 60);
        // Changed on the card itself while the list is open. Leaving with Escape confirms nothing,
        // yet the card must drop out of the choice and the button be disabled.
        chosen.Unit.favorite = 1;
        game.Key("Escape");
        game.Until(static () => !PowerUpButton.IsEnabled);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    public void HoweverOneTapsItEndsInTheResultAndThatInAChoice(int seed)
    {
        // A fixed seed repeats the same taps, so a failure can be played again.
        var dice = new Random(seed);
        game.Press("強化する");
        TapAnywhereUntil(static () => IsShown("強化結果"));
        TapAnywhereUntil(static () => !IsShown("強化結果"));

        // Points cover -640 to 639 across and -360 to 359 down. The seed also sets the pace: 0 to
        // 9 frames after a tap for seed 1, up to 39 for seed 4. More than 500 taps count as being
        // stuck.
        void TapAnywhereUntil(Func<bool> isSo)
        {
            for (var taps = 0; !isSo(); taps++)
            {
                Assert.True(taps < 500);
                game.TapAt(new Vector2(dice.Next(-640, 640), dice.Next(-360, 360)), dice.Next(seed * 10));
            }
        }
    }
}
