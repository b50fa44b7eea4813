using Larn.Game.Title;

namespace Larn.Game.LoginBonus;

/// <summary>Each day begins at the title, with its stamp.</summary>
internal static class NewDay
{
    /// <summary>When the day has changed since the player came into the game, they are told so and sent there.</summary>
    public static async Task<bool> HasBegun()
    {
        if (!Memory.Of<LoginBonusMemory>().IsNewDay()) return false;
        await Dialogs.Tell("ChangeInTheDate");
        TitleScene.Open();
        return true;
    }
}
