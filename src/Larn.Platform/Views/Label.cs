using System.Numerics;
using Larn.Platform.Drawing;
using SkiaSharp;

namespace Larn.Platform.Views;

/// <summary>
/// A text in its rectangle, centred upright. Without a width it runs on from the pivot; with one it shrinks to fit. When it wraps it
/// breaks into lines, and shrinks only if they are too many for its height. Marks in the text count only when
/// <see cref="IsMarked"/> says so.
/// </summary>
public class Label : Node
{
    private const float Smallest = 0.5f;

    private readonly List<(SKTextBlob Blob, float X, float Y, SKColor? Color)> drawn = [];
    private string text = "";
    private TextStyle style = new(22, SKColors.Black);
    private SKPaint? fill, outline;
    private Vector2 laidOutIn;
    private bool isStale = true;
    private int visible = int.MaxValue;
    private Vector2 extent;

    public Label()
    {
        Touchable = false;
    }

    public Label(string text, TextStyle style) : this()
    {
        (this.text, this.style) = (text, style);
    }

    public virtual string Text
    {
        get => text;
        set => Change(ref text, value ?? "");
    }

    public TextStyle Style
    {
        get => style;
        set => Change(ref style, value);
    }

    public TextAlign Align { get; init; } = TextAlign.Left;

    /// <summary>Set the lines from the top instead of centring them.</summary>
    public bool FromTop { get; init; }
    public bool Wraps { get; init; }
    public bool IsMarked { get; init; }

    /// <summary>Cuts off what does not fit, in place of shrinking it.</summary>
    public bool HasEllipsis { get; init; }

    /// <summary>Distance of the lines, in sizes of the letters.</summary>
    public float Pitch { get; init; } = 1.5f;

    /// <summary>Shows the text's first UTF-16 units only; half a pair is never drawn.</summary>
    public int VisibleCharacters
    {
        get => visible;
        set => Change(ref visible, value);
    }

    /// <summary>Room that the text takes in its width, however high the label is.</summary>
    public Vector2 TextSize
    {
        get
        {
            LayOut();
            return extent;
        }
    }

    /// <summary>As last drawn.</summary>
    internal float LetterSize { get; private set; }

    private void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        isStale = true;
        NotifyParent();
    }

    protected internal override Vector2 Measure(Vector2 room)
    {
        var width = WantedSize.Or(room).X;
        var (_, lines, widest) = Break(text, float.IsFinite(width) ? width : 0);
        var takesAll = float.IsFinite(width) && (Align != TextAlign.Left || lines.Count > 1);
        return WantedSize.Or(new(takesAll ? width : MathF.Min(width, MathF.Ceiling(widest)), lines.Count * style.Size * Pitch));
    }

    private (Markup Markup, List<TextLine> Lines, float Widest) Break(string shown, float width)
    {
        var markup = IsMarked ? Markup.Parse(shown) : Markup.Plain(shown);
        var lines = TextLayout.Lines(markup, style, Wraps ? width : 0, Stage.Fonts, byPhrases: Align == TextAlign.Centre);
        return (markup, lines, lines.Max(static line => line.Width));
    }

    /// <summary>As much as the box holds, with three dots for the rest.</summary>
    private string Cut(Vector2 box)
    {
        var fitting = box.X > 0 ? TextLayout.Fitting(text, style, Wraps ? box : box with { Y = 0 }, Pitch, Stage.Fonts) : text.Length;
        if (fitting >= text.Length) return text;
        var kept = Math.Max(0, fitting - 3);
        return text[..(kept > 0 && char.IsHighSurrogate(text[kept - 1]) ? kept - 1 : kept)] + "...";
    }

    private void LayOut()
    {
        var box = Size;
        if (!isStale && box == laidOutIn) return;
        Forget();
        (isStale, laidOutIn) = (false, box);
        var shown = HasEllipsis ? Cut(box) : text;
        var (markup, lines, width) = Break(shown, box.X);
        var shrink = !Wraps && box.X > 0 && width > box.X ? box.X / width : 1;
        extent = new(width * shrink, lines.Count * style.Size * Pitch * shrink);
        while (Wraps && shrink > Smallest && box.Y > 0 && ((lines.Count - 1) * Pitch + 1) * style.Size * shrink > box.Y)
        {
            shrink -= 0.05f;
            (markup, lines, _) = Break(shown, box.X / shrink);
        }
        LetterSize = style.Size * shrink;
        var pitch = LetterSize * Pitch;
        var middle = FromTop ? pitch / 2 : box.Y / 2 - (lines.Count - 1) * pitch / 2;
        for (var i = 0; i < lines.Count; i++)
        {
            var room = box.X - lines[i].Width * shrink;
            var left = Align switch { TextAlign.Left => 0, TextAlign.Centre => room / 2, _ => room };
            foreach (var run in lines[i].Runs) Add(markup.Text, run, left, middle + i * pitch, shrink);
        }
    }

    private void Add(string plain, TextRun run, float left, float middle, float shrink)
    {
        var length = Math.Min(run.Length, visible - run.Start);
        if (length > 0 && char.IsHighSurrogate(plain[run.Start + length - 1])) length--;
        if (length <= 0) return;
        using var font = Stage.Fonts.Make(run.Size * shrink, run.Bold);
        if (SKTextBlob.Create(plain.AsSpan(run.Start, length), font) is { } blob)
            drawn.Add((blob, left + run.X * shrink, middle + run.Size * shrink * 0.365f, run.Color));
    }

    protected override void Draw(Painter painter)
    {
        LayOut();
        if (drawn.Count == 0) return;
        var canvas = painter.Canvas;
        if (style.Shadow.Alpha > 0)
            foreach (var (blob, x, y, _) in drawn) canvas.DrawText(blob, x, y + style.ShadowDrop, painter.Tinted(style.Shadow));
        if (style.OutlineWidth > 0)
        {
            outline ??= new SKPaint { IsAntialias = true, IsStroke = true, StrokeWidth = style.OutlineWidth * 2, StrokeJoin = SKStrokeJoin.Round };
            outline.Color = style.Outline.WithAlpha((byte)(style.Outline.Alpha * painter.Alpha));
            foreach (var (blob, x, y, _) in drawn) canvas.DrawText(blob, x, y, outline);
        }
        foreach (var (blob, x, y, color) in drawn)
        {
            if (style.Foot is not { } foot || color != null)
            {
                canvas.DrawText(blob, x, y, painter.Tinted(color ?? style.Color));
                continue;
            }
            // The colours run anew in each line.
            canvas.Save();
            canvas.Translate(0, y);
            canvas.DrawText(blob, x, 0, Graded(foot, painter.Alpha));
            canvas.Restore();
        }
    }

    private SKPaint Graded(SKColor foot, float alpha)
    {
        fill ??= new SKPaint
        {
            IsAntialias = true,
            Shader = SKShader.CreateLinearGradient(new(0, -style.Size * 0.8f), new(0, 0), [style.Color, foot], SKShaderTileMode.Clamp),
        };
        fill.Color = SKColors.Black.WithAlpha((byte)(255 * alpha));
        return fill;
    }

    private void Forget()
    {
        foreach (var line in drawn) line.Blob.Dispose();
        drawn.Clear();
        fill?.Dispose();
        outline?.Dispose();
        fill = outline = null;
    }

    protected override void OnDestroyed() => Forget();
}
