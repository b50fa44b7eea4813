/*
 * Draws the bar of six entries, lights the one that belongs to the current scene and hangs word
 * badges on them from master tables and saved data. The constructor builds it hidden; Show renews
 * the badges, slides the bar in if it was hidden and lights an entry if asked. A tap turns an
 * entry into a scene through GetSceneType, and lighting turns a scene into an entry through
 * GetButtonType. The badge methods end in Mark and can be called singly when only one thing has
 * changed.
 */
using Larn.Game.Core;
using Larn.Game.Data;
using Larn.Game.Data.Player;
using Larn.Game.Events;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Animation;
using Larn.Platform.Drawing;
using Larn.Platform.Input;
using Larn.Platform.Views;
using SkiaSharp;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Ui.Bars;

/// <summary>The row of entries to the main parts of the game, at the foot of the stage.</summary>
public sealed class GlobalNavigationPresenter : SingletonBehaviour<GlobalNavigationPresenter>
{
    private const float BarHeight = 88;

    /// <summary>
    /// X holds the place across the bar until the constructor passes it to Around. Mark looks
    /// entries up by type, so a type that gets a badge has to be in this array.
    /// </summary>
    private readonly GlobalNavigationButton[] buttons =
    [
        new(EGlobalNavigationButtonType.Menu, Icon.Menu, "メニュー") { X = 200 },
        new(EGlobalNavigationButtonType.Card, Icon.Card, "カード") { X = 400 },
        new(EGlobalNavigationButtonType.Shop, Icon.Shop, "ショップ") { X = 848 },
        new(EGlobalNavigationButtonType.Gacha, Icon.Ticket, "ガチャ") { X = 1000 },
        new(EGlobalNavigationButtonType.Home, Icon.Home, "ホーム") { X = 1152 },
        new(EGlobalNavigationButtonType.Live, Icon.Mic, "LIVE") { X = 640 },
    ];

    public GlobalNavigationPresenter()
    {
        (AnchorMin, AnchorMax, Pivot, Height) = (Anchors.BottomLeft, Anchors.BottomRight, Anchors.Bottom, BarHeight);
        Solid = true;
        Active = false;
        Add(new Painted(new BarShape())).Fill();
        foreach (var button in buttons)
        {
            button.On(TouchKind.Click, _ => OnPressedButton(button.ButtonType));
            // Live gets a height of its own, nearer to the bar's upper edge than the others.
            Add(button).Around(button.X, button.ButtonType == EGlobalNavigationButtonType.Live ? 8 : 45);
        }
    }

    /// <summary>The entry lit last.</summary>
    public EGlobalNavigationButtonType CurrentButtonType { get; private set; } = EGlobalNavigationButtonType.None;

