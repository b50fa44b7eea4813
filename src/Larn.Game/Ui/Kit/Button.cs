/*
 * Puts a label and an optional sign on a painted pill and keeps them centred as a pair. Text,
 * Kind, IsEnabled and Size each store their value and then call Dress, which works out colours,
 * letter size and places anew from the whole state. ButtonFace paints the pill from the kind it is
 * given, where null stands for a disabled button.
 */
using System.Numerics;
using Larn.Game.Ui.Brushes;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using SkiaSharp;

namespace Larn.Game.Ui.Kit;

public enum ButtonKind { Primary, Secondary }

/// <summary>A pill of 64 units; 44 make a small one, 88 the main action of a screen. The letters follow the height.</summary>
public class Button : Pressable
{
    private readonly Painted face;
    private readonly Label label;
    private readonly IconView? sign;
    private ButtonKind kind;

    public Button(string text = "", ButtonKind kind = ButtonKind.Primary, Icon? icon = null)
    {
        this.kind = kind;
        Add(face = new Painted()).Fill();
        if (icon != null) sign = Add(new IconView(icon));
        label = Add(new Label { Text = text, Align = TextAlign.Centre });
        // Comes last, as the setter runs Dress, which needs the face, the label and the sign. It
        // also gives the button its first look.
        Size = new(228, 64);
    }

    public string Text
    {
        get => label.Text;
        set
        {
            label.Text = value;
            Dress();
        }
    }

    public ButtonKind Kind
    {
        get => kind;
        set
        {
            kind = value;
            Dress();
        }
    }

    /// <summary>The player pays with it. Keys reach it only by a choice of its own, never as the first thing at hand.</summary>
    public bool Spends { get; init; }

    /// <summary>Off, the button is grey and deaf.</summary>
    public bool IsEnabled
    {
        get => Interactive;
        set
        {
            // Has to be set before Dress, which reads it back through IsEnabled.
            Interactive = value;
            Dress();
        }
    }

    public override Vector2 Size
    {
        get => base.Size;
        set
        {
            // Stored first, because Dress reads the new Width and Height.
            base.Size = value;
            Dress();
        }
    }

    private void Dress()
    {
        var isSmall = Height < 56;
        var size = isSmall ? 20f : Height < 80 ? 28 : 36;
        var ink = !IsEnabled ? ButtonFace.DisabledInk : kind == ButtonKind.Primary ? Skin.White : Skin.Ink;
        face.Look = new ButtonFace(IsEnabled ? kind : null, HasBeams: Text != "");
        label.Style = IsEnabled && kind == ButtonKind.Primary ? Skin.OnRose(size) : new TextStyle(size, ink);
        label.Width = 0;
        var lift = isSmall ? 1.5f : 2;
        // A sign alone takes 0.475 of the height; beside a text it follows the letters and stands
        // 8 away from them.
        var (signSize, gap) = sign == null ? (0, 0) : Text == "" ? (Height * 0.475f, 0) : (size * 1.1f, 8);
        // Three tenths of the height stay free at each end. A longer text gets a label as wide as
        // the room and no wider.
        var room = Width - Height * 0.6f - signSize - gap;
        var width = Text == "" ? 0 : Math.Min(label.TextSize.X, room);
        // Places count from the button's middle. At 228 by 64 with a sign, a text 100 wide gives
        // 100 + 30.8 + 8 = 138.8, so left is -69.4, the sign's middle -54 and the label's 19.4.
        var left = -(width + signSize + gap) / 2;
        label.Size = new(width, Height);
        label.Position = new(left + signSize + gap + width / 2, lift);
        if (sign == null) return;
        (sign.Size, sign.Color) = (new(signSize, signSize), ink);
        sign.Position = new(left + signSize / 2, lift);
    }

    protected override void ShowPress(float depth, SKColor shade)
    {
        base.ShowPress(depth, shade);
        face.Tint = shade;
    }
}

/// <summary>A white rim, a lip in the shade and a lit face above it.</summary>
internal sealed record ButtonFace(ButtonKind? Kind, bool HasBeams) : Painting
{
    public static readonly SKColor DisabledInk = Skin.Rgb(0x6F6690);

    public override void Paint(SKCanvas canvas, SKRect area)
    {
        // The same bound of 56 as in Dress, so that small letters and a thin rim go together.
        var isSmall = area.Height < 56;
        var (rim, lip) = isSmall ? (2, 3) : (3, 4);
        var (top, foot, shade) = Kind switch
        {
            ButtonKind.Primary => (Skin.Rgb(0xFF7FA3), Skin.Rgb(0xF94B7D), Skin.RoseDeep),
            ButtonKind.Secondary => (Skin.White, Skin.Rgb(0xFBF3FA), Skin.Rgb(0xD9CBE6)),
            _ => (Skin.Rgb(0xCFC8DC), Skin.Rgb(0xC4BCD4), Skin.Rgb(0xB0A7C4)),
        };
        if (Kind != null) canvas.Shadow(area, area.Height / 2, isSmall ? 3 : 5, isSmall ? 8 : 14, 0.28f);
        canvas.Pill(area, Brush.Fill(Kind == ButtonKind.Secondary ? Skin.Rgb(0xC9B8DC) : Skin.White));
        var body = area.Inset(rim);
        canvas.Pill(body, Brush.Fill(shade));
        // The face ends above the body's foot, and the strip of shade left below it is the lip: at
        // 64 high, the body has 58 and the face 54.
        var face = body with { Bottom = body.Bottom - lip };
        canvas.Pill(face, Brush.Down(face, top, foot));
        if (Kind == null || !HasBeams) return;
        canvas.Beams(face, face.Height / 2, face.Left + face.Height * 0.42f,
            Kind == ButtonKind.Primary ? Skin.White.Fade(0.16f) : Skin.Rgb(0xB79AE0).Fade(0.12f));
    }
}
