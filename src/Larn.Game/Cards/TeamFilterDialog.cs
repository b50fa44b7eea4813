/*
 * Builds a row of switches for each group, with only the teams that some selectable member belongs
 * to. Offer records each switch with its team, and Chosen reads their state at the moment it is
 * enumerated, so a caller reads it after the dialog has closed.
 */
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Dialog;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Views;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Cards;

/// <summary>Teams to choose, a line for each group. What is on when the dialog closes is chosen, however it closes.</summary>
public sealed class TeamFilterDialog : DialogContent
{
    private readonly List<(ETeam Team, Choice Choice)> teams = [];

    public TeamFilterDialog(IEnumerable<ETeam> chosen) : base("TeamFilterDialog")
    {
        var members = Tables.GirlMaster.Selectable([]).ToList();
        var present = members.SelectMany(static member => (ETeam[])[member.TeamMain, member.TeamSub]).ToHashSet();
        var lines = new Column { Spacing = 14 };
        foreach (var group in Enum.GetValues<EBelonging>())
        {
            // The number without its last digit is the group: team 23 would stand in group 2.
            // ToList makes Offer run once for each team; enumerated again, it would add second
            // switches.
            var choices = Enum.GetValues<ETeam>().Where(team => (int)team / 10 == (int)group && present.Contains(team)).Select(Offer).ToList();
            // A group of which nobody can be chosen stays, faint.
            var emblem = new Painted(Mark.Of(group)) { Size = new(44, 44), Alpha = choices.Count > 0 ? 1 : 0.4f };
            lines.Add(new Row { Spacing = 10, Content = [emblem, .. choices] });
        }
        Size = lines.Size;
        Add(lines).At(0, 0);
        // A chosen team that has no switch here drops out of Chosen.
        foreach (var (team, choice) in teams) choice.IsOn = chosen.Contains(team);
    }

    public IEnumerable<ETeam> Chosen => teams.Where(static pair => pair.Choice.IsOn).Select(static pair => pair.Team);

    private Choice Offer(ETeam team)
    {
        var choice = new Choice(Texts[$"{team}"], width: 150);
        teams.Add((team, choice));
        return choice;
    }
}
