using SkiaSharp;

namespace Larn.Content.Art.Scenes;

/// <summary>Where the members spend their days: the settings of stories, events and cards, 1280 x 720 units.</summary>
public static class Places
{
    public static Action<Pen> Of(string name) => name switch
    {
        "School" => School,
        "Studio" => PracticeRoom,
        "Dressing" => DressingRoom,
        "Park" => Park,
        "Night" => NightMarket,
        "Snow" => Snow,
        "Rooftop" => Rooftop,
        "Seaside" => Seaside,
        "Meadow" => Meadow,
        "Stage" => new Concert(Mood.Rose, 11).Draw,
        _ => throw new FormatException($"Unknown place '{name}'"),
    };

    private static void Draw(this Concert concert, Pen pen) => concert.Draw(pen, 0);

    /// <summary>The way to school under cherry trees.</summary>
    private static void School(Pen pen)
    {
        var random = new Random(21);
        pen.Sky((0, 0x6FC0F5), (0.45f, 0xC9ECFF), (0.62f, 0xFFF3E4), (1, 0xFFF3E4));
        pen.Cloud(260, 130, 1.5f, Palette.White.Fade(0.95f));
        pen.Cloud(980, 90, 1.1f, Palette.White.Fade(0.9f));
        pen.Block(300, 210, 680, 250, 0xF4E6EE, 6);
        pen.Block(560, 150, 160, 310, 0xFFF4F6, 6);
        pen.Block(290, 200, 700, 16, 0xD98AA8, 4);
        pen.Block(548, 140, 184, 16, 0xD98AA8, 4);
        for (var row = 0; row < 3; row++)
            for (var x = 322; x < 950; x += 44)
                if (x is < 530 or > 716) pen.Block(x, 236 + row * 70, 30, 42, 0x9FD0EE, 4);
        pen.Fill(Pen.Oval(640, 205, 30, 30), Palette.White);
        pen.Stroke(Pen.Oval(640, 205, 30, 30), Light.Rgb(0xD98AA8), 5);
        pen.Stroke("M640,188 V205 L654,212", Palette.Ink.Fade(0.8f), 4);
        pen.Block(604, 360, 72, 100, 0x8FA6D8, 6);
        pen.Ground(450, 720, 0xBFE3A6, 0x8FCB8A);
        pen.Fill(Pen.Polygon(new(590, 450), new(690, 450), new(1010, 720), new(270, 720)),
            Pen.Down(450, 720, Light.Rgb(0xF6E3D2), Light.Rgb(0xE4BFB4)));
        foreach (var (x, foot, size) in ((float, float, float)[])[(430, 480, 0.8f), (850, 480, 0.8f), (250, 560, 1.3f), (1030, 560, 1.3f),
            (20, 690, 2.1f), (1260, 690, 2.1f)])
            pen.Tree(random, x, foot, size, 0xF79DBE, 0xFFD0DF);
        for (var i = 0; i < 70; i++)
            pen.With(SKMatrix.CreateRotationDegrees(i * 47, random.Between(0, 1280), random.Between(60, 700)), () =>
                pen.Fill(Pen.Oval(random.Between(0, 1280), random.Between(80, 700), 7, 4), Light.Rgb(0xFFB9D0).Fade(0.9f)));
    }

    /// <summary>The mirror room where they practise.</summary>
    private static void PracticeRoom(Pen pen)
    {
        pen.Ground(0, 500, 0xE9DDF7, 0xF7EDF7);
        pen.Block(70, 90, 1140, 372, 0xBBD9EE, 8);
        pen.Fill(Pen.Rounded(new(80, 100, 1200, 452), 4), Pen.Down(100, 452, Light.Rgb(0xDDF0FB), Light.Rgb(0xF4E6F2)));
        pen.Inside(Pen.Rounded(new(80, 100, 1200, 452), 4), () =>
        {
            pen.Block(80, 380, 1120, 90, 0xE9C9B4, 0);
            pen.Block(190, 150, 210, 170, 0xFFF6D8, 6);
            pen.Stroke("M295,150 V320 M190,235 H400", Palette.White, 7);
            for (var x = -100; x < 1300; x += 330)
                pen.Fill(Pen.Svg($"M{x + 190},100 h80 L{x + 90},470 h-80 Z M{x + 292},100 h24 L{x + 136},470 h-24 Z"), Palette.White.Fade(0.45f));
        });
        for (var x = 360; x < 1200; x += 280) pen.Block(x - 3, 98, 6, 356, 0x9FB6D8, 1);
        pen.Stroke("M70,330 H1210", Light.Rgb(0xA66F5C), 12);
        pen.Stroke("M70,327 H1210", Light.Rgb(0xE0A988), 6);
        pen.Ground(500, 720, 0xEBC3A2, 0xD49A86);
        pen.Boards(500, Light.Rgb(0xB0705F).Fade(0.35f));
        pen.Block(0, 486, 1280, 16, 0xFFFAF7, 0);
        foreach (var x in (float[])[84, 1120])
        {
            pen.Cel(Pen.Rounded(SKRect.Create(x, 396, 82, 150), 9), Tone.Of(Light.Rgb(0x4A4080)), 8, 8);
            foreach (var (y, r) in ((float, float)[])[(434, 17), (494, 29)]) pen.Cel(Pen.Oval(x + 41, y, r, r), Tone.Of(Light.Rgb(0x8F83C0)), 4, 4);
        }
        foreach (var x in (float[])[250, 640, 1030]) pen.Block(x - 100, 20, 200, 18, 0xFFFFFF, 9);
        foreach (var x in (float[])[250, 640, 1030]) pen.Glow(x, 30, 230, Palette.White.Fade(0.7f));
    }

