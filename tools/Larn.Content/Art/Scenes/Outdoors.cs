/*
 * Paints skies and lays the light of an Hour over whatever a scene draws, through extension
 * methods on Pen that keep no state of their own. Heaven covers the background, so a scene calls
 * it first and then wraps its things in Under to give them the hour's tint. Lamp, Lights and
 * Shafts add light and belong after that, outside Under, or the tint would dull them too. The
 * caller's Random moves on with each number taken, so the order of calls decides where stars,
 * clouds and lit windows fall.
 */
using SkiaSharp;

namespace Larn.Content.Art.Scenes;

/// <summary>Skies of each hour, and how its light falls on things.</summary>
public static class Outdoors
{
    /// <summary>The sky down to the horizon, with clouds, and the sun or the moon.</summary>
    public static void Heaven(this Pen pen, Hour hour, Random random, float horizon, float sunX = 900, float clouds = 1)
    {
        pen.Fill(Pen.Rounded(new(-20, -20, 1300, horizon + 20), 0), Pen.Down(0, horizon, [.. hour.Sky.Select(Light.Rgb)]));
        if (hour.IsNight)
        {
            for (var i = 0; i < 170; i++)
            {
                // The sixth power keeps most stars tiny: a draw of 0.5 gives about 0.93, one of
                // 0.9 about 5.05. Stars take their numbers before the clouds do, so one seed lays
                // out other clouds at night than by day.
                var size = 0.8f + MathF.Pow(random.NextSingle(), 6) * 8;
                pen.Sparkle(random.Between(0, 1280), random.Between(0, horizon * 0.8f), size * 1.5f, Palette.White.Fade(random.Between(0.4f, 1)));
            }
            pen.Glow(sunX, 130, 170, Light.Rgb(hour.Sun).Fade(0.5f));
            pen.Fill(Pen.Oval(sunX, 130, 46, 46), Light.Rgb(hour.Sun));
        }
        else
        {
            var height = hour == Hour.Evening ? horizon - 60 : 90;
            pen.Glow(sunX, height, 420, Light.Rgb(hour.Sun).Fade(0.9f));
            if (hour == Hour.Evening) pen.Fill(Pen.Oval(sunX, height, 52, 52), Light.Rgb(0xFFFCE6));
        }
        var (lit, shade) = hour.IsNight ? (0x6F63B4u, 0x3A357Eu) : hour == Hour.Evening ? (0xFFD9C8u, 0xD08AC0u) : (0xFFFFFFu, 0xB8DCF6u);
        for (var i = 0; i < 7 * clouds; i++)
        {
            // Starts at 0 and stays below 1. With seven clouds the first stands at 0.3 of the
            // horizon in size 1.7, the last at 0.78 in size 0.71, painted over the earlier ones.
            var far = i / (7 * clouds);
            pen.Cumulus(random, random.Between(-60, 1340), horizon * (0.3f + 0.56f * far), 1.7f - 1.15f * far, lit, shade,
                hour.IsNight ? 0.55f : 0.95f);
        }
    }

    /// <summary>A cloud with a flat foot and billows that catch the light.</summary>
    public static void Cumulus(this Pen pen, Random random, float x, float foot, float size, uint lit, uint shade, float alpha)
    {
        var puffs = new List<SKPath>();
        for (var i = 0; i < 11; i++)
        {
            var u = i / 5f - 1;
            var r = (24 + 34 * (1 - u * u)) * size * random.Between(0.75f, 1.1f);
            puffs.Add(Pen.Oval(x + u * 120 * size, foot - r * 0.5f - 26 * (1 - u * u) * size * random.NextSingle(), r, r * 0.8f));
        }
        // A puff can reach 0.3 r below the foot, so the rectangle that ends at the foot cuts the
        // joined shape flat there.
        using var whole = puffs.Aggregate((all, puff) => all.Op(puff, SKPathOp.Union)).Op(Pen.Rounded(new(x - 400 * size, foot - 300 * size,
            x + 400 * size, foot), 0), SKPathOp.Intersect);
        pen.Fill(whole, Pen.Down(foot - 90 * size, foot, Light.Rgb(lit).Fade(alpha), Light.Rgb(shade).Fade(alpha * 0.8f)));
        pen.Inside(whole, () =>
        {
            // Shifted right and down, the faint copies add up where they overlap and leave the
            // upper left rim bright.
            foreach (var puff in puffs) pen.Fill(Pen.Moved(puff, 9 * size, 16 * size), Light.Rgb(shade).Fade(0.12f * alpha));
        });
    }

    /// <summary>Things in the light of the hour.</summary>
    public static void Under(this Pen pen, SKColor tint, Action draw)
    {
        // Multiplying by white changes nothing, so the extra layer is spared.
        if (tint == Palette.White)
        {
            draw();
            return;
        }
        using var light = new SKPaint { ColorFilter = SKColorFilter.CreateBlendMode(tint, SKBlendMode.Modulate) };
        pen.Canvas.SaveLayer(light);
        draw();
        pen.Canvas.Restore();
    }

    /// <summary>A lamp: bright at night, pale at dusk, out by day.</summary>
    public static void Lamp(this Pen pen, Hour hour, float x, float y, float radius, uint color = 0xFFE0A0)
    {
        if (hour == Hour.Day) return;
        pen.Glow(x, y, radius * (hour.IsNight ? 1.2f : 0.8f), Light.Rgb(color).Fade(hour.IsNight ? 0.75f : 0.45f));
        pen.Fill(Pen.Oval(x, y, radius * 0.09f, radius * 0.09f), Light.Rgb(0xFFFBE6));
    }

    /// <summary>Warm light in the windows, when it is dark enough.</summary>
    public static void Lights(this Pen pen, Hour hour, Random random, float share, params IEnumerable<SKRect> windows)
    {
        if (hour == Hour.Day) return;
        foreach (var window in windows)
        {
            // A window that stays dark takes its number as well, but by day none are taken, so
            // whatever uses the generator next falls differently.
            if (random.NextSingle() > share) continue;
            pen.Fill(Pen.Rounded(window, 2), Pen.Down(window.Top, window.Bottom, Light.Rgb(0xFFF3C4), Light.Rgb(0xFFC97A)));
            pen.Glow(window.MidX, window.MidY, window.Height * 1.1f, Light.Rgb(0xFFD08A).Fade(0.3f));
        }
    }

    /// <summary>Soft light that falls in from the upper left.</summary>
    public static void Shafts(this Pen pen, Hour hour, float x, float width, float alpha = 0.3f)
    {
        if (hour.IsNight) return;
        for (var i = 0; i < 4; i++)
            pen.Beam(x + i * width, -40, x + i * width + 420, 760, width * 0.45f, width * 0.9f, Light.Rgb(hour.Sun).Fade(alpha * (1 - i * 0.14f)));
    }

    /// <summary>A few things close to the viewer, out of focus: they give depth.</summary>
    public static void Close(this Pen pen, Hour hour, Action draw, float blur = 7)
    {
        // The colour filter feeds the blur, so the tint is already applied here; inside Under it
        // would count twice.
        using var soft = new SKPaint
        {
            ImageFilter = SKImageFilter.CreateBlur(blur, blur, SKImageFilter.CreateColorFilter(SKColorFilter.CreateBlendMode(hour.Tint,
                SKBlendMode.Modulate))),
        };
        pen.Canvas.SaveLayer(soft);
        draw();
        pen.Canvas.Restore();
    }
}
