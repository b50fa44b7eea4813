/*
 * Checks nodes on a stage that moves only when a test tells it to: layout, drawing, lifetime,
 * routines, animations, touches and keys. A test adds nodes, acts on them or queues input, steps
 * the stage by frames or seconds, and then looks at the state or at a log of callbacks. Much of
 * what is asked for takes effect in the next frame, so the place of a step between two checks is
 * part of what is tested. Each test has a stage of its own, which Dispose takes down.
 */
using System.Numerics;
using Larn.Platform.Drawing;
using Larn.Platform.Input;
using Larn.Platform.Routines;
using Larn.Platform.Views;
using R3;
using SkiaSharp;

namespace Larn.Platform.Tests;

public sealed class NodeTests : IDisposable
{
    private readonly TestStage stage = new();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void SizesAndPlacesFollowTheParentInTheSameFrame()
    {
        var panel = stage.Add(new Node { Size = new(400, 200), Position = new(100, 50) });
        var filled = panel.Add(new Node { Pivot = Anchors.BottomLeft }.Fill(10, 20, 30, 40));
        var corner = panel.Add(new Node { Size = new(20, 20), Anchor = Anchors.TopRight, Pivot = Anchors.TopRight, Position = new(-5, -5) });
        // The four margins are left, top, right and bottom: 400 - 10 - 30 = 360 and 200 - 20 - 40
        // = 140. Y points up, so the lower left corner lies at 100 - 200 + 10 = -90 and 50 - 100 +
        // 40 = -10.
        Assert.Equal(new Vector2(360, 140), filled.Size);
        Assert.Equal(new Vector2(-90, -10), filled.WorldPosition);
        // No frame is run from here on: the children must answer with the new size at once.
        panel.Size = new(200, 100);
        Assert.Equal(new Vector2(160, 40), filled.Size);
        Assert.Equal(new Vector2(195, 95), corner.WorldPosition);
        panel.Rotation = 90;
        // Before the turn the corner lies (95, 45) from the middle of the panel. A quarter turn to
        // the left makes that (-45, 95).
        Assert.True(Vector2.Distance(new(100 - 45, 50 + 95), corner.WorldPosition) < 0.001f);
    }

    /// <summary>A white node on a red one, half faded on black: what lies below must not shine through.</summary>
    [Theory]
    [InlineData(true, 128, 128)]
    [InlineData(false, 191, 128)]
    public void FadesAsOnePicture(bool asOne, int red, int green)
    {
        // As one picture the white hides the red and is then halved: 128 in both parts. Faded one
        // by one, red gives 128, and white over it gives 128 / 2 + 128, about 191, while green
        // gets its 128 from the white alone.
        stage.Add(new Node { FadesAsOne = asOne, Alpha = 0.5f, Content = [Plain(SKColors.Red), Plain(SKColors.White)] });
        using var bitmap = new SKBitmap(64, 36);
        using var canvas = new SKCanvas(bitmap);
        using var painter = new Painter();
        painter.Begin(canvas, bitmap.Width, bitmap.Height);
        stage.Stage.Draw(painter);
        painter.End();
        var seen = bitmap.GetPixel(32, 18);
        Assert.Equal((red, green), (seen.Red, seen.Green));

        static Painted Plain(SKColor color) => new(new Filled(color)) { Size = new(400, 400) };
    }

    private sealed record Filled(SKColor Color) : Painting
    {
        public override void Paint(SKCanvas canvas, SKRect area) => canvas.Clear(Color);
    }

    [Fact]
    public void ReparentingKeepsTheLocalOrTheWorldPlace()
    {
        var from = stage.Add(new Node { Position = new(100, 0), Scale = new(2) });
        var to = stage.Add(new Node { Position = new(-50, 30), Rotation = 30 });
        var child = from.Add(new Node { Position = new(10, 10) });
        var place = child.WorldPosition;
        // The child stands at 100 + 2 * 10 = 120 and 2 * 10 = 20 in the world. To stay there under
        // a turned parent it needs a new local place, about (142, -94).
        to.Add(child, keepWorldPlace: true);
        Assert.True(Vector2.Distance(place, child.WorldPosition) < 0.001f);
        // Without the flag that new local place is kept, and the first parent doubles it, so the
        // child does not come back to where it began.
        from.Add(child);
        Assert.NotEqual(place, child.WorldPosition);
    }

