/*
 * Makes up a finished live and the server's answer to it from the master tables and the current
 * player, which it only reads. The constructor picks an event first, builds Live with it, and then
 * Answer, which needs both. The helpers below fill in the parts of the answer; those about the
 * event follow the type of the one picked.
 */
using Larn.Protocol.Masters;
using Larn.Protocol.Player;
using Larn.Protocol.Requests;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Results;

/// <summary>A play worth looking at, to see the result's screens without one.</summary>
public sealed class SampleResult
{
    private const int Exp = 240, Gold = 3080, Medals = 71;

    private readonly LiveMaster live = Tables.LiveMaster.Search(1)!;
    private readonly EventMaster running;

    /// <param name="kind">Of the event that the live counts for; any if it isn't said.</param>
    public SampleResult(EEventType? kind = null)
    {
        // GetItems throws on an empty array, so the tables need at least one event of the kind
        // asked for.
        running = Random.Shared.GetItems(Tables.EventMaster.Masters.Where(one => kind == null || one.EventType == kind).ToArray(), 1)[0];
        // The last stage stands for Expert, the difficulty given to the live below.
        var stage = live.StageData[^1];
        Live = new(live, Tables.MusicMaster.Search(live.MusicId)!, Supporter, Rhythm.EDifficulty.Expert,
            new(0, stage.ScoreRank[^1].RankValue + 2450, 128, 900, 412, 58, 9, 2, 0, 318, false, false, [], [], []),
            new() { EventId = running.Id, EventPoint = 1840, TokenCount = 65, SunCoin = 120, StarCoin = 84, MoonCoin = 31, RequestTicket = 12 });
        // Multiplying before dividing keeps the whole-number shares from becoming 0: 240 exp has
        // 160 as its second part, 3080 gold has 2200, and 71 medals have 44, cut from 44.375.
        // Ranks(4) marks ranks 3 and 4 as new, with 15 and 20 diamonds; Ranks(1) marks its only
        // one.
        Answer = new()
        {
            get_player_exp = [new(Exp, Exp * 2 / 3, 0, 0.5f)],
            get_gold = [new(Gold, Gold * 10 / 14, 0.4f, 0, 0)],
            get_medal = [new(Medals, Medals * 10 / 16, 0.4f, 0.2f, 0)],
            highscore = Live.RequestParameter.Score,
            highscore_flag = true,
            max_combo = 318,
            clear_num = 1,
            dec_lp_rate = 20000,
            player_data = [new([], After())],
            drop_data = [.. Tables.MixMaterialMaster.Masters.Take(4).Select(static row => Found(row.Id))],
            score_rank = Ranks(4),
            combo_rank = Ranks(2),
            clear_rank = Ranks(1),
            event_data = [Earned],
        };
    }

    public FinishedLive Live { get; }
    public FinishLiveResponse Answer { get; }

    /// <summary>
    /// Token events get tokens alone and never touch Reached; the others get points, and some a
    /// part of their own.
    /// </summary>
    private FinishLiveResponse.EventDataDetail Earned => running.EventType switch
    {
        EEventType.Token or EEventType.RealToken or EEventType.EntryToken => new([], [Tokens], [], [], []),
        EEventType.ItemExchange => new([Points], [], [new([new(45, 30, 1.5f)], [], [])], [], Reached),
        EEventType.Vote => new([Points], [], [], [new(5, 4, 1, 0.2f)], Reached),
        _ => new([Points], [Tokens], [], [], Reached),
    };

    private static FinishLiveResponse.GetEventTokenDetail Tokens => new(22, 15, 5, 2, 0, 0.3f, 0.15f, 0);

    /// <summary>
    /// The first number is the sum of the next five: 450 + 135 + 90 + 270 + 90 = 1035. The last
    /// four are the shares of 450 that give the extras, so change them together.
    /// </summary>
    private static FinishLiveResponse.GetEventPointDetail Points => new(1035, 450, 135, 90, 270, 90, 0.3f, 0.2f, 0.6f, 0.2f);

    /// <summary>
    /// Takes the second point reward, so the event must have at least two.
    /// </summary>
    private FinishLiveResponse.EventPointRewardDataDetail[] Reached =>
        [new(running.PointRewardData[1].RewardId, [new((int)EDataType.Item, 2, 2)])];

    private static OtherUserStructure Supporter => new() { nickname = "みなと", level = 24, support_unit_structure = Player.GetPushUnit() };

    private static UserGameStructure After()
    {
        var player = Player.UserGameStructure;
        // Needs rows in rising order. The player's own level always matches, so Last finds a row
        // even if exp and table disagree. With 1000 exp at level 10 and level 11 from 1200, the
        // 240 gained lead to level 11.
        var level = Tables.PlayerLevelMaster.Masters.Last(row => row.CumulativeExp <= player.exp + Exp || row.Level == player.level);
        return new()
        {
            level = level.Level, exp = player.exp + Exp, max_lp = level.Lp, follow_max_num = level.Follow,
            gold = player.gold + Gold, medal = player.medal + Medals,
        };
    }

    private static StockRewardDetail Found(int material) => new((int)EDataType.MixMaterial, material, 3, false);

    /// <summary>The last two for the first time.</summary>
    private static FinishLiveResponse.RankDetail[] Ranks(int count) => [.. from rank in Enumerable.Range(1, count)
        let isFirst = rank > count - 2
        select new FinishLiveResponse.RankDetail(rank, isFirst, isFirst ? [new((int)EDataType.FreeDiamond, 0, rank * 5)] : [])];
}
