/*
 * Carries a card list's filter and sort key into rows of choices and back again. Show fills the
 * rows from the options, and WriteTo empties the filter and writes the rows into it. Between the
 * two the options stay untouched, so a dialog can be left or reset without changing the list.
 */
using Larn.Game.Cards;
using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Views;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.CardBox;

/// <summary>What cards to look for, and which of them come first.</summary>
internal sealed class CardOptionsForm : Column
{
    private readonly ChoiceGrid<EUnitSortType> keys;
    private readonly MemberChoice members = new();
    /// <summary>
    /// The range drops the enum's first value, so it can't be chosen here.
    /// </summary>
    private readonly ChoiceGrid<EAttribute> attributes = new(Enum.GetValues<EAttribute>()[1..], static attribute => Texts[$"{attribute}"], Mark.Of);
    private readonly ChoiceGrid<ELineage> lineages =
        new(Enum.GetValues<ELineage>(), GetLineageText, static lineage => new IconShape(Icon.Of(lineage), Skin.Mist));
    private readonly ChoiceGrid<ERarity> rarities = new([ERarity.N, ERarity.R, ERarity.Sr, ERarity.Ssr], GetRarityString);

    /// <param name="keys">Without any there is no order to choose.</param>
    public CardOptionsForm(IReadOnlyCollection<EUnitSortType> keys)
    {
        this.keys = new(keys, static key => Texts[$"SortBy{key}"], isSingle: true);
        Spacing = 16;
        Content =
        [
            .. keys.Count > 0 ? [Line("SortKey", this.keys)] : Array.Empty<Node>(),
            Line("SortMember", members), Line("SortAttribute", attributes), Line("SortLineage", lineages), Line("SortRarity", rarities),
        ];
    }

    /// <summary>A thing to choose behind its name.</summary>
    public static Row Line(string textId, Node choice) => new()
    {
        Spacing = 12,
        Content = [new Label(Texts[textId], Skin.Heading) { Width = 124 }, choice],
    };

    public void Show(CardListOptions options)
    {
        var filter = options.FilterConfig;
        keys.Chosen = [options.SortConfig.Type];
        members.Set(filter.EnableGirlId, filter.EnableTeams);
        attributes.Chosen = filter.EnableAttributes;
        lineages.Chosen = filter.EnableLineages;
        rarities.Chosen = filter.EnableRarities;
    }

    /// <summary>The direction of the order stays.</summary>
    public void WriteTo(CardListOptions options)
    {
        var filter = options.FilterConfig;
        // The lists below are only added to, so without this the earlier choices would stay in the
        // filter.
        filter.ClearFilter();
        filter.EnableGirlId = members.Member;
        filter.EnableTeams.AddRange(members.Teams);
        filter.EnableAttributes.AddRange(attributes.Chosen);
        filter.EnableLineages.AddRange(lineages.Chosen);
        filter.EnableRarities.AddRange(rarities.Chosen.SelectMany(WithPlus));
        // When the form has no sort keys nothing is chosen, and the type falls back to the one
        // already set.
        options.SortConfig.Type = keys.Chosen.FirstOrDefault(options.SortConfig.Type);
    }

    /// <summary>
    /// The grid offers four rarities, but Sr and Ssr each stand for two: choosing N and Sr writes
    /// N, Sr and Sr + 1 to the filter. This relies on the enum placing the second value right after
    /// the first.
    /// </summary>
    private static IEnumerable<ERarity> WithPlus(ERarity rarity) => rarity is ERarity.Sr or ERarity.Ssr ? [rarity, rarity + 1] : [rarity];
}
