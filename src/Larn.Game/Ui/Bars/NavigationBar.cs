/*
 * Draws the bar of six entries, lights the one that belongs to the current scene and keeps word
 * badges on them. Show runs ShowMarks, slides the bar in if it was hidden and lights the entry.
 * ShowMarks works out the badges and then sets an alarm that calls it again at the next date on
 * which one may change, so the badges follow the clock without another Show. Taps go from entry to
 * scene through GetSceneType, lighting from scene to entry through GetButtonType.
 */
using Larn.Game.Core;
using Larn.Game.Data.Records;
using Larn.Game.Events;
using Larn.Game.Gacha;
using Larn.Game.Ui.Brushes;
using Larn.Platform;
using Larn.Platform.Animation;
using Larn.Platform.Drawing;
using Larn.Platform.Input;
using Larn.Platform.Views;
using SkiaSharp;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Ui.Bars;

/// <summary>The row of entries to the main parts of the game, at the foot of the stage.</summary>
public sealed class NavigationBar : Node
{
    private const float BarHeight = 88;

    /// <summary>
    /// X holds the place across the bar until the constructor passes it to Around. Mark finds
    /// entries by type, so a type that gets a badge has to be in this array.
    /// </summary>
    private readonly NavigationButton[] buttons =
    [
        new(ENavigationEntry.Menu, Icon.Menu, Texts["NavMenu"]) { X = 200 },
        new(ENavigationEntry.Card, Icon.Card, Texts["NavCard"]) { X = 400 },
        new(ENavigationEntry.Shop, Icon.Shop, Texts["NavShop"]) { X = 848 },
        new(ENavigationEntry.Gacha, Icon.Ticket, Texts["NavGacha"]) { X = 1000 },
        new(ENavigationEntry.Home, Icon.Home, Texts["NavHome"]) { X = 1152 },
        new(ENavigationEntry.Live, Icon.Mic, "LIVE") { X = 640 },
    ];

    /// <summary>
    /// Calls ShowMarks, which sets it anew each time; without that the badges would change once and
    /// then stand still.
    /// </summary>
    private readonly Alarm change;

    public NavigationBar()
    {
        (AnchorMin, AnchorMax, Pivot, Height) = (Anchors.BottomLeft, Anchors.BottomRight, Anchors.Bottom, BarHeight);
        Solid = true;
        Active = false;
        Add(new Painted(new BarShape())).Fill();
        change = Add(new Alarm(ShowMarks));
        foreach (var button in buttons)
        {
            button.On(TouchKind.Click, _ => Open(button.ButtonType));
            // Places the centre, measured from the bar's top: the live disc, 144 high, rises 64
            // above the bar at 8, while a tile, 74 high, fits into the 88 at 45.
            Add(button).Around(button.X, button.ButtonType == ENavigationEntry.Live ? 8 : 45);
        }
    }

    /// <summary>The entry lit last.</summary>
    public ENavigationEntry CurrentButtonType { get; private set; } = ENavigationEntry.None;

    /// <summary>Lights the entry of the current scene; not every scene has one.</summary>
    public void Show()
    {
        ShowMarks();
        // Only a hidden bar slides in, starting one bar height away; on a visible one Show just
        // renews badges and light.
        if (!Active)
        {
            Active = true;
            Y = -BarHeight;
            this.MoveTo(default, Skin.InSeconds);
        }
        PlayActiveButtonAnimation(Scenes.CurrentSceneType);
    }

    public void Hide() => Active = false;

    public void PlayActiveButtonAnimation(ESceneType scene)
    {
        // A scene without an entry gives None, which no button here carries, so the whole row goes
        // dark.
        CurrentButtonType = GetButtonType(scene);
        foreach (var button in buttons) button.IsLit = button.ButtonType == CurrentButtonType;
    }

    /// <summary>The entry of the scene that is open leads back to its first screen.</summary>
    private static void Open(ENavigationEntry type)
    {
        var next = GetSceneType(type);
        // Compares scenes, not entries: in the Mission scene Home is lit, but a tap on it opens
        // Home, because the two scenes differ.
        if (next != Scenes.CurrentSceneType) SceneCatalogue.Open(next);
        else Scenes.CurrentScene?.ToFirstScreen();
    }

    /// <summary>
    /// Not a full inverse of GetButtonType: four scenes light Home, but Home leads to one of them.
    /// </summary>
    public static ESceneType GetSceneType(ENavigationEntry type) => type switch
    {
        ENavigationEntry.Menu => ESceneType.Menu,
        ENavigationEntry.Card => ESceneType.Card,
        ENavigationEntry.Live => ESceneType.MusicSelect,
        ENavigationEntry.Shop => ESceneType.Shop,
        ENavigationEntry.Gacha => ESceneType.Gacha,
        ENavigationEntry.Home => ESceneType.Home,
        _ => ESceneType.None,
    };

