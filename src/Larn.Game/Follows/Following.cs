using Larn.Game.Core;
using Larn.Game.Data;
using Larn.Game.Ui.Dialog;
using Larn.Protocol.Player;
using Larn.Protocol.Requests;

namespace Larn.Game.Follows;

/// <summary>The one way to follow a player, and to leave them.</summary>
public static class Following
{
    /// <summary>Whether the player follows them now.</summary>
    public static async Task<bool> Begin(OtherUserStructure other)
    {
        if (other.establishment_date != 0)
        {
            await Dialogs.Show(new FollowQuestion("FollowAlready", other) { Buttons = EButtonSet.Yes });
            return true;
        }
        if (await Dialogs.Show(new FollowQuestion("Followcheck", other)) != EAnswer.Yes) return false;
        var answer = await Network.Send(new DoFollowRequest(other.user_id)).Blocking();
        other.establishment_date = Clock.Now;
        await Dialogs.Tell("FollowSuccess", new TextReplacer()
            .Add("フォロー数過去", answer.before_follow_num).Add("フォロー数現在", answer.after_follow_num));
        return true;
    }

    /// <summary>Whether the player has left them.</summary>
    public static async Task<bool> End(OtherUserStructure other)
    {
        if (await Dialogs.Show(new FollowQuestion("FollowCancel", other)) != EAnswer.Yes) return false;
        await Network.Send(new DeleteFollowRequest(other.user_id)).Blocking();
        other.establishment_date = 0;
        await Dialogs.Tell("FollowRemoveSuccess");
        return true;
    }
}
