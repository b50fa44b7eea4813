namespace Larn.Protocol;

public static class ClientVersion
{
    public const int Number = Major * 10000 + Minor * 100 + Patch;
    public static readonly string Text = $"{Major}.{Minor}.{Patch}";

    /// <summary>The server sends clients before this one to fetch a newer version.</summary>
    public const int Oldest = 10400;

    private const int Major = 1, Minor = 4, Patch = 2;
}
