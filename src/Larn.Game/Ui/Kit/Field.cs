using Larn.Game.Ui.Brushes;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using Larn.Protocol.Player;
using SkiaSharp;

namespace Larn.Game.Ui.Kit;

/// <summary>A text field with its rim, 56 high. It takes only what every player's machine can show.</summary>
public sealed class Field : Node
{
    private readonly Painted body;

    /// <param name="limit">The most UTF-16 units; 0 for any length.</param>
    public Field(string hint = "", int limit = 0, bool isInteger = false)
    {
        Size = new(280, 56);
        body = Add(new Painted(new FieldShape(false)));
        body.Fill();
        Input = Add(new TextField(Skin.Body, limit, isInteger, WrittenText.IsUsable)
        {
            Hint = hint,
            HintStyle = Skin.Body.In(Skin.Mist),
            CaretColor = Skin.Rose,
            SelectionColor = Skin.Rose.Mix(Skin.White, 0.7f),
        });
        Input.Fill(20, 4, 20, 4);
        Input.IsRewritten = isInteger;
        Input.FocusChanged += hasFocus => body.Look = new FieldShape(hasFocus);
    }

    public TextField Input { get; }

    /// <summary>The tap that begins the edit selects the whole text; a number is always written anew.</summary>
    public bool IsRewritten
    {
        init => Input.IsRewritten = value;
    }

    public string Text
    {
        get => Input.Text;
        set => Input.Text = value;
    }
}

internal sealed record FieldShape(bool HasFocus, bool IsChoice = false) : Painting
{
    public override float Bleed => 1;

    public override void Paint(SKCanvas canvas, SKRect area)
    {
        canvas.Round(area, Skin.TileRadius, Brush.Fill(IsChoice ? Skin.White : Skin.Rgb(0xFCF8FC)));
        canvas.Round(area.Inset(1), Skin.TileRadius - 1, Brush.Stroke(HasFocus ? Skin.Rose : Skin.Rim, HasFocus ? 3 : 2));
    }
}
