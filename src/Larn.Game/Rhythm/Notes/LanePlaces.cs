using System.Numerics;
using Larn.Platform.Animation;

namespace Larn.Game.Rhythm.Notes;

/// <summary>
/// Where things stand on the play field. The lanes run from a short row on the horizon to the targets in front, as if
/// seen from above the stage.
/// </summary>
public sealed class LanePlaces
{
    private const float Horizon = 250;
    private const float OuterTouchExtra = 40;

    /// <summary>The targets stand in a bow, the higher the farther out.</summary>
    private static readonly Curve Bow = new(new(0, -245, 0, 0), new(0.5f, -225, 0, 0), new(1, -170, 0, 0));

    private readonly Vector2[] targets = new Vector2[PlayRules.MaxLane];

    public LanePlaces(PlayOptions option)
    {
        Interval = option.NoteSetInterval;
        for (var lane = 0; lane < targets.Length; lane++)
        {
            var x = Interval * (lane - (targets.Length - 1) / 2f);
            targets[lane] = new(x, Bow.At((MathF.Abs(x) - 100) / 400));
        }
    }

    public float Interval { get; }

    public Vector2 GetUnitPosition(int lane) => targets[lane];

    public Vector2 GetNoteCreatePosition(int lane) => new(targets[lane].X * PlayRules.NoteDefaultScale, Horizon);

    /// <summary>Left and right edge of a lane for fingers; the outer lanes reach a little farther.</summary>
    public (float Left, float Right) GetTouchArea(int lane)
    {
        var (x, half) = (targets[lane].X, Interval / 2);
        return (x - half - (lane == 0 ? OuterTouchExtra : 0), x + half + (lane == targets.Length - 1 ? OuterTouchExtra : 0));
    }
}
