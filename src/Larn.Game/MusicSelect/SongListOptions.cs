using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.MusicSelect;

public enum SongOrder { Default, Release, Name, Level, HighScore, ClearCount, Lp }

/// <summary>How the list of songs is ordered and narrowed. It is kept until the game ends.</summary>
public sealed class SongListOptions
{
    public SongOrder Order { get; set; }
    public bool IsDescending { get; set; }

    /// <summary>Those to show; none for all.</summary>
    public List<EAttribute> Attributes { get; set; } = [EAttribute.Sun, EAttribute.Star, EAttribute.Moon];

    /// <summary>Only songs that still have a goal of one of these kinds.</summary>
    public List<ERankType> OpenGoals { get; set; } = [];

    /// <summary>The songs of the event, in place of all others.</summary>
    public bool IsEvent { get; set; }
}
