/*
 * Checks how a scrolling list reuses a few rows for many items, and how a page control turns such
 * a list page by page. The List helper builds a vertical list with cells of 100 and logs each
 * filling of a row in updates, the first ones included, so tests that count later fillings clear
 * that log. The paging tests build their own lists with cells as long as the view, so the offset
 * at rest is page × 300.
 */
using System.Numerics;
using Larn.Game.Ui.Lists;
using Larn.Platform;
using Larn.Platform.Views;
using R3;

namespace Larn.Game.Tests.Ui.Lists;

public sealed class ItemListGroupTests : IDisposable
{
    private readonly TestGame stage = new();
    private readonly List<(int Row, int Item)> updates = [];

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// A view of 300 shows 3 cells of 100, and one of 301 touches a fourth; two spare rows make
    /// that 5 and 6.
    /// </summary>
    [Theory]
    [InlineData(300, 5)]
    [InlineData(301, 6)]
    public void MakesTwoRowsMoreThanCanBeSeen(float height, int rows) => Assert.Equal(rows, List(ScrollEnds.Clamped, 10, height).ItemDataList.Count);

    /// <summary>
    /// One row is kept before the point, so point 5 starts at item 4. A clamped list of 10 items
    /// with 5 rows starts at item 5 at the latest and at 0 at the earliest, while an open one takes
    /// point − 1 as it is, even −1 or 24.
    /// </summary>
    [Theory]
    [InlineData(ScrollEnds.Clamped, 0, 0)]
    [InlineData(ScrollEnds.Clamped, 5, 4)]
    [InlineData(ScrollEnds.Clamped, 6, 5)]
    [InlineData(ScrollEnds.Clamped, 7, 5)]
    [InlineData(ScrollEnds.Open, 0, -1)]
    [InlineData(ScrollEnds.Open, 25, 24)]
    public void FillsTheRowsAroundAPoint(ScrollEnds ends, float point, int first)
    {
        var list = List(ends, 10);
        updates.Clear();
        list.ResetItemList(point);
        Assert.Equal(Enumerable.Range(0, 5).Select(row => (row, first + row)), updates);
    }

    /// <summary>Whatever the way, each item in sight has its row, in its place.</summary>
    [Theory]
    [InlineData(ScrollEnds.Clamped, 10_000)]
    [InlineData(ScrollEnds.Clamped, 2)]
    [InlineData(ScrollEnds.Open, 4)]
    public void RowsFollowTheView(ScrollEnds ends, int count)
    {
        var (list, random) = (List(ends, count), new Random(1));
        for (var i = 0; i < 500; i++)
        {
            // One move in ten may jump up to 20,000, past many rows at once; the others stay below
            // one cell.
            var far = random.Next(10) == 0 ? 20_000 : 70;
            list.Offset += new Vector2(0, random.Next(-far, far));
            stage.Frames(1);
            var from = (int)MathF.Floor(list.Offset.Y / 100);
            for (var item = from; item <= from + 2; item++)
            {
                if (ends != ScrollEnds.Open && (item < 0 || item >= count)) continue;
                var row = Assert.Single(list.ItemDataList, row => row.Index == item);
                // Y points up and is the middle of a row, so adding half the height gives the top
                // edge: −300 for item 3.
                Assert.Equal(-item * 100f, row.ItemTransform.Y + row.ItemTransform.Height / 2);
            }
        }
    }

    /// <summary>What scrolling costs doesn't depend on the length: one row is filled for each that comes into sight.</summary>
    [Theory]
    [InlineData(100)]
    [InlineData(10_000)]
    public void OneRowMovesForEachItemThatComes(int count)
    {
        var list = List(ScrollEnds.Clamped, count);
        updates.Clear();
        for (var i = 0; i < 100; i++) list.Offset += new Vector2(0, 50);
        // 100 moves of 50 end at 5,000, which is point 50, where the first row in order holds item
        // 49. It began at item 0, so 49 rows were refilled.
        Assert.Equal(49, updates.Count);
        Assert.Equal(5, list.Sheet.Children.Count);
    }

