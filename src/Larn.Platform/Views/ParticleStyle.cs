using Larn.Platform.Drawing;
using SkiaSharp;

namespace Larn.Platform.Views;

/// <summary>How the sparks of an effect are born, move and fade. Distances are units, angles degrees against the clock from the right.</summary>
public sealed record ParticleStyle(Picture Picture)
{
    /// <summary>All at once when played, and each second while it goes on.</summary>
    public int Burst { get; init; }
    public float Rate { get; init; }

    /// <summary>How long new ones appear; 0 is until stopped.</summary>
    public float Seconds { get; init; }
    public int Most { get; init; } = 64;

    public (float From, float To) Life { get; init; } = (0.4f, 0.8f);
    public (float From, float To) Speed { get; init; } = (40, 160);
    public (float From, float To) Angle { get; init; } = (0, 360);
    public (float From, float To) Size { get; init; } = (8, 20);
    public (float From, float To) Spin { get; init; } = (0, 0);

    /// <summary>Born anywhere within this distance, but not nearer than the inner one.</summary>
    public float Radius { get; init; }
    public float InnerRadius { get; init; }
    public float Gravity { get; init; }

    /// <summary>Part of the speed lost in a second.</summary>
    public float Drag { get; init; }
    public SKColor[] Colors { get; init; } = [SKColors.White];

    /// <summary>Adds its light to what lies behind.</summary>
    public bool Glows { get; init; } = true;
}
