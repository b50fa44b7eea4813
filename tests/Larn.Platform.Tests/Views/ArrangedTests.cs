/*
 * Lays out rows, columns and grids and compares the places of their children with sums worked out
 * by hand. The tests build small trees of boxes and labels on a stage, and Places turns the
 * outcome into one line of text. No frame is stepped: sizes and places are up to date whenever
 * they are read, even right after a child has changed.
 */
using System.Numerics;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using SkiaSharp;

namespace Larn.Platform.Tests.Views;

public sealed class ArrangedTests : IDisposable
{
    private static readonly TextStyle Letters = new(20, SKColors.Black);

    private readonly TestStage stage = new();

    public void Dispose() => stage.Dispose();

    private static Node Box(float width, float height, float grow = 0) => new() { Size = new(width, height), Grow = grow };

    /// <summary>Left, top, width and height of each child, as drawings are measured.</summary>
    private static string Places(Node parent) => string.Join("; ", parent.Children.Select(node =>
    {
        var corner = parent.FromWorld(node.ToWorld((Anchors.TopLeft - node.Pivot) * node.Size)) - (Anchors.TopLeft - parent.Pivot) * parent.Size;
        // Y grows upwards on the stage, so it is turned to count down from the top. Subtracting
        // from 0 keeps a zero from becoming a negative zero.
        return $"{corner.X:0} {0 - corner.Y:0} {node.Width:0} {node.Height:0}";
    }));

    [Fact]
    public void WhatGrowsTakesTheRoomThatTheOthersLeave()
    {
        var row = stage.Add(new Row
        {
            Padding = (20, 10), Spacing = 8, Size = new(400, 100),
            Content = [Box(60, 40), Box(0, 0, grow: 1), Box(0, 20, grow: 2), Box(40, 80)],
        });
        // The padding leaves 360; less 24 of spacing and 100 of fixed boxes, 236 are shared 1 to 2
        // as 79 and 157. A height of 0 is stretched to the inner 80.
        Assert.Equal("20 30 60 40; 88 10 79 80; 175 40 157 20; 340 10 40 80", Places(row));
        row.Children[0].Active = false;
        // A hidden box gives up its spacing too: (360 - 16 - 40) / 3 = 101.3, rounded to a whole
        // unit.
        Assert.Equal(101, row.Children[1].Width);
        row.Width = 300;
        Assert.Equal(68, row.Children[1].Width);
    }

    [Fact]
    public void SizesFollowTheContent()
    {
        var (title, ground) = (new Label("あいう", Letters), new Node().Fill());
        var inner = new Column { Spacing = 4, Content = [title, Box(10, 10)] };
        var row = stage.Add(new Row { Padding = 10, Spacing = 5, Content = [ground, Box(50, 80), inner] }).At(100, 100);
        Assert.Equal(new Vector2(50 + 5 + 60 + 20, 100), row.Size);
        // The filling node covers the padding as well, and neither widens the row nor takes a
        // spacing.
        Assert.Equal("0 0 135 100; 10 10 50 80; 65 28 60 44", Places(row));
        title.Text = "あいうえお";
        Assert.Equal((175, 100), (ground.Width, inner.Width));
        Assert.Equal("0 0 100 30; 0 34 10 10", Places(inner));
        inner.Add(Box(10, 96));
        Assert.Equal(new Vector2(175, 164), row.Size);
    }

    [Fact]
    public void TextsBreakInTheRoomThatTheyGet()
    {
        var column = stage.Add(new Column
        {
            Align = Anchors.Centre, Width = 100,
            Content = [new Label("あいうえおかきく", Letters) { Wraps = true }, new Label("あい", Letters), Box(20, 20)],
        });
        Assert.Equal("0 0 100 60; 30 60 40 30; 40 90 20 20", Places(column));
        Assert.Equal(110, column.Height);
    }

    [Fact]
    public void CellsOfAGridAreAlike()
    {
        var grid = stage.Add(new Grid(2) { Spacing = 10, Align = Anchors.Centre, Content = [Box(40, 20), Box(20, 30), Box(20, 20)] });
        // The widest and the highest box make the cell, 40 by 30, and each box is centred in its
        // own.
        Assert.Equal("0 5 40 20; 60 0 20 30; 10 45 20 20", Places(grid));
        Assert.Equal(new Vector2(90, 70), grid.Size);
    }

    [Fact]
    public void NothingIsMadeWhileNothingChanges()
    {
        var row = stage.Add(new Row { Content = [new Column { Content = [Box(10, 10), new Label("あ", Letters)] }, Box(20, 20)] });
        // The first read does the layout that is still due, so that only repeated reads are
        // counted.
        _ = row.Children[0].Children[1].WorldMatrix;
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 100; i++) _ = row.Children[0].Children[1].WorldMatrix;
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }
}
