/*
 * Searches the source code of the game and of the server for text ids and checks that each has a
 * row in the matching table. The ids are found by regular expressions, so only those written as
 * literals at the calls listed there are seen. A new way to ask for a text has to be added to its
 * pattern.
 */
using System.Text.RegularExpressions;
using Larn.Content.Tables;

namespace Larn.Content.Tests.Tables;

public partial class TextsInUseTests
{
    [Fact]
    public void EveryTextThatTheGameAsksForIsThere()
    {
        var known = CsvFile.Read(Repository.Path("content/tables/system_text.csv"), new()).Select(line => line.Cells[0]).ToHashSet();
        var asked = from file in Directory.GetFiles(Repository.Path("src/Larn.Game"), "*.cs", SearchOption.AllDirectories)
                    from Match call in TextCall().Matches(File.ReadAllText(file))
                    select call.Groups["id"].Value;
        // Only missing ids fail, and the message lists them; a text that nobody asks for is
        // allowed.
        Assert.Empty(asked.Distinct().Except(known));
    }

    [Fact]
    public void TheServerHasAllItsTexts()
    {
        var known = CsvFile.Read(Repository.Path("content/tables/server_text.csv"), new()).Select(line => line.Cells[0]).ToHashSet();
        // An argument may stand before the id, as in Present(gift, "Hello"), which yields Hello.
        var asked = from file in Directory.GetFiles(Repository.Path("src/Larn.Server"), "*.cs", SearchOption.AllDirectories)
                    from Match call in ServerTextCall().Matches(File.ReadAllText(file))
                    select call.Groups["id"].Value;
        Assert.Empty(asked.Distinct().Except(known));
    }

    /// <summary>A refusal, a text, or the message beside a present.</summary>
    [GeneratedRegex(""""(GameError|texts\.Fill|TakeOrKeep|Present|texts\[|Message =)(\(|\s)?([^()"]*, )?"(?<id>\w+)\b"""")]
    private static partial Regex ServerTextCall();

    /// <summary>A dialog, a place or a text, named by a literal.</summary>
    [GeneratedRegex("""(Texts\[|Texts\.\w+\(|Dialogs\.\w+\(|TextContent\(|base\(|SetCurrentPlace\()"(?<id>\w+)"[,)\]]""")]
    private static partial Regex TextCall();
}
