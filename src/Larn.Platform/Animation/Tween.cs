namespace Larn.Platform.Animation;

/// <summary>A value on its way. Ends with its node, or when its kind is started or killed again; only a finished one completes.</summary>
public sealed class Tween
{
    private Action? completed;
    private bool isComplete;
    private float time;

    internal Tween(Node owner, string kind, float seconds, Func<float, float> ease, Action<float> apply, float delay)
    {
        (Owner, Kind, this.seconds, this.ease, this.apply, time) = (owner, kind, seconds, ease, apply, -delay);
    }

    private readonly float seconds;
    private readonly Func<float, float> ease;
    private readonly Action<float> apply;

    public Node Owner { get; }
    public string Kind { get; }
    public bool IsOver { get; private set; }
    public bool Loops { get; init; }

    /// <summary>Stands still while the game is in the background, where the player would miss it.</summary>
    public bool WaitsForPlayer { get; set; }

    public Tween Then(Action action)
    {
        if (isComplete) action();
        else completed += action;
        return this;
    }

    public void Kill() => IsOver = true;

    internal void Step(float delta)
    {
        if (IsOver || WaitsForPlayer && Stage.Current.IsPaused) return;
        if (Owner.IsDestroyed)
        {
            IsOver = true;
            return;
        }
        time += delta;
        if (time < 0) return;
        if (Loops && seconds > 0) time %= seconds;
        apply(ease(seconds <= 0 ? 1 : Math.Min(time / seconds, 1)));
        if (Loops || time < seconds) return;
        IsOver = isComplete = true;
        completed?.Invoke();
    }
}
