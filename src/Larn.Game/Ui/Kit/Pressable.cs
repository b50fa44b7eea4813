using System.Numerics;
using Larn.Game.Core.Audio;
using Larn.Platform;
using Larn.Platform.Input;
using SkiaSharp;

namespace Larn.Game.Ui.Kit;

/// <summary>Gives way under the finger: a little smaller and darker, until the finger lifts or begins to scroll what lies around.</summary>
public abstract class Pressable : Node
{
    private const float HoldSeconds = 1;

    private Touch? finger;
    private Node? pressed;
    private float depth, seconds, shrink = 1;
    private bool hasTap;

    protected Pressable()
    {
        On(TouchKind.Press, touch =>
        {
            (finger, pressed) = (touch, touch.Pressed);
            seconds = 0;
        });
        base.On(TouchKind.Click, _ => Answer());
    }

    /// <summary>None where what the tap does is heard itself.</summary>
    public SoundManager.ESeTable? Sound { get; init; } = SoundManager.ESeTable.se_menu_button_ok01;

    /// <summary>What a tap does.</summary>
    public Action Clicked
    {
        init => On(TouchKind.Click, _ => value());
    }

    /// <summary>The finger stayed for a second; no tap comes of it then.</summary>
    public event Action? Held;

    /// <summary>A tap does something here. Where it doesn't, a key does at once what a finger does by staying.</summary>
    public virtual bool TakesTaps => hasTap;

    /// <summary>There is something here for keys to press.</summary>
    public bool IsOfUse => TakesTaps || Held != null;

    public sealed override Node On(TouchKind kind, Action<Touch> handler)
    {
        hasTap |= kind == TouchKind.Click;
        return base.On(kind, handler);
    }

    /// <summary>From 0 to 1; the colour darkens pictures when it tints them.</summary>
    protected virtual void ShowPress(float depth, SKColor shade) => Scale = new(shrink = 1 - (1 - Skin.PressedScale) * depth);

    /// <summary>The button at rest is what counts: its edge must not slip away from under the finger.</summary>
    public sealed override bool Contains(Vector2 local) => ContainsAtRest(local * shrink);

    protected virtual bool ContainsAtRest(Vector2 local) => base.Contains(local);

    protected override void Update()
    {
        if (finger != null && !(finger.IsDown && finger.Pressed == pressed && !finger.IsTaken)) finger = null;
        WaitForHold();
        var wanted = finger == null ? 0 : 1;
        if (depth == wanted) return;
        var step = Stage.FrameSeconds / Skin.PressSeconds;
        depth = wanted > depth ? Math.Min(1, depth + step) : Math.Max(0, depth - step);
        ShowPress(depth, Skin.White.Mix(Skin.Ink, 0.12f * depth));
    }

    private void Answer()
    {
        if (Sound is { } sound) Sounds.PlaySe(sound);
    }

    private void WaitForHold()
    {
        if (finger == null || Held == null) return;
        if ((seconds += Stage.FrameSeconds) < HoldSeconds && (TakesTaps || !finger.IsKey)) return;
        if (!finger.IsDragging && IsInteractive)
        {
            finger.Take();
            Answer();
            Held();
        }
        finger = null;
    }

    protected override void OnDisabled()
    {
        (finger, depth) = (null, 0);
        ShowPress(0, Skin.White);
    }
}
