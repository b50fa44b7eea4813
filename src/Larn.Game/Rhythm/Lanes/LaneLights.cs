/*
 * Gives each lane of the board a strip of light that is built once and then changes only in
 * opacity. Touch fills the lane's entry in left, and Update turns that entry and the lane's held
 * note into opacity before it lets the entry run down. LightOf works out the strip in stage
 * coordinates, and FloorLight paints it in coordinates of its own.
 */
using System.Numerics;
using Larn.Game.Rhythm.Notes;
using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using SkiaSharp;

namespace Larn.Game.Rhythm.Lanes;

/// <summary>The floor of a lane lights up when it is touched, and stays lit while a hold is held.</summary>
public sealed class LaneLights : Node
{
    private const float Seconds = 0.25f, HeldStrength = 0.6f;

    private readonly NoteBoard board;
    private readonly Painted[] lights;
    /// <summary>
    /// What remains of each flash, from 1 at the touch to 0 after 0.25 s; it shares its index with
    /// lights and board.Lanes.
    /// </summary>
    private readonly float[] left;

    public LaneLights(NoteBoard board, LanePlaces positions)
    {
        this.board = board;
        Size = new(Stage.Width, Stage.Height);
        Touchable = false;
        lights = [.. board.Lanes.Select(lane => lane.Index).Select(lane => Add(LightOf(
            positions.GetNoteCreatePosition(lane), positions.GetUnitPosition(lane), positions.Interval / 2)))];
        left = new float[lights.Length];
    }

    public void Touch(int lane) => left[lane] = 1;

    protected override void Update()
    {
        for (var i = 0; i < lights.Length; i++)
        {
            // Squaring makes the flash drop quickly at first: 0.5 left gives 0.25. The stronger
            // light wins, so a held lane sinks from 1 to 0.6 and stays there.
            lights[i].Alpha = Math.Max(left[i] * left[i], board.Lanes[i].Held == null ? 0 : HeldStrength);
            left[i] = Math.Max(0, left[i] - Stage.FrameSeconds / Seconds);
        }
    }

    /// <summary>The near half of the lane, as far as it can be seen.</summary>
    private static Painted LightOf(Vector2 horizon, Vector2 target, float halfWidth)
    {
        var far = Vector2.Lerp(horizon, target, 0.4f);
        // Reach is how far the lane runs on past the target to the stage's bottom, as a share of
        // the way from horizon to target. With heights 300, -200 and -360 it is 160 / 500 = 0.32.
        // The horizon must not be level with the target.
        var (bottom, reach) = (-Stage.Height / 2, (target.Y + Stage.Height / 2) / (horizon.Y - target.Y));
        var near = new Vector2(float.Lerp(target.X, horizon.X, -reach), bottom);
        var (left, right) = (Math.Min(far.X, near.X) - halfWidth * 1.3f, Math.Max(far.X, near.X) + halfWidth * 1.3f);
        var size = new Vector2(right - left, far.Y - bottom);
        return new Painted(new FloorLight(far.X - left, near.X - left, halfWidth * 0.35f, halfWidth * 0.85f))
        {
            Size = size,
            Position = new((left + right) / 2, (far.Y + bottom) / 2),
            Alpha = 0,
            Touchable = false,
        };
    }

    private sealed record FloorLight(float Far, float Near, float FarWidth, float NearWidth) : Painting
    {
        public override float Bleed => 0;

        public override void Paint(SKCanvas canvas, SKRect area)
        {
            var color = Skin.Rgb(0xFFA8D8);
            // Strongest at 70% of the way down, and gone at the far end.
            var light = Brush.Along(new(0, area.Top), new(0, area.Bottom), [color.Fade(0), color.Fade(0.5f), color.Fade(0.15f)], [0, 0.7f, 1]);
            light.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, NearWidth * 0.14f);
            canvas.Area(light,
                new(Far - FarWidth, area.Top), new(Far + FarWidth, area.Top), new(Near + NearWidth, area.Bottom), new(Near - NearWidth, area.Bottom));
        }
    }
}
