using Larn.Game.Core;
using Larn.Game.Net;
using Larn.Platform;
using Larn.Protocol.Player;
using Larn.Protocol.Requests;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Cards.Push;

/// <summary>The card of the player's favourite member, who greets the player at home.</summary>
public static class PushCards
{
    /// <summary>False when the server refused it; the player has been told.</summary>
    public static async Task<bool> Set(UnitStructure card)
    {
        try { await Network.Change(new PushUnitRequest(card.user_unit_id)); }
        catch (RequestException)
        {
            return false;
        }
        Player.Push(card);
        await LoadVoice(Player.PushGirlId);
        return true;
    }

    /// <summary>Without her voice she greets in silence, until the next login fetches it.</summary>
    private static async Task LoadVoice(int girlId)
    {
        try { Voices.AddCueSheet(await Downloads.Get(EResourceType.Voice, girlId).Blocking(), girlId); }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            Log.Warn(error.Message);
        }
    }
}
