using Larn.Game.Core;
using Larn.Game.Data.Records;
using Larn.Game.Live.Timing;
using Larn.Game.Net;
using Larn.Platform;
using Larn.Protocol.Requests;

namespace Larn.Game.Title;

/// <summary>Links the account to the player's browser, and brings an account here that was linked on another device.</summary>
public static class AccountMove
{
    /// <summary>A server inside the program knows this device alone: there, nothing offers a link or asks for one.</summary>
    public static bool IsOffered => Player.RemoteAppConfig.EnableOrvikUi == 1;

    /// <summary>For what is sent to linked players only. False for one who stays without a link.</summary>
    public static async Task<bool> OfferLink()
    {
        var isLinked = !IsOffered || Player.UserGameStructure.orvik_id != 0;
        return isLinked || await Dialogs.Ask("OrvikGuide") && await Link();
    }

    /// <summary>False when the player came back without it, or it was refused.</summary>
    public static async Task<bool> Link()
    {
        try
        {
            if (!await Link(await Linking.StartLink())) return false;
            Player.UserGameStructure = (await Network.Send(new GetUserRequest(0)).Blocking(0)).user_game_structure;
        }
        catch (Exception error) when (IsExpected(error))
        {
            if (error is not RequestException) await Dialogs.Tell("AuthOrvikFailed");
            return false;
        }
        await Dialogs.Tell("AuthOrvikSuccess");
        return true;
    }

    /// <summary>Lets go of the link, if the player means it. False when it stays.</summary>
    public static async Task<bool> Unlink()
    {
        if (!await Dialogs.Ask("DeleteOrvikConfirm", spends: true)) return false;
        await Network.Send(new DeleteOrvikRequest()).Blocking(0);
        Player.UserGameStructure.orvik_id = 0;
        await Dialogs.Tell("DeleteOrvikSuccess");
        return true;
    }

    /// <summary>False when another player's account is linked there, and stays so.</summary>
    private static async Task<bool> Link(IReadOnlyDictionary<string, string> answer)
    {
        var request = new AuthOrvikRequest(answer["link_user_id"], answer["oauth_token"], answer["server_token"], false);
        try { await Network.Send(request).Blocking(0); }
        catch (AlreadyAuthedOrvikException)
        {
            if (!await Dialogs.Ask("UpdateOrvikConfirm", spends: true)) return false;
            await Network.Send(request with { update = true }).Blocking(0);
        }
        return true;
    }

    /// <summary>Whatever was here before makes way for it, but only once the server has agreed.</summary>
    public static async Task TakeOver()
    {
        try
        {
            var answer = await Linking.Change();
            Take(await Network.Send(new DoModelChangeRequest(answer["link_user_id"], answer["oauth_token"], answer["server_token"])).Blocking(0));
        }
        catch (Exception error) when (IsExpected(error))
        {
            if (error is not RequestException) await Dialogs.Tell("ModelChangeFailed");
            return;
        }
        await LatencyMemory.Measure().Blocking(0);
        await Dialogs.Tell("ModelChangeSuccess");
        await Dialogs.CloseAll();
    }

    /// <summary>The account first: from now on the old device can't use it any more, and this one must never lose it.</summary>
    private static void Take(DoModelChangeResponse moved)
    {
        Account.UUID = AccountRecord.CreateUuid();
        Account.Keep(moved.user_id, moved.user_token, moved.friend_id);
        Network.SetUserId(moved.user_id);
        Player.Clear();
        Settings.Clear();
        Settings.ApplyVolumes();
        Memory.Save();
        Downloads.Clear();
        Network.SetInitializeMasterVersion(0);
    }

    private static bool IsExpected(Exception error)
    {
        if (error is not (InvalidQueryException or KeyNotFoundException or RequestException)) return false;
        Log.Info($"The account was not moved: {error.Message}");
        return true;
    }
}
