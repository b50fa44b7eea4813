namespace Larn.Platform.Animation;

/// <summary>
/// Named states of a node, each a pure function of its progress. Requests take effect in the animation step later in the
/// frame; a state that doesn't exist counts as ended at once, so that nothing waits for it for ever.
/// </summary>
public sealed class Animator
{
    private readonly Node owner;
    private readonly List<Layer> layers = [];
    private readonly HashSet<string> triggers = [], used = [];

    internal Animator(Node owner) => this.owner = owner;

    public float Speed { get; set; } = 1;

    /// <summary>After each step: state, progress (beyond 1 when it has ended) and layer.</summary>
    public event Action<string, float, int>? Stepped;

    /// <summary>The first state of a layer is the one it starts in.</summary>
    public Animator State(string name, float seconds = 0, Action<float>? pose = null, bool loops = false, string? next = null, int layer = 0)
    {
        while (layers.Count <= layer) layers.Add(new Layer());
        layers[layer].States[name] = new Clip(name, seconds, pose, loops, next);
        layers[layer].Current ??= layers[layer].States[name];
        layers[layer].First ??= layers[layer].Current;
        return this;
    }

    /// <summary>The trigger leads to the state, from one state or from any; at once or after the end of what plays.</summary>
    public Animator On(string trigger, string state, string? from = null, int layer = 0, bool afterEnd = false)
    {
        layers[layer].Transitions.Add(new(trigger, state, from, afterEnd));
        return this;
    }

    /// <summary>
    /// Runs the action whenever the state comes to this progress. A jump beyond it leaves it out; so does <see cref="Finish"/>, lest
    /// all sounds be heard at once, unless the action matters then too.
    /// </summary>
    public Animator At(string state, float progress, Action action, int layer = 0, bool evenSkipped = false)
    {
        layers[layer].States[state].Cues.Add(new(progress, action, evenSkipped));
        return this;
    }

    public bool Has(string state, int layer = 0) => layer < layers.Count && layers[layer].States.ContainsKey(state);
    public string Current(int layer = 0) => At(layer)?.Current?.Name ?? "";
    public float Progress(int layer = 0) => At(layer)?.Progress ?? 1;

    /// <summary>Counts the states entered, the current one entered again included: what a wait compares.</summary>
    public int Entries(int layer = 0) => At(layer)?.Entries ?? 0;

    public void Play(string state, int layer = 0, float at = 0)
    {
        if (!owner.ActiveInTree) return;
        while (layers.Count <= layer) layers.Add(new Layer());
        layers[layer].Requested = (state, at);
    }

    /// <summary>Stays set until a transition uses it up.</summary>
    public void Trigger(string name)
    {
        if (name != "" && owner.ActiveInTree) triggers.Add(name);
    }

    /// <summary>Shows the last picture of what is playing or was asked for.</summary>
    public void Finish()
    {
        foreach (var layer in layers)
        {
            if (layer.Requested is { } request) layer.Enter(request.State, owner);
            layer.Requested = null;
            Follow(layer);
        }
        UseUpTriggers();
        foreach (var layer in layers) layer.Skip();
    }

    internal void Reset()
    {
        triggers.Clear();
        foreach (var layer in layers)
        {
            (layer.Current, layer.Progress, layer.Requested) = (layer.First, 0, null);
            layer.Told = layer.Skipped = Layer.Untold;
            layer.Entries++;
        }
    }

    internal void Step(float seconds)
    {
        for (var i = 0; i < layers.Count; i++)
        {
            var layer = layers[i];
            layer.Advance(seconds * Speed, owner);
            Follow(layer);
            layer.Pose();
            layer.Tell();
            if (layer.Current != null) Stepped?.Invoke(layer.Current.Name, layer.Progress, i);
        }
        UseUpTriggers();
    }

    private void UseUpTriggers()
    {
        if (triggers.Count == 0) return;
        triggers.ExceptWith(used);
        used.Clear();
        triggers.RemoveWhere(IsUnknown);
    }

    private void Follow(Layer layer)
    {
        if (triggers.Count == 0) return;
        foreach (var transition in layer.Transitions)
        {
            var now = layer.Current?.Name;
            if (transition.From != null && transition.From != now || transition.AfterEnd && layer.Progress < 1) continue;
            // Every layer may answer the same trigger, so it is used up only after the last.
            if (!triggers.Contains(transition.Trigger)) continue;
            used.Add(transition.Trigger);
            layer.Enter(transition.State, owner);
            return;
        }
    }

    /// <summary>A trigger that no transition knows ends what is playing, in place of a wait without an end.</summary>
    private bool IsUnknown(string trigger)
    {
        foreach (var layer in layers)
            foreach (var transition in layer.Transitions)
                if (transition.Trigger == trigger) return false;
        Log.Warn($"{owner} has no animation for the trigger {trigger}");
        if (layers.Count > 0) layers[0].Enter(trigger, owner);
        return true;
    }

    private Layer? At(int layer) => layer < layers.Count ? layers[layer] : null;

    private sealed class Layer
    {
        public const float Untold = -0.0001f;

        public readonly Dictionary<string, Clip> States = [];
        public readonly List<(string Trigger, string State, string? From, bool AfterEnd)> Transitions = [];
        public (string State, float At)? Requested;
        public Clip? First, Current;
        public float Progress, Told = Untold, Skipped = Untold;
        public int Entries;

        public void Enter(string name, Node owner)
        {
            Entries++;
            Told = Skipped = Untold;
            if (States.TryGetValue(name, out var state)) (Current, Progress) = (state, 0);
            else
            {
                Log.Warn($"{owner} has no animation {name}");
                (Current, Progress) = (new Clip(name, 0, null, false, null), 1);
            }
        }

        public void Advance(float seconds, Node owner)
        {
            if (Requested is { } request)
            {
                Requested = null;
                Enter(request.State, owner);
                if (request.At > 0) Progress = Told = Math.Max(Progress, request.At);
                return;
            }
            if (Current == null) return;
            Progress = Current.Seconds <= 0 ? 1 : Progress + seconds / Current.Seconds;
            if (Progress < 1 || Current.Next is not { } next) return;
            Tell();
            Enter(next, owner);
        }

        /// <summary>Runs what stands between the last progress and this one.</summary>
        public void Tell()
        {
            var (state, from, to) = (Current, Told, Progress);
            Told = to;
            if (state == null) return;
            foreach (var cue in state.Cues)
            {
                var isPassed = state.Loops ? MathF.Floor(to - cue.At) > MathF.Floor(from - cue.At) : from < cue.At && cue.At <= to;
                if (isPassed && (cue.EvenSkipped || cue.At > Skipped)) cue.Action();
            }
        }

        public void Skip()
        {
            if (Progress < 1) Progress = Skipped = 1;
            Current?.Pose?.Invoke(1);
        }

        public void Pose()
        {
            if (Current?.Pose is not { } pose) return;
            pose(Current.Loops ? Progress % 1 : Math.Min(Progress, 1));
        }
    }

    private sealed record Clip(string Name, float Seconds, Action<float>? Pose, bool Loops, string? Next)
    {
        public List<Cue> Cues { get; } = [];
    }

    private readonly record struct Cue(float At, Action Action, bool EvenSkipped);
}
