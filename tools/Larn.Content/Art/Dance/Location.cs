/*
 * Paints a place into two pictures when it is made, a sharp one and a small blurred one, and then
 * only copies them for each frame. DrawBehind picks one by the zoom and lays it into the same
 * area, so the change doesn't move the place. The shadow, the furniture and the weather are drawn
 * afresh each time.
 */
using SkiaSharp;

namespace Larn.Content.Art.Dance;

/// <summary>A painted place. Close cameras see it out of focus.</summary>
public sealed class Location : Scenery
{
    private const int Width = 1280;
    private static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear);

    private readonly SKImage sharp, soft;
    private readonly SKRect area;
    private readonly Weather weather;
    private readonly Furniture furniture;
    private readonly uint[] colors;

    /// <param name="size">The size that the place is drawn in; a square one reaches far up.</param>
    public Location(Action<Pen> draw, SKSize size, Weather weather, Furniture furniture, params uint[] colors)
    {
        this.weather = weather;
        this.furniture = furniture;
        this.colors = colors;
        var height = (int)(Width * size.Height / size.Width);
        sharp = Studio.Render(Width, height, canvas =>
        {
            canvas.Scale(Width / size.Width);
            draw(new(canvas));
        });
        // A small picture, drawn large again, is blurred.
        using var blur = new SKPaint { ImageFilter = SKImageFilter.CreateBlur(1.6f, 1.6f, SKShaderTileMode.Clamp) };
        soft = Studio.Render(Width / 4, height / 4, canvas =>
            canvas.DrawImage(sharp, new SKRect(0, 0, Width / 4, height / 4), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear), blur));
        // The second number is the share of the picture that lies above y = 0. A square place gets
        // 2700 by 2700 units, from -2430 down to 270.
        var (wide, foot) = size.Width > size.Height ? (2900, 0.83f) : (2700, 0.90f);
        var tall = wide * size.Height / size.Width;
        area = SKRect.Create(-wide / 2f, -tall * foot, wide, tall);
    }

    public override void Dispose()
    {
        sharp.Dispose();
        soft.Dispose();
    }

    public override void DrawBehind(Pen pen, Camera camera, Lighting lighting, float beat)
    {
        // What is far away grows less when the camera comes closer.
        var far = camera with { Low = 0, Zoom = 0.5f * MathF.Pow(camera.Zoom / 0.5f, 0.7f), Y = camera.Zoom > 0.7f ? camera.Y + 120 : camera.Y };
        // At zoom 0.5 both cameras agree; at zoom 1 the far one has only 0.5 * 2^0.7, about 0.81.
        pen.With(far.View(0.75f), () =>
        {
            var image = camera.Zoom > 0.7f ? soft : sharp;
            pen.Canvas.DrawImage(image, area, Smooth);
            // Above the picture the sky goes on.
            var sky = new SKRect(area.Left, area.Top - 4000, area.Right, area.Top + 1);
            // The topmost row of pixels is stretched 4000 units upwards. It overlaps the picture
            // by one unit, so that no seam shows.
            if (!pen.Canvas.QuickReject(sky)) pen.Canvas.DrawImage(image, new SKRect(0, 0, image.Width, 1), sky, Smooth);
        });
    }

    public override void DrawPool(Pen pen, Lighting lighting) => pen.With(SKMatrix.CreateScale(1, 0.2f), () =>
    {
        using var shadow = new SKPaint { Color = Palette.Night.Fade(0.28f), IsAntialias = true };
        pen.Canvas.DrawOval(0, 0, 120, 100, shadow);
    });

    public override void DrawBefore(Pen pen, Camera camera, Lighting lighting, float beat, float seconds)
    {
        pen.With(camera.View(), () => furniture.Draw(pen, beat));
        // Weather is drawn outside the camera's view and gets only its zoom. It comes last, to
        // fall in front of the furniture.
        weather.Draw(pen, camera.Zoom, seconds, colors);
    }
}
