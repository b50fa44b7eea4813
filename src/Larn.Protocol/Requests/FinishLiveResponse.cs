/*
 * Answers FinishLiveRequest with the outcome of a live: experience, gold, medals, drops, missions,
 * ranks, unlocked stages, event gains and LP. The gains are split into a base and what each bonus
 * adds, in nested records that only carry values and calculate nothing. Every array property
 * starts empty, so a list that the answer does not fill has no entries instead of being null. That
 * holds for the one-entry lists too, which should be checked before their first entry is read.
 */
using Larn.Protocol.Json;
using Larn.Protocol.Player;

namespace Larn.Protocol.Requests;

/// <summary>
/// All that a live brought. <c>get_player_exp</c>, <c>get_gold</c>, <c>get_medal</c> and <c>player_data</c> hold one entry each,
/// <c>event_data</c> one when the live counted for an event.
/// </summary>
public sealed record FinishLiveResponse : ResponseBase
{
    public GetPlayerExpDetail[] get_player_exp { get; init; } = [];
    public GetGoldDetail[] get_gold { get; init; } = [];
    public GetMedalDetail[] get_medal { get; init; } = [];
    public int highscore { get; init; }
    public bool highscore_flag { get; init; }
    public int max_combo { get; init; }
    public bool max_combo_flag { get; init; }
    public int clear_num { get; init; }
    /// <summary>
    /// In units of 1/10000, as in StartLiveRequest: 10000 is the plain price, 30000 three times as
    /// much.
    /// </summary>
    public int dec_lp_rate { get; init; }
    public PlayerDataDetail[] player_data { get; init; } = [];
    public StockRewardDetail[] drop_data { get; init; } = [];
    public MainMissionDataDetail[] main_mission_data { get; init; } = [];
    public GeneralMissionDataDetail[] general_mission_data { get; init; } = [];
    /// <summary>
    /// Daily and weekly missions come as bare ids, each under its own key, while main and general
    /// missions need records because more is told about them.
    /// </summary>
    [EachUnder("daily_mission_id")] public int[] daily_mission_data { get; init; } = [];
    [EachUnder("weekly_mission_id")] public int[] weekly_mission_data { get; init; } = [];
    /// <summary>
    /// The three rank lists share RankDetail, and an entry does not say which kind it is; only the
    /// property that holds it does, so keep them apart when passing them on.
    /// </summary>
    public RankDetail[] score_rank { get; init; } = [];
    public RankDetail[] combo_rank { get; init; } = [];
    public RankDetail[] clear_rank { get; init; } = [];
    /// <summary>
    /// Missions bring unlocks as well, inside MainMissionDataDetail; whoever wants all of them has
    /// to look in both places.
    /// </summary>
    public StageUnlockDetail[] unlock_data { get; init; } = [];
    /// <summary>
    /// Empty after a live outside any event, so an entry must not be taken for granted.
    /// </summary>
    public EventDataDetail[] event_data { get; init; } = [];
    public int now_lp { get; init; }
    public int max_lp { get; init; }
    public int lp_recover_date { get; init; }

    /// <summary>
    /// Has no score_rank, unlike gold and medals: only synergy and campaign are listed beside the
    /// base experience.
    /// </summary>
    public sealed record GetPlayerExpDetail(int total_player_exp, int base_player_exp, float synergy, float campaign);

    public sealed record GetGoldDetail(int total_gold, int base_gold, float score_rank, float synergy, float campaign);

    public sealed record GetMedalDetail(int total_medal, int base_medal, float score_rank, float synergy, float campaign);

    /// <summary>
    /// Pairs the list of level-ups with the player's game data; the list has to be walked, since
    /// its length is not fixed by the type.
    /// </summary>
    public sealed record PlayerDataDetail(
        [property: EachUnder("player_levelup_structure")] PlayerLevelupStructure[] levelup_data,
        UserGameStructure user_game_structure);

    public sealed record MainMissionDataDetail(int main_mission_id, StageUnlockDetail[] unlock_data, int next_mission_id);

    public sealed record GeneralMissionDataDetail(int general_mission_id, int star);

    /// <summary>A rank reached; the first time on a stage brings rewards.</summary>
    public sealed record RankDetail(int rank_id, bool first, RewardDataDetail[] reward_data);

    /// <summary>The four gains hold one entry each.</summary>
    public sealed record EventDataDetail(
        GetEventPointDetail[] get_event_point,
        GetEventTokenDetail[] get_event_token,
        GetEventItemDetail[] get_event_item,
        GetEventRequestTicketDetail[] get_event_request_ticket,
        EventPointRewardDataDetail[] event_point_reward_data);

    /// <summary>
    /// Each of the four bonuses appears twice, as an int amount and as a float rate:
    /// score_rank_bonus_point goes with score_rank_bonus_rate, and so on. A bonus added here needs
    /// both.
    /// </summary>
    public sealed record GetEventPointDetail(
        int total_event_point,
        int base_event_point,
        int score_rank_bonus_point,
        int combo_rank_bonus_point,
        int special_unit_bonus_point,
        int event_item_bonus_point,
        float score_rank_bonus_rate,
        float combo_rank_bonus_rate,
        float special_unit_bonus_rate,
        float event_item_bonus_rate);

    /// <summary>
    /// Follows the pattern of GetEventPointDetail with three bonuses; special_unit has no part in
    /// tokens.
    /// </summary>
    public sealed record GetEventTokenDetail(
        int total_event_token,
        int base_event_token,
        int score_rank_bonus_token,
        int combo_rank_bonus_token,
        int event_item_bonus_token,
        float score_rank_bonus_rate,
        float combo_rank_bonus_rate,
        float event_item_bonus_rate);

    /// <summary>The event's three kinds of coins, each with no entry or one.</summary>
    public sealed record GetEventItemDetail(EventCoinDetail[] event_item1, EventCoinDetail[] event_item2, EventCoinDetail[] event_item3);

    /// <summary>
    /// Gives a rate but no separate amount for its bonus, unlike points, tokens and request
    /// tickets.
    /// </summary>
    public sealed record EventCoinDetail(int total_event_item, int base_event_item, float section_bonus_rate);

    public sealed record GetEventRequestTicketDetail(
        int total_request_ticket,
        int base_request_ticket,
        int event_item_bonus_ticket,
        float event_item_bonus_rate);

    /// <summary>
    /// The reward_id matches the ids that GetEventPointRewardResponse lists; here the contents come
    /// along.
    /// </summary>
    public sealed record EventPointRewardDataDetail(int reward_id, RewardDataDetail[] reward_data);
}