    [Fact]
    public void DestroyedNodesLiveToTheEndOfTheFrameAndTakeTheirsWithThem()
    {
        var node = stage.Add(new Node());
        var log = new List<string>();
        node.Own(Disposable.Create(() => log.Add("owned")));
        node.Run(Steps());
        // A routine runs to its first wait within the call of Run, before any frame.
        Assert.Equal(["first"], log);
        node.Destroy();
        Assert.False(node.IsDestroyed);
        // The routine still gets its turn in this frame and logs "second". Only then is the node
        // destroyed, which ends the routine at its second wait, so its finally block runs, and
        // after that what the node owns is disposed.
        stage.Frames(1);
        Assert.True(node.IsDestroyed);
        Assert.Equal(["first", "second", "ended", "owned"], log);
        stage.Frames(3);
        Assert.Equal(4, log.Count);

        IEnumerable<Wait?> Steps()
        {
            try
            {
                log.Add("first");
                yield return Wait.Frame;
                log.Add("second");
                yield return Wait.Frame;
                log.Add("never");
            }
            finally { log.Add("ended"); }
        }
    }

    [Fact]
    public void StreamsKeepTheTimeOfTheStage()
    {
        var log = new List<string>();
        // Neither stream is given a clock, so both depend on the stage to drive the default time
        // and frames of R3. Two frames are far less than two seconds, so the timer must still be
        // silent at the first check.
        Observable.Timer(TimeSpan.FromSeconds(2)).Subscribe(_ => log.Add("timer"));
        Observable.NextFrame().Subscribe(_ => log.Add("frame"));
        stage.Frames(2);
        Assert.Equal(["frame"], log);
        stage.Seconds(2);
        Assert.Equal(["frame", "timer"], log);
    }

    [Fact]
    public void AnimationsAnswerInTheStepAndNothingWaitsForever()
    {
        var node = stage.Add(new Node());
        // The first state is the one that the animator starts in. Show has no next state and holds
        // its end, while Hide goes on to Wait by itself.
        node.Animator.State("Wait").State("Show", 0.5f, t => node.Alpha = t)
            .State("Hide", 0.5f, t => node.Alpha = 1 - t, next: "Wait").On("show", "Show");
        stage.Frames(1);
        node.Animator.Trigger("show");
        // A trigger is only noted here; the change comes with the next frame, which poses Show at
        // 0.
        Assert.Equal("Wait", node.Animator.Current());
        stage.Frames(1);
        Assert.Equal(("Show", 0f), (node.Animator.Current(), node.Alpha));
        stage.Seconds(1);
        Assert.True(node.Animator.Progress() >= 1);
        Assert.Equal(1, node.Alpha);
        node.Animator.Play("Hide");
        stage.Seconds(0.6);
        Assert.Equal("Wait", node.Animator.Current());
        // A state that was never declared is still entered and counts as ended at once, so that
        // code waiting for its end goes on.
        node.Animator.Play("Missing");
        stage.Frames(1);
        Assert.Equal(("Missing", 1f), (node.Animator.Current(), node.Animator.Progress()));
        // Switching a node off and on puts its animator back into the first state.
        node.Active = false;
        node.Active = true;
        Assert.Equal("Wait", node.Animator.Current());
    }

    [Fact]
    public void AnimationsWaitForTheirTurnAndCallOnTheWay()
    {
        var log = new List<string>();
        var node = stage.Add(new Node());
        // Layers run side by side, and one trigger may move both: "work" starts Work on layer 0
        // and Shine on layer 1. The trigger "done" counts only from Work, and with afterEnd it
        // waits until Work has played out.
        node.Animator.State("Wait").State("Work", 0.5f).State("Done", 0.5f).State("Spin", 0.5f, loops: true)
            .State("Idle", layer: 1).State("Shine", layer: 1)
            .On("done", "Done", from: "Work", afterEnd: true).On("work", "Work").On("work", "Shine", layer: 1).On("ON", "Spin")
            .At("Work", 0, () => log.Add("begun")).At("Work", 0.5f, () => log.Add("half"))
            .At("Done", 1, () => log.Add("done")).At("Spin", 0.5f, () => log.Add("turn"));
        node.Animator.Trigger("work");
        stage.Seconds(0.4);
        node.Animator.Trigger("done");
        stage.Frames(1);
        Assert.Equal(("Work", "Shine"), (node.Animator.Current(), node.Animator.Current(1)));
        // Work ends at about 0.5 s and Done at about 1 s, so 1.1 s in all have passed both. The
        // cue at 1 must be called although Done has no state after it.
        stage.Seconds(0.7);
        Assert.Equal("Done", node.Animator.Current());
        Assert.Equal(["begun", "half", "done"], log);

        log.Clear();
        // Starting at 0.9 passes over the cues at 0 and 0.5, so neither "begun" nor "half" is
        // logged.
        node.Animator.Play("Work", at: 0.9f);
        stage.Frames(1);
        node.Animator.Trigger("ON");
        // 1.1 s are 2.2 turns of 0.5 s. The cue in the middle comes at 0.25 s and 0.75 s; the
        // third would come at 1.25 s.
        stage.Seconds(1.1);
        Assert.Equal(["turn", "turn"], log);
    }

