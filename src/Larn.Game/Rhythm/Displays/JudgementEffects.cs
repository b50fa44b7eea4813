/*
 * Draws the light of a hit itself and leaves the sparks to three particle children. ShowEffect
 * chooses the ring and sets age to 0; Update moves age on to Seconds, and Draw works out size and
 * opacity of blink and ring from it. No tween is involved, so a new hit simply starts the clock
 * again. IsHeld adds a pulsing ring and a steady stream of sparks, independent of that clock.
 */
using System.Numerics;
using Larn.Game.Ui;
using Larn.Platform;
using Larn.Platform.Animation;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using SkiaSharp;

namespace Larn.Game.Rhythm.Displays;

/// <summary>What bursts from a target when a note is hit: a blink, a ring of light that widens, and sparks, which follow a flick.</summary>
public sealed class JudgementEffects : Node
{
    private const float Seconds = 0.3f, BlinkSeconds = 0.12f;
    /// <summary>
    /// The rim lies where BurstShape is brightest, 0.66 of 110, so sparks seem to leave the ring.
    /// PixelsPerUnit serves both Paint and Draw, so an atlas handed in must have been painted at
    /// this scale.
    /// </summary>
    private const float RimRadius = 72, PixelsPerUnit = 1.5f;

    private static readonly Vector2 RingSize = new(256), FlashSize = new(190);

    private readonly Atlas sprites;
    private readonly Picture flash, heldRing;
    private readonly Particles sparks, streaks, heldSparks;
    private Picture? ring;
    /// <summary>
    /// Begins at the end of its run, so nothing is drawn before the first hit.
    /// </summary>
    private float age = Seconds;

    /// <param name="sprites">Those of <see cref="Paint"/>, when several effects share them.</param>
    public JudgementEffects(Atlas? sprites = null)
    {
        // A sheet painted here belongs to this node; one handed in stays with the caller.
        this.sprites = sprites ??= Own(Paint()).Atlas;
        Touchable = false;
        (flash, heldRing) = (sprites.GetSprite("Flash")!, sprites.GetSprite(nameof(EJudgeRating.Perfect))!);
        var style = new ParticleStyle(sprites.GetSprite("Spark")!)
        {
            Life = (0.25f, 0.5f),
            Drag = 0.97f,
            Size = (16, 36),
            InnerRadius = RimRadius,
            Radius = RimRadius + 12,
            Colors = [Skin.White, Skin.GoldLight, Skin.Rgb(0xFFF6D0)],
        };
        sparks = Add(new Particles(style with { Burst = 9, Most = 27, Speed = (220, 520), Spin = (-180, 180) }));
        // Replaces the inner radius of the shared style, so streaks start near the middle. Their
        // angles centre on 90, as the rotation in ShowEffect needs.
        streaks = Add(new Particles(style with { Burst = 14, Most = 42, Speed = (500, 1100), InnerRadius = 20, Angle = (68, 112) }));
        heldSparks = Add(new Particles(style with { Rate = 36, Speed = (120, 420), Size = (12, 28), Angle = (20, 160), Gravity = 500 }));
    }

    public static SpriteSheet Paint() => new(PixelsPerUnit,
    [
        (nameof(EJudgeRating.Perfect), RingSize, new BurstShape(Skin.Rgb(0xFFD675), HasStars: true)),
        (nameof(EJudgeRating.Great), RingSize, new BurstShape(Skin.RoseLight, HasStars: true)),
        (nameof(EJudgeRating.Good), RingSize, new BurstShape(Skin.Blue, HasStars: false)),
        ("Flash", FlashSize, new FlashShape()),
        ("Spark", new(32), new SparkShape()),
    ]);

    /// <summary>Glows on while a hold is held.</summary>
    public bool IsHeld
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            if (value) heldSparks.Play();
            else heldSparks.Stop();
        }
    }

    public void ShowEffect(ENoteGimmickType kind, EJudgeRating rating = EJudgeRating.Perfect)
    {
        // A rating beyond Good leaves an earlier burst to run out.
        if (rating > EJudgeRating.Good) return;
        (ring, age) = (sprites.GetSprite(rating.ToString()), 0);
        if (rating == EJudgeRating.Good) return;
        if (!PlayHelpers.IsFlickNote(kind)) sparks.Play();
        else
        {
            streaks.Rotation = 90 - PlayHelpers.GetFlickAngle(kind);
            streaks.Play();
        }
    }

    protected override void Update() => age = Math.Min(Seconds, age + Stage.FrameSeconds);

    protected override void Draw(Painter painter)
    {
        if (IsHeld)
        {
            var beat = MathF.Sin((float)(Stage.Time.Now * 14 % MathF.Tau));
            Draw(painter, heldRing, 0.9f + 0.04f * beat, 0.7f + 0.15f * beat);
        }
        if (age >= Seconds || ring == null) return;
        var t = age / Seconds;
        // The blink goes from 0.7 to nothing within 0.12 s, while its scale follows the longer
        // time of the ring and has reached 1.2 by then.
        Draw(painter, flash, 0.8f + t, 0.7f * (1 - Ease.Part(age, 0, BlinkSeconds)));
        // Stays at full opacity until t is about 0.29, because 1.4 * (1 - t) is above 1 before
        // that.
        Draw(painter, ring, 0.85f + 0.5f * Ease.OutQuad(t), MathF.Min(1, 1.4f * (1 - t)));
    }

    private static void Draw(Painter painter, Picture picture, float scale, float alpha)
    {
        // Turns pixels back into units: a ring of 256 units is 384 pixels wide, and 384 / 1.5 / 2
        // gives 128. The half width serves for the height too, so pictures must be square.
        var half = picture.Part.Width / PixelsPerUnit / 2 * scale;
        if (alpha > 0) painter.Image(picture.Image, picture.Part, new(-half, -half, half, half), SKColors.White.Fade(alpha));
    }
}
