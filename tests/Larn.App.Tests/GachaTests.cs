/*
 * Checks that a draw from the gacha is charged once and that its cards survive a killed program or
 * a lost answer, and that the daily draw returns at midnight. The first two tests share Open,
 * which signs up, enters the scene and closes its help, and they compare the counts of cards and
 * diamonds from before and after the draw.
 */
using System.Numerics;
using Larn.Game.Core;
using Larn.Game.Core.Resources;
using Larn.Game.Data.Records;
using Larn.Game.Gacha;
using Larn.Game.Ui.Kit;
using Larn.Platform.Views;
using Larn.Protocol;
using Larn.Protocol.Requests;
using Larn.Server.Transport;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.App.Tests;

public sealed class GachaTests : IDisposable
{
    private const int GroupGacha = 101;
    /// <summary>
    /// The button for ten cards is hit by its place on the screen, not by its text, so moving it
    /// means changing this point.
    /// </summary>
    private static readonly Vector2 TenCards = new(250, -295);

    private readonly PlayedGame game = new();

    public void Dispose() => game.Dispose();

    /// <summary>Drawn with what a new player has, and gone in the middle of the film, the cards are there and new.</summary>
    [Fact]
    public void ADrawIsPaidOnceAndItsCardsStay()
    {
        Open();
        var (cards, diamonds) = (Player.UnitStructure.Count, Player.Goods.Diamonds);
        game.TapAt(TenCards, frames: 30);
        game.Press("引く");
        game.Until(static () => !Scenes.IsChanging && Scenes.CurrentSceneType == ESceneType.GachaMV);
        // Already settled while the film runs: ten cards more and 250 diamonds less, for example
        // 300 down to 50. The same numbers must hold after the kill.
        Assert.Equal((cards + 10, diamonds - 250), (Player.UnitStructure.Count, Player.Goods.Diamonds));
        game.Kill();

        game.TapTitle();
        game.UntilInside();
        Assert.Equal((cards + 10, diamonds - 250), (Player.UnitStructure.Count, Player.Goods.Diamonds));
        Assert.NotEmpty(Memory.Of<NewGoodsMemory>().Cards);
    }

    /// <summary>The server has drawn, and only its answer got lost.</summary>
    [Fact]
    public void CardsOfALostAnswerAreThereAndNew()
    {
        Open();
        var (cards, diamonds) = (Player.UnitStructure.Count, Player.Goods.Diamonds);
        (game.Server.Faults.Fault, game.Server.Faults.Endpoint, game.Server.Faults.Times) = (Fault.LostAnswer, "do_gacha.php", 1);
        game.TapAt(TenCards, frames: 30);
        game.Press("引く");
        game.Press("閉じる");
        // The player has closed the error and not retried, so the game has to fetch the cards by
        // itself. The checks wait for that.
        game.Until(() => Player.UnitStructure.Count > cards);
        Assert.Equal((cards + 10, diamonds - 250), (Player.UnitStructure.Count, Player.Goods.Diamonds));
        Assert.NotEmpty(Memory.Of<NewGoodsMemory>().Cards);
    }

    /// <summary>The player goes on looking at the gacha.</summary>
    [Fact]
    public void TheDrawOfTheDayComesBackAtMidnight()
    {
        game.SignUp();
        game.Run(DebugStock.Ask(EDebug.PaidDiamond100));
        // Uses up the draw by a direct request before the scene opens, so the scene has to learn
        // from the player's data that nothing is left today.
        game.Run(Network.Send(new DoGachaRequest(GroupGacha, 1, true)));
        GachaScene.Open(GroupGacha);
        game.UntilShown("本日の1回");
        Assert.False(CanDraw());
        game.PassTimeTo(JapanTime.NextDay(Clock.Now));
        game.Until(CanDraw);

        // Takes the last button that carries the label, and throws if there is none, so the text
        // has to be shown before this is asked.
        static bool CanDraw() =>
            Planes.All<Button>().Last(static button => button.All<Label>().Any(static label => label.Text == "本日の1回")).IsEnabled;
    }

    private void Open()
    {
        game.SignUp();
        GachaScene.Open();
        game.Until(static () => !Scenes.IsChanging && Scenes.CurrentSceneType == ESceneType.Gacha);
        game.CloseDialogs(EHelpPages.OutGameGachaTop);
    }
}
