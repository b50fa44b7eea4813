/*
 * Asks which movies and images the player has. The four requests take no parameters, and each
 * answer is a list of ids under a key of its own.
 */
using Larn.Protocol.Json;

namespace Larn.Protocol.Requests;

/// <summary>
/// The only answer here that is kept, for 60 seconds of game time. FinishLiveRequest and
/// DoGachaRequest both end that early when they succeed.
/// </summary>
[Endpoint("get_focus_movie.php", KeepSeconds = 60)]
public sealed record GetFocusMovieRequest : RequestBase<GetFocusMovieResponse>;

public sealed record GetFocusMovieResponse([property: EachUnder("focus_movie_id")] int[] focus_movie_data) : ResponseBase;

[Endpoint("get_other_movie.php")]
public sealed record GetOtherMovieRequest : RequestBase<GetOtherMovieResponse>;

public sealed record GetOtherMovieResponse([property: EachUnder("other_movie_id")] int[] other_movie_data) : ResponseBase;

[Endpoint("get_reward_movie.php")]
public sealed record GetRewardMovieRequest : RequestBase<GetRewardMovieResponse>;

public sealed record GetRewardMovieResponse([property: EachUnder("reward_movie_id")] int[] reward_movie_data) : ResponseBase;

[Endpoint("get_reward_image.php")]
public sealed record GetRewardImageRequest : RequestBase<GetRewardImageResponse>;

public sealed record GetRewardImageResponse([property: EachUnder("reward_image_id")] int[] reward_image_data) : ResponseBase;
