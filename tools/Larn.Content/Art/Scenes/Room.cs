using SkiaSharp;

namespace Larn.Content.Art.Scenes;

/// <summary>The agency's lounge over the bay: three arched windows, a string of lamps, a wooden floor.</summary>
public sealed class Room(Hour hour)
{
    private static readonly SKRect[] Windows = [new(-150, 112, 98, 520), new(112, 96, 576, 520), new(604, 96, 1068, 520), new(1082, 112, 1430, 520)];

    public void Draw(Pen pen)
    {
        Wall(pen);
        using var panes = Panes();
        pen.Inside(panes, () => View(pen));
        Frames(pen);
        Floor(pen);
        Lamps(pen);
    }

    private static SKPath Arch(SKRect window)
    {
        var rise = Math.Min(window.Width / 2, 190);
        return Pen.Svg($"M{window.Left},{window.Bottom} V{window.Top + rise} C{window.Left},{window.Top + rise * 0.42f} {window.MidX - window.Width * 0.28f},{window.Top} {window.MidX},{window.Top} "
            + $"C{window.MidX + window.Width * 0.28f},{window.Top} {window.Right},{window.Top + rise * 0.42f} {window.Right},{window.Top + rise} V{window.Bottom} Z");
    }

    private static SKPath Panes() => Windows.Select(Arch).Aggregate((all, arch) => all.Op(arch, SKPathOp.Union));

    private void Wall(Pen pen)
    {
        pen.Fill(Pen.Rounded(Light.Stage, 0), Pen.Down(0, 540, [.. hour.Wall.Select(Light.Rgb)]));
        foreach (var window in Windows) pen.Stroke(Arch(window), Light.Rgb(hour.Wall[^1]).Mix(Palette.White, 0.45f), 26);
    }

    private void View(Pen pen)
    {
        var random = new Random(3);
        pen.Fill(Pen.Rounded(new(0, 90, 1280, 470), 0), Pen.Down(96, 470, [.. hour.Sky.Select(Light.Rgb)]));
        pen.Glow(690, 400, 250, Light.Rgb(hour.Sun).Fade(0.95f));
        if (hour == Hour.Night) pen.Sparkles(random, new(0, 100, 1280, 330), 70, 5);
        else foreach (var (x, y, size) in ((float, float, float)[])[(250, 205, 1), (470, 292, 0.6f), (830, 190, 0.8f), (1010, 300, 1.05f),
            (30, 250, 0.8f)]) pen.Cloud(x, y, size * 0.8f, Palette.White.Fade(0.62f));
        pen.Houses(random, 330, 420, 480, 46, hour.Far, hour.Lit);
        pen.Houses(random, 368, 446, 480, 62, hour.Near, hour.Lit);
        pen.Fill(Pen.Rounded(new(0, 468, 1280, 524), 0), Pen.Down(468, 524, [.. hour.Water.Select(Light.Rgb)]));
        for (var i = 0; i < 34; i++)
        {
            var (x, y, length) = (i < 16 ? random.Between(600, 780) : random.Between(0, 1280), random.Between(474, 518), random.Between(16, 70));
            pen.Stroke($"M{x},{y} h{length}", Light.Rgb(hour.Sun).Fade(i < 16 ? 0.75f : 0.3f), 2.2f);
        }
    }

    private void Frames(Pen pen)
    {
        var wood = Light.Rgb(hour.Wall[^1]).Mix(Palette.White, 0.6f);
        foreach (var window in Windows)
        {
            var arch = Arch(window);
            pen.Stroke(Pen.Moved(arch, 0, 3), Light.Rgb(hour.Wall[0]).Fade(0.35f), 13);
            pen.Stroke(arch, wood, 11);
            pen.Inside(arch, () =>
            {
                foreach (var x in (float[])[window.Left + window.Width / 3, window.Left + window.Width * 2 / 3])
                    pen.Stroke($"M{x},{window.Top} V{window.Bottom}", wood, 6);
                pen.Stroke($"M{window.Left},291 H{window.Right}", wood, 6);
                // Two slanted bands of light on the glass, the sign of the house.
                var shine = window.Left + window.Width * 0.16f;
                pen.Fill(Pen.Svg($"M{shine + 120},90 h70 L{shine + 10},530 h-70 Z M{shine + 216},90 h22 L{shine + 58},530 h-22 Z"),
                    Palette.White.Fade(0.13f));
            });
        }
        pen.Fill(Pen.Rounded(new(0, 516, 1280, 542), 0), Pen.Down(516, 542, wood, wood.Mix(Light.Rgb(hour.Wall[0]), 0.25f)));
    }

    private void Floor(Pen pen)
    {
        pen.Fill(Pen.Rounded(new(0, 540, 1280, 720), 0), Pen.Down(540, 720, [.. hour.Floor.Select(Light.Rgb)]));
        var line = Light.Rgb(hour.Floor[^1]).Mix(Palette.Plum, 0.25f).Fade(0.35f);
        for (var i = -12; i <= 12; i++) pen.Stroke($"M{640 + i * 84},540 L{640 + i * 210},720", line, 2);
        foreach (var (y, from, to) in ((float, float, float)[])[(566, 0, 1280), (604, 0, 1280), (656, 0, 1280)])
            pen.Stroke($"M{from},{y} H{to}", line.Fade(0.16f), 2);
        foreach (var window in Windows.Skip(1).Take(2))
            pen.Fill(Pen.Polygon(new(window.Left + 40, 542), new(window.Right - 40, 542), new(window.Right - 110, 720), new(window.Left - 130, 720)),
                Pen.Down(540, 720, Light.Rgb(hour.Sun).Fade(0.34f), Light.Rgb(hour.Sun).Fade(0)));
    }

    private void Lamps(Pen pen)
    {
        for (var span = 0; span < 4; span++)
        {
            var (x, w) = (span * 325f - 10, 325f);
            var cord = new Stem((x, 84, 1), (x + w / 2, 128, 1), (x + w, 84, 1));
            pen.Fill(cord.Band(), Light.Rgb(hour.Wall[0]).Mix(Palette.Ink, 0.45f));
            for (var i = 0; i < 6; i++)
            {
                var at = cord.Point((i + 0.5f) / 6);
                pen.Glow(at.X, at.Y + 9, 30, new SKColor(0xFFFFE7A0).Fade(0.6f));
                pen.Fill(Pen.Oval(at.X, at.Y + 9, 6.5f, 7.5f), new SKColor(0xFFFFF6CF));
            }
        }
    }
}
