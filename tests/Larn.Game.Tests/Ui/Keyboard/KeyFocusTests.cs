/*
 * Types keys into a running game and checks which button the focus ring presses. Buttons made by
 * Press, and the rows made by Row, add their name to the string pressed, so it tells both what was
 * pressed and in which order. The constructor lays out four buttons and a cover; tests that need
 * another layout destroy them first. Half a second passes after a layout is built, before the
 * first key. In most of these layouts the first key merely brings the ring into sight.
 */
using System.Numerics;
using Larn.Game.Ui;
using Larn.Game.Ui.Dialog;
using Larn.Game.Ui.Kit;
using Larn.Game.Ui.Lists;
using Larn.Platform;
using Larn.Platform.Input;
using Larn.Platform.Views;

namespace Larn.Game.Tests.Ui.Keyboard;

public sealed class KeyFocusTests : IDisposable
{
    private readonly TestGame game = new();
    private string pressed = "";

    public KeyFocusTests()
    {
        Planes.Scene.Add(Press("a", ButtonKind.Secondary)).At(100, 100);
        Planes.Scene.Add(Press("b", ButtonKind.Secondary)).At(500, 100);
        Planes.Scene.Add(Press("c", ButtonKind.Primary)).At(500, 400);
        Planes.Scene.Add(Press("x", ButtonKind.Secondary)).At(100, 400);
        // Covers x completely (100 to 300 by 400 to 480), so no finger could press it and the ring
        // must pass it by.
        Planes.Scene.Add(new Node { Solid = true }).At(80, 380, 300, 200);
    }

    public void Dispose() => game.Dispose();

    /// <summary>
    /// The ring begins on c, the primary button. "Up Up Return Left Space" shows it, goes up to b,
    /// presses, goes left to a and presses, hence "ba". From c, Left finds just the covered x and
    /// stays. Of four Tabs one shows the ring and three go round the three reachable buttons.
    /// </summary>
    [Theory]
    [InlineData("Return", "")]
    [InlineData("Return Return", "c")]
    [InlineData("Up Return", "c")]
    [InlineData("Up Up Return Left Space", "ba")]
    [InlineData("Down Left Return", "c")]
    [InlineData("Up Up Left Down Return", "c")]
    [InlineData("Tab Tab Tab Tab Return", "c")]
    public void TheRingReachesWhatAFingerReaches(string keys, string expected)
    {
        game.Seconds(0.5);
        Type(keys);
        Assert.Equal(expected, pressed);
    }

    /// <summary>
    /// The ring begins on the harmless neighbour of the button that spends. The second Return
    /// presses "no", and "pay" is pressed after Right has led there.
    /// </summary>
    [Fact]
    public void NoKeyPaysByItself()
    {
        Planes.Scene.DestroyChildren();
        Planes.Scene.Add(Press("other", ButtonKind.Secondary)).At(100, 20);
        Planes.Scene.Add(new Node
        {
            Content =
            [
                Press("no", ButtonKind.Secondary).At(0, 0),
                new Button("pay") { Size = new(400, 80), Clicked = () => pressed += "pay", Spends = true }.At(300, 0),
            ],
        }).At(100, 200);
        game.Seconds(0.5);
        Type("Return Return Right Return");
        Assert.Equal("nopay", pressed);
    }

    /// <summary>The bars lead elsewhere, and a sign that only shows something has nothing to press.</summary>
    [Fact]
    public void TheRingWaitsForWhatLeadsOn()
    {
        Planes.Scene.DestroyChildren();
        Planes.Bars.Add(Press("bar", ButtonKind.Primary)).At(900, 20);
        Planes.Scene.Add(new Button("sign") { Size = new(200, 80) }).At(100, 100);
        game.Seconds(0.5);
        // Neither the bar's button nor the sign takes these keys; otherwise "bar" would turn up in
        // the result.
        Type("Return Return");
        Planes.Scene.Add(Press("on", ButtonKind.Secondary)).At(500, 500);
        game.Seconds(0.5);
        Type("Up Down Return");
        Assert.Equal("on", pressed);
    }

    /// <summary>Any other key hurries what is being told.</summary>
    [Fact]
    public void TabLeadsToWhatSkipsAShow()
    {
        Planes.Scene.DestroyChildren();
        var telling = Planes.Scene.Add(new Telling());
        Planes.Scene.Add(Press("skip", ButtonKind.Secondary)).At(1000, 20).Order = 2;
        game.Seconds(0.5);
        // This Return goes to the telling and not to the button, since pressed holds a single
        // "skip" at the end.
        Type("Return");
        Assert.True(telling.IsHurried);
        Type("Tab Return");
        Assert.Equal("skip", pressed);
    }

    /// <summary>Whatever stood where the ring was.</summary>
    [Fact]
    public void AListThatTakesTheScreensPlaceBeginsWithItsFirstRow()
    {
        Planes.Scene.DestroyChildren();
        var list = new ItemListGroup(Row) { CellSize = new(0, 100), Active = false };
        list.Bind<Button>(static (row, item) => row.Text = $"{item}");
        var former = Planes.Scene.Add(new Node()).At(0, 0, 1280, 720);
        // Stands at a height of 320 to 400, where row 2 of the list (300 to 400) will be, so a
        // ring that kept its place would press 2 and not 0.
        former.Add(new Button("choose") { Size = new(200, 80), Clicked = () => (former.Active, list.Active) = (false, true) }).At(400, 320);
        Planes.Scene.Add(list).At(100, 100, 800, 500);
        list.Show(5);
        game.Seconds(0.5);
        // The first Return shows the ring, the second presses "choose" and swaps the two nodes.
        Type("Return Return");
        game.Seconds(0.5);
        Type("Return");
        Assert.Equal("0", pressed);
    }

