using Larn.Game.Core;
using Larn.Game.Net;
using Larn.Game.Title;
using Larn.Protocol.Requests;

namespace Larn.Game;

public static class Changing
{
    /// <summary>
    /// For what changes the player's things, spends them above all. Once an answer got lost nobody can know whether it was done, not even
    /// from a repeat that is refused; the server says what the player has now.
    /// </summary>
    public static async Task<T> Change<T>(this NetworkClient network, RequestBase<T> request) where T : ResponseBase
    {
        try { return await network.Send(request).Blocking(signAfter: 0); }
        catch (RequestException error) when (error.MayBeDone)
        {
            await network.Recall();
            throw;
        }
    }

    /// <summary>
    /// Shows the player what the server has. Without an answer nobody knows that, and the way on leads over the title, which asks again.
    /// </summary>
    public static async Task Recall(this NetworkClient network)
    {
        var isAskedAnew = Scenes is { IsChanging: true, NextSceneType: ESceneType.Title or ESceneType.DataDL };
        if (!isAskedAnew && await network.TryRecall()) return;
        if (!Scenes.IsChanging) TitleScene.Open();
        throw new OperationCanceledException("What the player has is unknown.");
    }

    /// <summary>False without an answer: then all stays as it was.</summary>
    public static async Task<bool> TryRecall(this NetworkClient network)
    {
        try { Player.Set(await network.Send(new GetUserAllRequest()).Blocking()); }
        catch (RequestException) { return false; }
        return true;
    }
}
