/*
 * Lays out the menu's tiles and refreshes their pictures whenever the screen is shown. The
 * constructor builds the fixed layout and ties each tile to an action it was given. ShowLogic then
 * reads the push card, the campaign, the rarest cards and the main deck anew, since the screens
 * opened from here can change them.
 */
using Larn.Game.Cards;
using Larn.Game.Cards.Decks;
using Larn.Game.Cards.Push;
using Larn.Game.Ui;
using Larn.Game.Ui.Bars;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Protocol.Masters;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.CardBox.Menu;

/// <summary>The push card, and the ways to everything that one does with cards.</summary>
internal sealed class CardMenu : Screen
{
    /// <summary>
    /// Widths in the layout's units. With a gap of 16 both rows of tiles end at the same edge: 2 x
    /// 420 + 16 and 5 x 158.4 + 4 x 16 both give 856.
    /// </summary>
    private const float Left = 400, LargeWidth = 420, SmallWidth = 158.4f;

    private readonly PushCardPanel push;
    private readonly MenuTile box, decks;
    private readonly Badge bonus = new(Texts["MixBonus"]);

    /// <param name="doors">What the small tiles open, by the ids of the places.</param>
    public CardMenu(Action openBox, Action openDecks, Action changePush, Dictionary<string, Action> doors)
    {
        push = new PushCardPanel(336, changePush);
        box = new MenuTile(Texts["CardBoxPresenter"], Icon.Card, Skin.Violet, LargeWidth, 228) { Clicked = openBox };
        decks = new MenuTile(Texts["FormationOrganizeScreen"], Icon.Star, Skin.Rose, LargeWidth, 228) { Clicked = openDecks };
        var strengthen = Door("PowerUpBaseCardSelectPresenter", Icon.Bolt, Skin.Sun);
        strengthen.Add(bonus).Around(SmallWidth - 40, 4);
        MenuTile[] others =
        [
            strengthen,
            Door("SkillUpBaseCardSelectPresenter", Icon.Note, Skin.Star),
            Door("EvolutionBaseCardSelectPresenter", Icon.Spark, Skin.Moon),
            Door("CardSellPresenter", Icon.Leaf, Skin.Good),
            Door("ExchangePresenter", Icon.Gift, Skin.Gold),
        ];
        Content =
        [
            push.At(32, 112),
            box.At(Left, 112),
            decks.At(Left + LargeWidth + Skin.Gap, 112),
            .. others.Select(static (tile, i) => tile.At(Left + i * (SmallWidth + Skin.Gap), 356)),
        ];

        // One id serves for both the tile's text and its action. An id missing from the doors
        // throws while the menu is built.
        MenuTile Door(string placeId, Icon icon, SkiaSharp.SKColor color) => new(Texts[placeId], icon, color, SmallWidth, 196)
        {
            Clicked = doors[placeId],
        };
    }

    protected override void ShowLogic()
    {
        base.ShowLogic();
        TopBar.ShowUI(StatusBar.EStatusBarKind.StatusUI);
        BottomBar.Show();
        push.Card = Player.GetPushUnit();
        // The badge shows only while such a campaign is running now.
        bonus.Active = Tables.CampaignMaster.GetCampaign(ECampaignType.MixSuperSuccess, Clock.Now) != null;
        ShowRarest();
        ShowMainDeck();
    }

    /// <summary>A hand of the player's best.</summary>
    private void ShowRarest()
    {
        // The menu is shown many times, and the cards of the last time would otherwise pile up.
        box.Picture.DestroyChildren();
        // Sorting comes before DistinctBy, which keeps the first card of each unit id, so three
        // copies of one card take one place. Index numbers the places before the loop reorders
        // them.
        var best = Player.UnitStructure.Values.Select(static unit => ListedCard.Of(unit))
            .Sorted(new() { Type = EUnitSortType.Rarity }).DistinctBy(static card => card.Unit.unit_id).Take(3).Index();
        // Places 0 and 2 lie at distance 1 from the middle and place 1 at distance 0, so the
        // middle card is added last and lies over its neighbours.
        foreach (var (i, card) in best.OrderByDescending(static place => Math.Abs(place.Index - 1)))
        {
            // The three cards fan out with rotations 10, 0 and -10, centred at x 176, 252 and 328,
            // the outer two 12 lower.
            var view = new TallCard(118, hasMarks: false) { Card = card.Master, Rotation = 10 - i * 10 };
            box.Picture.Add(view).Around(176 + i * 76, 164 + Math.Abs(i - 1) * 12);
        }
    }

    private void ShowMainDeck()
    {
        decks.Picture.DestroyChildren();
        // The index counts empty places too, so they leave a gap: place 2 stands at x 172 whether
        // or not place 1 is filled.
        foreach (var (i, card) in PlayerDecks.Get(PlayerDecks.MainId).Cards.Index())
            if (card != null) decks.Picture.Add(new CardCell(72) { Card = ListedCard.Of(card, ECardMarks.None) }).At(16 + i * 78, 130);
    }
}
