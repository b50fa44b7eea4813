using Larn.Game.Data.Records;
using Larn.Game.Live.Timing;
using Larn.Game.Net;
using Larn.Protocol.Requests;

namespace Larn.Game.Title;

/// <summary>Makes an account on the server and keeps it here.</summary>
internal static class NewAccount
{
    /// <summary>The device's id is kept before it is sent: if the answer gets lost, the same device asks again for the same account.</summary>
    public static async Task Create()
    {
        if (Account.UUID == "")
        {
            Account.UUID = AccountRecord.CreateUuid();
            // What can't be kept must not be made.
            if (!Account.Save()) throw new DiskException("The account can't be kept.");
        }
        var made = await Network.Send(DeviceRequests.CreateId(Account.DeviceToken, Account.UUID));
        Player.Clear();
        Player.UserGameStructure = made.user_game_structure;
        Network.SetUserId(made.user_id);
        Account.Keep(made.user_id, made.user_token, made.user_game_structure.friend_id);
        await LatencyMemory.Measure();
    }

    public static async Task Name(string name)
    {
        await Network.Send(new UpdateTutorialStep1Request(name));
        Player.Name.Value = name;
        Memory.Save();
    }
}
