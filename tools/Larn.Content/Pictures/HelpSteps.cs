using Larn.Content.Art;
using Larn.Content.Art.Icons;
using Larn.Content.Art.Scenes;
using Larn.Content.Build;
using Larn.Content.Tables;
using SkiaSharp;

namespace Larn.Content.Pictures;

/// <summary>The pages of help, and the pictures of each event with its rules, in the bundles that the game asks for.</summary>
public sealed class HelpSteps(string root, Cast cast)
{
    private const string Code = "tools/Larn.Content/Art", Folder = "content/pictures";
    private const float Scale = 1.25f;

    private readonly ILookup<string, string[]> pages = CsvFile.Read(Path.Combine(root, Folder, "help.csv"))[1..].ToLookup(line => line.Cells[0],
        line => line.Cells);

    public IEnumerable<Step> All() =>
    [
        .. from set in pages where char.IsDigit(set.Key[0])
           let name = $"tutorial_{int.Parse(set.Key):D2}"
           select Bundle($"help/{set.Key}", [set.Key], output => output.Write($"{Download.Root}/how_to_play/{name}", Pages(name + "_Comp", set.Key))),
        .. from row in Rows.Read(Path.Combine(root, Folder, "events.csv")) select Event(row),
    ];

    private Step Event(Row row) => Bundle($"event/{row.Id}", ["event" + row.Id, "push", "exchange"], output =>
        output.Write($"{Download.Root}/event/event_data_{row.Id:D6}",
    [
        .. Pages("how_to_play_Comp", "event" + row.Id),
        .. Pages("push_girl_help_Comp", "push"),
        .. Pages("exchange_item_help_Comp", "exchange"),
        .. AtlasSheet.Entries("logo_Comp",
            ("logo", Studio.Render(720, 200, canvas => cast.Lettering.Logo(new Pen(canvas), row["name"], 360, 104, 92, width: 640, tilt: -3)))),
        .. AtlasSheet.Entries("background_Comp", ("background", Studio.Render(1280, 720, canvas => Places.Of(row["place"])(new Pen(canvas))))),
        // The token comes first; behind it the goods that entries can win.
        .. AtlasSheet.Entries("token_icon_Comp", ("token", Sticker.Cut(Named.Of(row["token"]))), ("entry_icon_01", Sticker.Cut(Goods.Poster)),
            ("entry_icon_02", Sticker.Cut(Goods.Notebook)), ("entry_icon_03", Sticker.Cut(Goods.StageDoor))),
    ]), row["name"] + row["place"] + row["token"]);

    private Step Bundle(string name, string[] sets, Action<StepOutput> make, string data = "") =>
        new(name, [Code], make) { Data = data + string.Join('\n', sets.SelectMany(set => pages[set]).SelectMany(cells => cells)) };

    private (string, byte[])[] Pages(string atlas, string set) =>
        AtlasSheet.Entries(atlas, [.. pages[set].Select((cells, i) => ($"page_{i + 1:D2}", Draw(cells)))]);

    private SKImage Draw(string[] cells) => Studio.Render((int)(HelpPage.Width * Scale), (int)(HelpPage.Height * Scale), canvas =>
    {
        canvas.Scale(Scale);
        new HelpPage(cast.Lettering).Draw(new Pen(canvas), cast.Dressed(int.Parse(cells[2])), cells[1], cells[3], cells[4]);
    });
}
