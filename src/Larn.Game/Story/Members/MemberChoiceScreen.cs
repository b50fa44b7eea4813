using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Views;
using Larn.Protocol.Masters;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Story.Members;

/// <summary>Her team on an arc at the left, she herself in the middle, who she is at the right, and the button that decides for her.</summary>
public sealed class MemberChoiceScreen : Screen
{
    private readonly MemberRoster roster;
    private readonly MemberArc arc = new();
    private readonly RoundButton up, down;
    private readonly MemberPortrait portrait = new();
    private readonly MemberProfile profile = new();
    private readonly Panel panel;
    private readonly Painted groupMark = new();
    private readonly Label groupName = new("", Skin.Title);
    private readonly Button decide;
    private EBelonging group;
    private Tabs? teams;

    /// <param name="decided">With the member in the middle.</param>
    public MemberChoiceScreen(MemberRoster roster, Action<GirlMaster> decided)
    {
        this.roster = roster;
        up = new(Icon.Up, radius: 28) { Clicked = arc.Back };
        down = new(Icon.Down, radius: 28) { Clicked = arc.Next };
        decide = new(Texts["DecideMember"], icon: Icon.Heart)
        {
            Clicked = () =>
            {
                if (Selected is { } girl) decided(girl);
            },
        };
        panel = new()
        {
            Content =
            [
                groupMark.At(32, 28, 52, 52), groupName.At(98, 28, 120, 52),
                new Button(Texts["ChangeGroup"], ButtonKind.Secondary) { Clicked = AskGroup, Active = roster.Groups.Count > 1 }.At(228, 32, 164, 44),
                profile.At(32, 184), decide.At(32, 488, 360, 88),
            ],
        };
        Content = [arc.At(0, 88), up.Around(372, 124), down.Around(372, 668), portrait.At(458, 104), panel.At(832, 88, 424, 608)];
        arc.DragBegan += () => decide.IsEnabled = false;
        arc.Passed += girl => portrait.MemberName = girl.GirlName;
        arc.Chosen += Select;
    }

    /// <summary>The member in the middle; while the finger turns the arc still the one before.</summary>
    public GirlMaster? Selected { get; private set; }

    /// <summary>The card that stands for her; null for members who are shown without one.</summary>
    public UnitMaster? SelectedCard => Selected is { VoteFlag: 0 } girl ? MemberRoster.FirstCardOf(girl.Id) : null;

    /// <summary>Begins with this member, or else with the first of the group that comes first.</summary>
    public void Begin(int girlId = 0)
    {
        var girl = roster.Find(girlId);
        if (girl != null) ShowGroup(girl.BelongingMain, girl);
        else if (roster.Groups.Count > 0) ShowGroup(roster.Groups[0]);
    }

    public async void AskGroup()
    {
        var next = await new GroupChoice(roster.Groups, group).Ask().WaitAsync(Life);
        ShowGroup(next);
    }

    private void ShowGroup(EBelonging next, GirlMaster? first = null)
    {
        group = next;
        groupMark.Look = Mark.Of(next);
        groupName.Text = $"{next}";
        var open = roster.TeamsOf(next);
        teams?.Destroy();
        teams = panel.Add(new Tabs(open.Select(static team => Texts[$"{team}"])) { Touchable = open.Count > 1 }).At(32, 104, 360, 48);
        if (first != null) teams.Selected = open.ToList().IndexOf(first.TeamMain);
        teams.Chosen += index => ShowTeam(open[index]);
        ShowTeam(first?.TeamMain ?? open[0], first);
    }

    private void ShowTeam(ETeam team, GirlMaster? first = null)
    {
        var members = roster.MembersOf(team).ToList();
        up.Active = down.Active = members.Count > 1;
        arc.Show(members, first == null ? 0 : members.IndexOf(first));
    }

    private void Select(GirlMaster girl)
    {
        Selected = girl;
        decide.IsEnabled = true;
        portrait.MemberName = girl.GirlName;
        portrait.Show(girl, SelectedCard);
        profile.Show(girl);
    }
}
