/*
 * Buys diamonds and box room while answers get lost, requests fail or the program ends, and checks
 * that the player pays and receives as often as was wanted. The constructor signs a player up, so
 * a test starts with an account that has given no birthday yet. Where a fault is wanted, it is set
 * in game.Server.Faults before the button that sends the request, with the endpoint and the number
 * of times it strikes. A purchase that comes late is picked up by opening the shop once more.
 */
using Larn.Game.Core;
using Larn.Game.Data.Records;
using Larn.Game.Shop;
using Larn.Game.Shop.Diamonds;
using Larn.Game.Ui.Kit;
using Larn.Protocol.Requests;
using Larn.Server.Transport;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.App.Tests;

public sealed class ShopTests : IDisposable
{
    private readonly PlayedGame game = new();

    public ShopTests() => game.SignUp();

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Waits until a toggle takes input before it closes the dialog, then runs the visit's task to
    /// its end, so that the shop can be opened afresh afterwards.
    /// </summary>
    private void Leave(Task shopping)
    {
        game.Until(static () => Planes.All<Toggle>().Any(static toggle => toggle.IsInteractive));
        _ = Dialogs.Close();
        game.Run(shopping);
    }

    /// <summary>It can't be changed afterwards, so both questions are agreed to on purpose.</summary>
    [Theory]
    [InlineData("生年月日を入力してください", "生年月日の入力が必要です")]
    [InlineData("あとから変えられません", "生年月日を入力してください")]
    public void ReturnAloneGivesNoBirthday(string question, string expected)
    {
        _ = DiamondShop.Open();
        // The second question comes up once a date has been entered, so that case has to get past
        // the first one.
        if (question.StartsWith("あとから", StringComparison.Ordinal)) game.Press("決定");
        game.UntilShown(question);
        // Return is pressed at every check until the question is gone. The first question must
        // then give way to the complaint that a birthday is needed, the second to the entry of the
        // date again, so that neither counts as agreed.
        game.Until(() =>
        {
            game.Key("Return");
            return !game.Texts.Any(text => text.Contains(question));
        });
        game.Settle();
        Assert.Contains(game.Texts, text => text.Contains(expected));
    }

    /// <summary>The program ends after the player has paid: before the server hears of it, or before it has answered.</summary>
    [Theory]
    [InlineData(Fault.Error)]
    [InlineData(Fault.Rubbish)]
    public void APurchaseThatWasCutOffArrivesOnce(Fault fault)
    {
        var before = Player.Goods.Diamonds;
        _ = DiamondShop.Open();
        // The first 決定 enters the birthday, the second agrees that it can't be changed. The visit
        // after the kill goes without them, as the birthday is known by then.
        game.Press("決定");
        game.Press("決定");
        (game.Server.Faults.Fault, game.Server.Faults.Endpoint, game.Server.Faults.Times) = (fault, "do_payment.php", 1);
        game.Press("￥240");
        game.Press("購入する");
        game.UntilShown("エラー");
        game.Kill(scene: "Shop");
        game.Until(static () => !Scenes.IsChanging && Scenes.CurrentSceneType == ESceneType.Shop);

        var shopping = DiamondShop.Open();
        game.UntilShown("ダイヤを受け取りました");
        game.Press("OK");
        game.Press("￥240");
        // The second purchase is called off, so the gain has to come from the first alone: 44
        // diamonds for ￥240, where 88 would mean that it arrived twice.
        game.Press("やめる");
        Leave(shopping);
        Assert.Equal(before + 44, Player.Goods.Diamonds);
    }

    /// <summary>Whoever gives up on the answer sees the diamonds, and hears of them at the next visit.</summary>
    [Fact]
    public void APurchaseWhoseAnswerGotLostIsSeen()
    {
        var before = Player.Goods.Diamonds;
        var shopping = DiamondShop.Open();
        game.Press("決定");
        game.Press("決定");
        (game.Server.Faults.Fault, game.Server.Faults.Endpoint, game.Server.Faults.Times) = (Fault.LostAnswer, "do_payment.php", 1);
        game.Press("￥240");
        game.Press("購入する");
        game.Press("閉じる");
        // The diamonds have to show up during this visit, although 閉じる has given up on the answer.
        // The next visit tells of them and must not add another 44.
        game.Until(() => Player.Goods.Diamonds == before + 44);
        Leave(shopping);

        _ = DiamondShop.Open();
        game.UntilShown("ダイヤを受け取りました");
        Assert.Equal(before + 44, Player.Goods.Diamonds);
    }

    [Fact]
    public void WhatComesLateIsNotOverTheMonthsLimitByThen()
    {
        var before = Player.Goods.Diamonds;
        var shopping = DiamondShop.Open();
        game.Press("決定");
        game.Press("決定");
        game.Press("￥1,800");
        game.Press("あとで届ける");
        game.Press("OK");
        // The purchase that was put off already fills the limit, so a second one finds 0 left.
        // When the first arrives at the next visit, it must not be held against the limit it has
        // used up itself: the 360 diamonds still come.
        game.Press("￥1,800");
        game.UntilShown("あと0個");
        game.Press("OK");
        Leave(shopping);

        _ = DiamondShop.Open();
        game.UntilShown("ダイヤを受け取りました");
        Assert.Equal(before + 360, Player.Goods.Diamonds);
    }

