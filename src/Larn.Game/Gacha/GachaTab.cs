/*
 * Shows one gacha as a pressable tab: a gradient backing, the banner over it once that has loaded,
 * the name, a frame and badges. The constructor lays this out once. Later only Show changes it,
 * when GachaScreen passes each tab whether it is the chosen one.
 */
using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using Larn.Protocol.Masters;
using SkiaSharp;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Gacha;

/// <summary>One gacha by picture and name. Medals say how often they are good for.</summary>
internal sealed class GachaTab : Pressable
{
    public const float TabWidth = 208;

    private readonly Painted frame = new();
    private readonly Badge fresh = new();

    /// <param name="isLow">Where there are many.</param>
    public GachaTab(GachaMaster gacha, bool isLow)
    {
        Gacha = gacha;
        // GachaScreen stacks its tabs by this height and asks for low ones when it shows more than
        // four.
        Size = new(TabWidth, isLow ? 60 : 88);
        var picture = new Painted();
        picture.WhenLoaded(
            Downloads.GetPicture(EResourceType.GachaBanner, gacha.Id), loaded => picture.Look = new ScaledPicture(loaded, Skin.TileRadius - 3));
        Content =
        [
            new Painted(new Backing()).Fill(),
            picture.Fill(3, 3, 3, 3),
            new Label(NameOf(gacha), Skin.OnPicture(isLow ? 20 : 22)).At(16, Height - 40, 150, 32),
            frame.Fill(), fresh.Around(TabWidth - 12, 6),
        ];
        // Medals held divided by the price of a draw: 500 at 5 each make 100, shown as 99+.
        // Testing Amount first keeps the division from zero, and a result of 0 gives no badge.
        if (gacha.GachaType == EGachaType.Medal && gacha.Amount > 0 && Player.Medal.Value / gacha.Amount is > 0 and var draws)
            Add(new Badge(draws < 100 ? Texts.Filled("GachaTimes", ("Count", draws)) : "99+", Skin.Violet)).Around(TabWidth - 28, 6);
        Show(isChosen: false);
    }

    public GachaMaster Gacha { get; }

    public void Show(bool isChosen)
    {
        frame.Look = new FrameShape(isChosen);
        fresh.Active = Memory.Of<GachaMemory>().IsNew(Gacha);
    }

    /// <summary>That it is a gacha goes without saying here.</summary>
    private static string NameOf(GachaMaster gacha) => gacha.GachaName.Split("ガチャ")[0] is { Length: > 0 } name ? name : gacha.GachaName;

    private sealed record Backing : Painting
    {
        public override void Paint(SKCanvas canvas, SKRect area)
        {
            canvas.Shadow(area, Skin.TileRadius, 4, 12, 0.3f);
            canvas.Round(area, Skin.TileRadius, Brush.Across(area, Skin.Violet, Skin.Plum));
        }
    }

    private sealed record FrameShape(bool IsChosen) : Painting
    {
        public override float Bleed => 6;

        public override void Paint(SKCanvas canvas, SKRect area)
        {
            // A stroke is centred on its outline, so that is pulled in by half the rim, 3 for 6
            // and 1.5 for 3, to keep the frame within the tab.
            var rim = IsChosen ? 6 : 3;
            canvas.Round(area.Inset(rim / 2f), Skin.TileRadius - rim / 2f, Brush.Stroke(IsChosen ? Skin.Rose : Skin.White, rim));
        }
    }
}
