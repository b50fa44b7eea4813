/*
 * Draws the icons of items, materials and other rewards as stickers and packs them into atlases.
 * Items and the two kinds of materials become downloadable bundles through Bundle, while the other
 * rewards are written as a plain image with its map among the app's own pictures. Sprite names are
 * put together from the ids and names in the tables here, so changing one renames the sprite.
 */
using Larn.Content.Art;
using Larn.Content.Art.Icons;
using Larn.Content.Build;
using static Larn.Content.Art.Icons.Goods;
using Attribute = Larn.Content.Art.Attribute;

namespace Larn.Content.Pictures;

/// <summary>The atlases of items and rewards, with the sprite names that the game puts together from ids.</summary>
public static class IconSteps
{
    private const string Code = "tools/Larn.Content/Art";

    /// <summary>
    /// The id is padded to five digits in the sprite's name: 101 becomes item_icon_00101.
    /// </summary>
    private static readonly (int Id, Action<Pen> Draw)[] Items =
    [
        (1, Caramel), (2, Sandwich), (3, LunchBox), (11, Memo), (12, Notebook), (13, GoldenMicrophone),
        (101, GlowStick), (102, Fan), (103, Banner),
    ];

    /// <summary>
    /// Each name follows "other_icon_" in the map exactly as written, capitals included. Several
    /// entries share one drawing and differ only in colour or sign.
    /// </summary>
    private static readonly (string Name, Action<Pen> Draw)[] Others =
    [
        ("movie", Movie), ("photo", Photo), ("key", Key), ("title", Title), ("gold", GoldCoin), ("medal", Medal), ("diamond", Diamond),
        ("exchange_point", pen => Coin(pen, Tone.Of(new(0xFF6FD6B4)), Ornament.Sign(Group.Tirel, 0, 0, 25))),
        ("event_medal", pen => Coin(pen, Tone.Of(new(0xFFFF9AB8)), Ornament.Sign(Group.Govan, 0, 0, 22))),
        ("TreadChicket", pen => GemTicket(pen, 0x7C5BD6)), ("RequestChicket", pen => HeartTicket(pen, 0xFF5C8A)),
        ("entryticket", pen => MusicTicket(pen, 0x3F8FE8)), ("fixed_entryticket", pen => MusicTicket(pen, 0xF0A020)),
        ("realpresent", Gift), ("event_lotteryticket", pen => GemTicket(pen, 0x2BB57F)),
        ("event_coin_01", pen => AttributeCoin(pen, Attribute.Sun)), ("event_coin_02", pen => AttributeCoin(pen, Attribute.Star)),
        ("event_coin_03", pen => AttributeCoin(pen, Attribute.Moon)),
    ];

    /// <summary>
    /// The order of the arguments to ByAttribute decides the ids. With three things, an attribute
    /// of value 2 gets 2 * 3 + 0 + 1 = 7 for the first and 9 for the last, so adding or moving a
    /// thing renumbers the materials after it.
    /// </summary>
    public static IEnumerable<Step> All() =>
    [
        Bundle("item", Items),
        Bundle("mix", ByAttribute(Pencil, SheetMusic, Metronome)),
        Bundle("evo", ByAttribute(Ribbon, Brooch, Tiara)),
        new("icon/other", [Code], output =>
        {
            // Image and map come from one call and belong together: the map tells where each
            // sprite lies in this very image.
            var (image, map) = AtlasSheet.Make([.. Others.Select(icon => ("other_icon_" + icon.Name, Sticker.Cut(icon.Draw)))]);
            output.Write("app/Images/other_icon.png", image);
            output.Write("app/Images/other_icon.json", map);
        }),
    ];

    private static void AttributeCoin(Pen pen, Attribute attribute) => Coin(pen, Tone.Of(Palette.Of(attribute)), Studio.Sign(attribute, 0, 0, 22));

    /// <summary>Materials are numbered attribute by attribute, from the simplest to the finest.</summary>
    private static (int, Action<Pen>)[] ByAttribute(params Action<Pen, Attribute>[] things) =>
    [
        .. from attribute in Enum.GetValues<Attribute>()
           from i in Enumerable.Range(0, things.Length)
           select ((int)attribute * things.Length + i + 1, (Action<Pen>)(pen => things[i](pen, attribute))),
    ];

    /// <summary>
    /// The kind names the step, the bundle, the atlas and the sprites alike, so "evo" gives
    /// icon/evo, evo_icon and evo_icon_Comp.
    /// </summary>
    private static Step Bundle(string kind, (int Id, Action<Pen> Draw)[] icons) => new($"icon/{kind}", [Code], output =>
        output.Write($"{Download.Root}/icon/{kind}_icon",
            AtlasSheet.Entries($"{kind}_icon_Comp", [.. icons.Select(icon => ($"{kind}_icon_{icon.Id:D5}", Sticker.Cut(icon.Draw)))])));
}
