/*
 * Builds and paints the hair of one member in passes, between which a caller can paint body and
 * face. The constructor settles the fringe edge and from it the Front path, which serves both as
 * the cap and as a shape for the face to use. DrawBack goes beneath the body, DrawOver lays locks
 * over the shoulders, and DrawFront adds the cap on top. Hanging hair is mostly described as stems
 * that Locks merges into one mass, while ringlets and braids are stacked from single coils and
 * lobes. DrawNape serves the view from behind and starts with DrawBack itself.
 */
using SkiaSharp;

namespace Larn.Content.Art;

/// <summary>Hair in three layers: behind the body, the cap with its fringe, and locks that fall over the shoulders.</summary>
public sealed class Hair
{
    private readonly Pen pen;
    private readonly Member member;
    private readonly Tone tone;
    /// <summary>
    /// Colour at the ends of the locks; without a tip colour it equals the hair colour, and the
    /// fades in Locks and Ringlet change nothing.
    /// </summary>
    private readonly SKColor tip;
    private readonly (float X, float Y)[] edge;

    /// <summary>The cap of hair with the fringe as its lower edge.</summary>
    public SKPath Front { get; }

    public Hair(Pen pen, Member member)
    {
        (this.pen, this.member) = (pen, member);
        tone = Tone.Hair(member.HairColor);
        tip = member.TipColor ?? member.HairColor;
        edge = Edge(member.Fringe);
        // Negating x mirrors the fringe, and reversing keeps it running from right to left, as
        // FrontPath needs. Full has eleven points, so its valley at index 1 moves to index 9 and
        // stays at an odd index, where FrontPath and DrawFront look for valleys.
        if (member.Flip) edge = [.. edge.Reverse().Select(p => (-p.X, p.Y))];
        Front = FrontPath();
    }

    /// <summary>The fringe from right to left: tip, valley, tip, ... The first and last tips are the locks beside the face.</summary>
    private static (float X, float Y)[] Edge(Fringe fringe) => fringe switch
    {
        Fringe.Full => [(74, 262), (66, 150), (50, 173), (37, 138), (18, 177), (6, 132), (-14, 182), (-25, 138), (-48, 174), (-66, 150), (-75, 266)],
        Fringe.Straight => [(78, 268), (68, 152), (58, 169), (46, 140), (34, 170), (22, 140), (10, 171), (-2, 140), (-13, 171), (-24, 140),
            (-36, 170), (-47, 140), (-59, 169), (-68, 152), (-78, 268)],
        Fringe.Parted => [(76, 266), (68, 172), (63, 186), (4, 92), (-63, 186), (-68, 172), (-76, 266)],
        Fringe.Swept => [(74, 262), (68, 166), (62, 178), (44, 100), (28, 164), (18, 130), (-6, 180), (-16, 142), (-42, 180), (-51, 152), (-64, 188),
            (-69, 168), (-76, 268)],
        Fringe.Airy => [(74, 258), (66, 152), (52, 172), (42, 126), (28, 162), (12, 116), (-2, 182), (-13, 120), (-30, 164), (-44, 126), (-54, 172),
            (-66, 152), (-74, 258)],
        _ => [(76, 264), (67, 158), (58, 176), (24, 110), (12, 150), (3, 198), (-9, 116), (-58, 176), (-67, 158), (-76, 264)],
    };

    private bool Tied => member.Hair is HairStyle.TwinTails or HairStyle.PonyTail or HairStyle.Buns;

    private SKPath FrontPath()
    {
        // Tied hair lies closer to the head, so its cap is narrower and ends higher at the sides.
        var (side, low) = Tied ? (90f, 172f) : (96f, 196f);
        using var path = new SKPathBuilder();
        path.MoveTo(-side, low);
        path.CubicTo(-side - 18, 96, -68, 42, 0, 42);
        path.CubicTo(68, 42, side + 18, 96, side, low);
        var from = (X: side, Y: low);
        // One step more than there are points: the last one leads from the final lock back to the
        // left end of the cap, where the path began.
        for (var i = 0; i <= edge.Length; i++)
        {
            var to = i < edge.Length ? edge[i] : (X: -side, Y: low);
            var (dx, dy) = (to.X - from.X, to.Y - from.Y);
            // Even steps run down to a tip: they leave the valley vertically and reach the tip at
            // a slant. Odd steps do the reverse, which gives pointed locks with narrow partings.
            // In Parted, step 3 goes from (63, 186) to (4, 92) with the control points (36.45,
            // 165.32) and (4, 139).
            if (i % 2 == 0) path.CubicTo(from.X, from.Y + dy * 0.5f, to.X - dx * 0.45f, to.Y - dy * 0.22f, to.X, to.Y);
            else path.CubicTo(from.X + dx * 0.45f, from.Y + dy * 0.22f, to.X, to.Y - dy * 0.5f, to.X, to.Y);
            from = to;
        }
        path.Close();
        return path.Detach();
    }

