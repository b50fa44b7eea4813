using Larn.Game.Data.Records;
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
    public Dictionary<int, InfoType> MovieKinds { get; set; } = [];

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
    public MusicSelectTabType Difficulty { get; set; }
    [Key("SelectTab")]
    public ELiveCategory Tab { get; set; }

    /// <summary>How many times the LP of a live are spent at once; 0 counts as 1.</summary>
    [Key("LpConfigMag")]
    public int LpFactor { get; set; }

    protected internal override FeatureMemory ForNextPlayer() => new MusicSelectMemory { LpFactor = LpFactor, Tab = Tab };
}
