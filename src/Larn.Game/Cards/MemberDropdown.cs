using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Protocol.Masters;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Cards;

/// <summary>Chooses a member, or all of them, which is 0.</summary>
public sealed class MemberDropdown : Node
{
    private readonly Dropdown dropdown = new();
    private GirlMaster[] members = [];

    public MemberDropdown()
    {
        Size = dropdown.Size;
        Add(dropdown).Fill();
        dropdown.Changed += _ => Changed?.Invoke(Chosen);
        Offer([]);
    }

    public int Chosen
    {
        get => dropdown.Selected > 0 ? members[dropdown.Selected - 1].Id : 0;
        set => dropdown.Selected = Array.FindIndex(members, member => member.Id == value) + 1;
    }

    /// <summary>After the player's choice.</summary>
    public event Action<int>? Changed;

    /// <summary>The members of these teams, or all; then none of them is chosen.</summary>
    public void Offer(ICollection<ETeam> teams)
    {
        members = [.. Tables.GirlMaster.Selectable(teams)];
        dropdown.Options = [Texts["AllMembers"], .. members.Select(static member => member.GirlName)];
    }
}
