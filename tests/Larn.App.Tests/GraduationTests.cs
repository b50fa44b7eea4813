/*
 * Lets a player with a full box part with cards and spend the points gained, and checks that a
 * lost answer neither takes cards nor pays points twice. The constructor signs up, fills the box
 * and marks the help pages as seen, so that no help stands between the presses of the test.
 */
using Larn.Game;
using Larn.Game.Core;
using Larn.Game.Core.Resources;
using Larn.Game.Ui.Dialog;
using Larn.Game.Ui.Kit;
using Larn.Protocol.Cards;
using Larn.Protocol.Requests;
using Larn.Server.Transport;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.App.Tests;

/// <summary>Cards that nobody needs leave in the running game, and what they bring turns into goods.</summary>
public sealed class GraduationTests : IDisposable
{
    private readonly PlayedGame game = new();

    public GraduationTests()
    {
        game.SignUp();
        game.Run(DebugStock.Ask(EDebug.FullBox));
        foreach (var help in (EHelpPages[])[EHelpPages.OutGameSell, EHelpPages.OutGameTrade]) Memory.Of<HelpMemory>().Seen.Add((int)help);
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void TwentyCardsGoOnceAndTheirPointsAreSpentOnce()
    {
        var (cards, points) = (Player.UnitStructure.Count, Player.CraftPoint.Value);
        SceneCatalogue.Open(ESceneType.Card);
        Press("卒業", "まとめて選択", "SSR", "決定", "卒業する");
        (game.Server.Faults.Fault, game.Server.Faults.Endpoint, game.Server.Faults.Times) = (Fault.LostAnswer, "sell_unit.php", 1);
        // The sale is carried out but its answer is dropped, so the retry must not sell a second
        // set.
        Press("卒業する", "再試行");
        game.UntilShown("ありがとう！");
        Assert.Equal(cards - Sale.MostCards, Player.UnitStructure.Count);
        // Each card brings 500 to 1,000 points, so 20 cards add between 10,000 and 20,000. Two
        // payments of more than the minimum could break the upper limit.
        Assert.InRange(Player.CraftPoint.Value, points + Sale.MostCards * 500, points + Sale.MostCards * 1000);
        game.Press("OK");

        points = Player.CraftPoint.Value;
        game.Tap<RoundButton>();
        Press("交換所", "引換チケット", "交換する");
        game.UntilShown("交換しました");
        // The price isn't fixed here. It is worked out from the points that went, and some offer
        // in the exchange table must ask exactly that.
        var paid = points - Player.CraftPoint.Value;
        Assert.Contains(Tables.ExchangeMaster.Masters, offer => offer.CraftPoint == paid);
        Assert.Contains(game.Run(Network.Send(new GetPresentboxRequest())).present_data, static present => present.message == "交換Pと交換しました");
        // One more request goes to the server before the counts are compared again, so they must
        // also hold after a later answer.
        game.Run(DebugStock.Ask(EDebug.LpMax));
        Assert.Equal((cards - Sale.MostCards, points - paid), (Player.UnitStructure.Count, Player.CraftPoint.Value));
    }

    private void Press(params string[] words)
    {
        foreach (var word in words) game.Tap(word);
    }
}
