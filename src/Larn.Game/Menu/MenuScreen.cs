/*
 * Builds the menu's main page: three large tiles with pictures, a row of tools and a row of links,
 * each with an action that opens a screen, a dialog, a web page or the title. The constructor lays
 * all this out once. ShowLogic then brings the badge and the tile pictures up to date, since both
 * depend on what the player has by then.
 */
using Larn.Game.Cards;
using Larn.Game.Data;
using Larn.Game.Data.Records;
using Larn.Game.Menu.Album;
using Larn.Game.Menu.Files;
using Larn.Game.Menu.Items;
using Larn.Game.Menu.Profile;
using Larn.Game.Menu.Settings;
using Larn.Game.Title;
using Larn.Game.Ui;
using Larn.Game.Ui.Bars;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Dialog;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Views;
using SkiaSharp;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Menu;

/// <summary>Everything about the player at the top, what is set once in a while below, what is only read at the foot.</summary>
internal sealed class MenuScreen : Screen
{
    private const float TileWidth = 400, TileHeight = 228;

    private readonly MenuTile profile, album, items;
    private readonly Badge isNew = new();

    public MenuScreen()
    {
        profile = Tile("MenuProfileScreen", Icon.Heart, Skin.Rose, static () => _ = ProfileScreen.Open());
        album = Tile("MenuAlbumScreen", Icon.Photo, Skin.Violet, static () => _ = AlbumScreen.Open());
        items = Tile("MenuItems", Icon.Gift, Skin.Sun, ItemScreen.Open);
        album.Add(isNew).Around(TileWidth - 40, 4);
        // The takeover tool has to stay last, because it is found by tools[^1] when it is switched
        // on or off.
        PanelTile[] tools =
        [
            Tool("MenuStones", Icon.Gem, Skin.Blue, static () => _ = Dialogs.Show(new DiamondsDialog())),
            Tool("MenuSettings", Icon.Gear, Skin.Moon, static () => _ = SettingsDialog.Open(MenuScene.Open)),
            Tool("MenuFiles", Icon.Film, Skin.Good, static () => _ = FilesScreen.Open()),
            Tool("MenuTakeover", Icon.Arrow, Skin.Gold, TakeAlong),
        ];
        // Without account links the others share the room.
        tools[^1].Active = AccountMove.IsOffered;
        // Three tiles of 400 with gaps of 16 start at 24, 440 and 856 and end at 1256, the same
        // edges as the rows below, which are 1232 wide from 24.
        Content =
        [
            profile.At(24, 112), album.At(440, 112), items.At(856, 112),
            new Row { Spacing = Skin.Gap, Content = tools }.At(24, 356, 1232, 88),
            new Panel(Skin.SmallPanelRadius)
            {
                Content =
                [
                    new Row
                    {
                        Spacing = 12, Padding = (16, 0),
                        Content =
                        [
                            Page("MenuHelp", WebViewPathHelp, "HelpDialog"),
                            Link("MenuSupport", static () => WebPage.Visit(TitleMenu.InquiryUrl())),
                            Page("MenuLegal", WebViewPathLegal, "LegalDialog"), Page("MenuPrivacy", WebViewPathPrivacy, "PrivacyDialog"),
                            Link("MenuTitle", GoToTitle),
                        ],
                    }.Fill(),
                ],
            }.At(24, 460, 1232, 76),
        ];
    }

    protected override void ShowLogic()
    {
        base.ShowLogic();
        TopBar.ShowUI(StatusBar.EStatusBarKind.StatusUI);
        BottomBar.Show();
        // One new picture or one new movie is enough for the badge. Without a stored memory
        // neither pattern matches, and it stays hidden.
        isNew.Active = Memory.Of<NewGoodsMemory>() is { Pictures.Count: > 0 } or { Movies.Count: > 0 };
        ShowPictures();
    }

    private static MenuTile Tile(string textId, Icon icon, SKColor color, Action open) =>
        new(Texts[textId], icon, color, TileWidth, TileHeight) { Clicked = open };

    private static PanelTile Tool(string textId, Icon icon, SKColor color, Action open) =>
        new(icon, color, Texts[textId], Texts.Of(textId, TextTable.Body)) { Clicked = open };

    /// <summary>
    /// The width of 0 leaves it to Grow to share out the row among the links.
    /// </summary>
    private static Button Link(string textId, Action open) =>
        new(Texts[textId], ButtonKind.Secondary) { Size = new(0, 44), Grow = 1, Clicked = open };

    private static Button Page(string textId, string path, string title) => Link(textId, () => _ = WebPage.Open(path, Texts[title]));

    private static async void GoToTitle()
    {
        if (await Dialogs.Ask("MenuBackToTitle")) TitleScene.Open();
    }

    /// <summary>To another device.</summary>
    private static async void TakeAlong()
    {
        // An id other than 0 means that the account is linked already, so the player gets the
        // choice to release it. Otherwise linking starts, but only after a confirmation.
        if (Player.UserGameStructure.orvik_id != 0) await Dialogs.Show(new LinkedDialog());
        else if (await Dialogs.Ask("TakeOverSettingConfirm")) await Dialogs.Show(TakeOverDialog.Link());
    }

    /// <summary>The push card, three of the player's best, and what items look like.</summary>
    private void ShowPictures()
    {
        // The pictures are added anew on each call, so the old ones have to go first or they would
        // pile up.
        foreach (var tile in (MenuTile[])[profile, album, items]) tile.Picture.DestroyChildren();
        if (Player.GetPushUnit() is { } push)
            profile.Picture.Add(new TallCard(156, hasMarks: false) { Card = Tables.UnitMaster.Search(push.unit_id), Rotation = -6 }).Around(302, 176);
        // Sorting comes before DistinctBy, which keeps the first card of each member; so the three
        // cards show three different members, each by the one that sorts first. Players with fewer
        // members get fewer cards.
        var best = Player.UnitStructure.Values.Select(static unit => ListedCard.Of(unit)).Sorted(new() { Type = EUnitSortType.Rarity })
            .DistinctBy(static card => card.Member).Take(3).Index();
        // Goes by distance from the middle, outer cards first: places 0, 2, 1. The middle card is
        // thus added last, over its neighbours.
        foreach (var (i, card) in best.OrderByDescending(static place => Math.Abs(place.Index - 1)))
        {
            // Spreads the cards like a fan: places 0, 1, 2 are turned by 10, 0 and -10, stand at x
            // 156, 232 and 308, and the outer two sit 12 lower than the middle one.
            var view = new TallCard(118, hasMarks: false) { Card = card.Master, Rotation = 10 - i * 10 };
            album.Picture.Add(view).Around(156 + i * 76, 168 + Math.Abs(i - 1) * 12);
        }
        // Taken from the table of all items, not from what the player owns, so the tile has
        // pictures even for a player without items.
        foreach (var (i, item) in Tables.ItemMaster.Masters.Take(3).Index())
            items.Picture.Add(new RewardIcon(EDataType.Item, item.Id, 112)).At(28 + i * 114, 92);
    }
}
