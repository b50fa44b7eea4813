/*
 * Lets the player choose the order and filters of the supporters. The given options are never
 * altered: Apply puts a new record into Options, and the caller reads that after a Yes. Until then
 * Options is what was passed in.
 */
using Larn.Game.CardBox;
using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Dialog;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.MusicSelect;

/// <summary>The order of the supporters, and which cards to show.</summary>
internal sealed class SupporterSortDialog : OptionsDialog
{
    private readonly Form form;

    public SupporterSortDialog(SupporterOptions options) : this(options, new()) => form.Show(options);

    /// <summary>
    /// Takes a ready form because the base constructor already needs its lines.
    /// </summary>
    private SupporterSortDialog(SupporterOptions options, Form form) : base("SortDialog_SupportSelect", form.Lines) =>
        (Options, this.form) = (options, form);

    /// <summary>As the player has decided.</summary>
    public SupporterOptions Options { get; private set; }

    /// <summary>
    /// Changes the grids alone; Options stays as it is until Apply.
    /// </summary>
    protected override void Reset() => form.Show(new());

    /// <summary>
    /// The copy keeps IsDescending, for which there is no grid. Empty attributes or lineages are
    /// stored as they are, since Arrange takes an empty set to mean no filter. First() needs a
    /// chosen order.
    /// </summary>
    protected override void Apply() =>
        Options = Options with { Order = form.Orders.Chosen.First(), Attributes = [.. form.Attributes.Chosen], Lineages = [.. form.Lineages.Chosen] };

    private sealed record Form
    {
        public ChoiceGrid<SupporterOrder> Orders { get; } =
            new(Enum.GetValues<SupporterOrder>(), static order => Texts[$"SortBy{order}"], isSingle: true);
        /// <summary>
        /// The enum's first value is skipped here, while the lineages below are offered in full.
        /// </summary>
        public ChoiceGrid<EAttribute> Attributes { get; } =
            new(Enum.GetValues<EAttribute>()[1..], static attribute => Texts[$"{attribute}"], Mark.Of);
        public ChoiceGrid<ELineage> Lineages { get; } = new(Enum.GetValues<ELineage>(), GetLineageText,
            static lineage => new IconShape(Icon.Of(lineage), Skin.Mist));

        public Node[] Lines => [CardOptionsForm.Line("SortKey", Orders),
            CardOptionsForm.Line("SortAttribute", Attributes), CardOptionsForm.Line("SortLineage", Lineages)];

        public void Show(SupporterOptions options)
        {
            Orders.Chosen = [options.Order];
            Attributes.Chosen = options.Attributes;
            Lineages.Chosen = options.Lineages;
        }
    }
}
