using Larn.Game.Cards;
using Larn.Game.Ui.Dialog;
using Larn.Platform;

namespace Larn.Game.CardBox;

/// <summary>Lets the player change the options of a card list.</summary>
public abstract class CardOptionsDialog : OptionsDialog
{
    private readonly CardListOptions options;
    private readonly CardOptionsForm form;

    /// <param name="more">What else there is to decide, below the usual.</param>
    protected CardOptionsDialog(string textId, CardListOptions options, IReadOnlyCollection<EUnitSortType> keys, params Node[] more)
        : this(textId, options, new CardOptionsForm(keys), more) { }

    private CardOptionsDialog(string textId, CardListOptions options, CardOptionsForm form, Node[] more) : base(textId, [form, .. more])
    {
        (this.options, this.form) = (options, form);
        form.Show(options);
    }

    /// <summary>What the form shows after a reset.</summary>
    protected virtual CardListOptions Usual => new();

    protected override void Reset() => form.Show(Usual);

    protected override void Apply()
    {
        form.WriteTo(options);
        Memory.Save();
    }
}
