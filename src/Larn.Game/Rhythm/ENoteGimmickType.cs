namespace Larn.Game.Rhythm;

/// <summary>The kind of a note. Flicks are in the order of their angles: left, then over up to right.</summary>
public enum ENoteGimmickType
{
    None,
    Sudden,
    SpeedUp,
    SpeedDown,
    RightCurve,
    LeftCurve,
    Hold,
    Release,
    FlickLeft,
    FlickLeftUp,
    FlickUp,
    FlickRightUp,
    FlickRight,
    ReleaseFlickLeft,
    ReleaseFlickLeftUp,
    ReleaseFlickUp,
    ReleaseFlickRightUp,
    ReleaseFlickRight,
}
