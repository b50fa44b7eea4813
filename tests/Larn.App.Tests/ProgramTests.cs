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
            Assert.True(SpinWait.SpinUntil(() => Step() > 0 && gaveWay, TimeSpan.FromSeconds(30)));
        }
        ClaimedFolder.Claim(path)!.Dispose();

        int Step()
        {
            game.Frames(1);
            return raised;
        }
    }

    [Fact]
    public void HelpNeedsNothingElse() => Assert.True(CommandLine.Parse(["--host", "--nonsense", "--help"]).WantsHelp);

    [Fact]
    public void AFaultNeedsAnEndpointThatIsThere()
    {
        Assert.Equal("start_live.php", CommandLine.Parse(["--fault", "Error:start_live.php"]).Fault.Endpoint);
        Assert.Throws<FormatException>(() => CommandLine.Parse(["--fault", "Error:start_life.php"]));
    }
}
