using Larn.Platform;
using R3;

namespace Larn.Game.Ui;

/// <summary>
/// Which groups take touches. States lie in layers, of which the top one counts, so that whoever takes input away gives
/// back exactly what was there. A guard's layer ends with the guard, wherever it lies by then.
/// </summary>
public sealed class InputGuard : Node
{
    private sealed record Layer(EInputState[] States, bool IsGuard);

    private readonly List<Layer> layers = [new(new EInputState[(int)EInputGroup.Debug + 1], false)];

    public event Action<EInputGroup, EInputState>? StateChanged;

    /// <summary>Every new scene starts with all groups enabled.</summary>
    public void InitializeStates() => Change(() =>
    {
        layers.Clear();
        layers.Add(new(new EInputState[(int)EInputGroup.Debug + 1], false));
    });

    public EInputState GetState(EInputGroup group) => layers[^1].States[(int)group];

    public void PushState() => layers.Add(new([.. layers[^1].States], false));

    /// <summary>Takes back the latest <see cref="PushState"/>.</summary>
    public void PopState()
    {
        var index = layers.FindLastIndex(static layer => !layer.IsGuard);
        if (index > 0) Change(() => layers.RemoveAt(index));
    }

    /// <summary>Holds until the latest <see cref="PushState"/> is taken back, also beyond the guards that are up now.</summary>
    public void SetState(EInputGroup group, EInputState state) => Change(() =>
    {
        for (var i = layers.FindLastIndex(static layer => !layer.IsGuard); i < layers.Count; i++) Set(layers[i], group, state);
    });

    /// <summary>Disables the group until the result is disposed of.</summary>
    public IDisposable Guard(EInputGroup group)
    {
        var guard = new Layer([.. layers[^1].States], true);
        Change(() =>
        {
            layers.Add(guard);
            Set(guard, group, EInputState.Disable);
        });
        return Disposable.Create(() => Change(() => layers.RemoveAll(layer => ReferenceEquals(layer, guard))));
    }

    private static void Set(Layer layer, EInputGroup group, EInputState state)
    {
        if (group == EInputGroup.All) Array.Fill(layer.States, state);
        else layer.States[(int)group] = state;
    }

    private void Change(Action change)
    {
        EInputState[] before = [.. layers[^1].States];
        change();
        EInputState[] after = [.. layers[^1].States];
        for (var i = 0; i < after.Length; i++)
            if (before[i] != after[i]) StateChanged?.Invoke((EInputGroup)i, after[i]);
    }
}
