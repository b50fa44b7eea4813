using System.Runtime.InteropServices;
using System.Text.RegularExpressions;

namespace Larn.Game.Core;

/// <summary>The system's name and version, as the login tells them to the server.</summary>
public static partial class DeviceInfo
{
    public static string GetDeviceOsName() => GetDeviceOsName(RuntimeInformation.OSDescription);
    public static string GetDeviceOsVersion() => GetDeviceOsVersion(RuntimeInformation.OSDescription);

    public static string GetDeviceOsName(string system) => system.Split(' ')[0];
    public static string GetDeviceOsVersion(string system) => VersionNumber().Match(system).Value;

    [GeneratedRegex(@"\d[\d.]*")]
    private static partial Regex VersionNumber();
}
