using Larn.Game.Cards;
using Larn.Game.Ui.Dialog;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Views;

namespace Larn.Game.CardBox;

/// <summary>Lets the player change the options of a list. They stay as they are until the player decides.</summary>
public abstract class CardOptionsDialog : DialogContent
{
    private readonly CardListOptions options;
    private readonly CardOptionsForm form;

    /// <param name="more">What else there is to decide, below the usual.</param>
    protected CardOptionsDialog(string textId, CardListOptions options, IEnumerable<EUnitSortType> keys, params Node[] more) : base(textId)
    {
        this.options = options;
        form = new CardOptionsForm(keys);
        var buttons = new Row
        {
            Spacing = 24,
            Padding = (0, 8),
            Content =
            [
                new Node { Grow = 1 },
                new Button(Texts["Reset"], ButtonKind.Secondary) { Clicked = Reset },
                new Button(Texts["Decide"]) { Clicked = Decide },
                new Node { Grow = 1 },
            ],
        };
        var column = new Column { Spacing = 16, Content = [form, .. more, buttons] };
        Size = column.Size;
        Add(column).Fill();
        form.Show(options);
    }

    /// <summary>What the form shows after a reset.</summary>
    protected virtual CardListOptions Usual => new();

    protected virtual void Reset() => form.Show(Usual);

    protected virtual void Decide()
    {
        form.WriteTo(options);
        Memory.Save();
        Answer(EAnswer.Yes);
    }
}
