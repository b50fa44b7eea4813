namespace Larn.Content.Art.Dance;

/// <summary>
/// What a dancer can move. Angles are in degrees: an arm points up at 0, outwards at 90 and down at 180. The sides are those
/// of the picture. Lengths are those of the figure.
/// </summary>
public enum Joint
{
    Hips, Sink, Jump, Lean, Tilt, Look, Nod, Turn, RightFoot, LeftFoot, RightLift, LeftLift, RightUpper, RightFore, LeftUpper, LeftFore,
}
