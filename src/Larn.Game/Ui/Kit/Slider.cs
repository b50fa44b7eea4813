/*
 * Turns touches and keys into a number and shows it as a filled track with a knob. Fingers, keys
 * and code all go through the Value setter, which rounds, clamps and raises Changed. LateUpdate
 * then places fill and knob from the value, so a change needs no redraw of its own.
 */
using Larn.Game.Ui.Keyboard;
using Larn.Platform;
using Larn.Platform.Input;
using Larn.Platform.Views;

namespace Larn.Game.Ui.Kit;

/// <summary>A value between two ends, moved by a finger anywhere on the track.</summary>
public sealed class Slider : Node, IKeyControl
{
    private const float KnobSize = 36;

    private readonly Progress track;
    private readonly Painted knob;
    private float value, most = 1;

    public Slider(float most = 1, bool isWhole = false)
    {
        this.most = most;
        IsWhole = isWhole;
        Height = KnobSize;
        track = Add(new Progress(height: 12));
        track.Fill(0, 12, 0, 12);
        knob = Add(new Painted(new KnobShape(Skin.Rose)) { Anchor = Anchors.Left, Size = new(KnobSize, KnobSize), Touchable = false });
        On(TouchKind.Press, Follow).On(TouchKind.Drag, Follow);
    }

    public bool IsWhole { get; }

    public float Most
    {
        get => most;
        set
        {
            most = value;
            // Puts the value through its own setter again, so that a lower most pulls it down and
            // listeners hear of it.
            Value = this.value;
        }
    }

    /// <summary>From 0 to the most. Tells of every change, also of one made by code.</summary>
    public float Value
    {
        get => value;
        set
        {
            // The inner Max keeps a negative most from making Clamp throw.
            var next = Math.Clamp(IsWhole ? MathF.Round(value) : value, 0, Math.Max(0, most));
            if (next == this.value) return;
            this.value = next;
            Changed?.Invoke(next);
        }
    }

    public event Action<float>? Changed;

    public bool TakeKey(string key)
    {
        // Return counts as taken but changes nothing; keys other than these three are reported as
        // not taken.
        if (key is not ("Left" or "Right")) return key == "Return";
        Value += (key == "Left" ? -1 : 1) * (IsWhole ? 1 : most / 20);
        return true;
    }

    /// <summary>
    /// The position counts from the pivot: at width 200 and pivot 0.5, an X of 50 gives 0.25 + 0.5,
    /// three quarters of the most. Beyond the ends the setter clamps.
    /// </summary>
    private void Follow(Touch touch) => Value = (FromWorld(touch.Position).X / Math.Max(1, Width) + Pivot.X) * most;

    protected override void LateUpdate()
    {
        track.Amount = most > 0 ? value / most : 0;
        knob.X = track.Amount * Width;
    }
}
