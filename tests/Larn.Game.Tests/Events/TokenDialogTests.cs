/*
 * Opens the dialog in which a player picks one of the offers for a play, taps the last offer and
 * then one of two buttons. 決定 gives the offer's index, 1 for the second, and やめる gives null.
 */
using Larn.Game.Events;
using Larn.Game.Ui.Kit;
using Larn.Platform.Views;
using Larn.Protocol.Masters;
using R3;

namespace Larn.Game.Tests.Events;

public sealed class TokenDialogTests : IDisposable
{
    private readonly TestGame stage = new();

    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData("決定", 1)]
    [InlineData("やめる", null)]
    public void APlayMayCostMoreAndGiveMore(string answer, int? expected)
    {
        var offers = new EventMaster.StageDataDetail
        {
            StageId = 3, BaseToken = 10, PlayTokenData = [new() { Rate = 10000 }, new() { Rate = 25000 }],
        };
        var choice = new TokenUseDialog(new() { TokenName = "鈴" }, offers, 128, null).Ask();
        stage.Seconds(1);
        var tile = stage.Root.All<MultipleTile>().Last();
        // 25 is the base of 10 times 25000 / 10000, so a rate of 10000 leaves the base as it is.
        Assert.Equal(["×2", "ポイント", "25"], tile.All<Label>().Select(label => label.Text));

        stage.Tap(tile);
        stage.Tap(stage.Root.All<Button>().Single(button => button.Text == answer));
        stage.Seconds(1);
        Assert.Equal(expected, stage.Run(choice));
    }
}