    /// <param name="isUpdateAnimetion">Lights the entry of the current scene.</param>
    public void Show(bool isUpdateAnimetion)
    {
        // The badges are worked out on each call, even when the bar is already in sight.
        UpdateNewBadge();
        UpdateBonusTimeNotice();
        UpdateLiveBonusTimeBadge();
        CheckBoostEvent();
        // Only a hidden bar slides in; calling Show on a visible one doesn't start the movement
        // again.
        if (!Active)
        {
            Active = true;
            // Starts one bar height away from its resting place, which MoveTo then brings it to.
            Y = -BarHeight;
            this.MoveTo(default, Skin.InSeconds);
        }
        if (isUpdateAnimetion) PlayActiveButtonAnimation(SceneManager.Instance.CurrentSceneType);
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
    private static void OnPressedButton(EGlobalNavigationButtonType type)
    {
        var (scenes, next) = (SceneManager.Instance, GetSceneType(type));
        // Compares scenes, not entries: in the Friend scene the Home entry is lit, yet a tap on it
        // changes to Home, because Home and Friend differ.
        if (next != scenes.CurrentSceneType) scenes.ChangeScene(next);
        else scenes.CurrentScene?.ToTopScreen<UIViewController>();
    }

    /// <summary>
    /// Not a full inverse of GetButtonType, where four scenes share the Home entry; here Home leads
    /// to the Home scene alone. None gives ESceneType.None.
    /// </summary>
    public static ESceneType GetSceneType(EGlobalNavigationButtonType type) => type switch
    {
        EGlobalNavigationButtonType.Menu => ESceneType.Menu,
        EGlobalNavigationButtonType.Card => ESceneType.Card,
        EGlobalNavigationButtonType.Live => ESceneType.MusicSelect,
        EGlobalNavigationButtonType.Shop => ESceneType.Shop,
        EGlobalNavigationButtonType.Gacha => ESceneType.Gacha,
        EGlobalNavigationButtonType.Home => ESceneType.Home,
        _ => ESceneType.None,
    };

    /// <summary>
    /// Scenes that are not listed light nothing. A new scene that belongs to an entry needs its
    /// line here, or the bar goes dark in it.
    /// </summary>
    public static EGlobalNavigationButtonType GetButtonType(ESceneType scene) => scene switch
    {
        ESceneType.Home or ESceneType.Friend or ESceneType.Mission or ESceneType.Present => EGlobalNavigationButtonType.Home,
        ESceneType.Card => EGlobalNavigationButtonType.Card,
        ESceneType.Shop => EGlobalNavigationButtonType.Shop,
        ESceneType.Gacha => EGlobalNavigationButtonType.Gacha,
        ESceneType.Menu => EGlobalNavigationButtonType.Menu,
        ESceneType.MusicSelect => EGlobalNavigationButtonType.Live,
        _ => EGlobalNavigationButtonType.None,
    };

    // ---- badges

    private static LarnGameDataManager Data => LarnGameDataManager.Instance;
    private static SavingUserData Saved => LarnPlayData.Instance.UserData.SavingUserData;

    public void UpdateNewBadge()
    {
        UpdateNewBadgeMenuScene();
        UpdateNewBadgeGachaScene();
    }

    /// <summary>
    /// New pictures and new movies count together, so the word stays until both lists are empty.
    /// </summary>
    public void UpdateNewBadgeMenuScene() =>
        Mark(EGlobalNavigationButtonType.Menu, Saved.NewRewardImageIds.Count + Saved.NewRewardMovieIds.Count > 0, "NEW");

    public void UpdateNewBadgeGachaScene()
    {
        var now = GameClock.Now;
        // One unseen gacha on show is enough: with 3 and 5 on show and only 3 in the saved ids,
        // the badge stays.
        Mark(EGlobalNavigationButtonType.Gacha, Data.GachaNewMaster.Masters.Any(gacha => gacha.IsShown(now) && !Saved.GachaTabNewIconInfo.Contains(gacha.Id)), "NEW");
    }

    public void UpdateBonusTimeNotice()
    {
        var now = GameClock.Now;
        // Campaigns of other types don't count here, even when in force.
        Mark(EGlobalNavigationButtonType.Card, Data.CampaignMaster.Masters.Any(campaign => campaign.CampaignType == ECampaignType.MixSuperSuccess && campaign.IsInForce(now)), "大成功UP");
    }

    public void UpdateLiveBonusTimeBadge()
    {
        var now = GameClock.Now;
        // With several campaigns in force the first in the table decides the word. With none the
        // word is still worked out as "BONUS", but Mark then ignores it.
        var campaign = Data.LiveCampaignMaster.Masters.FirstOrDefault(campaign => campaign.IsInForce(now));
        Mark(EGlobalNavigationButtonType.Live, campaign != null, campaign?.CampaignType == ELiveCampaignType.LpDec ? "LP DOWN" : "BONUS");
    }

    /// <summary>The event's shop sells items that boost its points.</summary>
    public void CheckBoostEvent() => Mark(EGlobalNavigationButtonType.Shop,
        EventMasterController.GetNowEventMaster() is { } master && Data.EventItemShopMaster.Search(master.Id) != null, "BOOST");

    /// <summary>
    /// An empty word takes the badge away. Each entry with a badge is fed by one method only, so
    /// the updates don't overwrite one another and may run in any order.
    /// </summary>
    private void Mark(EGlobalNavigationButtonType type, bool isMarked, string word) =>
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