    /// <summary>The button beside one that has done its work would undo it.</summary>
    [Fact]
    public void WhatIsDoneLeadsToTheNextRowAndThenOn()
    {
        Planes.Scene.DestroyChildren();
        var list = Planes.Scene.Add(new ItemListGroup(LessAndMore) { CellSize = new(0, 100) }).At(100, 100, 800, 300);
        list.Bind<Node>(static (_, _) => { });
        list.Show(2);
        Planes.Scene.Add(Press("on", ButtonKind.Primary)).At(800, 500);
        game.Seconds(0.5);
        // Shows the ring on the primary button, climbs into the list and moves right, onto a plus.
        Type("Up Up Right");
        for (var i = 0; i < 3; i++)
        {
            Type("Return");
            game.Seconds(0.5);
        }
        // Each plus disables itself when pressed. Had the ring gone to the minus beside it, a "-"
        // would stand here.
        Assert.Equal("++on", pressed);

        Node LessAndMore()
        {
            // Assigned beforehand because the lambda below uses the variable inside its own
            // initializer. Each call has its own variable, so a plus disables just itself.
            Button more = null!;
            more = new("+") { Size = new(80, 80), Clicked = () => (pressed, more.IsEnabled) = (pressed + "+", false) };
            return new Node { Content = [new Button("-") { Size = new(80, 80), Clicked = () => pressed += "-" }.At(0, 10), more.At(100, 10)] };
        }
    }

    /// <summary>The dialog's button is the only one that Return presses without having been led there.</summary>
    [Fact]
    public void AfterADialogTheRingIsWhereItWas()
    {
        game.Seconds(0.5);
        // Leads the ring from c over b to a, where it has to be again after the dialog.
        Type("Up Up Left");
        _ = Dialogs.Tell("NoCards");
        game.Seconds(1);
        Assert.True(Dialogs.IsOpen);
        Type("Return");
        game.Seconds(1);
        Assert.False(Dialogs.IsOpen);
        Type("Return");
        Assert.Equal("a", pressed);
    }

    /// <summary>What comes after a live, or stops it, takes the next Return.</summary>
    [Fact]
    public void WhoPlaysTheLanesByKeysSeesTheRing()
    {
        // Makes S a touch on the lanes, so it is no key that moves the ring, yet it must bring the
        // ring into sight: a single Return then presses c.
        game.Stage.Touches.MapPad("S", static () => default(Vector2));
        Type("S");
        game.Seconds(0.5);
        Type("Return");
        Assert.Equal("c", pressed);
    }

    [Fact]
    public void TheRingStaysOnTheTabThatItOpened()
    {
        Planes.Scene.DestroyChildren();
        var tabs = Planes.Scene.Add(new Tabs(["a", "b", "c"])).At(100, 100);
        game.Seconds(0.5);
        Type("Return Right Return Right Return");
        // Counted from zero, so this is "c". The second Right gets there only if the ring stayed
        // on "b" when that tab opened.
        Assert.Equal(2, tabs.Selected);
    }

    /// <summary>The keys are on the dialog's button, below the text.</summary>
    [Fact]
    public void ALongTextIsReadByArrows()
    {
        var text = new TextContent("NoCards") { Body = string.Join('\n', Enumerable.Range(1, 100)) };
        _ = Dialogs.Show(text);
        game.Seconds(1);
        Type("Return Down Down Up");
        // Two steps down and one up must leave the text scrolled a little.
        Assert.True(text.Children.OfType<ScrollArea>().Single().Offset.Y > 0);
    }

    /// <summary>Three of ten rows are in sight. A list is read row by row, and is one stop for Tab.</summary>
    [Theory]
    [InlineData("Down Return", 1, "0")]
    [InlineData("Down Down Down Down Down Down Return", 1, "5")]
    [InlineData("Down Down Down Down Down Up Up Up Up Return", 1, "0")]
    [InlineData("Down Down Down Tab Return", 1, "end")]
    [InlineData("Down Down Down Down Down Down Down Down Down Down Down Return", 1, "end")]
    [InlineData("Down Down Return", 8, "8")]
    [InlineData("Down Down Down Return", 8, "end")]
    public void AListIsReadRowByRow(string keys, int each, string expected)
    {
        // The first Down shows the ring on row 0, so six lead to row 5. The tenth reaches row 9
        // and one more leaves the list for "end", as Tab does from any row. With each = 8 only
        // rows 0 and 8 are enabled, so the second Down jumps to 8.
        Planes.Scene.DestroyChildren();
        var list = new ItemListGroup(Row) { CellSize = new(0, 100) };
        list.Bind<Button>((row, item) => (row.Text, row.IsEnabled) = ($"{item}", item % each == 0));
        Planes.Scene.Add(list).At(100, 100, 800, 300);
        Planes.Scene.Add(Press("end", ButtonKind.Secondary)).At(100, 500);
        list.Show(10);
        game.Seconds(0.5);
        Type(keys);
        Assert.Equal(expected, pressed);
    }

    private Button Row()
    {
        var row = new Button();
        // Reads the text at the moment of the click, so the row reports the item it is bound to by
        // then.
        row.On(TouchKind.Click, _ => pressed += row.Text);
        return row;
    }

    private void Type(string keys) => game.Type(keys);

    private Button Press(string name, ButtonKind kind) => new(name, kind) { Size = new(200, 80), Clicked = () => pressed += name };
}