    private static void DressingRoom(Pen pen)
    {
        pen.Ground(0, 520, 0xF7B9CB, 0xFFE0E2);
        for (var x = 0; x < 1280; x += 80) pen.Fill(Pen.Rounded(new(x, 0, x + 40, 520), 0), Palette.White.Fade(0.16f));
        pen.Ground(510, 720, 0xC98BB4, 0x9A679E);
        pen.Boards(510, Palette.Plum.Fade(0.2f));
        foreach (var x in (float[])[330, 640, 950])
        {
            pen.Cel(Pen.Rounded(SKRect.Create(x - 122, 96, 244, 280), 26), Tone.Of(Light.Rgb(0xFFF6EE)), 0, 8);
            pen.Fill(Pen.Rounded(SKRect.Create(x - 96, 122, 192, 228), 12), Pen.Down(122, 350, Light.Rgb(0xD9F0FA), Light.Rgb(0xF6E8F6)));
            pen.Fill(Pen.Svg($"M{x - 20},122 h54 L{x - 40},350 h-54 Z M{x + 50},122 h14 L{x - 8},350 h-14 Z"), Palette.White.Fade(0.6f));
            for (var i = 0; i < 6; i++)
                foreach (var side in (int[])[-1, 1])
                {
                    pen.Glow(x + side * 109, 124 + i * 45, 30, Light.Rgb(0xFFF0B0).Fade(0.9f));
                    pen.Fill(Pen.Oval(x + side * 109, 124 + i * 45, 8, 8), Light.Rgb(0xFFFBE6));
                }
        }
        pen.Cel(Pen.Rounded(new(170, 400, 1110, 436), 9), Tone.Of(Light.Rgb(0xFFFBF6)), 0, 8);
        pen.Block(200, 436, 880, 120, 0xF0CBD6, 6);
        for (var x = 216; x < 1060; x += 216)
        {
            pen.Stroke(Pen.Rounded(SKRect.Create(x, 452, 200, 84), 8), Palette.White, 4);
            pen.Fill(Pen.Oval(x + 100, 470, 7, 7), Light.Rgb(0xE0A24A));
        }
        uint[] colors = [0xFF5C8A, 0x17B897, 0x3D7BFF, 0xF2A516, 0xA45CE0, 0xFF8FB4];
        pen.Stroke("M1132,150 H1290 M1150,150 V600", Light.Rgb(0x8F83C0), 9);
        for (var i = 0; i < 6; i++) pen.Cel($"M{1160 + i * 22},164 h20 L{1186 + i * 24},420 h-44 Z", Tone.Of(Light.Rgb(colors[i])), 5, 0);
        pen.Stroke("M-10,150 H140 M128,150 V600", Light.Rgb(0x8F83C0), 9);
        for (var i = 0; i < 5; i++) pen.Cel($"M{i * 24},164 h20 L{24 + i * 26},430 h-46 Z", Tone.Of(Light.Rgb(colors[5 - i])), 5, 0);
    }