    /// <summary>
    /// Scenes that are not listed light nothing, so a new scene under an entry needs its line here.
    /// </summary>
    public static ENavigationEntry GetButtonType(ESceneType scene) => scene switch
    {
        ESceneType.Home or ESceneType.Friend or ESceneType.Mission or ESceneType.Present => ENavigationEntry.Home,
        ESceneType.Card => ENavigationEntry.Card,
        ESceneType.Shop => ENavigationEntry.Shop,
        ESceneType.Gacha => ENavigationEntry.Gacha,
        ESceneType.Menu => ENavigationEntry.Menu,
        ESceneType.MusicSelect => ENavigationEntry.Live,
        _ => ENavigationEntry.None,
    };

    // ---- badges

    /// <summary>Those that come and go with the time do so in sight as well.</summary>
    private void ShowMarks()
    {
        UpdateNewBadge();
        UpdateBonusTimeNotice();
        UpdateLiveBonusTimeBadge();
        CheckBoostEvent();
        // Every date that a badge depends on has to be in this list, or that badge would change
        // only at another date or the next Show. A gacha's end counts one later than EndDate, a
        // campaign's at EndDate itself; the boost badge hangs on the event's own next change.
        change.SetToNextOf(
        [
            CurrentEvent.NextChange(),
            .. Tables.GachaNewMaster.Masters.SelectMany(static gacha => (long[])[gacha.StartDate, gacha.EndDate + 1L]),
            .. Tables.CampaignMaster.Masters.SelectMany(static campaign => (long[])[campaign.StartDate, campaign.EndDate]),
            .. Tables.LiveCampaignMaster.Masters.SelectMany(static campaign => (long[])[campaign.StartDate, campaign.EndDate]),
        ]);
    }

    public void UpdateNewBadge()
    {
        UpdateNewBadgeMenuScene();
        UpdateNewBadgeGachaScene();
    }

    /// <summary>
    /// Either list is enough. Neither depends on the clock, so the alarm has no date for them.
    /// </summary>
    public void UpdateNewBadgeMenuScene() =>
        Mark(ENavigationEntry.Menu, Memory.Of<NewGoodsMemory>() is { Pictures.Count: > 0 } or { Movies.Count: > 0 }, "NEW");

    public void UpdateNewBadgeGachaScene()
    {
        var (now, seen) = (Clock.Now, Memory.Of<GachaMemory>().SeenTabs);
        // One unseen gacha on show is enough: with 3 and 5 on show and only 3 in the seen tabs,
        // the badge stays.
        Mark(ENavigationEntry.Gacha, Tables.GachaNewMaster.Masters.Any(gacha => gacha.IsShown(now) && !seen.Contains(gacha.Id)), "NEW");
    }

    public void UpdateBonusTimeNotice()
    {
        var now = Clock.Now;
        // Campaigns of other types don't count here, even when in force.
        var isOn = Tables.CampaignMaster.Masters.Any(campaign => campaign.CampaignType == ECampaignType.MixSuperSuccess && campaign.IsInForce(now));
        Mark(ENavigationEntry.Card, isOn, Texts["NavSuccess"]);
    }

    public void UpdateLiveBonusTimeBadge()
    {
        var now = Clock.Now;
        // With several campaigns in force the first in the table decides the word; with none Mark
        // ignores the word it is given.
        var campaign = Tables.LiveCampaignMaster.Masters.FirstOrDefault(campaign => campaign.IsInForce(now));
        Mark(ENavigationEntry.Live, campaign != null, campaign?.CampaignType == ELiveCampaignType.LpDec ? "LP DOWN" : "BONUS");
    }

    /// <summary>The event's shop sells items that boost its points.</summary>
    public void CheckBoostEvent() => Mark(ENavigationEntry.Shop,
        CurrentEvent.GetNowEventMaster() is { } master && Tables.EventItemShopMaster.Search(master.Id) != null, "BOOST");

    /// <summary>
    /// An empty word takes the badge away. Each entry with a badge is fed by one method only, so
    /// the order of the updates doesn't matter.
    /// </summary>
    private void Mark(ENavigationEntry type, bool isMarked, string word) =>
        Array.Find(buttons, button => button.ButtonType == type)!.Badge = isMarked ? word : "";

    private sealed record BarShape : Painting
    {
        public override void Paint(SKCanvas canvas, SKRect area)
        {
            canvas.Shadow(area, 0, -4, 16, 0.35f);
            canvas.Box(area, Brush.Down(area, Skin.White, Skin.Cream, Skin.Rgb(0xFBE8EC)));
            // Painted after the fill so that the strip, 3 high, lies on top of it along the upper
            // edge.
            canvas.Box(area with { Bottom = area.Top + 3 }, Brush.Across(area, Skin.Rose, Skin.Peach, Skin.Gold, Skin.Peach, Skin.Rose));
        }
    }
}
