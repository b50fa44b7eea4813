namespace Larn.Protocol;

/// <summary>The version of the client, which the server compares with the oldest one that it accepts.</summary>
public static class ClientVersion
{
    public const int Number = Major * 10000 + Minor * 100 + Patch;
    public static readonly string Text = $"{Major}.{Minor}.{Patch}";

    private const int Major = 1, Minor = 4, Patch = 2;
}
