using Larn.Game.Events;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Dialog;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Views;

namespace Larn.Game.MusicSelect;

/// <summary>How many times the LP of a live are spent at once, for as many times the gain.</summary>
internal sealed class LpFactorDialog : DialogContent
{
    private const float Gap = 24;

    private readonly ButtonSwitchGroup choices;

    /// <param name="lp">What the song in front costs once, at this time.</param>
    public LpFactorDialog(int lp, int factor) : base("LPConfig_Dialog")
    {
        (Buttons, CanClose) = (EButtonSet.YesNo, false);
        Size = new(3 * MultipleTile.UsualWidth + 2 * Gap, MultipleTile.UsualHeight);
        choices = new(Enumerable.Range(1, 3).Select(times =>
            Add(new MultipleTile($"×{times}", Texts.Filled("LpFactorGain", ("Count", times)), $"−{times * lp}", new Painted(Mark.Lp)))
            .At((times - 1) * (MultipleTile.UsualWidth + Gap), 0)));
        choices.Buttons[factor - 1].IsOn = true;
    }

    /// <summary>Whether the player has chosen another one.</summary>
    public async Task<bool> Ask()
    {
        var memory = Memory.Of<MusicSelectMemory>();
        if (await Dialogs.Show(this) != EAnswer.Yes) return false;
        var factor = choices.Buttons.ToList().FindIndex(static tile => tile.IsOn) + 1;
        if (factor == memory.UsedLpFactor) return false;
        memory.LpFactor = factor;
        Memory.Save();
        return true;
    }
}
