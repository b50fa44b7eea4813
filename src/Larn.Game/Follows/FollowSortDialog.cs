/*
 * Lets the player choose the sort key and the filters of the follow list. Show copies a stored
 * order and filter into the controls, and Apply writes the controls back into the memory and saves
 * it. Reset goes through Show as well, with fresh settings, so the memory stays unchanged until
 * Apply runs.
 */
using Larn.Game.CardBox;
using Larn.Game.Cards;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Dialog;
using Larn.Game.Ui.Kit;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Follows;

/// <summary>Which players to show by the card that they lend, and which of them come first.</summary>
internal sealed class FollowSortDialog : OptionsDialog
{
    private readonly FollowMemory memory;
    private readonly ChoiceGrid<EOtherUserSortType> keys;
    private readonly MemberChoice members;
    private readonly ChoiceGrid<EAttribute> attributes;
    /// <summary>
    /// No control here changes it: Show takes it from the order and Apply hands it back.
    /// </summary>
    private bool isDescending;

    /// <summary>
    /// The controls are made here because the private constructor needs the same ones twice, for
    /// the lines of the base and for the fields. The range [1..] leaves out the lowest attribute
    /// value.
    /// </summary>
    public FollowSortDialog(FollowMemory memory) : this(
        memory, new(Enum.GetValues<EOtherUserSortType>(), NameOf, isSingle: true), new(),
        new(Enum.GetValues<EAttribute>()[1..], static attribute => Texts[$"{attribute}"], Mark.Of)) => Show(memory.Order, memory.Filter);

    private FollowSortDialog(
        FollowMemory memory, ChoiceGrid<EOtherUserSortType> keys, MemberChoice members, ChoiceGrid<EAttribute> attributes)
        : base("FollowListSortDialog", CardOptionsForm.Line("SortKey", keys), CardOptionsForm.Line("SortMember", members),
            CardOptionsForm.Line("SortAttribute", attributes)) =>
        (this.memory, this.keys, this.members, this.attributes) = (memory, keys, members, attributes);

    public static string NameOf(EOtherUserSortType type) => type switch
    {
        EOtherUserSortType.UnitLevel => Texts["SortByLevel"],
        EOtherUserSortType.Login => Texts["FollowLogin"],
        EOtherUserSortType.PlayerLevel => "Rank",
        _ => Texts[$"SortBy{type}"],
    };

    protected override void Reset() => Show(new(), new());

    protected override void Apply()
    {
        // First needs one chosen key; Show sets exactly one.
        memory.Order = new() { Type = keys.Chosen.First(), IsDescending = isDescending };
        memory.Filter = new() { EnableGirlId = members.Member, EnableTeams = [.. members.Teams], EnableAttributes = [.. attributes.Chosen] };
        Memory.Save();
    }

    private void Show(FollowListSortConfig order, FollowListFilterConfig filter)
    {
        keys.Chosen = [order.Type];
        isDescending = order.IsDescending;
        members.Set(filter.EnableGirlId, filter.EnableTeams);
        attributes.Chosen = filter.EnableAttributes;
    }
}
