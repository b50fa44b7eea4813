/*
 * Edits a SongListOptions that the caller owns. The public constructor makes a Form of choice
 * grids, gives its lines to the base dialog and then shows the present options in them. Reset only
 * refills the grids; the options themselves change when Apply copies the choices into them.
 */
using Larn.Game.CardBox;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Dialog;
using Larn.Game.Ui.Kit;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.MusicSelect;

/// <summary>The order of the songs, and which of them to show.</summary>
internal sealed class SongSortDialog : OptionsDialog
{
    private readonly SongListOptions options;
    private readonly Form form;

    public SongSortDialog(SongListOptions options) : this(options, new()) => form.Show(options);

    /// <summary>
    /// The base constructor needs the form's lines, so the form must exist before it runs; the
    /// public constructor makes it and passes it through here.
    /// </summary>
    private SongSortDialog(SongListOptions options, Form form) : base("SortDialog_MusicSelect", form.Lines) =>
        (this.options, this.form) = (options, form);

    protected override void Reset() => form.Show(new());

    /// <summary>Without an attribute all of them are meant.</summary>
    protected override void Apply()
    {
        // First() throws on an empty choice, so this relies on the single-choice grid holding an
        // order, which Show puts there.
        options.Order = form.Orders.Chosen.First();
        options.Attributes = [.. form.Attributes.Chosen];
        if (options.Attributes.Count == 0) options.Attributes = new SongListOptions().Attributes;
        options.OpenGoals = [.. form.Goals.Chosen];
    }

    private sealed record Form
    {
        public ChoiceGrid<SongOrder> Orders { get; } = new(Enum.GetValues<SongOrder>(), static order => Texts[$"SongOrder{order}"], isSingle: true);
        /// <summary>
        /// The range [1..] leaves out the enum's first value, so the player is not offered it.
        /// </summary>
        public ChoiceGrid<EAttribute> Attributes { get; } =
            new(Enum.GetValues<EAttribute>()[1..], static attribute => Texts[$"{attribute}"], Mark.Of);
        public ChoiceGrid<ERankType> Goals { get; } = new(Enum.GetValues<ERankType>(), static goal => Texts[$"GoalKind{goal}"]);

        public Platform.Node[] Lines => [CardOptionsForm.Line("SortKey", Orders),
            CardOptionsForm.Line("SortAttribute", Attributes), CardOptionsForm.Line("SongOpenGoals", Goals)];

        public void Show(SongListOptions options)
        {
            Orders.Chosen = [options.Order];
            Attributes.Chosen = options.Attributes;
            Goals.Chosen = options.OpenGoals;
        }
    }
}
