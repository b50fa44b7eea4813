/*
 * Lets the player set the order of the album and whether cards not yet met are listed. The sort
 * kinds double as filters: Apply turns the chosen kind into the flags for reward movies and
 * images. The toggle is the opposite of GetUnit, so on means that unmet cards show too.
 * AlbumScreen uses ShowAllMet for the same defaults as Reset.
 */
using Larn.Game.CardBox;
using Larn.Game.Cards;
using Larn.Game.Ui.Kit;

namespace Larn.Game.Menu.Album;

/// <summary>Which cards the album shows: only those that the player has met, or the places of the others too.</summary>
internal sealed class AlbumOptionsDialog : CardOptionsDialog
{
    private static readonly EUnitSortType[] Kinds = [EUnitSortType.AlbumAllUnit, EUnitSortType.AlbumRewardMovie, EUnitSortType.AlbumRewardImage];

    private readonly CardListOptions options;
    private readonly Toggle all;

    /// <summary>
    /// The base constructor needs the toggle for its form, so it is made here first and passed on
    /// to be both shown and kept.
    /// </summary>
    public AlbumOptionsDialog(CardListOptions options) : this(options, new Toggle(!options.FilterConfig.GetUnit)) { }

    private AlbumOptionsDialog(CardListOptions options, Toggle all)
        : base("MenuAlbumSortDialog", options, Kinds, CardOptionsForm.Line("AlbumAll", all)) => (this.options, this.all) = (options, all);

    /// <summary>
    /// Fresh options each time, so that changing the usual ones can't touch those in use.
    /// </summary>
    protected override CardListOptions Usual
    {
        get
        {
            var usual = new CardListOptions();
            ShowAllMet(usual);
            return usual;
        }
    }

    /// <summary>By the names of the members, as the album opens.</summary>
    public static void ShowAllMet(CardListOptions options)
    {
        options.SortConfig = new() { Type = EUnitSortType.AlbumAllUnit, IsDescending = false };
        var filter = options.FilterConfig;
        filter.EnableGirlId = 0;
        filter.EnableTeams.Clear();
        (filter.GetUnit, filter.HasRewardMovie, filter.HasRewardImage) = (true, false, false);
    }

    protected override void Reset()
    {
        base.Reset();
        // The toggle is this class's own and is put back here; off matches the GetUnit = true of
        // ShowAllMet.
        all.IsOn = false;
    }

    protected override void Apply()
    {
        base.Apply();
        // Read after base.Apply, so that the flags follow the kind that is in the options by then.
        var (kind, filter) = (options.SortConfig.Type, options.FilterConfig);
        filter.GetUnit = !all.IsOn;
        // AlbumRewardMovie sets this flag and clears the next, AlbumRewardImage does the reverse,
        // and AlbumAllUnit clears both.
        filter.HasRewardMovie = kind == EUnitSortType.AlbumRewardMovie;
        filter.HasRewardImage = kind == EUnitSortType.AlbumRewardImage;
        Memory.Save();
    }
}