    public void DrawFront()
    {
        // The tuft is painted before the cap, which covers its roots; the small oval below then
        // hides the cap's outline where the two meet.
        if (member.Tuft) Locks(new((-4, 56, 6), (4, 30, 7), (28, 14, 5), (46, 26, 0)), new((0, 56, 5), (-8, 34, 5), (-24, 26, 0)));
        pen.Outline(Front, tone.Line);
        pen.Fill(Front, Pen.Down(110, 250, tone.Base, tone.Base.Mix(member.Skin, 0.13f)));
        if (member.Tuft) pen.Fill(Pen.Oval(0, 42, 6, 7), tone.Base);
        // The strands gather towards this x, taken from the highest valley and pulled to the
        // middle. Parted has its highest valley at (4, 92), which gives 2.4, or -2.4 when flipped.
        var crown = edge.Where((_, i) => i % 2 == 1).MinBy(p => p.Y).X * 0.6f;
        // The shade shapes reach beyond the cap on purpose; clipping to Front gives them its exact
        // edge.
        pen.Inside(Front, () =>
        {
            pen.Fill(Pen.Svg("M110,60 C98,70 93,100 91,140 C89,190 86,230 70,280 L120,280 Z"), tone.Shade);
            pen.Fill(Pen.Svg("M-110,110 C-98,120 -93,150 -91,190 L-84,280 L-120,280 Z"), tone.Shade);
            for (var i = 1; i < edge.Length; i += 2)
            {
                var v = edge[i];
                // Each strand starts at a valley and ends half the way to the crown in x and at 36
                // % of its depth below y = 44. With the crown at 2.4, the valley (68, 172) gives
                // the end (35.2, 90.08). The bow pushes the middle of the strand away from the
                // crown.
                var (x, y) = (crown + (v.X - crown) * 0.5f, 44 + (v.Y - 44) * 0.36f);
                var bow = (v.X - crown) * 0.14f;
                pen.Taper(tone.Shade, 7, v.X + 1, v.Y + 22, (v.X + x) / 2 + bow + 2, (v.Y + y) / 2 + 14, x, y + 10);
                pen.Taper(tone.Line.Fade(0.85f), 2, v.X, v.Y + 4, (v.X + x) / 2 + bow, (v.Y + y) / 2, x, y);
            }
            // These strands hang from fixed places, so the sides of the cap have some whatever the
            // fringe.
            foreach (var (x, y) in ((float, float)[])[(-84, 120), (-62, 92), (62, 90), (86, 122)])
                pen.Taper(tone.Shade, 3, crown + (x - crown) * 0.3f, 52, crown + (x - crown) * 0.72f, 54 + (y - 54) * 0.4f, x, y);
            Shine();
        });
    }

    /// <summary>A band of light around the head with a jagged lower and upper edge.</summary>
    private void Shine()
    {
        foreach (var (from, to) in ((float, float)[])[(-82, -22), (-12, 46), (56, 80)])
        {
            // About one tooth for 9 units of length, but two at least: the three pieces get 6, 6
            // and 2.
            var teeth = Math.Max(2, (int)((to - from) / 9));
            var upper = new List<SKPoint>();
            var lower = new List<SKPoint>();
            for (var i = 0; i <= teeth * 2; i++)
            {
                var u = i / (teeth * 2f);
                var x = from + (to - from) * u;
                // The band sinks towards the sides to follow the round head: y is 100 in the
                // middle and about 131 at x = -82.
                var y = 100 + x * x * 0.0046f;
                // Half the thickness, 5 in the middle and about 1.8 at the ends. Keeping the angle
                // between 0.04 and 0.96 of a half turn keeps the sine positive, as the root needs.
                var half = 5f * MathF.Sqrt(MathF.Sin(MathF.PI * (0.04f + 0.92f * u)));
                upper.Add(new(x * 0.98f, y - half - i % 2 * 3));
                // Odd points stick out as teeth. The sine of x varies the lower ones between 1 and
                // 11 units, yet gives the same picture on each run, which a random number would
                // not.
                lower.Add(new(x * 1.02f, y + half + i % 2 * (6 + 5 * MathF.Sin(x))));
            }
            // The polygon runs along the upper edge and back along the lower one; without the
            // reversal its sides would cross.
            lower.Reverse();
            pen.Soft(Pen.Polygon([.. upper, .. lower]), tone.Light, 2.5f);
        }
    }

