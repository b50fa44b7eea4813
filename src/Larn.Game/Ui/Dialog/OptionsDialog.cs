using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Input;
using Larn.Platform.Views;

namespace Larn.Game.Ui.Dialog;

/// <summary>Options to change. They stay as they are until the player decides.</summary>
public abstract class OptionsDialog : DialogContent
{
    private readonly Button decide = new(Texts["Decide"]);

    /// <param name="form">One below the other.</param>
    protected OptionsDialog(string textId, params Node[] form) : base(textId)
    {
        var buttons = new Row
        {
            Spacing = 24,
            Padding = new(0, 8, 0, 0),
            Content =
            [
                new Node { Grow = 1 },
                new Button(Texts["Reset"], ButtonKind.Secondary) { Clicked = Reset },
                decide,
                new Node { Grow = 1 },
            ],
        };
        decide.On(TouchKind.Click, _ => Decide());
        var column = new Column { Spacing = 16, Content = [.. form, buttons] };
        Size = column.Size;
        Add(column).Fill();
    }

    /// <summary>There is something to decide on.</summary>
    protected bool CanDecide
    {
        set => decide.IsEnabled = value;
    }

    /// <summary>Shows what every player begins with.</summary>
    protected abstract void Reset();

    /// <summary>Takes the form's options over.</summary>
    protected abstract void Apply();

    private void Decide()
    {
        Apply();
        Answer(EAnswer.Yes);
    }
}
