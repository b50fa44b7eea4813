/*
 * Pairs a member dropdown with a button that opens the team filter. Both Set and the dialog pass
 * the teams through Offer, which keeps Teams, the dropdown's list and the button's look in step.
 */
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Kit;
using Larn.Platform.Views;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Cards;

/// <summary>A member, the members of some teams, or all.</summary>
public sealed class MemberChoice : Row
{
    private readonly MemberDropdown members = new() { Size = new(290, 44) };
    private readonly Button filter;

    public MemberChoice()
    {
        Spacing = 10;
        filter = new Button(Texts["ChooseTeams"], ButtonKind.Secondary, Icon.Filter) { Size = new(290, 44), Clicked = ChooseTeams };
        Content = [members, filter];
    }

    /// <summary>0 for none in particular.</summary>
    public int Member => members.Chosen;

    /// <summary>Empty for all.</summary>
    public IReadOnlyList<ETeam> Teams { get; private set; } = [];

    public void Set(int member, IEnumerable<ETeam> teams)
    {
        Offer([.. teams]);
        // Only after Offer, as the position is sought in the new list. A member outside these
        // teams isn't found, and -1 + 1 selects "all".
        members.Chosen = member;
    }

    private async void ChooseTeams()
    {
        var dialog = new TeamFilterDialog(Teams);
        await Dialogs.Show(dialog);
        // Compared as sets, so unchanged teams leave the chosen member alone.
        if (!dialog.Chosen.ToHashSet().SetEquals(Teams)) Offer([.. dialog.Chosen]);
    }

    private void Offer(ETeam[] teams)
    {
        Teams = teams;
        members.Offer(teams);
        filter.Kind = teams.Length > 0 ? ButtonKind.Primary : ButtonKind.Secondary;
    }
}
