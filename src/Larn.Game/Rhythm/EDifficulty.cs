using Larn.Protocol.Definitions;

namespace Larn.Game.Rhythm;

/// <summary>The engine counts from 0, the rest of the game from 1: convert, never cast.</summary>
public enum EDifficulty { Easy, Normal, Hard, Expert, Ultra }

public static class DifficultyConversion
{
    public static LarnDefines.EDifficulty ToGame(this EDifficulty difficulty) =>
        Enum.IsDefined(difficulty) ? (LarnDefines.EDifficulty)(difficulty + 1) : LarnDefines.EDifficulty.Easy;

    public static EDifficulty ToRhythm(this LarnDefines.EDifficulty difficulty) =>
        Enum.IsDefined(difficulty) ? (EDifficulty)(difficulty - 1) : EDifficulty.Easy;
}
