/*
 * Finds a drawing by its name and returns it as an action that paints on a pen, which HelpPage
 * hands on to Sticker.Cut. Entries lead to methods of Goods, with a lambda to fix the attribute or
 * colour where one is wanted, or to simple shapes drawn here.
 */
using SkiaSharp;
using static Larn.Content.Art.Icons.Goods;

namespace Larn.Content.Art.Icons;

/// <summary>Things that lists call by name.</summary>
public static class Named
{
    /// <summary>
    /// Keys are matched by exact case. A key written twice does not fail: the later entry replaces
    /// the earlier. The entry Note calls PlayNote, not Goods.Note.
    /// </summary>
    private static readonly Dictionary<string, Action<Pen>> All = new()
    {
        ["Title"] = Title, ["Gift"] = Gift, ["Movie"] = Movie, ["Notebook"] = Notebook, ["Diamond"] = Diamond, ["Medal"] = Medal,
        ["GoldCoin"] = GoldCoin, ["Memo"] = Memo, ["Sandwich"] = Sandwich, ["GlowStick"] = GlowStick, ["StarBottle"] = StarBottle,
        ["Footprint"] = Footprint, ["Petal"] = Petal, ["Invitation"] = Invitation,
        ["Ribbon"] = pen => Ribbon(pen, Attribute.Moon),
        ["Pencil"] = pen => Pencil(pen, Attribute.Sun),
        ["Tiara"] = pen => Tiara(pen, Attribute.Star),
        ["GemTicket"] = pen => GemTicket(pen, 0x7C5BD6),
        ["HeartTicket"] = pen => HeartTicket(pen, 0xFF5C8A),
        ["SunCoin"] = pen => Coin(pen, Tone.Of(Palette.Of(Attribute.Sun)), Studio.Sign(Attribute.Sun, 0, 0, 22)),
        ["Star"] = pen => pen.Cel(Pen.Star(0, 2, 46, 5, 0.54f), Tone.Of(Palette.Gold), 6, 6),
        ["Heart"] = pen => pen.Cel(Ornament.Sign(Group.Larn, 0, 0, 48), Tone.Of(Palette.Rose), 6, 7),
        ["Note"] = pen => PlayNote(pen, new(0xFFFF4F86), Pen.Oval(0, 0, 15, 15)),
        ["Hold"] = pen => PlayNote(pen, new(0xFFFFB21F), Pen.Polygon(new(0, -18), new(18, 0), new(0, 18), new(-18, 0))),
        ["Keycap"] = Keycap,
    };

    public static Action<Pen> Of(string name) => All.GetValueOrDefault(name) ?? throw new FormatException($"Unknown thing '{name}'");

    private static void PlayNote(Pen pen, SKColor color, SKPath sign)
    {
        pen.Fill(Pen.Oval(0, 0, 46, 46), Pen.Down(-46, 46, color.Mix(Palette.White, 0.25f), color));
        pen.Fill(Pen.Oval(0, 0, 29, 29), Palette.White);
        pen.Fill(sign, color);
    }

    private static void Keycap(Pen pen)
    {
        pen.Cel(Pen.Rounded(SKRect.Create(-46, -42, 92, 88), 16), Tone.Of(new(0xFFD9CBE6)), 0, 9);
        // The top runs from -38 to 26 on a body from -42 to 46, which leaves 4 above and 20 below;
        // the dot at -6 is in its middle.
        pen.Fill(Pen.Rounded(SKRect.Create(-35, -38, 70, 64), 13), Palette.White);
        pen.Fill(Pen.Oval(0, -6, 17, 17), new SKColor(0xFFFF4F86));
    }
}
