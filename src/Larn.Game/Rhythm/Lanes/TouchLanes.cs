using System.Numerics;
using Larn.Game.Rhythm.Notes;
using Larn.Platform;
using Larn.Platform.Input;

namespace Larn.Game.Rhythm.Lanes;

/// <summary>Where fingers reach the lanes; six keys are fingers on them, and the space bar flicks what those hold.</summary>
public sealed class TouchLanes : Node
{
    private const float Top = -60, Bottom = -Stage.Height / 2;
    private const float FlickWay = 40;

    /// <summary>From the left lane to the right.</summary>
    public static readonly IReadOnlyList<string> Keys = ["S", "D", "F", "J", "K", "L"];

    private static readonly (string Key, Vector2 Way)[] Arrows = [("Left", new(-FlickWay, 0)), ("Up", new(0, FlickWay)), ("Right", new(FlickWay, 0))];

    private readonly LanePlaces positions;
    private readonly NoteLane[] lanes;

    public TouchLanes(NoteLane[] lanes, LanePlaces positions, Action<int, TouchKind, Touch> touched)
    {
        (this.lanes, this.positions) = (lanes, positions);
        for (var lane = 0; lane < PlayRules.MaxLane; lane++)
        {
            var (index, (left, right)) = (lane, positions.GetTouchArea(lane));
            var area = Add(new Node { Position = new((left + right) / 2, (Top + Bottom) / 2), Size = new(right - left, Top - Bottom) });
            foreach (var kind in (TouchKind[])[TouchKind.Press, TouchKind.Drag, TouchKind.Release])
                area.On(kind, touch => touched(index, kind, touch));
        }
        Active = false;
    }

    protected override void OnEnabled()
    {
        for (var lane = 0; lane < Keys.Count; lane++)
        {
            var place = positions.GetUnitPosition(lane);
            Stage.Touches.MapPad(Keys[lane], () => WhereFree(ToWorld(place)));
        }
        foreach (var (key, way) in Arrows) Stage.Touches.MapFlick(key, _ => way);
        Stage.Touches.MapFlick("Space", pad => WayOf(lanes[Keys.ToList().IndexOf(pad)].Target?.Kind));
    }

    /// <summary>A dialog over the lanes has buttons there, which no lane's key may press.</summary>
    private Vector2? WhereFree(Vector2 place) => Touches.Find(place)?.Parent == this ? place : null;

    /// <summary>Where the next note points: both hands are on the lanes and have no finger left to choose.</summary>
    private static Vector2 WayOf(ENoteGimmickType? next)
    {
        var angle = next is { } kind && PlayHelpers.IsFlickNote(kind) ? PlayHelpers.GetFlickAngle(kind) : 90;
        var (sin, cos) = MathF.SinCos(angle * (MathF.PI / 180));
        return new(-cos * FlickWay, sin * FlickWay);
    }

    protected override void OnDisabled() => Stage.Touches.ClearPads();
}
