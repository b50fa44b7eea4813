using Larn.Game.Core;
using Larn.Game.Events;
using Larn.Game.Ui.Kit;
using Larn.Platform.Tests;
using Larn.Platform.Views;
using Larn.Protocol.Masters;
using R3;

namespace Larn.Game.Tests.Events;

public sealed class TokenDialogTests : IDisposable
{
    private readonly TestStage stage = new();
    private readonly List<int> chosen = [];

    public TokenDialogTests() => stage.Add(new ManagerObject());

    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData("決定", 1)]
    [InlineData("やめる")]
    public void APlayMayCostMoreAndGiveMore(string answer, params int[] expected)
    {
        var offers = new EventMaster.StageDataDetail { StageId = 3, BaseToken = 10, PlayTokenData = [new() { Rate = 10000 }, new() { Rate = 25000 }] };
        var isOver = false;
        TokenUseDialog.Show(new() { TokenName = "鈴", LiveData = [new() { LiveId = 7, StageData = [offers] }] }, 7, 3, 128, null)
            .Subscribe(chosen.Add, _ => isOver = true);
        stage.Seconds(1);
        var tile = stage.Root.All<MultipleTile>().Last();
        Assert.Equal(["×2", "ポイント", "25"], tile.All<Label>().Select(label => label.Text));

        stage.Tap(tile);
        stage.Tap(stage.Root.All<Button>().Single(button => button.Text == answer));
        stage.Seconds(1);
        Assert.Equal(expected, chosen);
        Assert.True(isOver);
    }
}
