namespace Larn.Platform.Input;

/// <summary>Keys by name ("A", "Left", "Escape"), delivered in the frame after they were pressed.</summary>
public sealed class Keys
{
    private readonly List<(string Key, bool Down, double Time)> queue = [];
    private readonly HashSet<string> held = [];

    public event Action<string>? Pressed;
    public event Action<string>? Released;

    /// <summary>When the key that is being told of went down or up, in the seconds of <see cref="LoopTime.Exact"/>.</summary>
    public double Time { get; private set; }

    public bool IsHeld(string key) => held.Contains(key);

    /// <summary>Pads, the text field in focus and Esc come before the game's own listeners.</summary>
    public void Push(string key, bool down, double time)
    {
        if (Stage.Current.TextInput.Target != null || !Stage.Current.Touches.TakeKey(key, down, time)) queue.Add((key, down, time));
    }

    internal void Dispatch()
    {
        for (var i = 0; i < queue.Count; i++)
        {
            (var key, var down, Time) = queue[i];
            var stage = Stage.Current;
            if (down ? !held.Add(key) && stage.TextInput.Target == null : !held.Remove(key)) continue;
            if (stage.TextInput.Target is { } text)
            {
                if (down) text.Press(key, held.Contains("Shift"));
            }
            else if (key == "Escape")
            {
                if (down) stage.GoBack();
            }
            else stage.Guard(down ? () => Pressed?.Invoke(key) : () => Released?.Invoke(key));
        }
        queue.Clear();
    }
}
