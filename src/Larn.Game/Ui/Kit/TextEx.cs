using Larn.Game.Data;
using Larn.Platform.Drawing;
using Larn.Platform.Views;

namespace Larn.Game.Ui.Kit;

/// <summary>A label for texts from the tables, with placeholders to be filled.</summary>
public sealed class TextEx(TextStyle style) : Label("", style)
{
    public TextReplacer Replacer { get; set; } = new();

    /// <summary>Off, placeholders show as they stand: for texts of other players.</summary>
    public bool NeedsReplace { get; set; } = true;

    /// <summary>Reads as it is shown.</summary>
    public override string Text
    {
        get => base.Text;
        set => base.Text = NeedsReplace ? Replacer.Replace(value) : value;
    }
}
