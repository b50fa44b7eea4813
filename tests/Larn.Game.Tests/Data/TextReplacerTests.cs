/*
 * Checks how names in angle brackets are replaced, from a replacer's own entries and from those
 * common to all replacers. Names must match exactly, unknown ones stay as they are, and text that
 * was put in is not searched again.
 */
using Larn.Game.Data;

namespace Larn.Game.Tests.Data;

public class TextReplacerTests
{
    /// <summary>
    /// A name runs from the first &lt; to the next &gt;, so in "a &lt; b &lt;br /&gt;" the name is
    /// " b &lt;br /", which nobody knows. The search goes on behind it, which is why a second
    /// &lt;br /&gt; is replaced.
    /// </summary>
    [Theory]
    [InlineData("one<br />two", "one\ntwo")]
    [InlineData("<Count>/<Count>", "5/5")]
    [InlineData("<Exp>", "6,075")]
    [InlineData("<Name> met <Name>", "<Name><Count> met <Name><Count>")]
    [InlineData("a < b <br />", "a < b <br />")]
    [InlineData("a < b <br /> c<br />", "a < b <br /> c\n")]
    [InlineData("<Countx>, <count>, <", "<Countx>, <count>, <")]
    [InlineData("<Args,3,1.5,abc>", "Int32 3 1.5 abc")]
    [InlineData("<Args>", "none")]
    [InlineData(null, "")]
    public void Placeholders(string? text, string expected)
    {
        TextReplacer.AddCommon("br /", "\n");
        // The replacer's own Count comes before this one, and of its two the first added wins, so
        // 5 is expected.
        TextReplacer.AddCommon("Count", "common");
        var replacer = new TextReplacer()
            .Add("Count", "5").Add("Count", "too late")
            .Add("Name", "<Name><Count>").Add("Exp", 6075)
            .Add("Args", arg => arg.Args is { } args
                ? $"{args[0].GetValType()} {args[0].GetIntValue()} {args[1].GetFloatValue()} {args[2].GetStringValue()}" : "none");
        Assert.Equal(expected, replacer.Replace(text));
    }
}
