/*
 * Orders and narrows the lives that a screen lists. Both methods take a difficulty, because
 * levels, costs and results belong to one stage of a live, which ListedLive.On looks up. Sorted
 * returns a new list at once, whereas Filtered is evaluated only when its result is enumerated.
 */
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Cards.Lists;

public enum ELiveSortType { Release, MusicTitle, Level, HighScore, ClearCount, DecreaseLp }

public enum ENotAchievedFilterType { Score, Combo, Clear }

public static class LiveList
{
    /// <param name="difficulty">What is compared belongs to it, but for dates and titles.</param>
    public static List<ListedLive> Sorted(this IEnumerable<ListedLive> lives, ELiveSortType type, EDifficulty difficulty, bool isDescending)
    {
        // A live without the stage or a record counts as 0, so it comes first when ascending and
        // last when descending. Titles compare by character code, whatever the device's language.
        // An unknown type copies the list in its given order.
        return type switch
        {
            ELiveSortType.Release => By(static live => live.Music.ReleaseDate),
            ELiveSortType.MusicTitle => By(static live => live.Music.MusicName, StringComparer.Ordinal),
            ELiveSortType.Level => By(live => live.On(difficulty).Stage?.Level ?? 0),
            ELiveSortType.HighScore => By(live => live.On(difficulty).Record?.highscore ?? 0),
            ELiveSortType.ClearCount => By(live => live.On(difficulty).Record?.clear_num ?? 0),
            ELiveSortType.DecreaseLp => By(live => live.On(difficulty).Stage?.DecLp ?? 0),
            _ => [.. lives],
        };

        // Both sorts are stable: lives with equal keys keep their incoming order, in descending
        // lists too.
        List<ListedLive> By<TKey>(Func<ListedLive, TKey> key, IComparer<TKey>? comparer = null) =>
            [.. isDescending ? lives.OrderByDescending(key, comparer) : lives.OrderBy(key, comparer)];
    }

    /// <summary>Of these attributes, and with one of these goals still ahead; without any named, all.</summary>
    public static IEnumerable<ListedLive> Filtered(
        this IEnumerable<ListedLive> lives, ICollection<EAttribute> attributes, ICollection<ENotAchievedFilterType> open, EDifficulty difficulty)
    {
        // Attributes and goals must both fit, but within each group one match is enough: with
        // Score and Combo named, a rank below S in either will do.
        if (attributes.Count > 0) lives = lives.Where(live => attributes.Contains(live.Master.Attribute));
        return open.Count > 0 ? lives.Where(live => open.Any(goal => live.RankOf(goal, difficulty) < ELiveRank.S)) : lives;
    }

    /// <summary>Null where there is no such difficulty.</summary>
    private static ELiveRank? RankOf(this ListedLive live, ENotAchievedFilterType goal, EDifficulty difficulty) => (ELiveRank?)(goal switch
    {
        ENotAchievedFilterType.Score => live.On(difficulty).Record?.score_rank,
        ENotAchievedFilterType.Combo => live.On(difficulty).Record?.combo_rank,
        _ => live.On(difficulty).Record?.clear_rank,
    });
}
