/*
 * Feeds small pieces of HTML to PageReader and compares the blocks that come out, written as one
 * string. The cases include broken markup: a stray < stays text, and a script that is never closed
 * swallows the rest.
 */
using Larn.Platform.Views.Pages;

namespace Larn.Platform.Tests.Views;

public class PageReaderTests
{
    [Theory]
    [InlineData("<h1>A &amp; B</h1>\n<p>one\n  two<br/> three</p>", "Title:A & B|Text:one two\nthree")]
    [InlineData("<ul><li>a<li><b>b</b>c</ul>d", "Item:a|Item:bc|Text:d")]
    [InlineData("<p>see <a class=x href='/help/?a=1&amp;b=2'>help</a> now</p>", "Text:see|Link:help>/help/?a=1&b=2|Text:now")]
    [InlineData("<img alt=\"x\" src=\"a b.png\"><h2>h</h2>", "Picture:x>a b.png|Heading:h")]
    [InlineData("<!DOCTYPE html><title>t</title><script>if (a<b) <p>no</p></script><style>p{}</style><!-- <p> -->yes", "Text:yes")]
    [InlineData("1 < 2 <", "Text:1 < 2 <")]
    [InlineData("<p", "Text:<p")]
    [InlineData("<script>never closed <p>x", "")]
    [InlineData("", "")]
    public void PagesBecomeBlocks(string html, string expected)
    {
        // A block is written as Kind:Text, with >Target only where there is a target, so an
        // unexpected target fails the comparison too.
        var blocks = PageReader.Read(html).Select(static block => $"{block.Kind}:{block.Text}" + (block.Target == "" ? "" : $">{block.Target}"));
        Assert.Equal(expected, string.Join('|', blocks));
    }
}
