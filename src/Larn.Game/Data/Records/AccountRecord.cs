using System.Globalization;
using MessagePack;

namespace Larn.Game.Data.Records;

/// <summary>The account on this device, in the file "Network" and a copy.</summary>
public sealed class AccountRecord
{
    private readonly SaveFile file = new("Network", "NetworkData", hasBackup: true);

    /// <summary>Made here when the account was created or moved here.</summary>
    public string UUID { get; set; } = "";

    /// <summary>The password of the account, as it were: never log it.</summary>
    public string UserToken { get; set; } = "";

    /// <summary>For a push service, which desktops don't have.</summary>
    public string DeviceToken { get; set; } = "";
    public int UserId { get; set; }

    /// <summary>The id that players show each other.</summary>
    public string PublicUserId { get; set; } = "";

    [IgnoreMember] public bool IsExistData => UserToken != "";

    /// <summary>There was an account here, but neither copy of its file can be read.</summary>
    [IgnoreMember] public bool IsDamaged => file.IsDamaged;

    /// <summary>Also writes the file again if only its backup was left.</summary>
    public static AccountRecord Load()
    {
        var account = new AccountRecord();
        if (account.file.Load<AccountRecord>() is not { } saved) return account;
        if (!saved.file.Exists) saved.Save();
        return saved;
    }

    public bool Save() => file.Save(this);

    /// <summary>Makes room for a new account, whose first save takes the place of this one.</summary>
    public void Forget() => (UUID, UserToken, UserId, PublicUserId) = ("", "", 0, "");

    /// <summary>Puts an account here, for the device's id that it was asked for with.</summary>
    public void Keep(int userId, string userToken, string publicUserId)
    {
        UserId = userId;
        UserToken = userToken;
        PublicUserId = publicUserId;
        DeviceToken = "";
        Save();
    }

    public static string CreateUuid() =>
        Guid.NewGuid() + DateTimeOffset.Now.ToUnixTimeSeconds().ToString(CultureInfo.InvariantCulture);
}
