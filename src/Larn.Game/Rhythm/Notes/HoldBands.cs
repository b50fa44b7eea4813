/*
 * Draws a ribbon for each hold that has set out, from its start to the next note of the lane. The
 * constructor weaves the ribbon's picture once; Update moves the pattern on and counts how long
 * each lane has been held, and Draw combines these with the board's time. Whether a hold is held
 * is read from its lane.
 */
using Larn.Game.Ui;
using Larn.Platform;
using Larn.Platform.Animation;
using Larn.Platform.Drawing;
using SkiaSharp;

namespace Larn.Game.Rhythm.Notes;

/// <summary>The band from the start of each hold to its end; a held one runs out of the target, slim and bright.</summary>
public sealed class HoldBands : Node
{
    private const float HalfWidth = 52, HeldWidth = 0.6f, NarrowingSeconds = 0.25f;
    private const float FreeAlpha = 0.85f, HeldAlpha = 1, FreeSpeed = 1, HeldSpeed = 2.5f;

    private readonly NoteBoard board;
    private readonly LanePlaces positions;
    private readonly float noteScale;
    private readonly Ribbon ribbon;
    private readonly float[] heldSeconds;
    private float freeShift, heldShift;

    public HoldBands(NoteBoard board, LanePlaces positions, PlayOptions option)
    {
        (this.board, this.positions, noteScale) = (board, positions, option.NoteScale);
        heldSeconds = new float[board.Lanes.Length];
        using var cloth = Weave(NoteDesign.Get(option.NoteDesignType).Hold);
        ribbon = Own(new Ribbon(cloth, 2));
        Touchable = false;
    }

    protected override void Update()
    {
        freeShift = (freeShift + FreeSpeed * Stage.FrameSeconds) % 1;
        heldShift = (heldShift + HeldSpeed * Stage.FrameSeconds) % 1;
        // Back to 0 while nothing is held, so that the next hold starts at full width.
        foreach (var lane in board.Lanes) heldSeconds[lane.Index] = lane.Held == null ? 0 : heldSeconds[lane.Index] + Stage.FrameSeconds;
    }

    protected override void Draw(Painter painter)
    {
        foreach (var lane in board.Lanes)
        {
            if (lane.Held is { } held) Draw(painter, lane, held, true);
            // The held note lies before the target, so it isn't drawn twice. Stopping at the first
            // note that hasn't set out needs the lane's notes in order of time.
            for (var i = lane.Target?.Id ?? lane.Notes.Length; i < lane.Notes.Length && lane.Notes[i].StartSec <= board.Time; i++)
                if (lane.Notes[i].Kind == ENoteGimmickType.Hold) Draw(painter, lane, lane.Notes[i], false);
        }
    }

    private void Draw(Painter painter, NoteLane lane, Note start, bool isHeld)
    {
        // A held band starts at the target itself, for the start note's own motion would carry it
        // on past the target.
        var (near, nearScale, alpha) = isHeld ? (positions.GetUnitPosition(lane.Index), noteScale, 1f) : start.At(board.Time);
        // A hold needs a note after it in its lane, or this index is out of range.
        var (far, farScale, _) = lane.Notes[start.Id + 1].At(board.Time);
        // HeldWidth is a share, not a width: within 0.25 seconds 52 becomes 52 * 0.6 = 31.2.
        var width = HalfWidth * (isHeld ? Ease.Mix(1, HeldWidth, Ease.OutCubic(Math.Min(1, heldSeconds[lane.Index] / NarrowingSeconds))) : 1);
        ribbon.Draw(painter, near with { Y = -near.Y }, width * nearScale, far with { Y = -far.Y }, width * farScale,
            width, isHeld ? heldShift : freeShift, isHeld ? HeldAlpha : FreeAlpha * alpha);
    }

    /// <summary>Bright edges, a lighter core, and chevrons that run towards the player.</summary>
    private static SKImage Weave(SKColor color)
    {
        const int Length = 128, Width = 128;
        using var surface = SKSurface.Create(new SKImageInfo(Length, Width));
        var canvas = surface.Canvas;
        canvas.Clear(color.Fade(0.8f));
        using var paint = new SKPaint { IsAntialias = true, Color = Skin.Rgb(0xFFE38A).Fade(0.45f) };
        canvas.DrawRect(0, 14, Length, Width - 28, paint);
        using var outline = new SKPathBuilder();
        outline.AddPoly([new(20, 64), new(60, 24), new(84, 24), new(44, 64), new(84, 104), new(60, 104)]);
        using var chevron = outline.Detach();
        paint.Color = Skin.White.Fade(0.45f);
        canvas.DrawPath(chevron, paint);
        paint.Color = Skin.Rgb(0xFFF0B8);
        foreach (var y in (int[])[2, Width - 8]) canvas.DrawRect(0, y, Length, 6, paint);
        // The image outlives the surface, which is disposed here; the caller has to dispose the
        // image.
        return surface.Snapshot();
    }
}
