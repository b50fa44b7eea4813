/*
 * Builds a back button and a title on a ribbon whose width follows the text. Setting Title
 * measures the label and resizes both ribbon and node. The back action can come from the button or
 * from Stage.BackPressed, which the node listens to just while it is enabled.
 */
using Larn.Game.Core.Audio;
using Larn.Game.Ui.Brushes;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using SkiaSharp;

namespace Larn.Game.Ui.Kit;

/// <summary>A screen's name on a slanted ribbon, with the way back before it. Stands at the upper left of the stage.</summary>
public sealed class Header : Node
{
    private const float TitleLeft = 52, Lean = 20, Slash = 18;

    private readonly Label title;
    private readonly Painted ribbon;
    private readonly Action? back;

    public Header(string title = "", Action? back = null)
    {
        this.back = back;
        Pivot = Anchors.TopLeft;
        Height = 64;
        this.Around(Skin.Margin, 12);
        ribbon = Add(new Painted(new Ribbon()));
        this.title = Add(new Label("", Skin.Title.In(Skin.White)) { Pivot = Anchors.Left }).Around(TitleLeft + 32, 32);
        Back = Add(new RoundButton(Icon.Back) { Sound = SoundManager.ESeTable.se_menu_button_cancel01, Clicked = () => back?.Invoke() }).At(0, 0);
        // Goes through the property so that the ribbon is sized, which needs label and ribbon to
        // exist already.
        Title = title;
    }

    public RoundButton Back { get; }

    public string Title
    {
        get => title.Text;
        set
        {
            title.Text = value;
            // The 104 is TitleLeft on both sides of the text. A title 200 wide gives 200 + 104 +
            // 20 + 18 = 342, and the node becomes 374 wide.
            var width = MathF.Round(title.TextSize.X) + 104 + Lean + Slash;
            ribbon.At(32, 4, width, 56);
            Width = 32 + width;
        }
    }

    /// <summary>
    /// Paired with OnDisabled; without the removal, the static event would keep calling a header
    /// that has left the screen.
    /// </summary>
    protected override void OnEnabled() => Stage.BackPressed += GoBack;
    protected override void OnDisabled() => Stage.BackPressed -= GoBack;

    /// <summary>A dialog in front has the way back first; between scenes there is none.</summary>
    private void GoBack()
    {
        // Hiding or locking the Back button also switches off this way back.
        if (Back.ActiveInTree && Back.IsInteractive && !Dialogs.IsOpen && !Fade.Solid) back?.Invoke();
    }

    private sealed record Ribbon : Painting
    {
        public override void Paint(SKCanvas canvas, SKRect area)
        {
            // Leaves room for the slanted end and the rose slash: 8 of gap, 10 of slash and 20 of
            // lean end exactly at area.Right.
            var end = area.Right - Lean - Slash;
            Band(Brush.Soft(Skin.Ink.Fade(0.35f), 12), 4);
            Band(Brush.Across(area with { Right = end }, Skin.Plum, Skin.Rgb(0x5A3FA0)), 0);
            canvas.Slant(Brush.Fill(Skin.Rose), end + 8, 10, area.Top, area.Bottom, Lean);

            void Band(SKPaint paint, float drop) => canvas.Area(paint,
                new(area.Left, area.Top + drop), new(end + Lean, area.Top + drop), new(end, area.Bottom + drop), new(area.Left, area.Bottom + drop));
        }
    }
}
