/*
 * Keeps the list of players whom a player follows, as ids with the time of following in the
 * player's own state. Names and cards aren't kept there: they are looked up in the store for each
 * answer and passed through Meet. Requests that can't be met end in a GameError before the list
 * changes.
 */
using Larn.Protocol.Requests;
using Larn.Server.Missions;
using Larn.Server.Players;
using Larn.Server.Storage;
using Larn.Server.Transport;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Server.Social;

/// <summary>Whom the player follows.</summary>
public sealed class FollowRules(PlayerStore store)
{
    /// <summary>
    /// A followed id for which the store has no face is left out of the answer, but stays in the
    /// list.
    /// </summary>
    public GetFollowResponse GetFollow(GetFollowRequest request, Player player) =>
        new([.. player.State.Follows.Keys.Select(store.Face).OfType<Protocol.Player.OtherUserStructure>().Select(player.Meet)]);

    public DoFollowResponse DoFollow(DoFollowRequest request, Player player)
    {
        var follows = player.State.Follows;
        if (request.target_user_id == player.Profile.user_id || store.Face(request.target_user_id) == null) throw new GameError("CannotFollow");
        if (follows.ContainsKey(request.target_user_id)) throw new GameError("FollowedAlready");
        // Checked after the repeat, so that a player with a full list who follows somebody again
        // hears FollowedAlready.
        if (follows.Count >= player.Profile.follow_max_num) throw new GameError("FollowsFull");
        follows.Add(request.target_user_id, player.Now);
        player.Deeds.CountOnce(Deed.Follow, request.target_user_id);
        // The counts before and after: the fifth follow answers 4 and 5.
        return new(follows.Count - 1, follows.Count);
    }

    public DeleteFollowResponse DeleteFollow(DeleteFollowRequest request, Player player)
    {
        if (!player.State.Follows.Remove(request.target_user_id)) throw new GameError("NotFollowed");
        return new();
    }

    public SearchFollowResponse SearchFollow(SearchFollowRequest request, Player player)
    {
        // Players who search for themselves get the same error as for an unknown id.
        if (store.Face(request.friend_id) is not { } found || found.user_id == player.Profile.user_id) throw new GameError("NoSuchPlayer");
        return new((int)(player.State.Follows.ContainsKey(found.user_id) ? EFollowStatus.Follow : EFollowStatus.Other), player.Meet(found));
    }
}
