/*
 * Runs the help pages on a bare stage with a ManagerObject and player files instead of a whole
 * test game. Showing help returns a stream, and its subscriber sets isOver, which the tests read
 * after letting time pass.
 */
using Larn.Game.Core;
using Larn.Game.Core.Resources;
using Larn.Game.Data.Records;
using Larn.Game.Tests.Data.Records;
using Larn.Game.Ui.Dialog;
using Larn.Game.Ui.Kit;
using Larn.Platform.Drawing;
using Larn.Platform.Tests;
using R3;
using SkiaSharp;

namespace Larn.Game.Tests.Ui.Dialog;

public sealed class HowToPlayDialogTests : IDisposable
{
    private readonly PlayerFiles files = new();
    private readonly TestStage stage = new();
    private bool isOver;

    /// <summary>
    /// The stage gets its manager before any test shows a dialog on it.
    /// </summary>
    public HowToPlayDialogTests() => stage.Add(new ManagerObject());

    public void Dispose()
    {
        // The stage goes first, while the files it was built upon still exist.
        stage.Dispose();
        files.Dispose();
    }

    [Theory]
    [InlineData(1)]
    [InlineData(3)]
    public void ItClosesAfterTheLastPage(int pages)
    {
        var image = SKImage.Create(new SKImageInfo(1, 1));
        HelpPages.Show(new Atlas([.. Enumerable.Range(1, pages).Select(page => new Picture(image, $"{page}"))])).Subscribe(_ => isOver = true);
        for (var page = 1; page <= pages; page++)
        {
            // The labelled button turns the page, so with three pages isOver stays false through
            // two taps and turns true after the third.
            stage.Seconds(1);
            Assert.False(isOver);
            stage.Tap(stage.Root.All<Button>().Single(static button => button.Text != ""));
        }
        stage.Seconds(1);
        Assert.True(isOver);
    }

    [Fact]
    public void HelpThatCannotBeHadHoldsNobodyUp()
    {
        // With no pages to show, the stream still has to report an end, or whoever waits for it
        // would hang; the saved first-time record stays empty.
        HelpPages.CreateHowToPlayDialog(EHelpPages.OutGameHome).Subscribe(_ => isOver = true);
        stage.Seconds(1);
        Assert.True(isOver);
        Assert.Empty(Player.SavingUserData.TransFirstInfo);
    }
}
