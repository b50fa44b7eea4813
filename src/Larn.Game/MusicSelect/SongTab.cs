using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.MusicSelect;

/// <summary>What can be done with a song: play it at a difficulty, or watch its movie.</summary>
public enum SongTab { Easy, Normal, Hard, Expert, LiveView }

public static class SongTabConversions
{
    public static EDifficulty ToDifficulty(this SongTab tab) => tab switch
    {
        SongTab.Normal => EDifficulty.Normal,
        SongTab.Hard => EDifficulty.Hard,
        SongTab.Expert => EDifficulty.Expert,
        _ => EDifficulty.Easy,
    };

    public static SongTab ToTab(this EDifficulty difficulty) => difficulty switch
    {
        EDifficulty.Normal => SongTab.Normal,
        EDifficulty.Hard => SongTab.Hard,
        EDifficulty.Expert => SongTab.Expert,
        _ => SongTab.Easy,
    };
}