    [Theory]
    [InlineData(10, 237)]
    [InlineData(4, 100)]
    public void ARefreshedListKeepsItsExactPlace(int count, float place)
    {
        var list = List(ScrollEnds.Clamped, 10);
        list.Offset = new(0, 237);
        // With 4 items the content is 400 long in a view of 300, so 237 is cut to the furthest
        // offset, 100.
        list.Show(count, keepsPlace: true);
        Assert.Equal(place, list.Offset.Y, 0.001);
    }

    [Fact]
    public void AListWithoutASizeIsRefused() =>
        Assert.Throws<InvalidOperationException>(static () => new ItemListGroup(static () => new Node()) { CellSize = new(0, 100) }.Show(1));

    /// <summary>A drag of this way, with this last movement, from page 3 of a row of pages 300 wide.</summary>
    [Theory]
    [InlineData(-60, 4)]
    [InlineData(60, 2)]
    [InlineData(-330, 4)]
    public void ADragTurnsOnePage(float way, int page)
    {
        var pages = new PageControl();
        var list = stage.Add(new ItemListGroup(static () => new Node())
        {
            IsHorizontal = true, Ends = ScrollEnds.Open, CellSize = new(300, 0), PageControl = pages, Size = new(300, 300),
        });
        list.Show(5);
        pages.StartAt(3);
        // Control and list are both put on page 3 before anyone subscribes, so the log holds just
        // the turn that the drag causes.
        list.SetScrollPoint(3);
        var log = new List<string>();
        pages.OnScrollStartAsObservable.Subscribe(at => log.Add($"to {at}"));
        pages.OnScrollStopAsObservable.Subscribe(at => log.Add($"at {at}"));
        stage.Press(Vector2.Zero);
        for (var i = 1; i <= 20; i++)
        {
            stage.Move(new(way * i / 20, 0));
            stage.Frames(1);
        }
        stage.Release(new(way, 0));
        stage.Seconds(4);
        // Even a drag of −330, longer than a page, ends one page on and is told of once.
        Assert.Equal([$"to {page}", $"at {page}"], log);
        Assert.Equal((page, page * 300f), (pages.Page, list.Offset.X));
    }

    [Theory]
    [InlineData(ScrollEnds.Clamped, 4, 0)]
    [InlineData(ScrollEnds.Open, 5, -1)]
    public void ButtonsTurnPagesUpToTheEnds(ScrollEnds ends, int last, int first)
    {
        var pages = new PageControl();
        var list = stage.Add(new ItemListGroup(static () => new Node())
        {
            Ends = ends, CellSize = new(0, 300), PageControl = pages, Size = new(300, 300),
        });
        list.Show(5);
        for (var i = 0; i < 5; i++) pages.GoToNextPage();
        Assert.Equal(last, pages.Page);
        pages.JumpSetPage(0);
        pages.GoToBackPage();
        Assert.Equal(first, pages.Page);
    }

    /// <summary>A screen that is left while its pages turn, by themselves or under a finger, shows a whole one when it comes back.</summary>
    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 0)]
    public void PagesNeverStopHalfway(bool isTurning, int page)
    {
        var pages = new PageControl();
        var list = stage.Add(new ItemListGroup(static () => new Node())
        {
            IsHorizontal = true, Ends = ScrollEnds.Open, CellSize = new(300, 0), PageControl = pages, Size = new(300, 300),
        });
        list.Show(5);
        if (isTurning) pages.GoToNextPage();
        else stage.Press(Vector2.Zero);
        for (var i = 1; i <= 5 && !isTurning; i++)
        {
            stage.Move(new(-20 * i, 0));
            stage.Frames(1);
        }
        stage.Frames(2);
        // Guards the test itself: the list has to be between two pages when it is hidden.
        Assert.NotEqual(0, list.Offset.X % 300);
        list.Active = false;
        stage.Frames(2);
        list.Active = true;
        stage.Seconds(1);
        // A turn that had begun arrives at page 1, while a finger that moved 100 and never lifted
        // leaves page 0.
        Assert.Equal((page, page * 300f), (pages.Page, list.Offset.X));
    }

    private ItemListGroup List(ScrollEnds ends, int count, float height = 300)
    {
        var list = stage.Add(new ItemListGroup(static () => new Node()) { Ends = ends, CellSize = new(0, 100), Size = new(300, height) });
        list.UpdateItemEvent += (row, item) => updates.Add((row, item));
        list.Show(count);
        return list;
    }
}
