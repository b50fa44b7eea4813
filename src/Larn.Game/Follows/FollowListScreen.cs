/*
 * Shows the followed players as a scrolling list with buttons for the sort key and the direction.
 * Whatever changes the order or the players ends in Arrange, which derives the shown list from
 * followed and the remembered settings and refreshes all texts. The rows find their player by
 * index in shown, so shown and the list's length must change together.
 */
using Larn.Game.Menu.Profile;
using Larn.Game.Ui;
using Larn.Game.Ui.Bars;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Dialog;
using Larn.Game.Ui.Kit;
using Larn.Game.Ui.Lists;
using Larn.Platform;
using Larn.Platform.Views;
using Larn.Protocol.Player;

namespace Larn.Game.Follows;

/// <summary>The players whom this one follows, by the cards that they lend.</summary>
internal sealed class FollowListScreen : Screen
{
    /// <summary>
    /// Order and filter live in this shared memory, so they outlast the screen.
    /// </summary>
    private readonly FollowMemory memory = Memory.Of<FollowMemory>();
    private readonly List<OtherUserStructure> followed;
    private readonly RowList<FollowPlate> list;
    private readonly Button key, way;
    private readonly Label count = new("", Skin.Title), most = new("", Skin.Heading.In(Skin.Mist));
    private List<OtherUserStructure> shown = [];

    /// <summary>
    /// Keeps the caller's list itself and not a copy; Remove takes players out of that same list.
    /// </summary>
    public FollowListScreen(List<OtherUserStructure> followed)
    {
        this.followed = followed;
        // The callback reads the field shown at the time a row is filled, so it follows each new
        // list that Arrange puts there.
        list = new(FollowPlate.PlateHeight, () => new FollowPlate(Open, Remove), (plate, item) => plate.Show(shown[item]), "");
        key = new Button("", ButtonKind.Secondary, Icon.Sort) { Clicked = AskOrder };
        way = new Button("", ButtonKind.Secondary) { Clicked = Turn };
        var number = new Row { Spacing = 6, Content = [new Label(Texts["FollowCount"], Skin.Small.In(Skin.Mist)), count, most] };
        Content =
        [
            new Panel
            {
                Content = [number.At(32, 18, 320, 44), key.At(888, 18, 176, 44), way.At(1076, 18, 116, 44), list.At(24, 76, 1192, 376)],
            }.At(24, 88, 1232, 464),
        ];
        Arrange();
    }

    protected override void ShowLogic()
    {
        base.ShowLogic();
        TopBar.SetCurrentPlace("FollowListScreen");
        TopBar.ShowUI(StatusBar.EStatusBarKind.CurrentPlace);
        BottomBar.Show();
    }

    /// <summary>
    /// Set shown before calling list.Show, or rows would be filled from the old list. The number at
    /// the top counts everyone followed: with 30 followed and 5 that match the filter it says 30.
    /// </summary>
    private void Arrange(bool keepsPlace = false)
    {
        shown = followed.Filtered(memory.Filter).Sorted(memory.Order);
        (count.Text, most.Text) = ($"{followed.Count:N0}", $"/{Player.UserGameStructure.follow_max_num:N0}");
        key.Text = FollowSortDialog.NameOf(memory.Order.Type);
        way.Text = Texts[memory.Order.IsDescending ? "SortDown" : "SortUp"];
        // Tells a player who follows nobody from one whose filter matches nobody.
        list.WhenEmpty = Texts[followed.Count == 0 ? "FollowNobody" : "ListNoMatch"];
        list.Show(shown.Count, keepsPlace);
    }

    private async void AskOrder()
    {
        // The dialog works on the same memory, so after a Yes it is enough to arrange anew.
        if (await Dialogs.Show(new FollowSortDialog(memory)) == EAnswer.Yes) Arrange();
    }

    private void Turn()
    {
        // Flips the direction. It is saved at once, as no dialog stands between the tap and the
        // change.
        memory.Order.IsDescending ^= true;
        Memory.Save();
        Arrange();
    }

    private static void Open(OtherUserStructure player) => _ = ProfileScreen.Open(player.user_id, "FollowProfileScreen");

    private async void Remove(OtherUserStructure player)
    {
        // The player leaves the list only when Following.End reports success; otherwise nothing
        // changes here.
        if (!await Following.End(player)) return;
        followed.Remove(player);
        // Keeps the place in the list, so that it doesn't jump away from where the player tapped.
        Arrange(keepsPlace: true);
    }
}
