using Larn.Game.Core;
using Larn.Game.Data;
using Larn.Game.Net;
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
        if (await Ask(new DoFollowRequest(other.user_id), other) is not { } answer) return other.establishment_date != 0;
        other.establishment_date = Clock.Now;
        await Dialogs.Tell("FollowSuccess", new TextReplacer()
            .Add("フォロー数過去", answer.before_follow_num).Add("フォロー数現在", answer.after_follow_num));
        return true;
    }

    /// <summary>Whether the player has left them.</summary>
    public static async Task<bool> End(OtherUserStructure other)
    {
        if (await Dialogs.Show(new FollowQuestion("FollowCancel", other)) != EAnswer.Yes) return false;
        if (await Ask(new DeleteFollowRequest(other.user_id), other) == null) return other.establishment_date == 0;
        other.establishment_date = 0;
        await Dialogs.Tell("FollowRemoveSuccess");
        return true;
    }

    /// <summary>Null when it was refused or its answer got lost; then the server says whether the player follows them.</summary>
    private static async Task<T?> Ask<T>(RequestBase<T> request, OtherUserStructure other) where T : ResponseBase
    {
        try { return await Network.Send(request).Blocking(); }
        catch (RequestException) when (!Scenes.IsChanging)
        {
            var followed = (await Network.Send(new GetFollowRequest()).Blocking()).follow_data;
            other.establishment_date = Array.Find(followed, one => one.user_id == other.user_id)?.establishment_date ?? 0;
            return null;
        }
    }
}
