/*
 * Shows the shop's counter: the player's chosen member, a banner carousel and tiles that lead to
 * diamonds, LP, box space and boosts. The constructor builds everything, Prepare loads the member,
 * and ShowLogic brings in the bars and slides in the tiles. ShowBoosts opens or closes the boost
 * tile by the running event. It runs at each showing and again through an alarm, which it sets
 * anew each time.
 */
using Larn.Game.Core;
using Larn.Game.Events;
using Larn.Game.Home;
using Larn.Game.Shop.Boosts;
using Larn.Game.Shop.Diamonds;
using Larn.Game.Shop.Recovery;
using Larn.Game.Ui;
using Larn.Game.Ui.Banners;
using Larn.Game.Ui.Bars;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Animation;
using Larn.Platform.Views;
using SkiaSharp;

namespace Larn.Game.Shop;

/// <summary>The push member behind her counter, with what is new and the four things to buy.</summary>
internal sealed class ShopScreen : Screen
{
    private const float Left = 432, SmallWidth = 264, StepSeconds = 0.04f;

    private readonly StandingMember member = new() { Scale = new(0.86f), GirlId = Player.PushGirlId };
    private readonly Node[] tiles;
    private readonly MenuTile boosts;
    private readonly Node closed;
    private readonly Alarm change;

    public ShopScreen()
    {
        var diamonds = Tile("ShopDiamonds", Icon.Gem, Skin.Violet, DiamondShop.Open, 312, 240);
        var banners = new BannerCarousel();
        boosts = Tile("ShopBoost", Icon.Spark, Skin.Gold, BoostShop.Open);
        closed = new Painted(new Plain(Skin.Night.Fade(0.5f), Skin.SmallPanelRadius))
        {
            Content = [new Tag(Texts["ShopClosed"], Skin.Plum, Icon.Lock) { Pivot = Anchors.Centre }.Around(SmallWidth / 2, 26)],
        };
        boosts.Add(closed).Fill();
        // The order matters: ShowLogic takes the index as the delay, so the tiles come in from the
        // first to the last.
        tiles =
        [
            diamonds.At(Left, 96), banners.At(760, 96),
            Tile("ShopLp", Icon.Bolt, Skin.Good, static () => LpRecovery.Offer()).At(Left, 352),
            Tile("ShopBox", Icon.Card, Skin.Sun, BoxExpansion.Offer).At(Left + SmallWidth + Skin.Gap, 352),
            boosts.At(Left + 2 * (SmallWidth + Skin.Gap), 352),
        ];
        change = new Alarm(ShowBoosts);
        Content = [member.At(-108, 36), .. tiles, change];
        foreach (var (x, y, size) in new[] { (82f, 170f, 72f), (232f, 172f, 64f), (156f, 148f, 112f) })
            diamonds.Picture.Add(new Painted(Mark.Diamond) { Size = new(size, size) }).Around(x, y);
        banners.Initialize(Tables.ShopBannerMaster.Masters);
    }

    /// <summary>Ends when the member is there.</summary>
    public Task Prepare() => member.Show(1);

    protected override void ShowLogic()
    {
        base.ShowLogic();
        TopBar.ShowUI(StatusBar.EStatusBarKind.StatusUI);
        BottomBar.Show();
        // The event may have changed since the screen was last shown, so the tile is checked
        // before it slides in.
        ShowBoosts();
        foreach (var (i, tile) in tiles.Index())
        {
            // The resting place is read before the tween moves the tile. The third tile, with
            // index 2, starts after 2 * 0.04 = 0.08 seconds.
            var (place, start) = (tile.Position, i * StepSeconds);
            // The tween takes in the delay as well, so it has to run evenly: t times the whole
            // length gives the seconds gone by. Until the start is reached the part is 0, which
            // keeps the tile unseen and SlideIn above its place. At 1 it is opaque and in its
            // place.
            tile.Tween("enter", start + Skin.InSeconds, t =>
            {
                var part = Ease.OutQuint(Ease.Part(t * (start + Skin.InSeconds), start, start + Skin.InSeconds));
                (tile.Alpha, tile.Position) = (part, place with { Y = place.Y + Skin.SlideIn * (part - 1) });
            }, Ease.Linear);
        }
    }

    /// <summary>They are sold while their event runs.</summary>
    private void ShowBoosts()
    {
        // Boosts need both a running event and an entry for that event in the shop's table. An
        // event without one leaves the tile closed.
        var isOpen = CurrentEvent.GetNowEventMaster() is { } running && Tables.EventItemShopMaster.Search(running.Id) != null;
        (closed.Active, boosts.Interactive) = (!isOpen, isOpen);
        // Each run sets the time of the next one, so the tile keeps up with events that begin or
        // end while the screen is open.
        change.At = CurrentEvent.NextChange();
    }

    /// <summary>
    /// The tile only hands its service to the top bar, which is given the function itself and not a
    /// task already started.
    /// </summary>
    private MenuTile Tile(string textId, Icon icon, SKColor color, Func<Task> service, float width = SmallWidth, float height = 184) =>
        new(Texts[textId], icon, color, width, height) { Clicked = () => TopBar.Serve(service) };
}
