using Larn.Protocol.Masters;

namespace Larn.Game.MusicSelect;

/// <summary>Which movies the player has got and not seen in the list yet. The id 0 stands for the song's own.</summary>
internal sealed class MovieNews(MusicSelectMemory memory, SongCatalogue catalogue)
{
    /// <summary>Marks what has come since the last visit, and forgets chosen movies whose files are gone.</summary>
    /// <param name="isHere">Whether the file of the movie is on this device.</param>
    public void Refresh(Func<MovieChoice, bool> isHere)
    {
        foreach (var live in catalogue.Songs.Select(static song => song.Live))
        {
            Mark(memory.NewFocusMovies, live, live.FocusMovieData.Select(static movie => movie.FocusMovieId).Intersect(catalogue.FocusMovies));
            Mark(memory.NewOtherMovies, live, live.OtherMovieData.Select(static movie => movie.OtherMovieId).Intersect(catalogue.OtherMovies));
            if (memory.MovieOf(live) is { } chosen && !isHere(chosen)) memory.ForgetMovie(live.Id);
        }
    }

    public bool HasAny(int liveId) => MarksOf(liveId).Any(static marks => marks.ContainsValue(true));

    public bool IsNew(int liveId, MovieChoice movie) => movie.Kind switch
    {
        MovieKind.Focus => IsMarked(memory.NewFocusMovies, liveId, movie.Id),
        MovieKind.Other => IsMarked(memory.NewOtherMovies, liveId, movie.Id),
        _ => MarksOf(liveId).Any(static marks => marks.GetValueOrDefault(0)),
    };

    /// <summary>The player has looked at the song's movies.</summary>
    public void Clear(int liveId)
    {
        foreach (var marks in MarksOf(liveId))
            foreach (var id in marks.Keys.ToList()) marks[id] = false;
        Memory.Save();
    }

    private IEnumerable<Dictionary<int, bool>> MarksOf(int liveId) =>
        new[] { memory.NewFocusMovies, memory.NewOtherMovies }.Select(all => all.GetValueOrDefault(liveId)).OfType<Dictionary<int, bool>>();

    private static void Mark(Dictionary<int, Dictionary<int, bool>> all, LiveMaster live, IEnumerable<int> owned)
    {
        if (!all.TryGetValue(live.Id, out var marks)) all[live.Id] = marks = [];
        foreach (var id in owned.Prepend(0)) marks.TryAdd(id, true);
    }

    private static bool IsMarked(Dictionary<int, Dictionary<int, bool>> all, int liveId, int id) =>
        all.GetValueOrDefault(liveId)?.GetValueOrDefault(id) == true;
}
