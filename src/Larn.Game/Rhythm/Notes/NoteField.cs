/*
 * Paints one picture for each kind of note up front, then draws every frame from the board's
 * visible notes and its time. Chord lines come first and lie under the notes; the notes follow
 * from the farthest to the nearest, so that the nearest ends on top. Judged notes are left out of
 * both passes.
 */
using System.Numerics;
using Larn.Platform;
using Larn.Platform.Animation;
using Larn.Platform.Drawing;
using SkiaSharp;

namespace Larn.Game.Rhythm.Notes;

/// <summary>Draws the notes on their way, the nearest in front, and the lines that join chords.</summary>
public sealed class NoteField : Node
{
    /// <summary>
    /// From a note's centre at scale 1. The disc's radius is 70, so the line ends 15 units under
    /// its edge and no gap shows.
    /// </summary>
    private const float LineGap = 55;

    /// <summary>Notes come out of the dark, so that the eye goes to the next ones first; at this scale they are in full light.</summary>
    private const float LitScale = 0.45f, DarkAlpha = 0.5f;

    private readonly NoteBoard board;
    private readonly Picture[] pictures;
    private readonly SKPaint glow = new() { IsAntialias = true, IsStroke = true, StrokeCap = SKStrokeCap.Round };

    public NoteField(NoteBoard board, NoteDesign design)
    {
        this.board = board;
        Touchable = false;
        // GetValues sorts by value and DrawNote uses the kind as an index, so the kinds must run
        // from 0 without gaps.
        var kinds = Enum.GetValues<ENoteGimmickType>();
        var sheet = Own(new SpriteSheet(2, [.. kinds.Select(kind =>
            (kind.ToString(), new Vector2(NoteShape.PictureSize), (Painting)new NoteShape(kind, design)))]));
        pictures = [.. sheet.Atlas.SpriteList];
        Own(glow);
    }

    protected override void Draw(Painter painter)
    {
        var notes = board.Visible;
        foreach (var note in notes)
            if (note.ChordWith is { } other && !board.IsJudged(note) && !board.IsJudged(other)) DrawLine(painter, note, other);
        for (var i = notes.Length - 1; i >= 0; i--)
            if (!board.IsJudged(notes[i])) DrawNote(painter, notes[i]);
    }

    private void DrawNote(Painter painter, Note note)
    {
        var (place, scale, alpha) = note.At(board.Time);
        var half = NoteShape.PictureSize * scale / 2;
        var picture = pictures[(int)note.Kind];
        var light = SKColors.White.WithAlpha((byte)(255 * alpha * LightAt(scale)));
        if (alpha > 0) painter.Image(picture.Image, picture.Part, new(place.X - half, -place.Y - half, place.X + half, -place.Y + half), light);
    }

    private static float LightAt(float scale) => Ease.Mix(DarkAlpha, 1, Ease.Part(scale, PlayRules.NoteDefaultScale, LitScale));

    private void DrawLine(Painter painter, Note a, Note b)
    {
        var (from, fromScale, fromAlpha) = a.At(board.Time);
        var (to, toScale, toAlpha) = b.At(board.Time);
        // The two places must differ, since normalizing a zero vector gives NaN.
        var way = Vector2.Normalize(to - from);
        (from, to) = (from + way * LineGap * fromScale, to - way * LineGap * toScale);
        var scale = (fromScale + toScale) / 2;
        // The lines go straight to the canvas, so the painter's own alpha has to be multiplied in
        // here.
        var alpha = Math.Min(fromAlpha, toAlpha) * LightAt(scale) * painter.Alpha;
        // The wide, faint stroke goes first, so that the narrow white one lies on it as a core.
        Stroke(16, 0.4f, new SKColor(0xFFFF9AC4));
        Stroke(5, 1, SKColors.White);

        void Stroke(float width, float strength, SKColor color)
        {
            (glow.StrokeWidth, glow.Color) = (width * scale, color.WithAlpha((byte)(255 * strength * alpha)));
            painter.Canvas.DrawLine(from.X, -from.Y, to.X, -to.Y, glow);
        }
    }
}
