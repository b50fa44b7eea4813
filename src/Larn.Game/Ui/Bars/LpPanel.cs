/*
 * Shows the player's LP as number and gauge, beside a countdown to the next point or a word that
 * it is full. The constructor lays out the parts and subscribes to the player's values, which
 * drive the panel from then on.
 */
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Streams;
using Larn.Platform.Views;
using R3;

namespace Larn.Game.Ui.Bars;

/// <summary>LP, and when the next one comes.</summary>
internal sealed class LpPanel : StatusPanel
{
    private readonly Label now, most;
    private readonly Progress gauge = Progress.Green();

    public LpPanel(Action recover) : base(328)
    {
        Add(new Painted(Mark.Lp)).At(6, 6, 44, 44);
        Add(new Label("LP", Skin.Strong)).At(60, 5, 32, 28);
        now = Add(new Label("", Skin.Title) { Align = TextAlign.Right }).At(84, 3, 58, 30);
        most = Add(new Label("", Skin.Heading.In(Skin.Mist) with { Size = 18 })).At(144, 6, 44, 28);
        Add(gauge).At(60, 37, 116, 10);
        var title = Add(new Label(Texts["LpNext"], Skin.Note with { Bold = true }) { Align = TextAlign.Centre }).Around(236, 17);
        var next = Add(new Label("", Skin.Strong.In(Skin.GoodInk)) { Align = TextAlign.Centre }).Around(236, 38);
        var full = Add(new Label(Texts["LpFull"], Skin.Strong.In(Skin.GoodInk)) { Align = TextAlign.Centre }).Around(236, 28);
        Add(new PlusButton(44) { Clicked = recover }).Around(300, 28);
        var user = Player;
        // A change of either value redraws from both current ones, since number and gauge need the
        // pair.
        user.NowLp.Merge(user.MaxLp).Subscribe(_ => Show(user.NowLp.Value, user.MaxLp.Value)).AddTo(this);
        user.RecoveryRemainTime.Subscribe(seconds =>
        {
            next.Text = Clock(seconds);
            // Countdown and full label share one spot, so at 0 they swap.
            title.Active = next.Active = seconds > 0;
            full.Active = seconds == 0;
        }).AddTo(this);
    }

    private void Show(int has, int full)
    {
        (now.Text, most.Text) = ($"{has:N0}", $"/{full:N0}");
        // A maximum of 0 would divide by zero, so the gauge stays empty.
        gauge.Amount = full > 0 ? has / (float)full : 0;
    }

    /// <summary>
    /// Minutes don't roll over into hours: 125 gives "02:05" and 3725 gives "62:05".
    /// </summary>
    internal static string Clock(int seconds) => $"{seconds / 60:00}:{seconds % 60:00}";
}
