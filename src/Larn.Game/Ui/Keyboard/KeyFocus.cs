using System.Numerics;
using Larn.Game.Core;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Input;
using Larn.Platform.Views;
using R3;
using SkiaSharp;

namespace Larn.Game.Ui.Keyboard;

/// <summary>
/// Lets the keys reach all that a finger can: the arrows and Tab lead a ring from control to control, Return and Space
/// press the one that it is on.
/// </summary>
public sealed class KeyFocus : Node
{
    private const int Finger = 2000, FramesBetweenLooks = 6;

    private readonly Painted ring = new() { Active = false, Touchable = false };
    private readonly KeyStart start;
    private readonly KeyMoves moves;
    private SceneBase? scene;
    private Node? current, ringed;
    private string? pressing;
    private Vector2 pressedAt;
    private bool isInUse;
    private int framesToLook;

    public KeyFocus()
    {
        var reach = new Reach();
        (start, moves) = (new(reach), new(reach));
        this.Fill();
        Touchable = false;
        Add(ring);
        Stage.Keys.Pressed += Press;
        Stage.Touches.AnyPress += Forget;
        Own(Disposable.Create(() =>
        {
            Stage.Keys.Pressed -= Press;
            Stage.Touches.AnyPress -= Forget;
        }));
    }

    /// <summary>The middle of a screen needs no ring to be seen.</summary>
    private bool IsOnMain => current is IKeyControl { IsMain: true };

    /// <summary>A key that finds no ring only shows it: nobody presses what they don't see.</summary>
    private void Press(string key)
    {
        var isPress = key is "Return" or "Space" or "Keypad Enter";
        if (pressing != null || !isPress && key is not ("Left" or "Right" or "Up" or "Down" or "Tab")) return;
        isInUse = true;
        var wasSeen = current != null && Reach.IsSeen(current);
        if (!wasSeen) Choose(start.Find());
        if (current == null || !wasSeen && !IsOnMain) return;
        if (current is IKeyControl control && control.TakeKey(isPress ? "Return" : key)) return;
        if (isPress) PressCurrent(key);
        else if (moves.From(current, key, Stage.Keys.IsHeld("Shift")) is { } next) Choose(next);
    }

    private void PressCurrent(string key)
    {
        (pressing, pressedAt) = (key, Box.Of(current!).Middle);
        Stage.Touches.Press(Finger, pressedAt, Stage.Time.Exact);
    }

    /// <summary>A text field that the press began to edit keeps the keys' events for itself.</summary>
    private void ReleaseWithKey()
    {
        if (pressing == null || Stage.Keys.IsHeld(pressing)) return;
        pressing = null;
        Stage.Touches.Release(Finger, pressedAt, Stage.Time.Exact);
    }

    private void Choose(Node? next)
    {
        current = next;
        if (next == null) return;
        KeyMoves.Reveal(next);
        // The middle of a screen is no place: what appears when it is done is where the keys begin anew.
        if (!IsOnMain) start.Remember(next);
    }

    /// <summary>Whoever uses a finger needs no ring. The lanes' keys leave whatever it was on, too, but want it on what comes after.</summary>
    private void Forget(Touch touch)
    {
        isInUse = touch.IsKey;
        if (touch.Finger == Finger || touch.IsKey && IsOnMain) return;
        current = null;
        start.Forget();
    }

    protected override void LateUpdate()
    {
        if (current is { IsDestroyed: true }) current = null;
        if (scene != Scenes.CurrentScene)
        {
            (scene, current) = (Scenes.CurrentScene, null);
            start.Forget();
        }
        ReleaseWithKey();
        var isSeen = current != null && Reach.IsSeen(current);
        ring.Active = isSeen && !IsOnMain && Stage.TextInput.Target == null;
        if (isSeen || !isInUse || pressing != null || Scenes.IsChanging) framesToLook = FramesBetweenLooks;
        else if (--framesToLook <= 0)
        {
            framesToLook = FramesBetweenLooks;
            Choose(start.Find());
        }
        if (ring.Active) Surround(current!.Parent as Field ?? current);
    }

    private void Surround(Node control)
    {
        var box = Box.Of(control);
        ring.Position = box.Middle;
        if (ringed == control && ring.Size == box.Half * 2) return;
        (ringed, ring.Size, ring.Look) = (control, box.Half * 2, new RingShape(control is Button, LabelsOn(control, box)));
    }

    /// <summary>From the upper left of the control.</summary>
    private static SKRect[] LabelsOn(Node control, Box box)
    {
        var labels = control.Parent!.All<Painted>().Where(static part => part.Look is RimmedPill).Select(Box.Of);
        return [.. labels.Where(label => Vector2.Max(label.GapTo(box), default) == default).Select(Place)];

        SKRect Place(Box label)
        {
            var (away, inset) = (label.Middle - box.Middle, box.Half - label.Half);
            return SKRect.Create(inset.X + away.X, inset.Y - away.Y, 2 * label.Half.X, 2 * label.Half.Y);
        }
    }
}
