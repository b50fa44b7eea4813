/*
 * Shows a list of 10,000 rows with its scroll bar, and below it the carousel of groups.
 */
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Kit;
using Larn.Game.Ui.Lists;
using Larn.Platform;

namespace Larn.Game.Ui.Gallery;

/// <summary>A list as long as any, and pages without an end.</summary>
internal sealed class ListsPage : Panel
{
    private const int Items = 10_000;

    public ListsPage()
    {
        var list = new ItemListGroup(static () => new ListRow(Icon.Note, Skin.Violet)) { CellSize = new(0, ListRow.UsualHeight) };
        // Items count from 0 but titles from 1, so item 0 reads 1曲目.
        list.Bind<ListRow>(static (row, item) => (row.Title, row.Note) = ($"{item + 1:N0}曲目", $"全{Items:N0}曲"));
        Content =
        [
            new Heading("長いリスト").At(32, 25),
            list.At(32, 60, 552, 360),
            new ScrollBar(list).At(604, 60, 12, 360),
            new Heading("めぐるページ").At(32, 445),
            new GroupCarousel(584, 144).At(32, 480),
        ];
        // Comes after Bind, so the rows have their binding when the list is first filled.
        list.Show(Items);
    }
}
