using Larn.Platform;
using R3;

namespace Larn.Game.Ui;

/// <summary>Which groups take touches. Guards lie one over the other; the top one counts, and each ends by itself.</summary>
public sealed class InputGuard : Node
{
    private const int Groups = (int)EInputGroup.Debug + 1;

    private readonly List<EInputState[]> guards = [new EInputState[Groups]];
    private readonly int[] openings = new int[Groups];

    public event Action<EInputGroup, EInputState>? StateChanged;

    /// <summary>Every new scene starts without guards.</summary>
    public void InitializeStates() => Change(() =>
    {
        guards.Clear();
        guards.Add(new EInputState[Groups]);
    });

    public EInputState GetState(EInputGroup group) => openings[(int)group] > 0 ? EInputState.Enable : guards[^1][(int)group];

    /// <summary>Enables the group under the guards that are up now. Those that come later hold.</summary>
    public void Enable(EInputGroup group) => Change(() =>
    {
        foreach (var guard in guards) guard[(int)group] = EInputState.Enable;
    });

    /// <summary>Keeps the group enabled until the result is disposed of, whatever guards come meanwhile.</summary>
    public IDisposable KeepOpen(EInputGroup group)
    {
        Change(() => openings[(int)group]++);
        return Disposable.Create(() => Change(() => openings[(int)group]--));
    }

    /// <summary>Disables the group until the result is disposed of.</summary>
    public IDisposable Guard(EInputGroup group)
    {
        EInputState[] guard = [.. guards[^1]];
        if (group == EInputGroup.All) Array.Fill(guard, EInputState.Disable);
        else guard[(int)group] = EInputState.Disable;
        Change(() => guards.Add(guard));
        return Disposable.Create(() => Change(() => guards.Remove(guard)));
    }

    private void Change(Action change)
    {
        var before = States();
        change();
        var after = States();
        for (var i = 0; i < Groups; i++)
            if (before[i] != after[i]) StateChanged?.Invoke((EInputGroup)i, after[i]);
    }

    private EInputState[] States()
    {
        var states = new EInputState[Groups];
        for (var i = 0; i < Groups; i++) states[i] = GetState((EInputGroup)i);
        return states;
    }
}
