/*
 * Checks what surrounds the game itself: the claim that keeps two programs off one data folder,
 * the reading of the command line, and the licence page. The tests share no state, and only the
 * first needs a stage, whose frames let the running program notice that another one asked for it.
 */
using System.Text.Json;
using System.Text.RegularExpressions;
using Larn.Platform.Tests;

namespace Larn.App.Tests;

public sealed class ProgramTests
{
    [Fact]
    public void ASecondProgramLeavesTheDataAloneAndBringsTheFirstToTheFront()
    {
        using var game = new TestStage();
        var (path, raised, gaveWay) = (Directory.CreateTempSubdirectory("larn").FullName, 0, false);
        game.Stage.Attention.Raiser = () => raised++;
        using (var folder = ClaimedFolder.Claim(path)!)
        {
            var refusal = Assert.Throws<CannotStartException>(() => ClaimedFolder.Claim(path, givesWay: false));
            Assert.Contains("already running", refusal.Message, StringComparison.Ordinal);
            // The first is still on its way to its window.
            _ = Task.Run(() => gaveWay = ClaimedFolder.Claim(path) == null);
            folder.ShowWhenAsked(game.Stage);
            // Step comes first in the condition, so each round runs a frame until the window was
            // raised and the second claim has returned.
            Assert.True(SpinWait.SpinUntil(() => Step() > 0 && gaveWay, TimeSpan.FromSeconds(30)));
        }
        // Once the first claim is disposed, the folder can be claimed again.
        ClaimedFolder.Claim(path)!.Dispose();

        int Step()
        {
            game.Frames(1);
            return raised;
        }
    }

    /// <summary>
    /// Neither the missing value of --host nor the unknown option may throw when help is wanted.
    /// </summary>
    [Fact]
    public void HelpNeedsNothingElse() => Assert.True(CommandLine.Parse(["--host", "--nonsense", "--help"]).WantsHelp);

    [Fact]
    public void TheLicencePageNamesEveryLibrary()
    {
        using var program = JsonDocument.Parse(File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "Larn.App.deps.json")));
        var page = File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "Pages/Texts/license.html"));
        var named = Regex.Matches(page, "<h2>(.*?)</h2>").SelectMany(static heading => heading.Groups[1].Value.Split(", ")).ToArray();
        var libraries = program.RootElement.GetProperty("libraries").EnumerateObject()
            .Where(static library => library.Value.GetProperty("type").GetString() == "package").Select(static library => library.Name);
        // A library counts as named when its name contains a heading, or one part of a heading
        // split at its commas: "Abc" covers "Abc.Native" too. Upper and lower case matter.
        Assert.DoesNotContain(libraries, library => !named.Any(library.Contains));
    }

    [Fact]
    public void AFaultNeedsAnEndpointThatIsThere()
    {
        Assert.Equal("start_live.php", CommandLine.Parse(["--fault", "Error:start_live.php"]).Fault.Endpoint);
        Assert.Throws<FormatException>(() => CommandLine.Parse(["--fault", "Error:start_life.php"]));
    }
}
