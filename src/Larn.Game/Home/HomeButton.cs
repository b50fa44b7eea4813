using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using SkiaSharp;

namespace Larn.Game.Home;

/// <summary>A round sign at the edge of home, its name below it, and how much waits behind it.</summary>
internal sealed class HomeButton : Pressable
{
    private const int MostShown = 99;

    private readonly IconDisc disc;
    private readonly Badge badge = new() { Active = false };

    public HomeButton(Icon icon, SKColor color, string name)
    {
        Size = new(96, 104);
        Content =
        [
            disc = new IconDisc(icon, color, 72, hasRim: true).Around(48, 36),
            new Label(name, Skin.OnPicture(18)) { Align = TextAlign.Centre }.Around(48, 85),
            badge.Around(76, 8),
        ];
    }

    /// <summary>Nothing shows for 0.</summary>
    public int Count
    {
        set
        {
            badge.Active = value > 0;
            badge.Text = value > MostShown ? $"{MostShown}+" : $"{value}";
        }
    }

    protected override void ShowPress(float depth, SKColor shade)
    {
        base.ShowPress(depth, shade);
        disc.Tint = shade;
    }
}