    /// <summary>Draws overlapping locks as one mass of hair with a common outline.</summary>
    private void Locks(params Stem[] locks)
    {
        var paths = locks.Select(l => l.Band()).ToArray();
        // All outlines come before any fill, so that the fills cover the lines between the locks
        // and leave only the outer contour. Needs at least one lock, since Min and Max fail on an
        // empty list.
        foreach (var path in paths) pen.Outline(path, tone.Line);
        var (top, bottom) = (paths.Min(p => p.Bounds.Top), paths.Max(p => p.Bounds.Bottom));
        // Both gradients span the whole mass, so the tip colour sets in at the same height in each
        // lock. A mass from 100 to 500 starts to fade at 240.
        var fade = Pen.Down(top + (bottom - top) * 0.35f, bottom, tone.Base, tip);
        var shade = Pen.Down(top + (bottom - top) * 0.35f, bottom, tone.Shade, Tone.Hair(tip).Shade);
        for (var i = 0; i < locks.Length; i++)
        {
            // A faint band in the line colour goes under the lock's own fill and sets it off from
            // the locks already painted, since later locks lie above earlier ones.
            pen.Fill(locks[i].Band(0.25f, 1, -1, 1, 1.1f), tone.Line.Fade(0.55f));
            pen.Fill(paths[i], fade);
            pen.Fill(locks[i].Band(0, 1, 0.3f, 1), shade);
            pen.Fill(locks[i].Band(0.2f, 0.9f, -0.2f, 0.02f, 0, true), shade);
        }
    }

    /// <summary>
    /// Seven points on a straight line, bent by a bow that is zero at both ends and a wave that
    /// grows downwards, so a wave shifts the tip as well. The width goes from 0.7 through 1.2 to 0
    /// times the given one. Lock(84, 150, 76, 400, 9, 6) has its middle at (86, 275) with width
    /// 10.8.
    /// </summary>
    private static Stem Lock(float x0, float y0, float x1, float y1, float width, float bow = 0, float wave = 0) => new(
        [.. Enumerable.Range(0, 7).Select(i => (
            x0 + (x1 - x0) * i / 6 + bow * MathF.Sin(MathF.PI * i / 6) + wave * i / 6 * MathF.Sin(i * 2),
            y0 + (y1 - y0) * i / 6,
            i == 6 ? 0 : width * (0.7f + 0.5f * MathF.Sin(MathF.PI * i / 6))))]);

    /// <summary>Loose hair behind the body. The profile gives the half width of the mass at each height.</summary>
    private void Curtain(int count, float width, float wave, params (float Y, float X)[] profile)
    {
        // The middle locks are painted first and the outer ones over them.
        foreach (var inner in (bool[])[true, false])
        {
            var locks = new List<Stem>();
            for (var i = 0; i < count; i++)
            {
                // Spreads the locks evenly from -1 at the left to 1 at the right. There must be at
                // least two locks and two profile points, because count - 1 and last are divisors.
                var u = 2f * i / (count - 1) - 1;
                if (MathF.Abs(u) < 0.6f != inner) continue;
                var last = profile.Length - 1;
                // The profile is scaled by u, so the outermost locks follow it exactly. The ends
                // are staggered: for Bob, whose profile ends at 324, lock 7 ends at 325.5 and lock
                // 8 at 310.
                locks.Add(new([.. profile.Select((p, k) => (
                    u * p.X + wave * MathF.Sin(k * 2.1f + i) * k / last,
                    p.Y + (k == last ? (i % 2) * 12 - MathF.Abs(u) * 14 : 0),
                    k == last ? 0 : width * (k == last - 1 ? 0.72f : 1)))]));
            }
            Locks([.. locks]);
        }
    }

