using SkiaSharp;

namespace Larn.Content.Art.Icons;

/// <summary>A small thing on a transparent ground, rimmed in white like a sticker. It is drawn around the origin, about 100 units across.</summary>
public static class Sticker
{
    public const int Size = 128;

    public static SKImage Cut(Action<Pen> draw, int size = Size) => Studio.Render(size, size, canvas =>
    {
        canvas.Scale(size / (float)Size);
        using var rim = SKImageFilter.CreateColorFilter(SKColorFilter.CreateBlendMode(Palette.White, SKBlendMode.SrcIn),
            SKImageFilter.CreateDilate(4 * size / (float)Size, 4 * size / (float)Size));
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
            draw(new Pen(canvas));
            canvas.Restore();
        }
    });
}