    private static void Park(Pen pen)
    {
        var random = new Random(5);
        pen.Sky((0, 0x7C7BE0), (0.3f, 0xD69BDA), (0.5f, 0xFFB59E), (0.6f, 0xFFE0A8), (1, 0xFFE0A8));
        pen.Glow(860, 380, 330, Light.Rgb(0xFFF4C4).Fade(0.95f));
        pen.Fill(Pen.Oval(860, 372, 56, 56), Light.Rgb(0xFFFBE0));
        pen.Houses(random, 300, 380, 440, 60, 0xC995C4, 0xFFF0B8, 0.2f);
        pen.Ground(430, 500, 0xA58BD8, 0xF2B9C4);
        for (var i = 0; i < 20; i++)
            pen.Stroke($"M{random.Between(700, 1000)},{random.Between(440, 494)} h{random.Between(20, 80)}", Light.Rgb(0xFFF4C4).Fade(0.8f), 3);
        pen.Fill(Pen.Svg("M0,500 C320,470 900,480 1280,506 V720 H0 Z"), Pen.Down(490, 720, Light.Rgb(0x9CCB7E), Light.Rgb(0x5C9E7C)));
        pen.Fill(Pen.Svg("M1280,560 C900,540 620,580 420,720 H820 C900,640 1080,610 1280,620 Z"),
            Pen.Down(540, 720, Light.Rgb(0xFBE0C2), Light.Rgb(0xE3B59A)));
        foreach (var (x, foot, size) in ((float, float, float)[])[(250, 530, 1.1f), (1120, 536, 1.2f), (60, 610, 1.8f)])
            pen.Tree(random, x, foot, size, 0x5FA276, 0xA6D07A);
        pen.Cel(Pen.Rounded(new(500, 500, 700, 516), 5), Tone.Of(Light.Rgb(0xC98A5B)), 0, 4);
        pen.Cel(Pen.Rounded(new(500, 534, 700, 548), 5), Tone.Of(Light.Rgb(0xC98A5B)), 0, 4);
        pen.Stroke("M520,500 V580 M680,500 V580", Light.Rgb(0x6E4A5E), 7);
        pen.Stroke("M960,560 V330", Light.Rgb(0x5A4474), 8);
        pen.Lantern(960, 318, 0.9f, 0xFFD98A);
    }

    /// <summary>Stalls under lanterns, the sky full of stars.</summary>
    private static void NightMarket(Pen pen)
    {
        var random = new Random(9);
        pen.Sky((0, 0x14123F), (0.35f, 0x35297E), (0.62f, 0x8A4F9E), (1, 0x3A2450));
        pen.Sparkles(random, new(0, 0, 1280, 280), 110, 8, 0.95f);
        pen.Fill(Pen.Svg("M0,360 C260,280 420,330 640,316 C860,300 1040,270 1280,350 V460 H0 Z"), Light.Rgb(0x2A1C5C));
        pen.Ground(440, 720, 0xB87A8E, 0x5B3A6E);
        pen.Boards(440, Palette.Night.Fade(0.12f), 3);
        uint[] roofs = [0xFF5C8A, 0x3D9CF0, 0xF5B82E, 0x8C6BFF];
        for (var side = -1; side <= 1; side += 2)
            for (var i = 0; i < 4; i++)
            {
                var (size, x) = (0.5f + i * 0.26f, 640 + side * (150 + i * 118 + i * i * 44));
                Stall(pen, x, 486 + i * i * 16 + i * 10, size, roofs[(i + side + 4) % 4]);
            }
        for (var row = 0; row < 3; row++)
        {
            var (y, size) = (96 + row * 74, 1.25f - row * 0.32f);
            var cord = new Stem((-20, y - 30, 1.5f), (640, y + 40 - row * 16, 1.5f), (1300, y - 30, 1.5f));
            pen.Fill(cord.Band(), Palette.Night);
            for (var i = 0; i < 9 + row * 4; i++)
            {
                var at = cord.Point((i + 0.5f) / (9 + row * 4));
                pen.Lantern(at.X, at.Y + 28 * size, size, i % 2 == 0 ? 0xFF6F6Fu : 0xFFB85Au);
            }
        }
    }

    private static void Stall(Pen pen, float x, float foot, float size, uint color) =>
        pen.With(SKMatrix.CreateTranslation(x, foot).PreConcat(SKMatrix.CreateScale(size, size)), () =>
    {
        pen.Glow(0, -90, 190, Light.Rgb(0xFFD98A).Fade(0.55f));
        pen.Block(-92, -180, 184, 130, 0xFFE9B8, 4);
        for (var i = 0; i < 7; i++)
            pen.Fill(Pen.Oval(-66 + i * 22, -70 - i % 2 * 12, 10, 12), Light.Rgb(i % 3 == 0 ? 0xE5484Du : i % 3 == 1 ? 0x5FCB7Cu : 0xFFFFFFu));
        pen.Cel(Pen.Rounded(new(-104, -58, 104, 0), 5), Tone.Of(Light.Rgb(0xC98A5B)), 0, 8);
        pen.Stroke("M-98,-190 V0 M98,-190 V0", Light.Rgb(0x8A5A5A), 8);
        for (var i = 0; i < 8; i++)
            pen.Fill(Pen.Svg($"M{-112 + i * 28},-214 h28 v30 a14,14 0 0 1 -28,0 Z"), Light.Rgb(i % 2 == 0 ? color : 0xFFFBF6));
        pen.Fill(Pen.Svg("M-92,-252 H92 L112,-212 H-112 Z"), Light.Rgb(color));
    });