    /// <summary>A tap right after the start skips what was only asked for, and of its cues only what matters without being heard.</summary>
    [Fact]
    public void AFinishedAnimationWasAskedForAndSkipsItsSounds()
    {
        var log = new List<string>();
        var node = stage.Add(new Node());
        node.Animator.State("Wait").State("Show", 1, t => node.Alpha = t).On("show", "Show")
            .At("Show", 0.2f, () => log.Add("sound")).At("Show", 0.4f, () => log.Add("gift"), evenSkipped: true).At("Show", 0.6f, () => log.Add("sound"));
        node.Animator.Trigger("show");
        // The trigger has not been taken up by a frame yet. Finish has to apply it first, or it
        // would end Wait instead of Show.
        node.Animator.Finish();
        Assert.Equal(("Show", 1f, 1f), (node.Animator.Current(), node.Animator.Progress(), node.Alpha));
        stage.Frames(2);
        Assert.Equal(["gift"], log);

        var entries = node.Animator.Entries();
        node.Animator.Trigger("");
        stage.Frames(2);
        // The count of entries tells whether Show was begun anew, which its name alone would not
        // show.
        Assert.Equal(("Show", entries), (node.Animator.Current(), node.Animator.Entries()));
        node.Animator.Play("Show");
        // At 0.3 s the sound at 0.2 has been called in the usual way. Finish then skips the one at
        // 0.6 and still calls the gift at 0.4.
        stage.Seconds(0.3);
        node.Animator.Finish();
        stage.Frames(1);
        Assert.Equal(["gift", "sound", "gift"], log);
    }

    [Fact]
    public void WhatAppearsDuringAFrameIsPosedBeforeItIsDrawn()
    {
        var node = new Node();
        node.Animator.State("Show", 1, t => node.Alpha = t);
        // The routine adds the node in the middle of a frame. An alpha near 0 means that Show was
        // posed at its start later in that same frame.
        stage.Root.Run(Steps());
        stage.Frames(1);
        Assert.True(node.ActiveInTree && node.Alpha < 0.1f);

        IEnumerable<Wait?> Steps()
        {
            yield return Wait.Frame;
            stage.Add(node);
        }
    }

    [Fact]
    public void TouchesGoToThePressedNodeInTheirOrder()
    {
        var log = new List<string>();
        // The list hears only drags and the row only presses, so one finger can serve both: the
        // row keeps its press while the list is dragged.
        var list = Listening("list", new Node { Size = new(400, 400) }, TouchKind.DragBegin, TouchKind.Drag, TouchKind.DragEnd);
        var row = list.Add(Listening("row", new Node { Size = new(100, 100) }, TouchKind.Press, TouchKind.Release, TouchKind.Click));
        stage.Add(list);
        stage.Tap(row);
        Assert.Equal(["row Press", "row Release", "row Click"], log);

        log.Clear();
        stage.Press(Vector2.Zero);
        stage.Frames(1);
        // All moves of one frame come as a single Drag: these twenty give one, after the
        // DragBegin, and the way to 300 and back gives the other.
        for (var x = 1; x <= 20; x++) stage.Move(new(x, 0));
        stage.Frames(1);
        stage.Move(new(300, 0));
        // The row reaches from -50 to 50. A release at 30 is a click although the finger had been
        // far outside in between.
        stage.Release(new(30, 0));
        stage.Frames(1);
        Assert.Equal(["row Press", "list DragBegin", "list Drag", "list Drag", "row Release", "row Click", "list DragEnd"], log);

        log.Clear();
        // A list that is not interactive silences its children too. A row that is not touchable
        // lets the tap through to the list, which listens for no press.
        list.Interactive = false;
        stage.Tap(row);
        list.Interactive = true;
        row.Touchable = false;
        stage.Tap(row);
        Assert.Empty(log);

        Node Listening(string name, Node node, params TouchKind[] kinds)
        {
            foreach (var kind in kinds) node.On(kind, _ => log.Add($"{name} {kind}"));
            return node;
        }
    }

