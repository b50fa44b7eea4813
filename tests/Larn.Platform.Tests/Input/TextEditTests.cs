/*
 * Checks how a text is edited with caret and selection, and which letters are taken in. Keys are
 * replayed one by one, and a bar inserted at the caret lets one string show both text and caret.
 */
using Larn.Platform.Input;

namespace Larn.Platform.Tests.Input;

public sealed class TextEditTests
{
    /// <summary>
    /// Keys: &lt; &gt; one letter back or on, { } the same with selecting, * selects all, - + delete before and after the caret; other
    /// letters are typed.
    /// </summary>
    [Theory]
    [InlineData("あいう", "あいう|")]
    [InlineData("abc<<-", "|bc")]
    [InlineData("abc<<+", "a|c")]
    [InlineData("abc<{{x", "x|c")]
    [InlineData("abc{{>d", "abcd|")]
    [InlineData("abc{{<d", "ad|bc")]
    [InlineData("abc*d", "d|")]
    [InlineData("a😀-", "a|")]
    [InlineData("👩‍🎤b<-", "|b")]
    [InlineData("-+<>", "|")]
    public void KeysEditAsInEveryEditor(string keys, string expected)
    {
        var edit = new TextEdit();
        // Splitting by text elements makes an emoji of several code points one key, just as one
        // Step or Delete has to treat it.
        foreach (var key in TextElements(keys))
        {
            switch (key)
            {
                case "<": edit.Step(-1); break;
                // With a selection, a plain step goes to its edge and no further: "abc{{>d"
                // selects bc, lands after c and gives abcd.
                case ">": edit.Step(1); break;
                case "{": edit.Step(-1, selects: true); break;
                case "}": edit.Step(1, selects: true); break;
                case "*": edit.SelectAll(); break;
                case "-": edit.Delete(-1); break;
                case "+": edit.Delete(1); break;
                default: edit.Insert(key); break;
            }
        }
        Assert.Equal(expected, edit.Text.Insert(edit.Caret, "|"));
    }

    /// <summary>
    /// Limit counts UTF-16 units and splits no pair: a and one emoji fill 3. Zero means no limit.
    /// An integer keeps a minus at its start, and wide digits become plain ones.
    /// </summary>
    [Theory]
    [InlineData(5, false, "abcdefg", "abcde")]
    [InlineData(3, false, "a😀😀", "a😀")]
    [InlineData(0, false, "a\tb\nc", "abc")]
    [InlineData(5, true, "-12x3", "-123")]
    [InlineData(5, true, "１２−３", "123")]
    [InlineData(2, true, "1234", "12")]
    public void TakesWhatIsAllowedAndHasRoom(int limit, bool isInteger, string typed, string expected)
    {
        var edit = new TextEdit { Limit = limit, IsInteger = isInteger };
        edit.Insert(typed);
        Assert.Equal(expected, edit.Text);
    }

    [Fact]
    public void LeavesOutWhatItsOwnerRefuses()
    {
        // Asked for each char, so both halves of the emoji are refused.
        var edit = new TextEdit { Accepts = static letter => !char.IsSurrogate(letter) };
        edit.Insert("a😀b");
        Assert.Equal("ab", edit.Text);
    }

    private static IEnumerable<string> TextElements(string text)
    {
        var elements = System.Globalization.StringInfo.GetTextElementEnumerator(text);
        while (elements.MoveNext()) yield return elements.GetTextElement();
    }
}
