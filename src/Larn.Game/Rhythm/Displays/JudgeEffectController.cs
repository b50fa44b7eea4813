/*
 * Plays the light and sparks of a hit at one target. ShowEffect picks the ring by rating and
 * tweens it through Pose, then fires round sparks or a directed streak. IsHeld runs a separate
 * glow with its own sparks until it is set back. DisableEffect ends the parts started by
 * ShowEffect and leaves the held ones alone.
 */
using System.Numerics;
using Larn.Game.Ui;
using Larn.Platform;
using Larn.Platform.Animation;
using Larn.Platform.Drawing;
using Larn.Platform.Views;

namespace Larn.Game.Rhythm.Displays;

/// <summary>What bursts from a target when a note is hit: a ring of light that widens, and sparks, which follow a flick.</summary>
public sealed class JudgeEffectController : Node
{
    private const float Seconds = 0.3f;

    private static readonly Vector2 RingSize = new(220);

    private readonly Atlas sprites;
    private readonly Image ring = new() { Size = RingSize, Alpha = 0 }, glow = new() { Size = RingSize, Alpha = 0 };
    private readonly Particles sparks, streaks, heldSparks;

    /// <param name="sprites">Those of <see cref="Paint"/>, when several effects share them.</param>
    public JudgeEffectController(Atlas? sprites = null)
    {
        // The sheet is painted and owned here only when no atlas is handed in.
        this.sprites = sprites ??= Own(Paint()).Atlas;
        Touchable = false;
        glow.Picture = sprites.GetSprite(nameof(EJudgeRating.Perfect));
        var style = new ParticleStyle(sprites.GetSprite("Spark")!) { Life = (0.25f, 0.5f), Drag = 0.94f, Size = (14, 32), Colors = [Skin.White, Skin.GoldLight, Skin.Rgb(0xFFF6D0)] };
        sparks = new(style with { Burst = 10, Most = 30, Speed = (260, 420), Radius = 50, Spin = (-180, 180) });
        // The fan of 65 to 115 degrees is centred on 90, on which the rotation in ShowEffect
        // relies.
        streaks = new(style with { Burst = 14, Most = 42, Speed = (350, 750), Radius = 30, Angle = (65, 115) });
        heldSparks = new(style with { Rate = 24, Speed = (120, 260), Radius = 60 });
        foreach (var part in (Node[])[glow, ring, heldSparks, sparks, streaks]) Add(part);
    }

    /// <summary>
    /// The names of the rings must equal the names of the ratings, because ShowEffect looks them up
    /// by ToString.
    /// </summary>
    public static SpriteSheet Paint() => new(1.5f,
    [
        (nameof(EJudgeRating.Perfect), RingSize, new BurstShape(Skin.Rgb(0xFFD675))),
        (nameof(EJudgeRating.Great), RingSize, new BurstShape(Skin.RoseLight)),
        (nameof(EJudgeRating.Good), RingSize, new BurstShape(Skin.Blue)),
        ("Spark", new(32), new SparkShape()),
    ]);

    /// <summary>Glows on while a hold is held.</summary>
    public bool IsHeld
    {
        get;
        set
        {
            // Setting the same value again must not restart the sparks.
            if (field == value) return;
            field = value;
            glow.Alpha = value ? 0.8f : 0;
            if (value) heldSparks.Play();
            else heldSparks.Stop();
        }
    }

    public void ShowEffect(ENoteGimmickType kind, EJudgeRating rating = EJudgeRating.Perfect)
    {
        // Ratings beyond Good show nothing; Good itself gets a ring but no sparks.
        if (rating > EJudgeRating.Good) return;
        ring.Picture = sprites.GetSprite(rating.ToString());
        this.Tween("ring", Seconds, Pose, Ease.Linear);
        if (rating == EJudgeRating.Good) return;
        if (!RhythmGameUtility.IsFlickNote(kind)) sparks.Play();
        else
        {
            // A flick at 90 degrees leaves the fan as it is; one at 0 turns it by 90.
            streaks.Rotation = 90 - RhythmGameUtility.GetFlickAngle(kind);
            streaks.Play();
        }
    }

    public void DisableEffect()
    {
        // The key is the one used in ShowEffect. The tween has to go first, or its next step would
        // make the ring visible again.
        Stage.Tweens.Kill(this, "ring");
        ring.Alpha = 0;
        sparks.Clear();
        streaks.Clear();
    }

    protected override void Update()
    {
        if (IsHeld) glow.Scale = new(0.86f + 0.05f * MathF.Sin((float)(Stage.Time.Now * 14 % MathF.Tau)));
    }

    private void Pose(float t)
    {
        ring.Scale = new(0.85f + t * 0.5f);
        // Full for the first 0.3 of the time, then falling evenly without a jump: 0.7 / 0.7 is 1
        // at the start, and t = 0.65 gives 0.5.
        ring.Alpha = t < 0.3f ? 1 : (1 - t) / 0.7f;
    }
}