    [Fact]
    public void KeysActAsFingersOnTheirPads()
    {
        var log = new List<string>();
        // Two keys are held at once here, and each is a finger of its own.
        stage.Stage.Touches.MultiTouch = true;
        foreach (var x in new[] { -200, 200 })
        {
            var lane = stage.Add(new Node { Position = new(x, 0), Size = new(100, 100) });
            lane.On(TouchKind.Press, _ => log.Add($"press {x}"))
                .On(TouchKind.Drag, touch => log.Add($"flick {x} {touch.Delta.Y}")).On(TouchKind.Release, _ => log.Add($"release {x}"));
            stage.Stage.Touches.MapPad(x < 0 ? "S" : "L", () => lane.WorldPosition);
        }
        // The flick moves every finger that a key holds down, by a distance that depends on its
        // pad.
        stage.Stage.Touches.MapFlick("Up", static pad => new(0, pad == "S" ? 20 : 30));
        foreach (var (key, down) in new[] { ("S", true), ("L", true), ("Up", true), ("S", false), ("L", false) }) stage.Stage.Keys.Push(key, down, 0);
        stage.Frames(1);
        // All five keys fall into one frame, yet none is lost: each finger is flicked before its
        // own release, since "Up" was pushed before either key was let go.
        Assert.Equal(["press -200", "press 200", "flick -200 20", "release -200", "flick 200 30", "release 200"], log);
    }

    [Fact]
    public void AHeldKeyIsLiftedWithItsPad()
    {
        var (pad, button, log) = (stage.Add(new Node { Size = new(100, 100) }), stage.Add(new Node { X = 300, Size = new(100, 100) }), "");
        pad.On(TouchKind.Release, _ => log += "released ");
        button.On(TouchKind.Click, _ => log += "clicked ");
        stage.Stage.Touches.MapPad("S", () => pad.WorldPosition);
        stage.Stage.Keys.Push("S", true, 0);
        stage.Frames(1);
        // The key is still down. Without its pad the finger has to be released, and the button
        // must then answer to the tap as usual.
        stage.Stage.Touches.ClearPads();
        stage.Tap(button);
        Assert.Equal("released clicked ", log);
    }

    /// <summary>Neither from a dialog's button nor from the arrows.</summary>
    [Fact]
    public void AHeldKeyKeepsNothingElseAway()
    {
        var (pad, button, log) = (stage.Add(new Node { Size = new(100, 100) }), stage.Add(new Node { X = 300, Size = new(100, 100) }), "");
        button.On(TouchKind.Click, _ => log += "clicked ");
        stage.Stage.Keys.Pressed += key => log += $"{key} ";
        // A pad without a place takes no finger, and the one it held must not block the button.
        stage.Stage.Touches.MapPad("S", () => pad.Active ? pad.WorldPosition : null);
        stage.Stage.Touches.MapFlick("Up", static _ => new(0, 20));
        foreach (var (key, down) in new[] { ("Up", true), ("S", true), ("Up", false) }) stage.Stage.Keys.Push(key, down, 0);
        stage.Frames(1);
        pad.Active = false;
        stage.Tap(button);
        stage.Stage.Keys.Push("Up", true, 0);
        stage.Frames(1);
        // "Up" is an ordinary key both times, as no pad is held: first S is not down yet, later
        // its pad is gone. S itself is taken by the pad and never reported.
        Assert.Equal("Up clicked Up ", log);
    }

    [Fact]
    public void NoFingerStaysWhenTheWindowIsLeftInTheFrameOfItsPress()
    {
        var node = stage.Add(new Node { Size = new(100, 100) });
        var clicks = 0;
        node.On(TouchKind.Click, _ => clicks++);
        stage.Press(Vector2.Zero, finger: 1);
        // The press is still waiting for its frame, so it must be dropped or ended as well.
        stage.Stage.Touches.ReleaseAll(0);
        stage.Frames(1);
        // Whether the broken press made a click does not matter, only that the next tap makes
        // exactly one.
        clicks = 0;
        stage.Tap(node);
        Assert.Equal(1, clicks);
    }
}
