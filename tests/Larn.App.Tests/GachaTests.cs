using System.Numerics;
using Larn.Game.Core;
using Larn.Game.Core.Resources;
using Larn.Game.Data.Records;
using Larn.Game.Gacha;
using Larn.Server.Transport;

namespace Larn.App.Tests;

public sealed class GachaTests : IDisposable
{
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
        game.Until(() => Player.UnitStructure.Count > cards);
        Assert.Equal((cards + 10, diamonds - 250), (Player.UnitStructure.Count, Player.Goods.Diamonds));
        Assert.NotEmpty(Memory.Of<NewGoodsMemory>().Cards);
    }

    private void Open()
    {
        game.SignUp();
        GachaScene.Open();
        game.Until(static () => !Scenes.IsChanging && Scenes.CurrentSceneType == ESceneType.Gacha);
        game.CloseDialogs(EHelpPages.OutGameGachaTop);
    }
}