    private static void Snow(Pen pen)
    {
        var random = new Random(14);
        pen.Sky((0, 0x3A4A9E), (0.35f, 0x8FA6E6), (0.6f, 0xE6E0FA), (1, 0xFFFFFF));
        pen.Glow(300, 150, 200, Palette.White.Fade(0.7f));
        pen.Houses(random, 270, 360, 470, 80, 0x7C86C4, 0xFFE39A, 0.45f);
        for (var x = -10f; x < 1300; x += random.Between(70, 130))
        {
            var (foot, size) = (random.Between(470, 500), random.Between(0.7f, 1.15f));
            for (var i = 0; i < 4; i++)
            {
                var (y, w) = (foot - 40 * size - i * 38 * size, (74 - i * 15) * size);
                pen.Fill(Pen.Polygon(new(x - w, y), new(x + w, y), new(x, y - 84 * size)), Light.Rgb(0x4E7FA6));
                pen.Fill(Pen.Polygon(new(x - w * 0.55f, y - 38 * size), new(x + w * 0.55f, y - 38 * size), new(x, y - 84 * size)),
                    Palette.White.Fade(0.92f));
            }
        }
        pen.Fill(Pen.Svg("M0,490 C260,450 520,500 760,476 C980,456 1140,480 1280,470 V720 H0 Z"),
            Pen.Down(470, 720, Palette.White, Light.Rgb(0xC9D6F6)));
        pen.Fill(Pen.Svg("M600,484 C620,560 520,620 420,720 H900 C820,620 700,560 660,482 Z"), Light.Rgb(0xB4C4EE).Fade(0.6f));
        foreach (var (x, foot) in ((float, float)[])[(470, 560), (830, 560), (330, 650), (980, 650)])
        {
            pen.Stroke($"M{x},{foot} V{foot - 150}", Light.Rgb(0x4A4080), 7);
            pen.Lantern(x, foot - 164, 0.9f, 0xFFD98A);
        }
        for (var i = 0; i < 160; i++)
            pen.Fill(Pen.Oval(random.Between(0, 1280), random.Between(0, 720), random.Between(2, 6), random.Between(2, 6)),
                Palette.White.Fade(random.Between(0.5f, 1)));
    }

    private static void Rooftop(Pen pen)
    {
        var random = new Random(31);
        pen.Sky((0, 0x2F8FE0), (0.5f, 0x9FDCF8), (0.7f, 0xF2FBFF), (1, 0xF2FBFF));
        pen.Cloud(330, 250, 2.6f, Palette.White);
        pen.Cloud(980, 170, 1.9f, Palette.White);
        pen.Cloud(700, 330, 1.4f, Palette.White.Fade(0.8f));
        pen.Houses(random, 400, 460, 540, 70, 0xA9C4E6, 0xFFFFFF, 0.25f);
        pen.Ground(530, 720, 0xEED9CE, 0xC9A8AC);
        pen.Boards(530, Palette.White.Fade(0.5f), 2.8f);
        foreach (var y in (float[])[585, 645]) pen.Stroke($"M0,{y} H1280", Palette.White.Fade(0.4f), 2);
        for (var x = 10; x < 1280; x += 36) pen.Stroke($"M{x},372 V540", Palette.White, 5);
        pen.Cel(Pen.Rounded(new(-20, 356, 1300, 376), 8), Tone.Of(Light.Rgb(0xFFFBF6)), 0, 6);
        pen.Cel(Pen.Rounded(new(-20, 528, 1300, 546), 4), Tone.Of(Light.Rgb(0xE9DDE9)), 0, 5);
        pen.Cel(Pen.Rounded(new(1010, 210, 1300, 548), 8), Tone.Of(Light.Rgb(0xF7E3D6)), 0, 0);
        pen.Cel(Pen.Rounded(new(1090, 330, 1210, 548), 6), Tone.Of(Light.Rgb(0x6FA8D8)), 0, 0);
        pen.Fill(Pen.Oval(1190, 446, 6, 6), Light.Rgb(0xFFE08A));
        pen.Flags(-10, 130, 1010, 226, 90, 0xFF5C8A, 0xF5B82E, 0x3D9CF0, 0x5FCB9C);
    }

