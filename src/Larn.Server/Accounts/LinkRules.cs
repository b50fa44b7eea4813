using System.Globalization;
using Larn.Protocol.Requests;
using Larn.Server.Missions;
using Larn.Server.Players;
using Larn.Server.Storage;
using Larn.Server.Transport;

namespace Larn.Server.Accounts;

/// <summary>
/// Links players to the browser they confirm in, and gives an account to another device by that link. A browser is known by a
/// secret of its own; the game gets credentials that serve once and for minutes. A code takes the link to another browser.
/// </summary>
public sealed class LinkRules(PlayerStore store, TimeProvider time)
{
    public const string Start = "start", Change = "change", Release = "release";

    /// <summary>The link waits for its code, which no game can send instead of credentials.</summary>
    private const string Move = "move";

    /// <summary>The account has moved, and the answer may have got lost on its way to the new device.</summary>
    private const string Moved = "moved";

    private static readonly TimeSpan Life = TimeSpan.FromMinutes(10), CodeLife = TimeSpan.FromHours(24);

    private long Now => time.GetUtcNow().ToUnixTimeSeconds();

    // ---- asked by the page

    /// <summary>The name of the player that the browser is linked to.</summary>
    public string? NameOf(string? browser) => store.InTransaction(() =>
        Find(browser)?.UserId is { } player ? store.Find(player)?.Profile.nickname : null);

    public LinkCredentials Grant(string browser, string scene) => store.InTransaction(() =>
    {
        var link = Find(browser) ?? store.AddLink(Secret.Digest(browser));
        var (oauth, server) = (Secret.New(), Secret.New());
        Await(link, scene, oauth + server, Life);
        return new LinkCredentials(link.OrvikId.ToString(CultureInfo.InvariantCulture), oauth, server);
    });

    /// <summary>By which any browser can take the link over. Null when this one has none.</summary>
    public string? MakeCode(string? browser) => store.InTransaction(() =>
    {
        if (Find(browser) is not { UserId: not null } link) return null;
        var code = MoveCode.New();
        Await(link, Move, code, CodeLife);
        return code;
    });

    /// <summary>Uses the code up: from now on only this browser has the link, and may say so again until the game has its credentials.</summary>
    /// <param name="former">What the browser was known by. When that is linked to another player, their link ends.</param>
    /// <param name="mayReplace">The player has agreed to that.</param>
    public CodeOutcome TakeOver(string code, string browser, string? former, bool mayReplace) => store.InTransaction(() =>
    {
        if (Find(browser) is { UserId: not null, Scene: Change } taken && taken.Expires > Now) return CodeOutcome.Taken;
        var link = store.FindLinkBy(Secret.Digest(MoveCode.Read(code)));
        if (link is not { Scene: Move, UserId: not null } || link.Expires <= Now) return CodeOutcome.Wrong;
        if (Find(former) is { UserId: not null } other && other.OrvikId != link.OrvikId)
        {
            if (!mayReplace) return CodeOutcome.WouldReplace;
            LetGo(other);
        }
        store.Save(link.WithoutCredentials() with { Browser = Secret.Digest(browser) });
        return CodeOutcome.Taken;
    });

    public void Unlink(string? browser) => store.InTransaction(() =>
    {
        if (Find(browser) is not { } link) return false;
        LetGo(link);
        return true;
    });

    // ---- asked by the game

    public AuthOrvikResponse AuthOrvik(AuthOrvikRequest request, Player player)
    {
        var link = Redeem(request.link_user_id, request.oauth_token, request.server_token, Start);
        var (profile, old) = (player.Profile, store.FindLink(player.Profile.orvik_id));
        var isFree = (link.UserId ?? profile.user_id) == profile.user_id && (old ?? link).OrvikId == link.OrvikId;
        if (!isFree && !request.update)
            throw new GameError("AlreadyLinked", ErrorCode.AlreadyAuthedOrvik, EErrorType.authenticated);
        if (link.UserId != profile.user_id) LeavePlayer(link);
        if (old != null && old.OrvikId != link.OrvikId) store.Save(old.WithoutCredentials() with { UserId = null });
        store.Save(link with { UserId = profile.user_id });
        profile.orvik_id = link.OrvikId;
        player.Deeds.Count(Deed.LinkAccount);
        return new();
    }

    public DeleteOrvikResponse DeleteOrvik(DeleteOrvikRequest request, Player player)
    {
        if (store.FindLink(player.Profile.orvik_id) is { } link) store.Save(link.WithoutCredentials() with { UserId = null });
        player.Profile.orvik_id = 0;
        return new();
    }

    /// <summary>From now on only the new device can log in. Until it does, it may ask again, and gets a new token.</summary>
    public DoModelChangeResponse DoModelChange(DoModelChangeRequest request)
    {
        var sending = $"{request.server_token}{request.action_number}";
        var link = FindWaiting(request.link_user_id, request.oauth_token, sending, Moved)
            ?? Redeem(request.link_user_id, request.oauth_token, request.server_token, Change);
        Await(link, Moved, request.oauth_token + sending, TimeSpan.MaxValue);
        var player = store.Find(link.UserId ?? 0) ?? throw new GameError("NothingLinked");
        var (token, connection) = (Secret.New(), Secret.New());
        (player.TokenDigest, player.ConnectionDigest, player.HasMoved) = (Secret.Digest(token), Secret.Digest(connection), true);
        store.Save(player);
        store.ForgetDevice(player.Profile.user_id);
        return new(player.Profile.user_id, token, player.Profile.friend_id) { connect_key = connection };
    }

    /// <summary>The device that an account has moved to is in, and needs to ask no more.</summary>
    public void Arrive(PlayerState player)
    {
        if (store.FindLink(player.Profile.orvik_id) is { Scene: Moved } link) store.Save(link.WithoutCredentials());
    }

    /// <summary>Uses the credentials up, unless the request is refused after all: that undoes it.</summary>
    private LinkAccount Redeem(string? id, string? oauth, string? server, string scene)
    {
        var link = FindWaiting(id, oauth, server, scene) ?? throw new GameError("LinkExpired");
        link = link.WithoutCredentials();
        store.Save(link);
        return link;
    }

    private LinkAccount? FindWaiting(string? id, string? oauth, string? server, string scene)
    {
        var link = int.TryParse(id, CultureInfo.InvariantCulture, out var number) ? store.FindLink(number) : null;
        return link?.Credentials != null && link.Scene == scene && link.Expires > Now && Secret.Fits(oauth + server, link.Credentials) ? link : null;
    }

    private void Await(LinkAccount link, string scene, string secret, TimeSpan life) =>
        store.Save(link with { Scene = scene, Credentials = Secret.Digest(secret), Expires = Now + (long)life.TotalSeconds });

    private LinkAccount? Find(string? browser) => browser == null ? null : store.FindLink(Secret.Digest(browser));

    private void LetGo(LinkAccount link)
    {
        LeavePlayer(link);
        store.Save(link.WithoutCredentials() with { UserId = null });
    }

    private void LeavePlayer(LinkAccount link)
    {
        if (store.Find(link.UserId ?? 0) is not { } player) return;
        player.Profile.orvik_id = 0;
        store.Save(player);
    }
}
