/*
 * Plain enums for the mode, state and layout of a live; RhythmGameDataContext keeps an ELiveMode
 * and an EGameState, which start at Normal and None.
 */
namespace Larn.Game.Rhythm;

public enum ELiveMode
{
    Normal,
    Tutorial,
    TestLive,

    /// <summary>The song's movie alone, without notes.</summary>
    Mv,
}

public enum EGameState { None, Ready, Playing, Stop, Dead, Revive, Finish }

public enum ENoteSize { Size144x144, Size156x156, Size160x160 }

public enum ENoteFallType { Straight, Parabolic }

public enum EUnitFormationType { FanShaped, HorizontalLine }

public enum ESkillExecuteType { Flick, Auto }
