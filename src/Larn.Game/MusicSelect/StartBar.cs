/*
 * Sets out the song of a LivePlan, its price in tokens or LP, and the start button. The
 * constructor fills in what stays fixed, and ShowPrice reads the plan and the player's holdings
 * anew. Nothing here listens for changes, so the owner must call ShowPrice when the price or the
 * holdings move, and set CanStart itself.
 */
using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.MusicSelect;

/// <summary>The song, what it will cost, and the start.</summary>
internal sealed class StartBar : ActionBar
{
    private readonly Button start;
    private readonly Label before = new("", new TextStyle(28, Skin.Rgb(0xCFC3F0))) { Align = TextAlign.Right };
    private readonly Label after = new("", new TextStyle(36, Skin.White)), difference = new("", new TextStyle(20, Skin.GoldLight));
    private readonly LivePlan plan;

    /// <param name="token">The event's, for a live that is paid with tokens.</param>
    public StartBar(LivePlan plan, Picture? token, Action starting, Action askSettings)
    {
        this.plan = plan;
        var live = plan.Song.Live;
        Settings = new RoundButton(Icon.Gear) { Clicked = askSettings };
        start = new Button(Texts["LiveStart"], icon: Icon.Mic) { Clicked = starting };
        // The token picture is used only for a price in tokens; otherwise the LP mark stands here.
        Node sign = plan.Price.IsInTokens ? new Image { Picture = token } : new Painted(Mark.Lp);
        Content =
        [
            new Painted(live.Attribute == EAttribute.None ? null : Mark.Of(live.Attribute)).At(28, 28, 48, 48),
            new Label(live.LiveName, Skin.Title.In(Skin.White)).At(92, 14, 312, 40), new DifficultyPill(plan.Stage.Master.Difficulty, 32).At(92, 58),
            new Painted(new Plain(Skin.White.Fade(0.18f))).At(420, 24, 2, 56),
            sign.At(444, 30, 44, 44), before.At(492, 28, 56, 48),
            new IconView(Icon.Next, 18, Skin.Rgb(0xCFC3F0)).Around(568, 52), after.At(588, 28, 60, 48), difference.At(652, 32, 72, 44),
            Settings.Around(772, 52), start.At(828, 8, 388, 88),
        ];
        ShowPrice();
    }

    public Node Settings { get; }
    public Node Start => start;

    /// <summary>
    /// The button itself holds this state. ShowPrice leaves it alone, even when the cost is more
    /// than the player owns.
    /// </summary>
    public bool CanStart
    {
        get => start.IsEnabled;
        set => start.IsEnabled = value;
    }

    public void ShowPrice()
    {
        var price = plan.Price;
        // Owning 30 with a cost of 8 gives "30", "22" and "(-8)". Without an event state the
        // player counts as having 0 tokens.
        var (owned, cost) = price.IsInTokens ? (plan.EventState?.Token ?? 0, price.Tokens) : (Player.NowLpForView, price.Lp);
        (before.Text, after.Text, difference.Text) = ($"{owned:N0}", $"{owned - cost:N0}", $"(-{cost:N0})");
        // The style is set both ways, so the number turns white again once the price can be paid.
        // Owning 5 with a cost of 8 shows -3 in rose.
        after.Style = after.Style.In(cost > owned ? Skin.RoseLight : Skin.White);
    }
}