    [Fact]
    public void APackThatComesLateIsSoldOutByThen()
    {
        var shopping = DiamondShop.Open();
        game.Press("決定");
        game.Press("決定");
        game.Press("￥300");
        game.Press("あとで届ける");
        game.Press("OK");
        // The pack counts as sold while it is still on its way, and the count has to stay at 0
        // after it has arrived at the next visit.
        game.UntilShown("あと0回");
        Leave(shopping);

        _ = DiamondShop.Open();
        game.Press("OK");
        game.UntilShown("あと0回");
    }

    [Fact]
    public void APurchaseThatTheServerDoesNotKnowYetIsKept()
    {
        // Puts a purchase into the store's save as if it had been made earlier. Its payload names
        // the signed-up player, but its product is one the server does not know.
        new SaveFile("Store", "StoreData").Save<StorePurchase[]>(
            [new("1", "new", $$"""{"Store":"Test","TransactionID":"1","ProductID":"new","Payload":"{{Account.UserId}}"}""")]);
        _ = DiamondShop.Open();
        game.Press("決定");
        game.Press("決定");
        game.UntilShown("購入の確認に時間がかかっています");
        // Had the game confirmed the purchase, it would be gone from this list and could not be
        // delivered later.
        Assert.Single(new TestStore().Unconfirmed);
    }

    /// <summary>The server has done it, and only its answer got lost: whether the player asks again or gives up, it is paid once and seen.</summary>
    [Theory]
    [InlineData("再試行")]
    [InlineData("再試行", true)]
    [InlineData("閉じる")]
    public void ALostAnswerCostsNoSecondTime(string choice, bool isRefused = false)
    {
        var (diamonds, room) = (Player.Goods.Diamonds, Player.UserGameStructure.unit_max_num);
        _ = BoxExpansion.Offer();
        (game.Server.Faults.Fault, game.Server.Faults.Endpoint, game.Server.Faults.Times) = (Fault.LostAnswer, "expand_unit.php", 1);
        game.Press("増やす");
        game.UntilShown(choice);
        // The endpoint is still expand_unit.php, so the repeated request runs into an error, which
        // the OK below answers.
        if (isRefused) (game.Server.Faults.Fault, game.Server.Faults.Times) = (Fault.Error, 1);
        game.Press(choice);
        if (isRefused) game.Press("OK");
        game.Until(() => Player.UserGameStructure.unit_max_num > room);
        // One expansion costs 10 diamonds and gives 10 places; a second payment would show as 20.
        Assert.Equal((diamonds - 10, room + 10), (Player.Goods.Diamonds, Player.UserGameStructure.unit_max_num));
    }

    /// <summary>Nor does the server say what the player has now, who must not decide by what was there before.</summary>
    [Fact]
    public void WhoeverHearsNothingMoreGoesOnAtTheTitle()
    {
        var room = Player.UserGameStructure.unit_max_num;
        _ = BoxExpansion.Offer();
        (game.Server.Faults.Fault, game.Server.Faults.Endpoint, game.Server.Faults.Times) = (Fault.LostAnswer, "", 2);
        game.Press("増やす");
        // Two answers in a row get lost, and each is given up with 閉じる. The way then leads over
        // the title, and the room read after coming in again shows that the expansion was done
        // once.
        game.Press("閉じる");
        game.Press("閉じる");
        game.TapTitle();
        game.UntilInside();
        Assert.Equal(room + 10, Player.UserGameStructure.unit_max_num);
    }

    [Theory]
    [InlineData("a restart")]
    [InlineData("a refusal")]
    [InlineData("a lost request")]
    public void WhatIsWantedTwiceIsDoneTwice(string between)
    {
        // The diamonds are topped up before the counts are taken, so that the gift does not blur
        // the price of two expansions.
        game.Run(DebugStock.Ask(EDebug.Diamond1000));
        var (diamonds, room) = (Player.Goods.Diamonds, Player.UserGameStructure.unit_max_num);
        Expand();
        if (between == "a restart")
        {
            game.Restart();
            game.TapTitle();
            game.UntilInside();
        }
        // The refused offer must neither cost nor give anything; the second expansion is the one
        // made by Expand below.
        if (between == "a refusal")
        {
            (game.Server.Faults.Fault, game.Server.Faults.Endpoint, game.Server.Faults.Times) = (Fault.Error, "expand_unit.php", 1);
            _ = BoxExpansion.Offer();
            game.Press("増やす");
            game.Press("OK");
        }
        // Here the retry is itself the second expansion, since the first try never reached the
        // server. Expand is left out for that reason, or there would be three.
        if (between == "a lost request")
        {
            game.PullServerAway();
            _ = BoxExpansion.Offer();
            game.Press("増やす");
            game.UntilShown("再試行");
            game.BringServerBack();
            game.Press("再試行");
            game.Press("OK");
        }
        else Expand();
        game.Settle();
        Assert.Equal((diamonds - 20, room + 20), (Player.Goods.Diamonds, Player.UserGameStructure.unit_max_num));
        // The server is asked as well, so that a count that is right only in the game does not
        // pass.
        Assert.Equal(room + 20, game.Run(Network.Send(new GetUserRequest(0))).user_game_structure.unit_max_num);

        // Runs the offer to its end, so that the next step does not meet a dialog that is still
        // open.
        void Expand()
        {
            var expansion = BoxExpansion.Offer();
            game.Press("増やす");
            game.Press("OK");
            game.Run(expansion);
        }
    }
}
