/*
 * Builds songs and play records for the song selection tests, with defaults that make a song open
 * and cheap to write down. Live gives the master row, Record the player's results, and Played
 * joins the two.
 */
using Larn.Game.MusicSelect;
using Larn.Protocol.Masters;
using Larn.Protocol.Requests;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Tests.MusicSelect;

/// <summary>Songs as a table writes them: with a Hard stage only, unless it says otherwise.</summary>
internal static class TestSongs
{
    /// <summary>
    /// Stage ids are the song's id with 3 for Hard or 4 for Expert behind it: 13 and 14 for song 1.
    /// Record uses the same rule to hit the Hard stage, so both must change together.
    /// </summary>
    public static LiveMaster Live(int id, int order = 0, EAttribute attribute = EAttribute.Sun,
        ELiveCategory category = ELiveCategory.Main, int level = 1, int schedule = 1) => new()
    {
        Id = id, DispOrder = order, Attribute = attribute, LiveCategory = category, ScheduleGroupId = schedule,
        Unconditional = 1, LiveNameKana = $"{id}",
        StageData = [new() { StageId = id * 10 + 3, Difficulty = EDifficulty.Hard, Level = level, DecLp = 15 },
            new() { StageId = id * 10 + 4, Difficulty = EDifficulty.Expert }],
    };

    /// <param name="ranks">Of score, combo and clears.</param>
    public static GetLiveResponse.LiveDataDetail Record(int id, int clears, int highscore = 0, params int[] ranks) => new(id, 0,
    [
        new(id * 10 + 3, clears > 0 ? 2 : 0, clears, highscore, 0, 0, 0, ranks.ElementAtOrDefault(0), ranks.ElementAtOrDefault(1),
            ranks.ElementAtOrDefault(2)),
    ]);

    public static Song Played(int id, int order, int highscore) => new(Live(id, order), Record(id, 1, highscore));

    /// <summary>
    /// Keeps the order of the sequence; no songs give an empty string.
    /// </summary>
    public static string Ids(this IEnumerable<Song> songs) => string.Join(" ", songs.Select(static song => song.Id));
}
