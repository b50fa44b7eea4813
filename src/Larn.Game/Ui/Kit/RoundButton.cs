using Larn.Game.Ui.Brushes;

namespace Larn.Game.Ui.Kit;

/// <summary>For back, plus, pause and the like.</summary>
public sealed class RoundButton : Button
{
    public RoundButton(Icon icon, ButtonKind kind = ButtonKind.Secondary, float radius = 32) : base("", kind, icon)
    {
        Size = new(radius * 2, radius * 2);
    }
}
