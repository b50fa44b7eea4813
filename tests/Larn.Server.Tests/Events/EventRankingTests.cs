/*
 * Checks how an event's points become places, and how final places become presents. Others writes
 * rivals into an in-memory store and Player adds the tested player and has EventRanking count the
 * points; Around, Best, PlaceOf and EventResults then read from that same store. Two companions
 * compete as well, and their points depend only on the clock, so each expected place rests on the
 * time that a test passes.
 */
using Larn.Protocol.Masters;
using Larn.Server.Events;
using Larn.Server.Players;
using Larn.Server.Social;
using Larn.Server.Storage;
using Larn.Server.Tests.Rules;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Server.Tests.Events;

/// <summary>An event that half is over, with two companions and real players who have 10, 20, 20 … points.</summary>
public sealed class EventRankingTests : IDisposable
{
    /// <summary>
    /// Times are in seconds: Half is a week, so the event lasts two, and Summing is the half hour
    /// between the event's end and the final places.
    /// </summary>
    private const int EventId = 2, Half = 7 * 24 * 60 * 60, Summing = 30 * 60, Me = 100000001;

    private readonly PlayerStore store = PlayerStore.InMemory();
    private readonly EventRanking ranking;
    private readonly EventMaster running = new()
    {
        Id = EventId, EventName = "夜市", StartDate = PlayerBuilder.Now - Half, EndDate = PlayerBuilder.Now + Half,
        RankingRewardData =
        [
            new() { RankFrom = 1, RankTo = 3, RewardData = [new(EDataType.FreeDiamond, 0, 50)] },
            new() { RankFrom = 4, RankTo = 9, RewardData = [new(EDataType.Gold, 0, 50), new(EDataType.RealGoods, 1, 1)] },
        ],
    };

    public EventRankingTests()
    {
        // The shared test rows are copied and only the companions replaced, so exactly two of them
        // stand in each ranking.
        var tables = new Tables(new Dictionary<Type, IMasterData[]>(TestContent.Rows)
        {
            [typeof(CompanionMaster)] = [new CompanionMaster { Id = 1 }, new CompanionMaster { Id = 2 }],
        });
        ranking = new(store, new Companions(store, tables, TimeProvider.System));
    }

    public void Dispose() => store.Dispose();

    /// <summary>
    /// Stores the player under the id Me with these points, the league being written as GirlId. The
    /// state is added the first time and saved after that.
    /// </summary>
    private Player Player(int points, int league = 0, int now = PlayerBuilder.Now)
    {
        var player = new PlayerBuilder().Where(running)
            .Where(new DefineMaster { Id = (int)EDefine.EventRankingSummaryTime, DefineValue = $"{Summing / 60}" }).With(state =>
        {
            (state.EventOf(EventId).Points, state.EventOf(EventId).GirlId) = (points, league);
            if (store.Find(Me) == null) store.Add(state, null);
            else store.Save(state);
        }).Build();
        // Points are counted for the player as built; only the player returned has the later
        // clock, so a test can earn during the event and settle after it.
        ranking.Count(player, EventId);
        return new Player(player.State, player.Tables, now, player.Chance);
    }

    /// <summary>
    /// Gives rivals the ids after Me, in the order of their points. Their points go straight to the
    /// store, without passing through EventRanking.
    /// </summary>
    private void Others(int league, params int[] points)
    {
        foreach (var (i, one) in points.Index())
        {
            var state = new PlayerState { Profile = { user_id = Me + 1 + i, friend_id = $"{i}" } };
            if (store.Find(Me + 1 + i) == null) store.Add(state, null);
            store.SaveEventPoints(EventId, league, Me + 1 + i, one);
        }
    }

    /// <summary>
    /// Halfway through, the companions have 100000 and 50000 points and take places 1 and 2. With
    /// 25 points the player is third, both rivals with 20 are fourth, and the one with 10 is sixth,
    /// as a shared place uses up the next one. Among equals the player is listed first. Without
    /// points there is no place and nothing is shown.
    /// </summary>
    [Theory]
    [InlineData(25, "1 2 3* 4 4 6")]
    [InlineData(20, "1 2 3* 3 3 6")]
    [InlineData(5, "1 2 3 3 5 6*")]
    [InlineData(75000, "1 2* 3 4 4 6")]
    [InlineData(0, "")]
    public void EqualPointsShareAPlace(int points, string places)
    {
        Others(0, 10, 20, 20);
        var player = Player(points);
        var around = ranking.Around(running, player, 10);
        Assert.Equal(places, string.Join(' ', around.Select(static one => one.rank + (one.other_user_structure.user_id == Me ? "*" : ""))));
        var own = around.FirstOrDefault(static one => one.other_user_structure.user_id == Me);
        Assert.Equal(own?.rank ?? 0, ranking.PlaceOf(running, player.State.FindEvent(EventId), PlayerBuilder.Now));
    }

    [Fact]
    public void OnlyTheNearestAreShown()
    {
        Others(0, [.. Enumerable.Range(1, 60)]);
        // Two companions and the 24 rivals with 37 to 60 points are ahead, so 36 points give place
        // 27, shared with one rival. The next is 29, and two neighbours are shown on either side.
        Assert.Equal([25, 26, 27, 27, 29], ranking.Around(running, Player(36), 2).Select(static one => one.rank));
        Assert.Equal([100000, 50000, 60], ranking.Best(running, null, PlayerBuilder.Now, 3).Select(static one => one.event_point));
    }

    /// <summary>Companions earn more as time goes on, up to the end and no further.</summary>
    [Theory]
    [InlineData(-Half, 0)]
    [InlineData(-Half / 2, 50000)]
    [InlineData(0, 100000)]
    [InlineData(3 * Half, 200000)]
    public void CompanionsKeepPlaying(int later, int points) =>
        Assert.Equal(points, ranking.Best(running, null, PlayerBuilder.Now + later, 1).FirstOrDefault()?.event_point ?? 0);

    /// <summary>Whenever the player comes back: what a place is worth waits among the presents, once.</summary>
    [Theory]
    [InlineData(Half + Summing - 1, 25, "")]
    [InlineData(Half + Summing, 25, "Gold 夜市 4")]
    [InlineData(50 * Half, 25, "Gold 夜市 4")]
    [InlineData(Half + Summing, 150000, "FreeDiamond 夜市 2")]
    [InlineData(Half + Summing, 0, "")]
    public void PlacesAreSettledOnceWhenTheyAreFinal(int later, int points, string presents)
    {
        // At the end 25 points come fourth, behind a companion each at places 1 and 2 and the
        // rival with 30; 150000 fall between the companions. The RealGoods of places 4 to 9 make
        // no present.
        Others(0, 10, 20, 30);
        var player = Player(points, now: PlayerBuilder.Now + later);
        var results = new EventResults(ranking);
        results.Settle(player);
        // The second call has to leave the presents as they are.
        results.Settle(player);
        Assert.Equal(presents, string.Join(' ', player.State.Presents.Select(static one => $"{(EDataType)one.DataType} {one.About}")));
    }
}
