/*
 * Answers the home screen from the player's state: badge counts worked out at each call, and the
 * popup ids recorded so far.
 */
using Larn.Protocol.Requests;
using Larn.Server.Goods;
using Larn.Server.Missions;
using Larn.Server.Players;

namespace Larn.Server.Accounts;

/// <summary>What waits for the player at home.</summary>
public sealed class HomeRules
{
    public HomeResponse Home(HomeRequest request, Player player) => new(
        new GeneralMissions(player).Waiting,
        MissionSheet.Daily(player).Waiting,
        MissionSheet.Weekly(player).Waiting,
        MissionSheet.Special(player).Waiting,
        PresentRules.Waiting(player).Count());

    /// <summary>
    /// Copies the ids into a new array, so a later SetPopup does not alter this answer.
    /// </summary>
    public GetPopupResponse GetPopup(GetPopupRequest request, Player player) => new([.. player.State.Popups]);

    public SetPopupResponse SetPopup(SetPopupRequest request, Player player)
    {
        player.State.Popups.Add(request.popup_id);
        return new();
    }
}
