/*
 * Keeps event points by league and entries for prize draws in two tables of the store. Rankings
 * come from the points, joined with the faces that others see. An entry row holds both a player's
 * number for a prize and whether it won, so entering, drawing and asking for the result share that
 * row.
 */
using Larn.Protocol.Player;

namespace Larn.Server.Storage;

/// <summary>What players do against each other in an event.</summary>
public sealed partial class PlayerStore
{
    /// <param name="league">Players are ranked among those of the same one.</param>
    public void SaveEventPoints(int eventId, int league, int userId, int points) =>
        database.Execute("REPLACE INTO event_point VALUES ($0, $1, $2, $3)", eventId, userId, league, points);

    /// <summary>
    /// Equal points don't count as better: with 700, 500 and 500, both players at 500 get 1.
    /// </summary>
    public int CountBetter(int eventId, int league, int points) => (int)database.Scalar<long>(
        "SELECT count(*) FROM event_point WHERE event_id = $0 AND league = $1 AND points > $2", eventId, league, points);

    /// <summary>Those nearest above so many points, the best first.</summary>
    public IEnumerable<(int Points, OtherUserStructure Player)> Above(int eventId, int league, int points, int most) =>
        EventPoints("points > $2", "ASC", eventId, league, points, most).Reverse();

    /// <summary>Those who have as many points or less, the best first.</summary>
    public IEnumerable<(int Points, OtherUserStructure Player)> UpTo(int eventId, int league, int points, int most) =>
        EventPoints("points <= $2", "DESC", eventId, league, points, most);

    /// <summary>
    /// The condition and order become part of the SQL text, so they must stay constants of this
    /// class; values go in as parameters. The limit keeps the first rows, which is why Above sorts
    /// upwards and then reverses: above 100, with 110, 120 and 130 and a limit of 2, it gives 120,
    /// 110. Players without a face drop out in the join.
    /// </summary>
    private (int Points, OtherUserStructure Player)[] EventPoints(string condition, string order, int eventId, int league, int points, int most) =>
    [
        .. database.Rows(
            $"""
            SELECT points, data FROM event_point JOIN face USING (user_id)
            WHERE event_id = $0 AND league = $1 AND {condition} ORDER BY points {order} LIMIT $3
            """,
            static row => (row.GetInt32(0), Parse<OtherUserStructure>(row.GetString(1))!), eventId, league, points, most),
    ];

    /// <summary>
    /// The number replaces the former one rather than adding to it, and the row's win mark goes
    /// back to 0.
    /// </summary>
    public void SaveEntries(int eventId, int prizeId, int userId, int number) =>
        database.Execute("REPLACE INTO event_entry VALUES ($0, $1, $2, $3, 0)", eventId, prizeId, userId, number);

    /// <summary>
    /// The fixed order by id makes the same entries come back in the same sequence.
    /// </summary>
    public (int PlayerId, int Number)[] Entries(int eventId, int prizeId) => [.. database.Rows(
        "SELECT user_id, number FROM event_entry WHERE event_id = $0 AND prize_id = $1 ORDER BY user_id",
        static row => (row.GetInt32(0), row.GetInt32(1)), eventId, prizeId)];

    /// <summary>
    /// A winner who has an entry keeps its number; one without gets a row with number 0.
    /// </summary>
    public void SaveWinner(int eventId, int prizeId, int userId) =>
        database.Execute("INSERT INTO event_entry VALUES ($0, $1, $2, 0, 1) ON CONFLICT DO UPDATE SET wins = 1", eventId, prizeId, userId);

    /// <summary>
    /// One winner of any prize is enough; a draw that saves no winner leaves this false.
    /// </summary>
    public bool IsDrawn(int eventId) =>
        database.Scalar<long>("SELECT count(*) FROM event_entry WHERE event_id = $0 AND wins", eventId) > 0;

    /// <summary>0 for none.</summary>
    public int PrizeWonBy(int eventId, int userId) =>
        (int)database.Scalar<long>("SELECT min(prize_id) FROM event_entry WHERE event_id = $0 AND user_id = $1 AND wins", eventId, userId);
}
