/*
 * Checks in which order queued dialogs come to the front, when their answers arrive, and that
 * touches reach the scene again afterwards. Open shows a dialog named by one character and Note
 * logs that name once it is answered with Yes, so the log is the order of answers. TapYes,
 * AnswerAll and AssertFree finish a test: they tap dialogs away as a player would, then prove that
 * a touch beside them lands on the node behind. That node is laid over the whole scene by the
 * constructor and counts its clicks in taps.
 */
using System.Numerics;
using Larn.Game.Core;
using Larn.Game.Ui;
using Larn.Game.Ui.Dialog;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Input;
using R3;

namespace Larn.Game.Tests.Ui.Dialog;

public sealed class DialogQueueTests : IDisposable
{
    private readonly TestGame stage = new();
    private readonly List<string> log = [];
    private int taps;

    public DialogQueueTests()
    {
        // Fills the scene plane behind the dialogs, so a click that arrives here was swallowed by
        // nothing in front.
        Planes.Scene.Add(new Node().Fill()).On(TouchKind.Click, _ => taps++);
    }

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// Steps: i n l f add a dialog (immediately, next, last, first), upper case on top; X one that drops the waiting; . wait;
    /// y answer the dialog in front; - pop it; ! pop all. Expected: the answers, in the order they come when all is answered.
    /// </summary>
    [Theory]
    [InlineData("i1", "1")]
    [InlineData("i1.i2", "21")]
    [InlineData("i1i2.", "12")]
    [InlineData("i1f2", "21")]
    [InlineData("i1.n2n3", "132")]
    [InlineData("i1.l2l3", "123")]
    [InlineData("i1.l2n3f4", "4132")]
    [InlineData("i1.yf2", "12")]
    [InlineData("i1.i2.-", "1")]
    [InlineData("i1.i2.l3!", "")]
    [InlineData("i1.l2.X3", "3")]
    [InlineData("i1.yi2i3", "132")]
    [InlineData("I1.i2", "21")]
    [InlineData("I1.f2n3", "231")]
    [InlineData("I1.F2.n3n4y", "2431")]
    [InlineData("-!i1", "1")]
    public void EveryDialogIsAnsweredInItsTurn(string steps, string answers)
    {
        // In "i1.l2n3f4" dialog 1 is in front, 2 waits at the end, 3 goes before it and 4 covers
        // 1, which gives 4132. A wait matters: "i1i2." gives 12, but "i1.i2" gives 21, as 1 is
        // already in front by then.
        for (var i = 0; i < steps.Length; i++)
        {
            switch (steps[i])
            {
                case '.': stage.Seconds(1); break;
                case 'y': TapYes(); break;
                case '-': Dialogs.Close(); break;
                case '!': Dialogs.CloseAll(); break;
                // A letter takes the character after it as the dialog's name, hence the extra step
                // of i.
                case var kind: Open(steps[++i].ToString(), kind); break;
            }
        }
        AnswerAll();
        Assert.Equal(answers, string.Concat(log));
        AssertFree();
    }

    /// <summary>
    /// The first watch covers 2 taking the place of 1, the second covers 1 coming back after 2 is
    /// answered.
    /// </summary>
    [Fact]
    public void TwoTextsAreNeverReadAtOnce()
    {
        Open("1", 'i');
        stage.Seconds(1);
        Open("2", 'f');
        Watch();
        TapYes();
        Watch();
        AnswerAll();

        void Watch()
        {
            for (var i = 0; i < 60; i++)
            {
                stage.Frames(1);
                // A view and its first child fade separately, so the product of both alphas is
                // what the eye gets; up to 0.05 counts as unseen.
                Assert.InRange(Views.Count(static view => view.Alpha * view.Children[0].Alpha > 0.05f), 0, 1);
            }
        }
    }

    [Fact]
    public void AnswersComeWhenTheNextDialogIsInFront()
    {
        // With nothing open, closing is finished at once instead of waiting for a dialog.
        Assert.True(Dialogs.Close().IsCompleted);
        // Runs as far as its await before it returns, so the first dialog is queued before time
        // passes.
        _ = Ask();
        stage.Seconds(1);
        Open("2", 'n');
        TapYes();
        stage.Seconds(1);
        // The tap is logged by OnAgreed straight away, while the awaited answer comes once the
        // second dialog is the single view and in state Showing.
        Assert.Equal(["tap", "yes, next Showing"], log);

        async Task Ask()
        {
            var answer = await Dialogs.Show(new LoggingContent(log));
            log.Add($"{answer}, next {Views.Single().State}".ToLowerInvariant().Replace("showing", "Showing"));
        }
    }

    /// <summary>A question asked while all input is held, as during a request or behind a black screen, can be answered.</summary>
    [Fact]
    public void AGuardDoesNotKeepTheAnswerAway()
    {
        Fade.FadeOut(Skin.Night, 0);
        using var guard = Input.Guard(EInputGroup.All);
        // A capital letter puts the dialog on top, which lets it take touches despite the guard
        // that is already held.
        Open("1", 'I');
        stage.Seconds(1);
        // A guard that starts after the dialog does hold it, so the next tap must leave the log
        // empty until this one ends.
        var later = Input.Guard(EInputGroup.All);
        TapYes();
        stage.Seconds(1);
        Assert.Empty(log);
        later.Dispose();
        TapYes();
        stage.Seconds(1);
        Assert.Equal(["1"], log);
    }

    /// <summary>Whoever holds the input may be waiting for the very request that this is about.</summary>
    [Fact]
    public void NoGuardKeepsAQuestionAboutTheConnectionFromItsAnswer()
    {
        var isWanted = Network.OnTimeoutAction!(true);
        stage.Seconds(1);
        // Unlike with the dialog of the test above, even a guard started later must not stop this
        // answer.
        using var later = Input.Guard(EInputGroup.All);
        TapYes();
        stage.Seconds(1);
        Assert.True(isWanted.IsCompleted);
    }

