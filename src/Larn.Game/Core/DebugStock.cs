/*
 * Sends the wish for a gift first and fetches all user data after it, so that Player shows the
 * result.
 */
using Larn.Protocol.Requests;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Core;

/// <summary>What a generous server gives to developers.</summary>
public static class DebugStock
{
    public static async Task Ask(EDebug gift)
    {
        await Network.Send(new DebugRequest((int)gift));
        Player.Set(await Network.Send(new GetUserAllRequest()));
    }
}
