using System.Globalization;
using Larn.Game.Core;
using Larn.Protocol.Player;
using MessagePack;

namespace Larn.Game.Data.Player;

/// <summary>The account on this device.</summary>
public sealed class NetworkData
{
    /// <summary>Made here when the account was created or moved here.</summary>
    public string UUID { get; set; } = "";
    /// <summary>The password of the account, as it were: never log it.</summary>
    public string UserToken { get; set; } = "";
    public string DeviceToken { get; set; } = "";
    public int UserId { get; set; }
    /// <summary>The id that players show each other.</summary>
    public string PublicUserId { get; set; } = "";

    [IgnoreMember] public bool IsExistData => UserToken != "";

    public void SetUserId(UserGameStructure profile) => (UserId, PublicUserId) = (profile.user_id, profile.friend_id);

    /// <summary>Also writes the file again if only its backup was left.</summary>
    public void Set(NetworkData? loaded)
    {
        if (loaded == null) return;
        Copy(loaded);
        if (!LarnSaveData.ExistsNetworkSaveData()) LarnSaveData.SaveNetworkData();
    }

    public void Clear() => Copy(new());

    public static string CreateUuid() =>
        Guid.NewGuid() + UnixTime.DateTimeToUnixTime(DateTime.Now).ToString(CultureInfo.InvariantCulture);

    private void Copy(NetworkData other) =>
        (UUID, UserToken, DeviceToken, UserId, PublicUserId) = (other.UUID, other.UserToken, other.DeviceToken, other.UserId, other.PublicUserId);
}
