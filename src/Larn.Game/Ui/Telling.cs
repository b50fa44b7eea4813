using Larn.Game.Core.Audio;
using Larn.Game.Ui.Keyboard;
using Larn.Platform;
using Larn.Platform.Animation;
using Larn.Platform.Input;
using Larn.Platform.Sound;

namespace Larn.Game.Ui;

/// <summary>
/// Lies over a screen while it tells something step by step. A tap anywhere, or a key, finishes the steps up to the next pause
/// and means nothing else.
/// </summary>
public sealed class Telling : Node, IKeyControl
{
    private readonly List<Playback> heard = [];
    private Action? finishStep;

    public Telling()
    {
        Order = 1;
        this.Fill();
        On(TouchKind.Press, _ => Hurry());
    }

    public bool IsHurried { get; private set; }
    public bool IsFinished { get; private set; }

    /// <param name="pose">Shows the step at a part of its time; always at the whole of it in the end.</param>
    public async Task Step(float seconds, Action<float> pose)
    {
        if (!IsHurried) await Run(seconds, pose);
        pose(1);
    }

    /// <summary>A sound on the way, left out by a player in a hurry: all at once would be noise.</summary>
    public Playback Hear(SoundManager.ESeTable sound) => IsHurried ? default : Cheer(sound);

    /// <summary>The sound of what the way leads to, which only those miss who skip all of it.</summary>
    public Playback Cheer(SoundManager.ESeTable sound)
    {
        if (IsFinished) return default;
        heard.Add(Sounds.PlaySe(sound));
        return heard[^1];
    }

    /// <summary>Lets the player look until the next tap, or for so long. What is told after it takes its time again.</summary>
    public async Task Pause(float seconds = float.PositiveInfinity)
    {
        if (IsFinished) return;
        Calm();
        await Run(seconds, static _ => { });
        Calm();
    }

    /// <summary>The next step takes its time, however the player hurried the last one.</summary>
    public void Calm() => IsHurried = IsFinished;

    public void Hurry()
    {
        IsHurried = true;
        finishStep?.Invoke();
    }

    /// <summary>Nothing of what is left takes any time, pauses included, or is heard.</summary>
    public void Finish()
    {
        IsFinished = true;
        heard.ForEach(static sound => sound.Stop());
        Hurry();
    }

    /// <summary>For something new to be told.</summary>
    public void Begin()
    {
        IsFinished = false;
        heard.Clear();
        Calm();
    }

    private async Task Run(float seconds, Action<float> pose)
    {
        var over = new TaskCompletionSource();
        var motion = this.Tween("step", seconds, pose, Ease.Linear).Then(() => over.TrySetResult());
        motion.WaitsForPlayer = true;
        finishStep = () =>
        {
            finishStep = null;
            motion.Kill();
            over.TrySetResult();
        };
        await over.Task;
        finishStep = null;
    }

    bool IKeyControl.IsMain => true;

    /// <summary>Tab leads to what skips the whole.</summary>
    bool IKeyControl.TakeKey(string key)
    {
        if (key == "Tab") return false;
        Hurry();
        return true;
    }
}
