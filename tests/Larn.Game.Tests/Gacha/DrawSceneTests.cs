/*
 * Plays the scene of a gacha draw under random taps and checks the rule for cards that promise
 * less than they are. The first test opens the scene with made-up cards, taps until both closing
 * buttons are there, then leaves for an empty scene and begins again. The second needs no scene
 * and asks DrawnCard alone. Random numbers come from fixed seeds, so a failure can be repeated.
 */
using System.Numerics;
using Larn.Game.Core;
using Larn.Game.Gacha;
using Larn.Game.Gacha.Show;
using Larn.Game.Ui.Kit;
using Larn.Platform.Tests;
using Larn.Protocol.Masters;
using Larn.Protocol.Requests;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Tests.Gacha;

public sealed class DrawSceneTests : IDisposable
{
    private readonly TestGame game = new();

    public DrawSceneTests()
    {
        // One unit for each rarity, with the rarity as its id: Card relies on this when it uses
        // the rarity as unit_id.
        Tables.UnitMaster.Set(
            [.. Enum.GetValues<ERarity>().Select(static rarity => new UnitMaster { Id = (int)rarity, GirlId = 1, Rarity = rarity })]);
    }

    public void Dispose() => game.Dispose();

    /// <summary>Without a film, a picture or a voice, and however the player taps: all cards lie open in the end, with both ways on.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(10)]
    public void TapsAtAnyMomentLeadToTheCards(int number)
    {
        var random = new Random(number);
        for (var run = 0; run < 20; run++)
        {
            // A frame brings a tap with a chance of one in patience: 1 taps before every frame,
            // 239 hardly ever, so both hasty and idle players are covered.
            var patience = random.Next(1, 240);
            DrawScene.Open(Draw(number, random));
            game.Until(() =>
            {
                if (Offered().Length == 2) return true;
                if (random.Next(patience) == 0) Tap(random);
                return false;
            });
            game.Seconds(0.5);
            Assert.All(Offered(), static button => Assert.True(TestStage.IsWithinReach(button), $"{button.Text} is dead"));
            Assert.Equal((2, number), (Offered().Length, game.Root.All<TallCard>().Count()));
            // The scene has to be gone before the next run, or its two buttons would end that
            // run's wait at once.
            Scenes.Change(ESceneType.Home, static () => new Empty());
            game.Until(static () => !Scenes.IsChanging);
        }
    }

    /// <summary>One card at most promises less than it is; never the last, which is what the player has waited for.</summary>
    [Fact]
    public void SurprisesAreRareAndNeverLast()
    {
        var random = new Random(1);
        var surprises = 0;
        for (var i = 0; i < 1000; i++)
        {
            var cards = DrawnCard.Of([Card(ERarity.R), Card(ERarity.Ssr), Card(ERarity.N), Card(ERarity.Sr)], random);
            var surprise = cards.Where(static card => card.IsSurprise).ToArray();
            // Only the Ssr in second place may surprise, posing as R or Sr. The Sr is last, and so
            // is left out although it could promise less.
            Assert.True(surprise.Length <= 1 && surprise.All(card => card == cards[1] && card.Promised is ERarity.R or ERarity.Sr));
            surprises += surprise.Length;
        }
        // About three draws in ten hold a surprise.
        Assert.InRange(surprises, 250, 350);
    }

    private Button[] Offered() =>
        [.. game.Root.All<Button>().Where(static button => button.Text == Texts["GachaDone"] || button.Text == Texts["GachaAgain"])];

    private void Tap(Random random)
    {
        // Places count from the middle of the stage, so half of them are negative.
        var place = new Vector2(random.Next(-640, 640), random.Next(-360, 360));
        game.Press(place);
        game.Frames(random.Next(1, 4));
        game.Release(place);
    }

    private static DrawResult Draw(int number, Random random) => new(
        new GachaMaster { Id = 1, GachaName = "1", GachaType = EGachaType.Limited, Amount = 25 }, number == 1 ? EGachaPlay.One : EGachaPlay.Ten,
        [.. Enumerable.Range(0, number).Select(_ => Card((ERarity)random.Next(1, 7)) with { new_flag = random.Next(2) == 0 })], []);

    private static CardRewardDetail Card(ERarity rarity) => new(new() { user_unit_id = 1, unit_id = (int)rarity }, false, false, [], [], [], []);

    private sealed class Empty : SceneBase;
}
