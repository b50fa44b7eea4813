/*
 * Checks that Choose and KindOf mirror each other for each PresentKind, and that a filter on items
 * alone, which matches no kind, gives null.
 */
using Larn.Game.Presents;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Tests.Presents;

public class PresentKindsTests
{
    [Fact]
    public void AChosenKindIsFoundAgain()
    {
        Assert.All(Enum.GetValues<PresentKind>(), static kind =>
        {
            var filter = new PresentListFilterConfig();
            filter.Choose(kind);
            Assert.Equal(kind, PresentKinds.KindOf(filter));
        });
        Assert.Null(PresentKinds.KindOf(new() { EnableDataTypes = [EDataType.Item] }));
    }
}
