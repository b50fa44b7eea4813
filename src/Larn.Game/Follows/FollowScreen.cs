/*
 * Shows the card that the player lends, with one tile that opens the followed players and one that
 * opens the search. The scene passes in what the first tile does; the second opens its dialog
 * itself. ShowLogic fills the bars and the card, and a click or a hold on the card opens its
 * details.
 */
using Larn.Game.Cards;
using Larn.Game.Cards.Details;
using Larn.Game.Core.Resources;
using Larn.Game.Ui;
using Larn.Game.Ui.Bars;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Dialog;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Input;
using Larn.Protocol.Player;
using SkiaSharp;

namespace Larn.Game.Follows;

/// <summary>The card that the player lends to others, and the two ways to others.</summary>
internal sealed class FollowScreen : Screen
{
    private const float CardWidth = 316;

    private readonly TallCard card = new(CardWidth);

    public FollowScreen(Action openList)
    {
        card.On(TouchKind.Click, _ => ShowDetails());
        card.Held += ShowDetails;
        // The tag sits around x = 104 + 316 / 2 = 262, the middle of the card. The second tile
        // starts at 100 + 212 + 16 = 328, one gap below the first.
        Content =
        [
            card.At(104, 100),
            new Tag(Texts["FollowLent"], Skin.Violet, Icon.Crown) { Pivot = Anchors.Centre }.Around(104 + CardWidth / 2, 100 + card.Height - 2),
            Way("FollowListScreen", Icon.Heart, Skin.Rose, openList).At(504, 100),
            Way("FollowSearch", Icon.Zoom, Skin.Violet, static () => _ = Dialogs.Show(new FollowSearchDialog())).At(504, 328),
        ];
    }

    /// <summary>
    /// Looked up at each read, so it follows a changed support unit; null when no unit has that id.
    /// </summary>
    private static UnitStructure? Lent => Player.UnitStructure.GetValueOrDefault(Player.UserGameStructure.support_user_unit_id);

    protected override void ShowLogic()
    {
        base.ShowLogic();
        TopBar.SetCurrentPlace("FriendTopScreen");
        TopBar.ShowUI(StatusBar.EStatusBarKind.CurrentPlace);
        BottomBar.Show();
        card.Show(Lent, hasLevel: false);
        _ = HelpPages.Explain(EHelpPages.OutGameFollow);
    }

    /// <summary>Its sign lies on it once more, large and pale.</summary>
    private static MenuTile Way(string textId, Icon icon, SKColor color, Action open)
    {
        var tile = new MenuTile(Texts[textId], icon, color, 672, 212) { Clicked = open };
        tile.Picture.Add(new IconView(icon, 240, Skin.White.Fade(0.2f)) { Rotation = 12 }).Around(540, 128);
        return tile;
    }

    private static void ShowDetails()
    {
        if (Lent is { } lent) _ = Dialogs.Show(new CardDetail(lent) { ShowsGrowth = true, CanEnlarge = true });
    }
}
