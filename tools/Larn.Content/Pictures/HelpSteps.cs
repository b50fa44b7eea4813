/*
 * Makes one bundle of pages for each numbered set in help.csv, and one bundle for each event in
 * events.csv with its rules, logo, background and icons. The constructor reads both tables, and
 * All turns them into steps whose drawing waits until the step runs. Both kinds of step go through
 * Bundle, which puts the content of their pages into Data, and through Pages, which draws the
 * pages and packs them into an atlas. The sets "push" and "exchange" have no step of their own but
 * go into the bundle of each event.
 */
using Larn.Content.Art;
using Larn.Content.Art.Icons;
using Larn.Content.Art.Scenes;
using Larn.Content.Build;
using Larn.Content.Tables;
using SkiaSharp;

namespace Larn.Content.Pictures;

/// <summary>The pages of help, and the pictures of each event with its rules, in the bundles that the game asks for.</summary>
public sealed class HelpSteps
{
    private const string Code = "tools/Larn.Content/Art", Folder = "content/pictures";
    private const float Scale = 1.25f;

    private readonly Cast cast;
    private readonly IReadOnlyList<Row> events;
    private readonly ILookup<string, Page> pages;

    private sealed record Page(Member Member, string Icon, string Title, string Text);

    public HelpSteps(string root, Cast cast)
    {
        this.cast = cast;
        events = Rows.Read(Path.Combine(root, Folder, "events.csv"));
        string[] sets = [.. events.Select(row => "event" + row.Id), "push", "exchange"];
        // A set that is neither an event's nor "push" or "exchange" has to be a whole number, so a
        // misspelt name is caught here instead of becoming a set that no step asks for.
        pages = Rows.ReadAll(Path.Combine(root, Folder, "help.csv")).ToLookup(
            row => sets.Contains(row["set"].Text) ? row["set"].Text : $"{row["set"].Whole}",
            row => new Page(cast.Dressed(row["card"]), row["icon"].Checked(Named.Of), row["title"].Text, row["text"].Text));
    }

    public IEnumerable<Step> All() =>
    [
        .. from set in pages where char.IsDigit(set.Key[0])
           let name = $"tutorial_{int.Parse(set.Key):D2}"
           select Bundle($"help/{set.Key}", [set.Key], output => output.Write($"{Download.Root}/how_to_play/{name}", Pages(name + "_Comp", set.Key))),
        .. events.Select(Event),
    ];

    private Step Event(Row row)
    {
        // Place and token are looked up while the steps are listed, so an unknown name stops the
        // plan before anything is drawn.
        var (name, place, token) = (row["name"].Text, row["place"].To(Places.Of), row["token"].To(Named.Of));
        // A lookup gives an empty sequence for a missing key, so without this check the event
        // would get an atlas with no pages.
        if (!pages.Contains("event" + row.Id)) throw row.Key.Mistake($"help.csv has no page \"event{row.Id}\"");
        return Bundle($"event/{row.Id}", ["event" + row.Id, "push", "exchange"], output =>
            output.Write($"{Download.Root}/event/event_data_{row.Id:D6}",
            [
                .. Pages("how_to_play_Comp", "event" + row.Id),
                .. Pages("push_girl_help_Comp", "push"),
                .. Pages("exchange_item_help_Comp", "exchange"),
                .. AtlasSheet.Entries("logo_Comp",
                    ("logo", Studio.Render(720, 200, canvas => cast.Lettering.Logo(new Pen(canvas), name, 360, 104, 92, width: 640, tilt: -3)))),
                .. AtlasSheet.Entries("background_Comp", ("background", Studio.Render(1280, 720, canvas => place(new Pen(canvas))))),
                // The token comes first; behind it the goods that entries can win.
                .. AtlasSheet.Entries("token_icon_Comp", ("token", Sticker.Cut(token)), ("entry_icon_01", Sticker.Cut(Goods.Poster)),
                    ("entry_icon_02", Sticker.Cut(Goods.Notebook)), ("entry_icon_03", Sticker.Cut(Goods.StageDoor))),
            ]), string.Concat(row.Cells.Values.Select(cell => cell.Text)));
    }

    /// <summary>
    /// Page is a record and prints its fields, so an edit to a title, text or icon changes Data.
    /// </summary>
    private Step Bundle(string name, string[] sets, Action<StepOutput> make, string data = "") =>
        new(name, [Code], make) { Data = data + string.Join('\n', sets.SelectMany(set => pages[set])) };

    /// <summary>
    /// Pages are numbered from 1 in the order of their rows, so the first row of a set becomes
    /// page_01.
    /// </summary>
    private (string, byte[])[] Pages(string atlas, string set) =>
        AtlasSheet.Entries(atlas, [.. pages[set].Select((page, i) => ($"page_{i + 1:D2}", Draw(page)))]);

    /// <summary>
    /// The image and the canvas grow by the same 1.25, so HelpPage can go on drawing in its own
    /// units.
    /// </summary>
    private SKImage Draw(Page page) => Studio.Render((int)(HelpPage.Width * Scale), (int)(HelpPage.Height * Scale), canvas =>
    {
        canvas.Scale(Scale);
        new HelpPage(cast.Lettering).Draw(new Pen(canvas), page.Member, page.Icon, page.Title, page.Text);
    });
}
