using Larn.Platform;
using Larn.Platform.Sound;

namespace Larn.Game.Core.Audio;

/// <summary>An effect without an end of its own. It sounds while the node is switched on, and ends with the screen it hangs on.</summary>
public sealed class SoundLoop(SoundManager.ESeTable sound) : Node
{
    private Playback playing;

    public bool IsPlaying => playing.IsPlaying;

    protected override void OnEnabled() => playing = Sounds.PlaySe(sound);
    protected override void OnDisabled() => playing.Stop();
}