    public void DrawBack()
    {
        var skull = Pen.Oval(0, 158, 97, 108);
        pen.Outline(skull, tone.Line);
        // Painted in shade beneath the locks, so that gaps between them look like deeper hair. A
        // style without a case below gets only this.
        pen.Fill(skull, tone.Shade);
        switch (member.Hair)
        {
            case HairStyle.Bob: Curtain(9, 22, 0, (110, 66), (180, 82), (240, 92), (290, 84), (324, 56)); break;
            case HairStyle.Short: Curtain(9, 19, 0, (110, 68), (180, 80), (230, 80), (270, 70), (300, 82)); break;
            case HairStyle.Long: Curtain(9, 25, 0, (110, 66), (190, 80), (290, 92), (400, 102), (510, 106), (620, 96)); break;
            case HairStyle.Wavy: Curtain(8, 30, 13, (110, 60), (180, 76), (250, 92), (320, 104), (390, 112), (460, 116), (520, 112),
                (570, 100)); break;
            case HairStyle.HalfUp: Curtain(9, 25, 4, (110, 66), (190, 80), (290, 94), (400, 108), (480, 116), (540, 128)); break;
            case HairStyle.Curls:
                Curtain(9, 20, 0, (110, 66), (190, 82), (250, 88), (296, 70));
                // The outer pair comes first, and the longer inner pair overlaps it.
                foreach (var x in (float[])[-104, 104, -76, 76]) Ringlet(x, 236, 27, MathF.Abs(x) > 100 ? 9 : 11);
                break;
            // Only the short hair at the neck; the tails and braids themselves come from DrawOver.
            case HairStyle.LowTails or HairStyle.Braids or HairStyle.SidePony: Curtain(7, 20, 0, (110, 66), (190, 78), (250, 74), (300, 50)); break;
            case HairStyle.TwinTails:
                pen.BothSides(Tail);
                break;
            case HairStyle.PonyTail:
                // The tail is not mirrored and hangs on one side, its shorter lock on top.
                Locks(new((20, 80, 14), (86, 54, 27), (138, 110, 37), (146, 220, 36), (122, 330, 22), (134, 400, 0)),
                    new((20, 80, 10), (76, 62, 18), (112, 120, 26), (116, 220, 28), (94, 320, 14), (92, 366, 0)));
                break;
            case HairStyle.Buns:
                pen.BothSides(Bun);
                break;
        }
    }

    /// <summary>The head from behind, above all that hangs from it.</summary>
    public void DrawNape()
    {
        DrawBack();
        var skull = Pen.Svg("M-98,168 C-104,84 -64,44 0,44 C64,44 104,84 98,168 C98,226 62,268 0,270 C-62,268 -98,226 -98,168 Z");
        using var crown = skull.Op(Pen.Svg("M-200,0 H200 V150 H-200 Z"), SKPathOp.Intersect);
        // Loose hair gets its outline only above y = 150, so that the cap runs into the locks
        // below without a line; tied hair shows the whole contour.
        pen.Outline(Tied ? skull : crown, tone.Line);
        pen.Fill(skull, tone.Base);
        pen.Inside(skull, () =>
        {
            pen.Fill(Pen.Svg("M110,60 C90,90 92,200 40,280 H120 Z"), tone.Shade);
            // At the bottom, tied strands draw together to 0.6 of their x, while loose ones spread
            // to 1.05.
            foreach (var x in (float[])[-78, -48, -16, 18, 50, 80])
                pen.Taper(tone.Shade, 5, x * 0.2f, 50, x * 0.9f, 96, x * (Tied ? 0.6f : 1.05f), 250);
            Shine();
        });
        // DrawBack has painted the buns already, but the skull was laid over them, so they are
        // painted again.
        if (member.Hair == HairStyle.Buns) pen.BothSides(Bun);
    }

    private void Tail()
    {
        // Written for the right side only; BothSides supplies the left one. The same holds for Bun
        // and Braid.
        Locks(new((84, 104, 12), (128, 104, 24), (168, 190, 36), (176, 310, 36), (156, 430, 22), (170, 510, 0)),
            new((84, 108, 10), (120, 118, 18), (144, 200, 26), (146, 310, 26), (124, 400, 14), (126, 452, 0)));
    }

    private void Bun()
    {
        var bun = Pen.Oval(70, 58, 36, 34);
        pen.Cel(bun, tone, 8, 9);
        pen.Taper(tone.Line, 3, 46, 44, 72, 36, 92, 56);
        pen.Taper(tone.Line, 3, 52, 70, 66, 52, 86, 68);
        pen.Taper(tone.Light, 6, 52, 44, 62, 36, 76, 34);
    }

