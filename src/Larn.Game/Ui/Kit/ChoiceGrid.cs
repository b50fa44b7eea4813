/*
 * Lays out one Choice per value, five to a row, and keeps the pairs so that switches can be read
 * back as values. A flip of any switch raises Changed; with isSingle a ButtonSwitchGroup ties the
 * switches together.
 */
using Larn.Platform.Drawing;
using Larn.Platform.Streams;
using Larn.Platform.Views;
using R3;

namespace Larn.Game.Ui.Kit;

/// <summary>Values to choose among, any number of them or exactly one.</summary>
public sealed class ChoiceGrid<T> : Grid
{
    private readonly (T Value, Choice Choice)[] choices;

    /// <param name="signOf">Drawn before the name.</param>
    public ChoiceGrid(IEnumerable<T> values, Func<T, string> nameOf, Func<T, Painting>? signOf = null, bool isSingle = false) : base(5)
    {
        Spacing = 10;
        choices = [.. values.Select(value => (value, new Choice(nameOf(value), signOf?.Invoke(value))))];
        Content = choices.Select(static pair => pair.Choice);
        foreach (var (_, choice) in choices) choice.OnSwitchAsObservable().Subscribe(_ => Changed?.Invoke()).AddTo(choice);
        if (isSingle) _ = new ButtonSwitchGroup(choices.Select(static pair => pair.Choice));
    }

    /// <summary>After each change, by whomever.</summary>
    public event Action? Changed;

    public IEnumerable<T> Chosen
    {
        get => choices.Where(static pair => pair.Choice.IsOn).Select(static pair => pair.Value);
        set
        {
            // Switches are set one after another, so a handler of Changed may run while the new
            // set is half applied. Values that the grid does not know are ignored.
            foreach (var (known, choice) in choices) choice.IsOn = value.Contains(known);
        }
    }
}
