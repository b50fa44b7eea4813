/*
 * Defines the messages with which a client lists its missions and claims their rewards. Each
 * request names its endpoint in an attribute and its answer type in RequestBase<TResponse>, which
 * ties the two together at compile time. The list answers share the detail records, whether a kind
 * is fetched alone or all four at once. Claims go one mission at a time or as a batch, and the
 * batch answers for each mission separately. Member names determine the JSON keys, so renaming one
 * changes the message.
 */
using Larn.Protocol.Json;

namespace Larn.Protocol.Requests;

/// <param name="star">The step that the entry speaks of.</param>
public sealed record GeneralMissionDetail(int general_mission_id, int star, int status, int progress);

/// <summary>
/// Has no star, unlike the general entry: the id alone says what can be claimed, which is why
/// ReceiveDailyMissionRequest sends nothing else.
/// </summary>
public sealed record DailyMissionDetail(int daily_mission_id, int status, int progress);

public sealed record WeeklyMissionDetail(int weekly_mission_id, int status, int progress);

public sealed record SpecialMissionDetail(int special_mission_id, int status, int progress);

/// <summary>
/// It has no keys of its own, so by the equality in RequestBase any two instances are equal, even
/// when their action numbers differ.
/// </summary>
[Endpoint("get_all_mission.php")]
public sealed record GetAllMissionRequest : RequestBase<GetAllMissionResponse>;

/// <summary>
/// Uses the same entry types as the four single lists below, so a change to a detail record alters
/// both this answer and the list of its kind.
/// </summary>
public sealed record GetAllMissionResponse(
    GeneralMissionDetail[] general_mission_data,
    DailyMissionDetail[] daily_mission_data,
    WeeklyMissionDetail[] weekly_mission_data,
    SpecialMissionDetail[] special_mission_data) : ResponseBase;

[Endpoint("get_general_mission.php")]
public sealed record GetGeneralMissionRequest : RequestBase<GetGeneralMissionResponse>;

public sealed record GetGeneralMissionResponse(GeneralMissionDetail[] general_mission_data) : ResponseBase;

[Endpoint("get_daily_mission.php")]
public sealed record GetDailyMissionRequest : RequestBase<GetDailyMissionResponse>;

public sealed record GetDailyMissionResponse(DailyMissionDetail[] daily_mission_data) : ResponseBase;

[Endpoint("get_weekly_mission.php")]
public sealed record GetWeeklyMissionRequest : RequestBase<GetWeeklyMissionResponse>;

public sealed record GetWeeklyMissionResponse(WeeklyMissionDetail[] weekly_mission_data) : ResponseBase;

[Endpoint("get_special_mission.php")]
public sealed record GetSpecialMissionRequest : RequestBase<GetSpecialMissionResponse>;

public sealed record GetSpecialMissionResponse(SpecialMissionDetail[] special_mission_data) : ResponseBase;

/// <summary>The main missions that the player has cleared.</summary>
[Endpoint("get_main_mission.php")]
public sealed record GetMainMissionRequest : RequestBase<GetMainMissionResponse>;

/// <summary>
/// Bare ids without status or progress: being in the list is all that is said of a mission.
/// </summary>
public sealed record GetMainMissionResponse([property: EachUnder("main_mission_id")] int[] main_mission_data) : ResponseBase;

/// <summary>The player has changed how lives look, sound and feel. The settings stay on the device; missions ask for the change.</summary>
[Endpoint("set_live_setting.php")]
public sealed record SetLiveSettingRequest : RequestBase<SetLiveSettingResponse>;

public sealed record SetLiveSettingResponse : ResponseBase;

/// <summary>
/// Sends no star, though an entry of the batch request does, so the step to pay out has to come
/// from what the server knows.
/// </summary>
[Endpoint("receive_general_mission.php")]
public sealed record ReceiveGeneralMissionRequest(int general_mission_id) : RequestBase<ReceiveGeneralMissionResponse>;

/// <summary>
/// There is no receive_flag here as in the batch answer; a refusal can only show in success and
/// error_data of ResponseBase.
/// </summary>
public sealed record ReceiveGeneralMissionResponse(RewardDataDetail[] reward_data) : ResponseBase;

[Endpoint("receive_daily_mission.php")]
public sealed record ReceiveDailyMissionRequest(int daily_mission_id) : RequestBase<ReceiveDailyMissionResponse>;

public sealed record ReceiveDailyMissionResponse(RewardDataDetail[] reward_data) : ResponseBase;

[Endpoint("receive_weekly_mission.php")]
public sealed record ReceiveWeeklyMissionRequest(int weekly_mission_id) : RequestBase<ReceiveWeeklyMissionResponse>;

public sealed record ReceiveWeeklyMissionResponse(RewardDataDetail[] reward_data) : ResponseBase;

[Endpoint("receive_special_mission.php")]
public sealed record ReceiveSpecialMissionRequest(int special_mission_id) : RequestBase<ReceiveSpecialMissionResponse>;

public sealed record ReceiveSpecialMissionResponse(RewardDataDetail[] reward_data) : ResponseBase;

/// <summary>
/// Only general missions need a record for each entry, because id and star together name the claim;
/// the other three kinds get by with plain ids.
/// </summary>
[Endpoint("receive_all_mission.php")]
public sealed record ReceiveAllMissionRequest(
    ReceiveAllMissionRequest.GeneralMissionDataDetail[] general_mission_data,
    [property: EachUnder("daily_mission_id")] int[] daily_mission_data,
    [property: EachUnder("weekly_mission_id")] int[] weekly_mission_data,
    [property: EachUnder("special_mission_id")] int[] special_mission_data) : RequestBase<ReceiveAllMissionResponse>
{
    /// <summary>
    /// The pair lets one mission appear more than once: steps 1 and 2 of mission 5 are the entries
    /// (5, 1) and (5, 2).
    /// </summary>
    public sealed record GeneralMissionDataDetail(int general_mission_id, int star);
}

/// <summary>Each mission asked for, with <c>receive_flag</c> false when the server refused it.</summary>
public sealed record ReceiveAllMissionResponse(
    ReceiveAllMissionResponse.GeneralMissionDataDetail[] general_mission_data,
    ReceiveAllMissionResponse.DailyMissionDataDetail[] daily_mission_data,
    ReceiveAllMissionResponse.WeeklyMissionDataDetail[] weekly_mission_data,
    ReceiveAllMissionResponse.SpecialMissionDataDetail[] special_mission_data) : ResponseBase
{
    /// <summary>
    /// Repeats id and star from the request, so the client can match a result to its claim when one
    /// mission has several entries.
    /// </summary>
    public sealed record GeneralMissionDataDetail(int general_mission_id, int star, bool receive_flag, RewardDataDetail[] reward_data);

    public sealed record DailyMissionDataDetail(int daily_mission_id, bool receive_flag, RewardDataDetail[] reward_data);

    public sealed record WeeklyMissionDataDetail(int weekly_mission_id, bool receive_flag, RewardDataDetail[] reward_data);

    public sealed record SpecialMissionDataDetail(int special_mission_id, bool receive_flag, RewardDataDetail[] reward_data);
}