    /// <summary>
    /// Going back gives Yes where that is the sole button, No where there is a No, and None where
    /// the dialog may simply be closed. CanClose comes first: YesNo gives None with it and No
    /// without.
    /// </summary>
    [Theory]
    [InlineData(EButtonSet.None, true, "None")]
    [InlineData(EButtonSet.Yes, false, "Yes")]
    [InlineData(EButtonSet.No, false, "No")]
    [InlineData(EButtonSet.YesNo, false, "No")]
    [InlineData(EButtonSet.YesNo, true, "None")]
    public void TheWayBackAgreesOnlyWhereThereIsNoChoice(EButtonSet buttons, bool canClose, string expected)
    {
        var answer = Dialogs.Show(new TextContent("") { Buttons = buttons, CanClose = canClose });
        stage.Seconds(1);
        stage.Stage.GoBack();
        stage.Seconds(1);
        Assert.Equal(expected, $"{stage.Run(answer)}");
    }

    /// <summary>Taps and drags everywhere while dialogs, screens and guards come and go; in the end the scene behind is free again.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void NothingThePlayerDoesLocksTheInput(int seed)
    {
        // The seed fixes the whole sequence, so a failing run can be repeated exactly.
        var random = new Random(seed);
        var navigation = new ScreenStack();
        var screens = Enumerable.Range(0, 4).Select(static i => Planes.Scene.Add(new TestScreen($"{i}") { Active = false })).ToArray();
        for (var i = 0; i < 500; i++)
        {
            switch (random.Next(12))
            {
                case 0 or 1: Open($"{i}", "inlfINLFX"[random.Next(9)]); break;
                case 2: navigation.Push(screens[random.Next(4)]); break;
                case 3: navigation.Pop(); break;
                case 4: _ = Waiting.Until(Countdown(random.Next(1, 40))).GuardAllInput(); break;
                case 5: _ = random.Next(4) == 0 ? Dialogs.CloseAll() : Dialogs.Close(); break;
                case 6: stage.Stage.GoBack(); break;
                case 7: TapYes(); break;
                // Four of the twelve numbers end here, so a third of the steps are touches. Press,
                // move and release each pick their own place.
                default:
                    stage.Press(Somewhere());
                    stage.Frames(1);
                    stage.Move(Somewhere());
                    stage.Release(Somewhere());
                    break;
            }
            // Often enough this is zero frames, so that steps also fall into the same frame and
            // meet half-finished transitions.
            stage.Frames(random.Next(20));
        }
        AnswerAll();
        AssertFree();

        Vector2 Somewhere() => new(random.Next(-640, 640), random.Next(-360, 360));
    }

    private static IEnumerable<DialogView> Views => Planes.All<DialogView>();

    private void Open(string name, char kind)
    {
        // X is none of the three letters, so it becomes Immediately; IsLast below is what sets it
        // apart. Although it is upper case, it doesn't go on top.
        var priority = char.ToLowerInvariant(kind) switch
        {
            'n' => EPriority.Next,
            'l' => EPriority.Last,
            'f' => EPriority.First,
            _ => EPriority.Immediately,
        };
        Note(Dialogs.Show(new TextContent("") { Priority = priority, Body = name, IsLast = kind == 'X', IsOnTop = "INLF".Contains(kind) }), name);
    }

    private async void Note(Task<EAnswer> answer, string name)
    {
        // Dialogs that were popped or dropped bring no Yes and leave no trace in the log.
        if (await answer == EAnswer.Yes) log.Add(name);
    }

    /// <summary>
    /// Counts its own calls: Countdown(1) says false once and true from the second call on.
    /// </summary>
    private static Func<bool> Countdown(int frames) => () => --frames < 0;

    /// <summary>A real tap, which whatever lies in front would swallow.</summary>
    private void TapYes()
    {
        // Later views lie further in front, so the last interactive one is meant. Its last button
        // that isn't round is taken for Yes. Without such a view nothing is tapped.
        if (Views.LastOrDefault(static view => view.Interactive) is { } view)
            stage.Tap(view.All<Button>().Last(static button => button is not RoundButton));
    }

    private void AnswerAll()
    {
        // Gives running transitions and short guards time to end, as a tap during them would be
        // lost.
        stage.Seconds(2);
        // Waiting dialogs are inactive but need an answer too, so they are counted. One tap is
        // allowed for each view and one to spare: with three views the fifth round fails instead
        // of looping for ever.
        for (var left = Planes.All<DialogView>(inactiveToo: true).Count(); Dialogs.IsOpen; left--)
        {
            Assert.True(left >= 0, "A dialog can't be answered.");
            TapYes();
            stage.Seconds(1);
        }
    }

    private void AssertFree()
    {
        // Near the edge of the scene, outside the dialogs, so that a leftover cover is what could
        // swallow the touch.
        var (before, corner) = (taps, new Vector2(-600, -340));
        stage.Seconds(1);
        stage.Press(corner);
        stage.Frames(1);
        stage.Release(corner);
        stage.Frames(1);
        // Exactly one more: zero would mean blocked input, two a touch that counted double.
        Assert.Equal(before + 1, taps);
    }

    private sealed class LoggingContent : DialogContent
    {
        private readonly List<string> log;

        public LoggingContent(List<string> log) : base("")
        {
            (this.log, Buttons) = (log, EButtonSet.Yes);
            Size = new(100, 100);
        }

        protected override void OnAgreed() => log.Add("tap");
    }
}
