using System.Runtime.InteropServices;
using Larn.Game.Core;
using Larn.Game.Data.Records;
using Larn.Protocol.Requests;

namespace Larn.Game.Net;

/// <summary>The requests that tell the server about this device: its kind, never its name, which may be a person's.</summary>
public static class DeviceRequests
{
    private const string Locale = "Japanese", DeviceName = "Desktop";

    private static string Model => RuntimeInformation.OSArchitecture.ToString();

    public static InitializeRequest Initialize(AccountRecord account) => new(
        account.UserToken, Locale, Model, DeviceName, DeviceInfo.GetDeviceOsName(), DeviceInfo.GetDeviceOsVersion(),
        account.DeviceToken, account.UUID);

    public static CreateIdRequest CreateId(string deviceToken, string uuid) =>
        new(Locale, Model, DeviceName, DeviceInfo.GetDeviceOsName(), DeviceInfo.GetDeviceOsVersion(), deviceToken, uuid);
}
