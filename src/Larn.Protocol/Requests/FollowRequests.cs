/*
 * Lists, adds, removes and finds the players that the user follows. Following and unfollowing take
 * the numeric target_user_id, whereas a search takes the friend_id string, so the two kinds of id
 * must not be mixed.
 */
using Larn.Protocol.Json;
using Larn.Protocol.Player;

namespace Larn.Protocol.Requests;

[Endpoint("get_follow.php")]
public sealed record GetFollowRequest : RequestBase<GetFollowResponse>;

public sealed record GetFollowResponse([property: EachUnder("other_user_structure")] OtherUserStructure[] follow_data) : ResponseBase;

[Endpoint("do_follow.php")]
public sealed record DoFollowRequest(int target_user_id) : RequestBase<DoFollowResponse>;

public sealed record DoFollowResponse(int before_follow_num, int after_follow_num) : ResponseBase;

[Endpoint("delete_follow.php")]
public sealed record DeleteFollowRequest(int target_user_id) : RequestBase<DeleteFollowResponse>;

/// <summary>
/// Gives no counts, unlike DoFollowResponse, so the caller has to lower its own.
/// </summary>
public sealed record DeleteFollowResponse : ResponseBase;

/// <summary>Finds a player by the id that players show each other.</summary>
[Endpoint("search_follow.php")]
public sealed record SearchFollowRequest(string friend_id) : RequestBase<SearchFollowResponse>;

/// <summary>
/// The player may be null, so check before use.
/// </summary>
public sealed record SearchFollowResponse(int status, OtherUserStructure? other_user_structure) : ResponseBase;
