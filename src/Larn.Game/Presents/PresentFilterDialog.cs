/*
 * Offers two single choices, the kind of present and whether it runs out, and starts them from the
 * given filter. Until Apply copies them into that same filter object, choices and Reset touch only
 * the two grids.
 */
using Larn.Game.CardBox;
using Larn.Game.Ui.Dialog;
using Larn.Game.Ui.Kit;

namespace Larn.Game.Presents;

/// <summary>Which presents to show.</summary>
internal sealed class PresentFilterDialog : OptionsDialog
{
    private readonly PresentListFilterConfig filter;
    private readonly ChoiceGrid<PresentKind> kinds;
    private readonly ChoiceGrid<ELimitTimeFilterType?> limits;

    /// <summary>
    /// Makes the grids first, since the private constructor must both hand them to the base and
    /// keep them in fields.
    /// </summary>
    public PresentFilterDialog(PresentListFilterConfig filter) : this(
        filter,
        new(Enum.GetValues<PresentKind>(), static kind => Texts[$"Present{kind}"], isSingle: true),
        new([ELimitTimeFilterType.Limited, ELimitTimeFilterType.UnLimited, null], static limit => Texts[$"Present{limit?.ToString() ?? "All"}"], isSingle: true))
    {
        kinds.Chosen = [PresentKinds.KindOf(filter) ?? PresentKind.All];
        // Null is the choice "All"; a list with no limit type or with both shows as that.
        limits.Chosen = [filter.EnableLimitTypes is [var only] ? only : null];
    }

    private PresentFilterDialog(PresentListFilterConfig filter, ChoiceGrid<PresentKind> kinds, ChoiceGrid<ELimitTimeFilterType?> limits)
        : base("PresentSortDialog", CardOptionsForm.Line("PresentKind", kinds), CardOptionsForm.Line("PresentLimit", limits)) =>
        (this.filter, this.kinds, this.limits) = (filter, kinds, limits);

    protected override void Reset() => (kinds.Chosen, limits.Chosen) = ([PresentKind.All], [null]);

    protected override void Apply()
    {
        filter.Choose(kinds.Chosen.First());
        // OfType drops the null of "All" and leaves an empty list, which filters nothing.
        filter.EnableLimitTypes = [.. limits.Chosen.OfType<ELimitTimeFilterType>()];
    }
}
