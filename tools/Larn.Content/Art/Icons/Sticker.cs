using SkiaSharp;

namespace Larn.Content.Art.Icons;

/// <summary>A small thing on a transparent ground, rimmed in white like a sticker. It is drawn around the origin, about 100 units across.</summary>
public static class Sticker
{
    public const int Size = 128;

    public static SKImage Cut(Action<Pen> draw, int size = Size) => Studio.Render(size, size, canvas =>
    {
        canvas.Scale(size / (float)Size);
        var width = 4 * size / (float)Size;
        var fit = Fit(draw, width);
        using var rim = SKImageFilter.CreateColorFilter(SKColorFilter.CreateBlendMode(Palette.White, SKBlendMode.SrcIn),
            SKImageFilter.CreateDilate(width, width));
        using var shadow = SKImageFilter.CreateDropShadow(0, 3, 3, 3, Palette.Ink.Fade(0.35f), rim);
        using var below = new SKPaint { ImageFilter = shadow };
        canvas.SaveLayer(below);
        Draw();
        canvas.Restore();
        Draw();

        void Draw()
        {
            canvas.Save();
            canvas.Translate(Size / 2f, Size / 2f);
            canvas.Concat(fit);
            draw(new Pen(canvas));
            canvas.Restore();
        }
    });

    /// <summary>Makes a thing smaller, or moves it, whose rim and shadow would touch an edge.</summary>
    private static SKMatrix Fit(Action<Pen> draw, float rim)
    {
        var thing = new Contour(canvas => draw(new Pen(canvas)), new(-Size, -Size, Size, Size), 1).Between(-Size, Size);
        var room = new SKRect(rim + 3 - Size / 2f, rim + 2 - Size / 2f, Size / 2f - rim - 3, Size / 2f - rim - 6);
        var scale = Math.Min(1, Math.Min(room.Width / thing.Width, room.Height / thing.Height));
        return SKMatrix.CreateScaleTranslation(scale, scale,
            Math.Max(room.Left - thing.Left * scale, Math.Min(0, room.Right - thing.Right * scale)),
            Math.Max(room.Top - thing.Top * scale, Math.Min(0, room.Bottom - thing.Bottom * scale)));
    }
}
