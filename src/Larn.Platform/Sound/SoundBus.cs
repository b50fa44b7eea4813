namespace Larn.Platform.Sound;

/// <summary>A volume that several sources share.</summary>
public sealed class SoundBus
{
    private float target = 1;
    private float step = 1;

    /// <summary>0 to 1; during a fade, where it leads. Setting it ends the fade.</summary>
    public float Volume
    {
        get => target;
        set => FadeTo(value, 0);
    }

    internal float Gain { get; private set; } = 1;

    public void FadeTo(float volume, float seconds)
    {
        volume = Math.Clamp(volume, 0, 1);
        step = seconds > 0 ? Math.Abs(volume - Gain) / (seconds * Mixer.Rate) : 1;
        target = volume;
    }

    internal void Advance(int frames) =>
        Gain = Gain < target ? Math.Min(target, Gain + step * frames) : Math.Max(target, Gain - step * frames);
}
