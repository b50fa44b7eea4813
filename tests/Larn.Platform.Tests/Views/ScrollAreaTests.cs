/*
 * Drives scroll areas with fingers and the wheel and checks where their sheets come to rest. Area
 * makes a window of 300 by 300 over a sheet of a given length, and Throw plays a quick drag that
 * leaves the sheet moving. Time passes only through the stage's frames, so each test steps as many
 * as the movement needs.
 */
using System.Numerics;
using Larn.Platform.Input;
using Larn.Platform.Views;

namespace Larn.Platform.Tests.Views;

public sealed class ScrollAreaTests : IDisposable
{
    private readonly TestStage stage = new();
    private readonly List<string> log = [];

    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData(ScrollEnds.Clamped, 1000)]
    [InlineData(ScrollEnds.Elastic, 1000)]
    [InlineData(ScrollEnds.Open, 1000)]
    [InlineData(ScrollEnds.Elastic, 100)]
    public void AThrownSheetComesToRestWithinItsEnds(ScrollEnds ends, float length)
    {
        var area = Area(ends, length);
        foreach (var way in new[] { 100, -150 })
        {
            Throw(way);
            Assert.NotEqual(0, area.Velocity.Y);
            stage.Seconds(6);
            Assert.Equal(Vector2.Zero, area.Velocity);
            // Open ends hold nothing back, so only the other two kinds must rest between 0 and the
            // furthest offset.
            if (ends != ScrollEnds.Open) Assert.InRange(area.Offset.Y, 0, area.Furthest.Y);
            // The finger itself moves the sheet by 100 at most; more than that shows that it ran
            // on after the release. A sheet shorter than the window cannot.
            if (way > 0 && length > 300) Assert.InRange(area.Offset.Y, 101, 1000);
        }
    }

    [Fact]
    public void AFingerThatScrollsOrStopsDoesNotTap()
    {
        var area = Area(ScrollEnds.Elastic, 5000);
        area.Sheet.Add(new Node().At(0, 0, 300, 5000)).On(TouchKind.Click, _ => log.Add("tap"));
        stage.Tap(area);
        Throw(100);
        // This tap catches the sheet while it still runs: it stops it and is not passed on as a
        // click. The next one, on a resting sheet, is.
        stage.Tap(area);
        Assert.Equal(Vector2.Zero, area.Velocity);
        Assert.Equal(["tap"], log);
        stage.Tap(area);
        Assert.Equal(["tap", "tap"], log);
    }

    [Fact]
    public void TheWheelReadsOnAndStopsAtTheEnd()
    {
        var area = Area(ScrollEnds.Clamped, 400);
        stage.Stage.Touches.Wheel(Vector2.Zero, -1, 0);
        stage.Seconds(2);
        Assert.Equal(96, area.Offset.Y, 0.5f);
        stage.Stage.Touches.Wheel(Vector2.Zero, -1, 0);
        stage.Seconds(2);
        // The second notch would lead to 192, but a sheet of 400 in a window of 300 ends at 100.
        Assert.Equal((100, 1), (area.Offset.Y, area.Progress));
    }

    private ScrollArea Area(ScrollEnds ends, float length)
    {
        var area = stage.Add(new ScrollArea { Ends = ends, Size = new(300, 300) });
        area.Sheet.Size = new(300, length);
        return area;
    }

    private void Throw(float way)
    {
        stage.Press(Vector2.Zero);
        for (var i = 0; i <= 4; i++)
        {
            // A frame before each move gives the moves different times, without which the finger
            // would have no speed.
            stage.Frames(1);
            stage.Move(new(0, way * i / 4));
        }
        stage.Release(new(0, way));
        stage.Frames(1);
    }

    [Fact]
    public void AColumnIsAsWideAsTheWindowAndAsLongAsItsContent()
    {
        var area = stage.Add(new ScrollArea { Size = new(300, 200), Sheet = new Column { Content = [new Node { Size = new(50, 400) }] } });
        Assert.Equal(new Vector2(300, 400), area.Sheet.Size);
        area.Sheet.Add(new Node { Size = new(50, 100) });
        // The column grows to 500 with its new child, and the window shows 200 of it.
        Assert.Equal(300, area.Furthest.Y);
    }
}
