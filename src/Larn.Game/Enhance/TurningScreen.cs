using Larn.Game.Ui;

namespace Larn.Game.Enhance;

/// <summary>A card that is to be given something, with a side beside it that turns to the choice of that and back.</summary>
internal abstract class TurningScreen : Screen
{
    protected abstract TurningSide Side { get; }

    protected abstract void Turn();

    /// <summary>Tells the player in the bars which side is seen.</summary>
    protected abstract void ShowPlace();

    /// <summary>Shows all as it is now: prices change, and so may what the player has.</summary>
    protected abstract void Refresh();

    public override bool GoBack()
    {
        if (!Side.IsChoosing) return false;
        Turn();
        return true;
    }

    protected override void ShowLogic()
    {
        base.ShowLogic();
        BottomBar.Hide();
        Side.Reset();
        ShowPlace();
        Refresh();
    }
}
