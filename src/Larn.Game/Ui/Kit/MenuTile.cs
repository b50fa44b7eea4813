/*
 * Builds a pressable tile from layers: a coloured face, a clipped Picture node for the owner to
 * fill, then icon and label above it. Width and height choose among three layouts once, in the
 * constructor. On a press, ShowPress passes the shade on to the face.
 */
using Larn.Game.Ui.Brushes;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using SkiaSharp;

namespace Larn.Game.Ui.Kit;

/// <summary>A way from a menu, in a colour of its own. What it leads to may lie on it as a picture.</summary>
internal sealed class MenuTile : Pressable
{
    private readonly Painted face;

    public MenuTile(string text, Icon icon, SKColor color, float width, float height)
    {
        Size = new(width, height);
        var isLarge = width > 300;
        var isLow = height < 140;
        // Applies to tiles up to 300 wide. A tile of 200 x 120 is low: middle is 54, the icon of
        // 40 centres on y 44 and the label spans 70 to 106.
        var (sign, letters, middle) = isLow ? (40, 20, height / 2 - 6) : (52, 24, height / 2);
        // Inset by 3 with a radius smaller by 3, it matches the coloured inside of TileShape, so a
        // picture leaves the white rim free.
        Picture = new Node { Clip = true, ClipRadius = Skin.SmallPanelRadius - 3, Touchable = false };
        Content =
        [
            (face = new Painted(new TileShape(color))).Fill(),
            Picture.Fill(3, 3, 3, 3),
            new IconView(icon, isLarge ? 40 : sign).Around(isLarge ? 42 : width / 2, isLarge ? 44 : middle - (isLow ? 10 : 22)),
            isLarge
                ? new Label(text, Title(30)).At(72, 22, width - 90, 44)
                : new Label(text, Title(letters)) { Align = TextAlign.Centre }.At(8, middle + (isLow ? 16 : 20), width - 16, 36),
        ];
    }

    public Node Picture { get; }

    protected override void ShowPress(float depth, SKColor shade)
    {
        base.ShowPress(depth, shade);
        // Tints the face in addition to what the base does; the field exists for this.
        face.Tint = shade;
    }

    private static TextStyle Title(float size) => new(size, Skin.White) { Shadow = Skin.Ink.Fade(0.35f) };

    private sealed record TileShape(SKColor Color) : Painting
    {
        public override void Paint(SKCanvas canvas, SKRect area)
        {
            canvas.Shadow(area, Skin.SmallPanelRadius, alpha: 0.35f);
            canvas.Round(area, Skin.SmallPanelRadius, Brush.Fill(Skin.White));
            // Leaves 3 of the white shape showing as a rim; the inner radius shrinks by the same 3
            // to keep the corners even.
            var inside = area.Inset(3);
            canvas.Round(inside, Skin.SmallPanelRadius - 3, Brush.Diagonal(inside, Color.Mix(Skin.White, 0.22f), Color, Color.Mix(Skin.Plum, 0.25f)));
            canvas.Beams(inside, Skin.SmallPanelRadius - 3, inside.Left + inside.Width * 0.45f, Skin.White.Fade(0.13f));
        }
    }
}