    private static void Seaside(Pen pen)
    {
        var random = new Random(8);
        pen.Sky((0, 0x1FA0E8), (0.42f, 0xA6E6FA), (0.5f, 0xF2FDFF), (1, 0xF2FDFF));
        pen.Glow(1010, 110, 260, Light.Rgb(0xFFF8D0).Fade(0.95f));
        pen.Cloud(250, 270, 2.2f, Palette.White);
        pen.Cloud(620, 310, 1.3f, Palette.White.Fade(0.9f));
        pen.Ground(352, 560, 0x2F8FD8, 0x4FC4E6, 0x9FEFE6);
        for (var i = 0; i < 70; i++)
            pen.Stroke($"M{random.Between(0, 1280)},{random.Between(360, 520)} h{random.Between(10, 60)}",
                Palette.White.Fade(random.Between(0.3f, 0.8f)), 2.4f);
        pen.Fill(Pen.Svg("M0,540 C220,510 420,580 680,548 C900,520 1080,570 1280,532 V720 H0 Z"), Palette.White.Fade(0.9f));
        pen.Fill(Pen.Svg("M0,562 C220,532 420,602 680,570 C900,542 1080,592 1280,554 V720 H0 Z"),
            Pen.Down(550, 720, Light.Rgb(0xFFF0CC), Light.Rgb(0xF6CE9A)));
        pen.Fill(Pen.Svg("M880,352 C960,290 1130,276 1290,300 V352 Z"), Light.Rgb(0x5FB08A));
        pen.Cel("M1096,296 L1104,200 H1140 L1148,296 Z", Tone.Of(Light.Rgb(0xFFFBF6)), 8, 0);
        pen.Cel(Pen.Rounded(new(1100, 176, 1144, 204), 5), Tone.Of(Light.Rgb(0xE5484D)), 0, 0);
        pen.With(SKMatrix.CreateTranslation(230, 640), () =>
        {
            pen.Stroke("M20,40 L-20,-170", Light.Rgb(0xC98A5B), 8);
            for (var i = 0; i < 6; i++)
                pen.Fill(Pen.Svg($"M-20,-176 L{-170 + i * 52},-110 Q{-144 + i * 52},-92 {-118 + i * 52},-110 Z"),
                    Light.Rgb(i % 2 == 0 ? 0xFF5C8Au : 0xFFFBF6u));
        });
        foreach (var (x, y, color) in ((float, float, uint)[])[(900, 640, 0xFF9AB8), (1060, 676, 0xFFE08A), (620, 668, 0xB79AFF)])
            pen.Fill(Pen.Star(x, y, 17, 5, 0.5f, x), Light.Rgb(color));
    }

    private static void Meadow(Pen pen)
    {
        var random = new Random(17);
        pen.Sky((0, 0x8FB4F7), (0.4f, 0xE3DCFF), (0.58f, 0xFFF0E6), (1, 0xFFF0E6));
        pen.Cloud(300, 140, 1.7f, Palette.White.Fade(0.95f));
        pen.Cloud(1000, 210, 2, Palette.White.Fade(0.9f));
        pen.Fill(Pen.Svg("M0,400 C220,310 430,340 640,380 C860,420 1060,310 1280,360 V720 H0 Z"), Light.Rgb(0xA8D9A8));
        pen.Fill(Pen.Svg("M0,460 C300,400 560,470 800,440 C1000,416 1140,440 1280,430 V720 H0 Z"),
            Pen.Down(420, 720, Light.Rgb(0x9FD98A), Light.Rgb(0x5FB484)));
        pen.Tree(random, 1040, 470, 1.6f, 0x6FC08A, 0xBFE89A);
        uint[] petals = [0xFF8FB4, 0xFFFFFF, 0xFFD95A, 0xC9A6FF, 0xFF9E80];
        for (var i = 0; i < 420; i++)
        {
            var depth = MathF.Pow(random.NextSingle(), 0.7f);
            var (x, y, size) = (random.Between(0, 1280), 452 + depth * 268, 2.5f + depth * depth * 14);
            var color = Light.Rgb(petals[random.Next(petals.Length)]);
            if (size > 7) pen.Stroke($"M{x},{y} v{size * 2.4f}", Light.Rgb(0x3F9A70), size * 0.2f);
            for (var leaf = 0; leaf < 5; leaf++)
                pen.Fill(Pen.Oval(x + size * 0.62f * MathF.Cos(leaf * 1.257f), y + size * 0.56f * MathF.Sin(leaf * 1.257f), size * 0.45f,
                    size * 0.42f), color);
            pen.Fill(Pen.Oval(x, y, size * 0.3f, size * 0.28f), Light.Rgb(0xF5B82E));
        }
    }
}
