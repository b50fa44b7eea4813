/*
 * Asks the server for helpers each time the screen is shown and lists them in rows that a tap
 * turns into a follow. The array and the list work by index: the list hands a row its item number,
 * and the binding looks the helper up.
 */
using Larn.Game.Core;
using Larn.Game.Follows;
using Larn.Game.Ui.Bars;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Kit;
using Larn.Game.Ui.Lists;
using Larn.Platform;
using Larn.Platform.Input;
using Larn.Protocol.Player;
using Larn.Protocol.Requests;

namespace Larn.Game.Ui.Gallery;

/// <summary>The pattern for a screen: it asks the server for a list, shows it, and lets a tap do something with what it shows.</summary>
internal sealed class HelpersScreen : Screen
{
    private readonly ItemListGroup list;
    private OtherUserStructure[] helpers = [];

    public HelpersScreen()
    {
        list = new(MakeRow) { CellSize = new(0, ListRow.UsualHeight) };
        // Reads the field when a row is bound, not now, so an array that arrives later is the one
        // used.
        list.Bind<Row>((row, item) => row.Helper = helpers[item]);
        Content = [new Panel { Content = [list.Fill(32, 16, 32, 16)] }.At(240, 104, 800, 480)];
    }

    protected override async void ShowLogic()
    {
        base.ShowLogic();
        TopBar.SetCurrentPlace("PickUpCard");
        TopBar.ShowUI(StatusBar.EStatusBarKind.CurrentPlace);
        // The array must be in place before the list gets its length, since binding row 3 reads
        // helpers[3].
        helpers = (await Network.Send(new GetSupporterRequest(1, 1)).Blocking().WaitAsync(Life)).supporter_data;
        list.Show(helpers.Length);
    }

    private static async void Follow(OtherUserStructure helper) => await Following.Begin(helper);

    private static Row MakeRow()
    {
        var row = new Row();
        // The helper is read at the moment of the tap, so a row that has been bound anew follows
        // the one it shows now.
        row.On(TouchKind.Click, _ => Follow(row.Helper));
        return row;
    }

    private sealed class Row() : ListRow(Icon.Heart, Skin.Rose)
    {
        public OtherUserStructure Helper
        {
            get;
            set => (field, Title, Note) = (value, value.nickname, value.introduction);
        } = new();
    }
}
