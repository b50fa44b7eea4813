using Larn.Game.Data.Records;
using Larn.Protocol.Player;

namespace Larn.Game.Tests.Data.Records;

public sealed class NewGoodsMemoryTests
{
    /// <summary>As after a draw whose answer was lost; on a new device nothing is new.</summary>
    [Fact]
    public void CardsThatCameUntoldAreNewWhenTheyAreTheFirstOfTheirKind()
    {
        var news = new NewGoodsMemory();
        news.Meet([Card(1, 101), Card(2, 102)]);
        Assert.Empty(news.Cards);
        news.Meet([Card(1, 101), Card(2, 102), Card(3, 102), Card(4, 103), Card(5, 103)]);
        Assert.Equal([4], news.Cards);
    }

    private static UnitStructure Card(long id, int unit) => new() { user_unit_id = id, unit_id = unit };
}
