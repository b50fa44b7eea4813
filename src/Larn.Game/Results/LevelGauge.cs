/*
 * Plays the steps made by LevelStep.Of on a single bar. For each index in turn the owner calls
 * Show with a part from 0 to 1 and then End, which alone changes the level's name. The list must
 * not be empty, as the constructor shows its first step.
 */
using Larn.Game.Ui;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using static Larn.Game.Core.Audio.SoundManager;

namespace Larn.Game.Results;

/// <summary>The player's level and the way to the next one. 672 x 64.</summary>
internal sealed class LevelGauge : Node
{
    private readonly List<LevelStep> steps;
    private readonly Label level, missing = new("", Skin.Small.In(Skin.Mist)) { Align = TextAlign.Right };
    private readonly Progress bar = new();

    public LevelGauge(int level, List<LevelStep> steps)
    {
        this.steps = steps;
        Size = new(672, 64);
        this.level = new Label(NameOf(level), Skin.Title);
        Content = [this.level.At(0, 0, 300, 40), missing.At(332, 6, 340, 32), bar.At(0, 44, 672, 16)];
        Show(steps[0], 0);
    }

    public int Count => steps.Count;

    /// <summary>Shows a part of one of the steps.</summary>
    public void Show(int step, float part) => Show(steps[step], part);

    /// <summary>A step is at its end.</summary>
    public void End(int index)
    {
        // A step that falls short of the next level, or has none ahead, leaves the name as it is.
        if (!steps[index].IsLevelUp) return;
        level.Text = NameOf(steps[index].Level);
        level.Style = Skin.Title.In(Skin.RoseInk);
        level.Pop(from: 1.3f);
        // One fanfare for the whole rise.
        if (!steps.Skip(index + 1).Any(static later => later.IsLevelUp)) Sounds.PlaySe(ESeTable.se_menu_levelup01);
    }

    private void Show(LevelStep step, float part)
    {
        // Counts down what is missing: from 100 to 0 with a Span of 200, half the way leaves 50
        // and fills the bar to 0.75.
        var left = step.From + (step.To - step.From) * part;
        bar.Amount = step.AmountAt(left);
        missing.Text = step.Span == 0 ? "MAX" : Texts.Filled("ResultNextLevel", ("Exp", $"{(int)left:N0}"));
    }

    private static string NameOf(int level) => Texts.Filled("ResultLevel", ("Level", level));
}
