/*
 * Shows the state of automatic play and changes it by keys. PlayField holds the state that is
 * shown, and each change is copied to LiveTest as well.
 */
using Larn.Game.Results;
using Larn.Game.Rhythm;
using Larn.Game.Ui;
using Larn.Platform;
using Larn.Platform.Views;

namespace Larn.Game.Live;

/// <summary>Tells how a trial plays itself. A switches that on and off, W goes to the next judgement.</summary>
public sealed class AutoPlaySign : Node
{
    private readonly PlayField field;
    private readonly Label label = new("", Skin.OnPicture(18));

    public AutoPlaySign(PlayField field)
    {
        this.field = field;
        Touchable = false;
        Add(label).Fill();
        Show();
    }

    /// <summary>
    /// Keys belongs to the stage, so the handler is taken off again whenever the sign is disabled.
    /// </summary>
    protected override void OnEnabled() => Stage.Keys.Pressed += Change;
    protected override void OnDisabled() => Stage.Keys.Pressed -= Change;

    private void Change(string key)
    {
        if (key == "A") field.IsAuto = LiveTest.IsAutoPlay = !field.IsAuto;
        // The remainder leads from the last rating before Count back to the one numbered 0.
        if (key == "W") field.AutoJudgeRating = LiveTest.AutoJudgeRating = (EJudgeRating)(((int)field.AutoJudgeRating + 1) % (int)EJudgeRating.Count);
        Show();
    }

    private void Show() => label.Text = field.IsAuto ? $"AUTO　{JudgeTable.Judgements[(int)field.AutoJudgeRating].Name}" : "AUTO　OFF";
}
