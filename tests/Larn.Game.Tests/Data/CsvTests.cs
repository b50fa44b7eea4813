/*
 * Pins how a line of comma-separated text is cut into columns, how one cell becomes a typed value,
 * and how a reader moves from line to line. Columns come out as raw text with their quotes still
 * on; it is the reading of a cell that takes the quotes off and picks the type.
 */
using Larn.Game.Data;
using Kind = Larn.Game.Data.CValue.Type;

namespace Larn.Game.Tests.Data;

public class CsvTests
{
    /// <summary>
    /// An empty column at the start or in the middle is kept, but the one after a trailing comma is
    /// not. A quote that is never closed takes its column away, so x,"y gives x alone.
    /// </summary>
    [Theory]
    [InlineData("a,b,", "a", "b")]
    [InlineData("a,,b", "a", "", "b")]
    [InlineData(",a", "", "a")]
    [InlineData("x,\"y,z\"", "x", "\"y,z\"")]
    [InlineData("x,\"y", "x")]
    [InlineData(" a ", " a ")]
    public void Columns(string line, params string[] columns) => Assert.Equal(columns, CSVReader.ExtractColumns(line));

    /// <summary>
    /// Brackets make a number negative, so (5) reads as -5. 3000000000 does not fit an int, so its
    /// whole value stops at int.MaxValue while the float keeps 3e9. Quotes turn even 12 into a
    /// string, with 0 for both numbers.
    /// </summary>
    [Theory]
    [InlineData("12", Kind.Int32, 12, 12, "")]
    [InlineData(" 12 ", Kind.Int32, 12, 12, "")]
    [InlineData("1.5", Kind.Float, 1, 1.5, "")]
    [InlineData("-2.7", Kind.Float, -2, -2.7, "")]
    [InlineData("1e3", Kind.Float, 1000, 1000, "")]
    [InlineData("(5)", Kind.Float, -5, -5, "")]
    [InlineData("3000000000", Kind.Float, int.MaxValue, 3e9, "")]
    [InlineData("\"12\"", Kind.String, 0, 0, "12")]
    [InlineData("abc", Kind.String, 0, 0, "abc")]
    [InlineData("one\\ntwo", Kind.String, 0, 0, "one\ntwo")]
    [InlineData("", Kind.String, 0, 0, "")]
    public void Cells(string cell, Kind type, int whole, float real, string text)
    {
        var value = CValue.Read(cell);
        Assert.Equal((type, whole, real, text), (value.GetValType(), value.GetIntValue(), value.GetFloatValue(), value.GetStringValue()));
    }

    [Fact]
    public void LinesEndInEveryWay()
    {
        // The first two lines are empty, one ended by \n and one by \r\n. They read as null
        // although more follows, so the end has to be told by Peek.
        var reader = new CSVReader("\n\r\nrow,1\rlast");
        Assert.Null(reader.ReadLine());
        Assert.Null(reader.ReadLine());
        Assert.Equal([new("row"), new(1)], reader.ReadLine()!);
        Assert.True(reader.Peek());
        Assert.Equal([new("last")], reader.ReadLine()!);
        Assert.False(reader.Peek());
    }
}
