using Larn.Game.Data.Records;
using Larn.Protocol.Masters;
using MessagePack;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.MusicSelect;

[MessagePackObject(keyAsPropertyName: true)]
public sealed class MusicSelectMemory : FeatureMemory
{
    /// <summary>By live, the movie that runs behind it, and of which kind that is.</summary>
    [Key("MovieSelectConfig")]
    public Dictionary<int, int> Movies { get; set; } = [];
    [Key("MovieTypeSelectConfig")]
    public Dictionary<int, MovieKind> MovieKinds { get; set; } = [];

    /// <summary>By live and movie, whether the movie is still marked as new.</summary>
    [Key("FocusNewIconInfo")]
    public Dictionary<int, Dictionary<int, bool>> NewFocusMovies { get; set; } = [];
    [Key("OtherNewIconInfo")]
    public Dictionary<int, Dictionary<int, bool>> NewOtherMovies { get; set; } = [];
    [Key("MusicSelectOpenNewLiveInfo")]
    public List<NewLiveNotice> NewLives { get; set; } = [];

    /// <summary>The live last picked among those of a kind.</summary>
    [Key("MusicSelectPickUpLiveIdDict")]
    public Dictionary<ELiveCategory, int> LastPicks { get; set; } = [];
    [Key("MusicSelectDifficulty")]
    public SongTab Difficulty { get; set; }
    [Key("SelectTab")]
    public ELiveCategory Tab { get; set; }

    /// <summary>How many times the LP of a live are spent at once; 0 counts as 1.</summary>
    [Key("LpConfigMag")]
    public int LpFactor { get; set; }

    [IgnoreMember]
    public int UsedLpFactor => Math.Max(1, LpFactor);

    [IgnoreMember]
    public SongListOptions Options { get; set; } = new();

    /// <summary>Null as long as the player has not chosen one.</summary>
    public MovieChoice? MovieOf(LiveMaster live)
    {
        if (!Movies.TryGetValue(live.Id, out var id)) return null;
        return new(MovieKinds.GetValueOrDefault(live.Id, id == live.HighBgId ? MovieKind.Normal : MovieKind.Focus), id);
    }

    public void ForgetMovie(int liveId)
    {
        Movies.Remove(liveId);
        MovieKinds.Remove(liveId);
    }

    public void SetMovie(int liveId, MovieChoice movie)
    {
        Movies[liveId] = movie.Id;
        MovieKinds[liveId] = movie.Kind;
        Memory.Save();
    }

    protected internal override FeatureMemory ForNextPlayer() => new MusicSelectMemory { LpFactor = LpFactor, Tab = Tab };
}
