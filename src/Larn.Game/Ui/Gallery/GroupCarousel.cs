/*
 * Shows one page for each group in a carousel. The base class is told how many pages there are,
 * makes them through CreatePage and has FillPage dress them by index.
 */
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Lists;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using SkiaSharp;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Ui.Gallery;

/// <summary>A page for each group.</summary>
internal sealed class GroupCarousel : Carousel<GroupCarousel.Page>
{
    public GroupCarousel(float width, float height) : base(width, height)
    {
        AutoScrollSecond = 0;
        Show(Enum.GetValues<EBelonging>().Length);
    }

    protected override Page CreatePage() => new();
    /// <summary>
    /// Indices count from 0 and groups from 1, so index 0 shows the group of value 1; the enum's
    /// values must run on from there without a gap.
    /// </summary>
    protected override void FillPage(Page page, int index) => page.Show((EBelonging)(index + 1));

    internal sealed class Page : Node
    {
        private readonly Painted face = new(), mark = new() { Size = new(72, 72), X = -92 };
        private readonly Label label = new("", Skin.OnPicture(36)) { Align = TextAlign.Centre, X = 40 };

        public Page() => Content = [face.Fill(), mark, label];

        /// <summary>
        /// Sets the backdrop, mark and name together, so a page filled a second time keeps nothing
        /// of its former group.
        /// </summary>
        public void Show(EBelonging group) => (face.Look, mark.Look, label.Text) = (new Face(Skin.ColorOf(group)), Mark.Of(group), group.ToString());
    }

    /// <summary>
    /// As a record, two faces of one colour compare equal.
    /// </summary>
    private sealed record Face(SKColor Color) : Painting
    {
        public override float Bleed => 0;

        public override void Paint(SKCanvas canvas, SKRect area)
        {
            canvas.Box(area, Brush.Down(area, Color.Mix(Skin.White, 0.2f), Color));
            canvas.Beams(area, 0, area.Left + 56, Skin.White.Fade(0.16f));
        }
    }
}
