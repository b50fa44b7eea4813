/*
 * Shows a lane's member as a round portrait, with the state of her skill as rings around it. The
 * animator brings her in through "Wait", "Enter" and "Loop", with Pose setting opacity and size,
 * or SkipEnter goes straight to the end. Each frame Update follows the skill with shownGauge and
 * shownForce, and Draw takes the length and strength of the rings from these two. Without a skill
 * only the portrait is seen.
 */
using System.Numerics;
using Larn.Game.Rhythm.Displays;
using Larn.Game.Rhythm.Skills;
using Larn.Game.Ui;
using Larn.Platform;
using Larn.Platform.Animation;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using SkiaSharp;

namespace Larn.Game.Rhythm.Lanes;

/// <summary>The member of a lane: she answers to touches, and a ring round her shows how near her skill is.</summary>
public sealed class LaneTarget : Node
{
    private const float Diameter = 136, GaugeRadius = 74, GaugeWidth = 6;
    private const float GaugeSeconds = 0.3f, ForceSeconds = 0.25f;

    /// <summary>None of them gold, which is the colour of a skill that is ready.</summary>
    private static readonly SKColor[] Rings =
    [
        Skin.Rgb(0xFF5C8A), Skin.Rgb(0xA45CE0), Skin.Rgb(0x8CC63F), Skin.Rgb(0x4C9BE8), Skin.Rgb(0xF58A3C), Skin.Rgb(0x17B897),
    ];

    private readonly LaneSkill? skill;
    private readonly Painted portrait;
    /// <summary>
    /// One paint serves all rings; Ring sets width and colour anew before each arc.
    /// </summary>
    private readonly SKPaint line = new() { IsAntialias = true, IsStroke = true, StrokeCap = SKStrokeCap.Round };
    private readonly float scale;
    private float shownGauge, shownForce;

    public LaneTarget(int lane, Vector2 place, float scale, Picture? icon, LaneSkill? skill)
    {
        this.skill = skill;
        this.scale = scale;
        Position = place;
        Touchable = false;
        // Rings has six colours, so lane must be 0 to 5.
        portrait = Add(new Painted(new TargetShape(icon, Rings[lane])) { Size = new(Diameter) });
        Own(line);
        Animator
            .State("Wait", pose: _ => Pose(0))
            .State("Enter", 0.35f, Pose, next: "Loop")
            .State("Loop")
            .On("Enter", "Enter");
    }

    public bool HasEntered => Animator.Current() == "Loop";

    public bool MovesForShow { get; init; } = true;

    public void SkipEnter()
    {
        // "Loop" has no pose of its own, so the final look must be set here, or she would stay as
        // "Wait" left her, invisible.
        Pose(1);
        Animator.Play("Loop");
    }

    private void Pose(float t)
    {
        // Fully opaque halfway through the entrance, while the size is still settling.
        Alpha = Math.Min(1, t * 2);
        Scale = new(scale * Ease.Mix(0.4f, 1, Ease.OutBack(t)));
    }

    public void Press()
    {
        // Scales the portrait alone, so the rings keep their size.
        if (MovesForShow) portrait.Tween("touch", 0.18f, t => portrait.Scale = new(Ease.Mix(0.92f, 1, t)), Ease.OutBack);
    }

    protected override void Update()
    {
        var gauge = skill is { IsActive: false } ? Math.Min(1, skill.Gauge) : 0;
        // A rising gauge moves by at most a full ring in 0.3 s, so 0.2 to 0.8 takes 0.18 s; a
        // falling one jumps, as when the skill becomes active and its gauge counts as 0.
        shownGauge = gauge > shownGauge && MovesForShow ? Math.Min(gauge, shownGauge + Stage.FrameSeconds / GaugeSeconds) : gauge;
        // Fades in and out over 0.25 s, so the colours linger briefly after the skill has ended.
        shownForce = Math.Clamp(shownForce + (skill is { IsActive: true } ? 1 : -1) * Stage.FrameSeconds / ForceSeconds, 0, 1);
    }

    protected override void Draw(Painter painter)
    {
        if (skill == null) return;
        Ring(painter, Skin.Night.Fade(0.6f), GaugeWidth, 0, 360);
        // Starts at the top, as Skia counts angles from the right: a gauge of 0.25 covers 90
        // degrees.
        if (shownGauge > 0) Ring(painter, shownGauge >= 1 ? Skin.GoldLight : Skin.Gold, GaugeWidth, -90, 360 * shownGauge);
        if (shownForce > 0) DrawForce(painter, skill.Icons);
    }

    /// <summary>While the skill is in force, its colours run round her.</summary>
    private void DrawForce(Painter painter, string[] icons)
    {
        if (icons.Length == 0) return;
        // Half a turn per second, taken from the stage's clock, so all targets turn in step.
        var turn = MovesForShow ? (float)(Stage.Time.Now * 180 % 360) : 0;
        for (var half = 0; half < 2; half++)
        {
            // A single icon colours both halves; icons after the second aren't shown.
            var color = SkillMark.Of(icons[Math.Min(half, icons.Length - 1)]).Color;
            Ring(painter, color.Fade(0.35f * shownForce), GaugeWidth * 3, turn + half * 180, 180);
            Ring(painter, color.Mix(Skin.White, 0.3f).Fade(shownForce), GaugeWidth, turn + half * 180 + 10, 160);
        }
    }

    /// <summary>
    /// Draws straight on the canvas, so the painter's opacity has to be worked into the colour for
    /// the ring to fade with the node.
    /// </summary>
    private void Ring(Painter painter, SKColor color, float width, float from, float sweep)
    {
        (line.StrokeWidth, line.Color) = (width, color.Fade(painter.Alpha));
        painter.Canvas.DrawArc(new(-GaugeRadius, -GaugeRadius, GaugeRadius, GaugeRadius), from, sweep, false, line);
    }
}
