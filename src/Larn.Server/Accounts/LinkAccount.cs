namespace Larn.Server.Accounts;

/// <summary>An account of the link service: a browser, the player it belongs to, and the credentials it was last given.</summary>
/// <param name="Browser">A digest of its secret.</param>
public sealed record LinkAccount(int OrvikId, string Browser)
{
    public int? UserId { get; init; }

    /// <summary>What the credentials are good for.</summary>
    public string? Scene { get; init; }

    /// <summary>A digest.</summary>
    public string? Credentials { get; init; }

    /// <summary>Unix seconds.</summary>
    public long Expires { get; init; }

    public LinkAccount WithoutCredentials() => this with { Scene = null, Credentials = null, Expires = 0 };
}

/// <summary>What the browser brings back to the game, once.</summary>
public sealed record LinkCredentials(string LinkUserId, string OauthToken, string ServerToken);
