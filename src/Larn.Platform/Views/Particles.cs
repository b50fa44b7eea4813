/*
 * Moves short-lived sparks in arrays of a fixed length and paints them with a single DrawAtlas
 * call. Play and Update bear sparks through Emit, Update also ages, moves and removes them, and
 * Draw turns them into places and colours. The living sparks are the first entries of the array,
 * as many as alive says, in no lasting order. Their y grows upward and is turned round in Draw.
 */
using System.Numerics;
using Larn.Platform.Drawing;
using SkiaSharp;

namespace Larn.Platform.Views;

/// <summary>An effect of many small pictures, drawn in one call and without allocating.</summary>
public sealed class Particles : Node
{
    private readonly ParticleStyle style;
    /// <summary>
    /// The fixed seed gives each instance the same run of random numbers.
    /// </summary>
    private readonly Random random = new(1);
    private readonly Spark[] sparks;
    private readonly SKRect[] parts;
    private readonly SKRotationScaleMatrix[] places;
    private readonly SKColor[] colors;
    private readonly SKPaint paint;
    /// <summary>
    /// Here due holds the fraction of a spark that the rate has earned but not yet borne.
    /// </summary>
    private float elapsed, due;
    private int alive;

    public Particles(ParticleStyle style)
    {
        this.style = style;
        Touchable = false;
        sparks = new Spark[style.Most];
        parts = new SKRect[style.Most];
        places = new SKRotationScaleMatrix[style.Most];
        colors = new SKColor[style.Most];
        Array.Fill(parts, style.Picture.Part);
        paint = Own(new SKPaint { BlendMode = style.Glows ? SKBlendMode.Plus : SKBlendMode.SrcOver });
    }

    /// <summary>Switching the node off and on starts it anew.</summary>
    public bool PlaysWhenShown { get; init; }

    public bool IsPlaying { get; private set; }

    /// <summary>Starts anew; sparks of an earlier burst live on.</summary>
    public void Play()
    {
        IsPlaying = true;
        elapsed = due = 0;
        for (var i = 0; i < style.Burst; i++) Emit();
    }

    /// <summary>No new ones; those that fly end their way.</summary>
    public void Stop() => IsPlaying = false;

    public void Clear()
    {
        IsPlaying = false;
        alive = 0;
    }

    protected override void OnEnabled()
    {
        if (PlaysWhenShown) Play();
    }

    protected override void OnDisabled() => Clear();

    protected override void Update()
    {
        const float Delta = Stage.FrameSeconds;
        // A drag of 0.5 halves the speed in a second. The cap keeps the base of the power above 0,
        // as a negative one would give NaN.
        var slower = MathF.Pow(1 - Math.Min(style.Drag, 0.999f), Delta);
        for (var i = 0; i < alive; i++)
        {
            ref var spark = ref sparks[i];
            spark.Age += Delta;
            if (spark.Age >= spark.Life)
            {
                // The last living spark fills the gap, and i steps back so that this one is moved
                // in the same frame.
                sparks[i--] = sparks[--alive];
                continue;
            }
            spark.Speed = (spark.Speed - new Vector2(0, style.Gravity * Delta)) * slower;
            spark.Place += spark.Speed * Delta;
            spark.Turn += spark.Spin * Delta;
        }
        if (!IsPlaying) return;
        elapsed += Delta;
        // At 0.75 sparks a frame, the first frame bears none and the next three one each.
        for (due += style.Rate * Delta; due >= 1; due--) Emit();
        // With Seconds at 0, a positive rate goes on until stopped, while a mere burst ends
        // playing at the first update.
        if (elapsed >= style.Seconds && (style.Seconds > 0 || style.Rate <= 0)) IsPlaying = false;
    }

    private void Emit()
    {
        if (alive == sparks.Length) return;
        var (sin, cos) = MathF.SinCos(Next(style.Angle) * (MathF.PI / 180));
        var way = new Vector2(cos, sin);
        // Place and speed share one direction, so sparks fly outward. The square root evens them
        // out over a full disc, where they would otherwise crowd the centre.
        sparks[alive++] = new Spark
        {
            Place = way * float.Lerp(style.InnerRadius, style.Radius, MathF.Sqrt(random.NextSingle())),
            Speed = way * Next(style.Speed),
            Life = Next(style.Life),
            Size = Next(style.Size),
            Turn = random.NextSingle() * MathF.Tau,
            Spin = Next(style.Spin) * (MathF.PI / 180),
            Color = style.Colors[random.Next(style.Colors.Length)],
        };
    }

    private float Next((float From, float To) range) => range.From + (range.To - range.From) * random.NextSingle();

    protected override void Draw(Painter painter)
    {
        if (alive == 0) return;
        var part = style.Picture.Part;
        // Runs over the whole array because DrawAtlas takes all entries; the unused ones are
        // blanked so that dead sparks don't show.
        for (var i = 0; i < places.Length; i++)
        {
            if (i >= alive)
            {
                colors[i] = SKColors.Transparent;
                places[i] = default;
                continue;
            }
            ref var spark = ref sparks[i];
            var left = 1 - spark.Age / spark.Life;
            // Size is the width at birth, and it shrinks to 0.4 of that: size 20 from a part 40
            // wide goes from 0.5 to 0.2.
            var scale = spark.Size / part.Width * (0.4f + 0.6f * left);
            places[i] = SKRotationScaleMatrix.Create(scale, spark.Turn, spark.Place.X, -spark.Place.Y, part.Width / 2, part.Height / 2);
            // Full strength for the first half of the life, then an even fade; with a quarter left
            // it is at half.
            colors[i] = spark.Color.WithAlpha((byte)(spark.Color.Alpha * painter.Alpha * MathF.Min(1, left * 2)));
        }
        painter.Canvas.DrawAtlas(style.Picture.Image, parts, places, colors, SKBlendMode.Modulate, new SKSamplingOptions(SKFilterMode.Linear), paint);
    }

    private struct Spark
    {
        public Vector2 Place, Speed;
        public float Age, Life, Size, Turn, Spin;
        public SKColor Color;
    }
}
