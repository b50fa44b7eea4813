using Larn.Game.Core;
using Larn.Game.Data.Records;
using Larn.Game.Live.Timing;
using Larn.Game.Net;
using Larn.Platform;
using Larn.Platform.Sound;
using Larn.Protocol.Requests;

namespace Larn.Game.Title;

/// <summary>Makes an account on the server and keeps it here.</summary>
internal static class NewAccount
{
    /// <summary>Desktops have no push service.</summary>
    private const string DeviceToken = "";

    /// <param name="uuid">Kept before it is sent: if the answer gets lost, the same device asks again for the same account.</param>
    public static async Task Create(string uuid)
    {
        Account.UUID = uuid;
        Account.Save();
        var made = await Network.Send(DeviceRequests.CreateId(DeviceToken, uuid));
        Player.UserGameStructure = made.user_game_structure;
        Account.UserToken = made.user_token;
        Account.DeviceToken = DeviceToken;
        Account.UserId = made.user_id;
        Account.PublicUserId = made.user_game_structure.friend_id;
        Account.Save();
        Memory.Save();
        Network.SetUserId(made.user_id);
        await EstimateLatency();
    }

    public static async Task Name(string name)
    {
        await Network.Send(new UpdateTutorialStep1Request(name));
        Player.UserGameStructure.nickname = name;
        Memory.Of<ProfileMemory>().Name = name;
        Memory.Save();
    }

    private static async Task EstimateLatency()
    {
        var estimator = new LatencyEstimator(Stage.Current.Sounds);
        estimator.Start();
        await Waiting.Until(() => estimator.Status is LatencyStatus.Done or LatencyStatus.Error);
        Memory.Of<LatencyMemory>().Seconds = estimator.Milliseconds / 1000f;
        estimator.Stop();
        Memory.Save();
    }
}
