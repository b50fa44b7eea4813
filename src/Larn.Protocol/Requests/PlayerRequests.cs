/*
 * Defines the messages that read and change what belongs to the player, from the full stock and
 * the home badges to profile, title, birthday and popups. Reading requests are answered with
 * structures or plain ids and counts. Those that change something send a single value and get an
 * answer without keys of its own, so the new value has to be taken from the request or read again.
 * Where SendsMstlistVersion is false, AddCommonParam leaves mstlist_version null.
 */
using Larn.Protocol.Json;
using Larn.Protocol.Player;

namespace Larn.Protocol.Requests;

/// <param name="target_user_id">0 for the player's own record.</param>
[Endpoint("get_user.php")]
public sealed record GetUserRequest([property: IfSet] int target_user_id) : RequestBase<GetUserResponse>;

/// <summary>
/// The player's own structure is required here even beside another user's, whereas
/// GetProfileResponse lets either be null.
/// </summary>
public sealed record GetUserResponse(UserGameStructure user_game_structure, OtherUserStructure? other_user_structure) : ResponseBase;

/// <summary>All that the client holds about the player.</summary>
[Endpoint("get_user_all.php")]
public sealed record GetUserAllRequest : RequestBase<GetUserAllResponse>;

/// <param name="goods_data">What has no list of its own, such as tickets and titles.</param>
public sealed record GetUserAllResponse(
    UserGameStructure user_game_structure,
    [property: EachUnder("unit_structure")] UnitStructure[] unit_data,
    [property: EachUnder("deck_structure")] DeckStructure[] deck_data,
    [property: EachUnder("mix_material_structure")] MixMaterialStructure[] mix_material_data,
    [property: EachUnder("evo_material_structure")] EvoMaterialStructure[] evo_material_data,
    [property: EachUnder("item_structure")] ItemStructure[] item_data,
    [property: EachUnder("focus_movie_id")] int[] focus_movie_data,
    [property: EachUnder("reward_movie_id")] int[] reward_movie_data,
    [property: EachUnder("reward_image_id")] int[] reward_image_data,
    [property: EachUnder("other_movie_id")] int[] other_movie_data,
    RewardDataDetail[] goods_data) : ResponseBase;

/// <summary>What the badges of the home screen count.</summary>
[Endpoint("home.php")]
public sealed record HomeRequest : RequestBase<HomeResponse>;

/// <summary>
/// HomeRules fills these by position. All five are int, so a changed order still compiles but puts
/// the counts on the wrong badges.
/// </summary>
public sealed record HomeResponse(
    int general_mission_num,
    int daily_mission_num,
    int weekly_mission_num,
    int special_mission_num,
    int presentbox_num) : ResponseBase;

/// <param name="target_user_id">0 for the player's own profile.</param>
[Endpoint("get_profile.php", KeepUntilOther = true)]
public sealed record GetProfileRequest([property: IfSet] int target_user_id) : RequestBase<GetProfileResponse>;

/// <summary>The player's own profile carries <c>user_game_structure</c>, another's <c>other_user_structure</c>.</summary>
public sealed record GetProfileResponse(
    GetProfileResponse.LiveSummaryDataDetail[] live_summary_data,
    int unit_dictionary_num,
    int movie_num,
    UserGameStructure? user_game_structure,
    OtherUserStructure? other_user_structure) : ResponseBase
{
    public sealed record LiveSummaryDataDetail(int difficulty, int clear_num, int full_combo_num, int full_excellent_num);
}

/// <summary>
/// Goes out with a null mstlist_version, so the server cannot judge from this request whether the
/// client's master list is current.
/// </summary>
[Endpoint("update_nickname.php", SendsMstlistVersion = false)]
public sealed record UpdateNicknameRequest(string nickname) : RequestBase<UpdateNicknameResponse>;

public sealed record UpdateNicknameResponse : ResponseBase;

[Endpoint("update_introduction.php", SendsMstlistVersion = false)]
public sealed record UpdateIntroductionRequest(string introduction) : RequestBase<UpdateIntroductionResponse>;

public sealed record UpdateIntroductionResponse : ResponseBase;

[Endpoint("get_title.php")]
public sealed record GetTitleRequest : RequestBase<GetTitleResponse>;

public sealed record GetTitleResponse([property: EachUnder("title_structure")] TitleStructure[] title_data) : ResponseBase;

[Endpoint("update_title.php")]
public sealed record UpdateTitleRequest(int title_id) : RequestBase<UpdateTitleResponse>;

public sealed record UpdateTitleResponse : ResponseBase;

[Endpoint("get_birthday.php", SendsMstlistVersion = false)]
public sealed record GetBirthdayRequest : RequestBase<GetBirthdayResponse>;

/// <param name="birthday">yyyymmdd as one number; 0 when none is registered.</param>
public sealed record GetBirthdayResponse(int birthday) : ResponseBase;

/// <summary>
/// Takes the same form as the birthday in the answer above: 20010203 is 3 February 2001. AgeRules
/// refuses numbers that are no date, years before 1900 and days still to come in Japan.
/// </summary>
[Endpoint("set_birthday.php", SendsMstlistVersion = false)]
public sealed record SetBirthdayRequest(int birthday) : RequestBase<SetBirthdayResponse>;

public sealed record SetBirthdayResponse : ResponseBase;

[Endpoint("get_popup.php")]
public sealed record GetPopupRequest : RequestBase<GetPopupResponse>;

/// <summary>
/// HomeRules fills this from the ids that earlier SetPopupRequests added to the player's state.
/// </summary>
public sealed record GetPopupResponse([property: EachUnder("popup_id")] int[] popup_data) : ResponseBase;

/// <summary>
/// Adds one id for each request; there is no message here that takes an id back.
/// </summary>
[Endpoint("set_popup.php")]
public sealed record SetPopupRequest(int popup_id) : RequestBase<SetPopupResponse>;

public sealed record SetPopupResponse : ResponseBase;