    public void DrawOver()
    {
        switch (member.Hair)
        {
            case HairStyle.Long or HairStyle.HalfUp:
                pen.BothSides(() => Locks(Lock(84, 150, 76, 400, 9, 6), Lock(92, 150, 92, 440, 8, 8)));
                break;
            case HairStyle.Wavy:
                pen.BothSides(() => Locks(Lock(88, 150, 84, 420, 15, 10, 12)));
                break;
            case HairStyle.SidePony:
                Locks(new((74, 262, 12), (98, 300, 22), (104, 370, 28), (88, 450, 18), (92, 510, 0)),
                    new((72, 262, 10), (84, 310, 16), (82, 380, 20), (70, 440, 0)));
                break;
            case HairStyle.Curls:
                // Ringlet mirrors its coils by the sign of x, so it is called for each side
                // without BothSides.
                foreach (var side in (int[])[-1, 1]) Ringlet(side * 90, 256, 20, 10);
                break;
            case HairStyle.LowTails:
                pen.BothSides(() => Locks(new((72, 268, 12), (96, 312, 21), (100, 390, 25), (86, 470, 19), (92, 548, 0)),
                    new((70, 268, 10), (84, 320, 15), (82, 400, 18), (68, 466, 0))));
                break;
            case HairStyle.Braids:
                pen.BothSides(Braid);
                break;
        }
    }

    /// <summary>A lock rolled into a spiral that gets thinner.</summary>
    private void Ringlet(float x, float y, float size, int turns)
    {
        // From the lowest coil up, so that each coil overlaps the one beneath it.
        for (var i = turns - 1; i >= 0; i--)
        {
            var down = i / (float)turns;
            // The coils shrink faster the lower they are. With size 27, nine turns and y = 236,
            // the last coil is about 15.3 wide to each side and sits at 421.76.
            var (w, cy) = (size * (1 - 0.55f * down * down), y + i * size * 0.86f);
            var roll = Tone.Hair(member.HairColor.Mix(tip, down));
            var coil = Pen.Svg("M-1,-0.3 C-0.6,-0.75 0.6,-0.5 1,0 C1.1,0.4 0.6,0.8 0.1,0.72 C-0.5,0.6 -1.15,0.3 -1,-0.3 Z");
            // The sign of x flips the coil on the left. x must not be 0, as the scale would then
            // be 0 and the coil would vanish.
            coil.Transform(SKMatrix.CreateTranslation(x + 3 * MathF.Sin(i * 0.8f), cy).PreConcat(SKMatrix.CreateScale(MathF.Sign(x) * w, w)));
            pen.Cel(coil, roll, 3, 5);
            pen.Taper(roll.Light, 3, x - w * 0.6f, cy - w * 0.1f, x, cy, x + w * 0.5f, cy + w * 0.18f);
        }
    }

    private void Braid()
    {
        // The loose end goes first, so that the lobes and the bow cover its start.
        Locks(new Stem((86, 432, 6), (87, 456, 12), (90, 486, 0)));
        for (var i = 8; i >= 0; i--)
        {
            // Lobes lean right and left in turn, the negative lean also mirroring the shape. They
            // narrow from 17 at y = 276 to 12.2 at y = 424, and are painted upwards so that each
            // overlaps the next lower one.
            var (x, y, w, lean) = (84 + 3 * MathF.Sin(i * 0.7f), 276 + i * 18.5f, 17 - i * 0.6f, i % 2 == 0 ? 1 : -1);
            var lobe = Pen.Svg("M-1,-0.35 C-0.7,-1 0.3,-1.05 0.8,-0.5 C1.15,0 0.9,0.6 0.3,0.95 C-0.1,0.5 -0.6,0.2 -1,-0.35 Z");
            lobe.Transform(SKMatrix.CreateTranslation(x + lean * 3, y).PreConcat(SKMatrix.CreateScale(w * lean, w)));
            pen.Cel(lobe, tone, 3, 4);
            pen.Taper(tone.Light, 3, x + lean * (3 - w * 0.1f), y - w * 0.55f, x + lean * (3 + w * 0.35f), y - w * 0.4f, x + lean * (3 + w * 0.6f),
                y);
        }
        Ornament.Bow(pen, 87, 442, 0.42f, Tone.Of(Palette.Of(member.Group)));
    }
}
