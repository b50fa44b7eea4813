using Larn.Game.Home;

namespace Larn.Game.Events;

/// <summary>The way to the items that lift the points of the running event.</summary>
public static class BoostDoor
{
    /// <returns>Ends when the player may ask again.</returns>
    public static async Task Open()
    {
        if (CurrentEvent.CheckHeldPeriod())
        {
            await Dialogs.Tell("SceneClosed");
            return;
        }
        await Dialogs.Tell("EndEventPeriod");
        HomeScene.Open();
    }
}
