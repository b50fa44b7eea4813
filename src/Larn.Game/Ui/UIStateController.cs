using Larn.Game.Core;
using R3;

namespace Larn.Game.Ui;

/// <summary>
/// Which groups take touches. States lie in layers, of which the top one counts, so that whoever takes input away gives
/// back exactly what was there. A guard's layer ends with the guard, wherever it lies by then.
/// </summary>
public sealed class UIStateController : SingletonBehaviour<UIStateController>
{
    private sealed record Layer(eUIState[] States, bool IsGuard);

    private readonly List<Layer> layers = [new(new eUIState[(int)eUIGroup.Debug + 1], false)];

    public event Action<eUIGroup, eUIState>? ChangeUIStateEvent;

    /// <summary>Every new scene starts with all groups enabled.</summary>
    public void InitializeUIStates() => Change(() =>
    {
        layers.Clear();
        layers.Add(new(new eUIState[(int)eUIGroup.Debug + 1], false));
    });

    public eUIState GetUIState(eUIGroup group) => layers[^1].States[(int)group];

    public void PushState() => layers.Add(new([.. layers[^1].States], false));

    public void PushAndDisable(eUIGroup group)
    {
        PushState();
        SetUIState(group, eUIState.Disable);
    }

    /// <summary>Takes back the latest <see cref="PushState"/>.</summary>
    public void PopState()
    {
        var index = layers.FindLastIndex(static layer => !layer.IsGuard);
        if (index > 0) Change(() => layers.RemoveAt(index));
    }

    /// <summary>Holds until the latest <see cref="PushState"/> is taken back, also beyond the guards that are up now.</summary>
    public void SetUIState(eUIGroup group, eUIState state) => Change(() =>
    {
        for (var i = layers.FindLastIndex(static layer => !layer.IsGuard); i < layers.Count; i++) Set(layers[i], group, state);
    });

    /// <summary>Disables the group until the result is disposed of.</summary>
    public IDisposable Guard(eUIGroup group)
    {
        var guard = new Layer([.. layers[^1].States], true);
        Change(() =>
        {
            layers.Add(guard);
            Set(guard, group, eUIState.Disable);
        });
        return Disposable.Create(() => Change(() => layers.RemoveAll(layer => ReferenceEquals(layer, guard))));
    }

    private static void Set(Layer layer, eUIGroup group, eUIState state)
    {
        if (group == eUIGroup.All) Array.Fill(layer.States, state);
        else layer.States[(int)group] = state;
    }

    private void Change(Action change)
    {
        eUIState[] before = [.. layers[^1].States];
        change();
        eUIState[] after = [.. layers[^1].States];
        for (var i = 0; i < after.Length; i++)
            if (before[i] != after[i]) ChangeUIStateEvent?.Invoke((eUIGroup)i, after[i]);
    }
}
