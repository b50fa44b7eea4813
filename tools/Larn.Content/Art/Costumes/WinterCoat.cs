/*
 * Paints a coat and muffler onto a figure, one override for each part. Skirt, bodice, back and
 * sleeves share a single wool tone, so the coat reads as one piece, while the muffler takes the
 * accent tone. Within a method the calls run from back to front, and later paint covers earlier.
 */
namespace Larn.Content.Art.Costumes;

/// <summary>A duffle coat with a muffler and woollen gloves.</summary>
public sealed class WinterCoat(Pen pen, Member member) : Costume(pen, member)
{
    /// <summary>
    /// The member's own Cloth comes first, and the group's colour stands in when it is null. Frills
    /// mixes with a weight of 0.72 instead of 0.12.
    /// </summary>
    private readonly Tone wool = Tone.Of((member.Cloth ?? Palette.Of(member.Group)).Mix(new(0xFFF3E2CE),
        member.Detail == Detail.Frills ? 0.72f : 0.12f)),
        wood = Tone.Of(new(0xFFB9794A));

    public override Tone? Gloves => Detail == Detail.Frills ? Main : Pale;

    public override void Skirt()
    {
        Layer(new(46, 470, 112, 654, 13, 2, 14), Dark);
        Pen.Cel(Pen.Mirrored("M0,466 L49,466 C66,510 92,570 104,622 C70,638 30,642 0,642"), wool, 9, 0);
        Pen.Taper(wool.Line, 2.6f, 4, 470, 6, 560, 8, 640);
        Pen.BothSides(() => Pen.Cel("M34,520 C50,516 64,514 74,514 L84,560 C70,566 54,570 42,570 Z", wool, 0, 5));
    }

    public override void Sock(Stem leg) => LongSocks(leg, Dark, Dark);

    public override void Bodice()
    {
        Pen.Cel(Pen.Mirrored("M0,340 C20,338 34,332 41,311 C56,313 70,317 78,326 C88,344 82,372 76,394 C72,424 56,444 51,474 C30,482 14,484 0,484"),
            wool, 8, 0);
        Pen.Taper(wool.Line, 2.6f, 4, 350, 5, 410, 4, 474);
        // Toggles at y = 392, 430 and 468. The cream cord lies on a darker one twice as wide,
        // which leaves a rim of 1.1 on each side.
        for (var y = 392; y < 480; y += 38)
        {
            Pen.Stroke($"M-20,{y} H24", wood.Line, 4.4f);
            Pen.Stroke($"M-20,{y} H24", Palette.Cream, 2.2f);
            Pen.Cel(Pen.Rounded(new(-8, y - 4.5f, 14, y + 4.5f), 4.5f), wood, 0, 2);
        }
    }

    public override void Back() => Back(wool, wool);

    public override void Collar()
    {
        Pen.Cel("M-34,330 L-8,342 L-12,446 L-42,440 Z", Accent, 6, 0);
        for (var i = 0; i < 5; i++) Pen.Stroke($"M{-39 + i * 6},442 v13", Accent.Shade, 3.4f);
        for (var y = 372; y < 440; y += 26) Pen.Stroke($"M-39,{y} L-12,{y + 4}", Main.Base, 7);
        // Painted after the hanging end, so that the loop around the neck hides its upper edge.
        Pen.Cel("M-46,294 C-22,312 22,312 46,294 C58,308 58,330 46,340 C20,360 -20,360 -46,340 C-58,330 -58,308 -46,294 Z", Accent, 6, 8);
        Pen.Taper(Accent.Line.Fade(0.7f), 2.6f, -42, 318, 0, 336, 44, 314);
        Pen.Taper(Accent.Line.Fade(0.6f), 2.2f, -30, 338, 4, 348, 34, 336);
    }

    public override void Sleeve(Stem upper, Stem fore, int side)
    {
        Frill.Long(Pen, upper, fore, side, wool, 7, 0.9f);
        Pen.Frill(White, 8, Enumerable.Range(-2, 5).Select(i => fore.Point(0.9f, i * 0.62f)));
    }
}
