/*
 * Turns help pages in a running game and watches the task that Dialogs.Show returns, which
 * completes when the help is closed. The pages advance by the one button with a text on it. Blank
 * one-pixel images stand for the pages, since their number matters here and their content doesn't.
 */
using Larn.Game.Core.Resources;
using Larn.Game.Ui.Dialog;
using Larn.Game.Ui.Kit;
using Larn.Platform.Drawing;
using R3;
using SkiaSharp;

namespace Larn.Game.Tests.Ui.Dialog;

public sealed class HelpPagesTests : IDisposable
{
    private readonly TestGame stage = new();

    public void Dispose()
    {
        stage.Dispose();
    }

    [Theory]
    [InlineData(1)]
    [InlineData(3)]
    public void ItClosesAfterTheLastPage(int pages)
    {
        var image = SKImage.Create(new SKImageInfo(1, 1));
        var closing = Dialogs.Show(new HelpPages([.. Enumerable.Range(1, pages).Select(page => new Picture(image, $"{page}"))]));
        for (var page = 1; page <= pages; page++)
        {
            // The page needs time to arrive before it can be tapped, and the task must still be
            // open on the last page, right up to its tap.
            stage.Seconds(1);
            Assert.False(closing.IsCompleted);
            stage.Tap(stage.Root.All<Button>().Single(static button => button.Text != ""));
        }
        stage.Seconds(1);
        Assert.True(closing.IsCompleted);
    }

    [Fact]
    public void TheWayBackClosesAnOpenChoiceFirstAndHelpOnceItIsRead()
    {
        var image = SKImage.Create(new SKImageInfo(1, 1));
        var help = new HelpPages([new Picture(image, "1"), new Picture(image, "2")]);
        var choice = help.Add(new Dropdown("1", "2"));
        var closing = Dialogs.Show(help);
        stage.Seconds(1);
        // This is page 1 of 2, so the way back is refused.
        GoBack();
        Assert.False(closing.IsCompleted);
        stage.Tap(stage.Root.All<Button>().Single(static button => button.Text != ""));
        // On the last page the way back would close the help, but the open dropdown takes the
        // first step back for itself.
        stage.Tap(choice);
        GoBack();
        Assert.False(closing.IsCompleted);
        GoBack();
        Assert.True(closing.IsCompleted);

        void GoBack()
        {
            stage.Stage.GoBack();
            stage.Seconds(1);
        }
    }

    [Fact]
    public void HelpThatCannotBeHadHoldsNobodyUp()
    {
        // No pages can be had for this entry, so the run has to end without a tap. It isn't noted
        // as seen either.
        stage.Run(HelpPages.Explain(EHelpPages.OutGameHome));
        Assert.Empty(Memory.Of<HelpMemory>().Seen);
    }
}
