namespace Larn.Protocol;

/// <summary>The version that the build gives all its programs.</summary>
public static class ClientVersion
{
    private static readonly Version Built = typeof(ClientVersion).Assembly.GetName().Version!;

    public static readonly int Number = Built.Major * 10000 + Built.Minor * 100 + Built.Build;
    public static readonly string Text = Built.ToString(3);

    /// <summary>The server sends clients before this one to fetch a newer version.</summary>
    public const int Oldest = 10400;
}
