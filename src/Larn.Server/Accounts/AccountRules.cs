/*
 * Opens accounts and logs players in. CreateId hands out a user token and a first connection key,
 * and Initialize checks that token and replaces the key. The player's state keeps digests of both,
 * so their text can be given only in the answer that creates them. Each path stores the player
 * before it answers.
 */
using System.Security.Cryptography;
using Larn.Protocol.Masters;
using Larn.Protocol.Player;
using Larn.Protocol.Requests;
using Larn.Server.Players;
using Larn.Server.Storage;
using Larn.Server.Transport;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Server.Accounts;

/// <summary>Making an account and logging in.</summary>
public sealed class AccountRules(PlayerStore store, Tables tables, Texts texts, LinkRules links, TimeProvider time)
{
    private const int LegalVersion = 1;

    /// <summary>Asked again with the same device id, after a lost answer, it gives the same account and a new token.</summary>
    public CreateIdResponse CreateId(CreateIdRequest request)
    {
        var (token, connection) = (Secret.New(), Secret.New());
        // A missing or empty device id becomes null and skips the lookup; otherwise all clients
        // without an id would share one account.
        var device = request.device_id is { Length: > 0 } id ? Secret.Digest(id) : null;
        var known = device == null ? null : store.FindByDevice(device);
        var player = known ?? NewPlayer();
        (player.TokenDigest, player.ConnectionDigest) = (Secret.Digest(token), Secret.Digest(connection));
        if (known == null) store.Add(player, device);
        else store.Save(player);
        return new(player.Profile.user_id, token, LegalVersion, player.Profile) { connect_key = connection };
    }

    public InitializeResponse Initialize(InitializeRequest request)
    {
        var player = store.Find(request.user_id ?? 0) ?? throw new GameError("AccountLost", ErrorCode.UnknownAccount);
        // HasMoved is read only after the token fails, so a device with the current token still
        // gets in, while one with an old token learns of the move.
        if (!Secret.Fits(request.user_token, player.TokenDigest))
            throw player.HasMoved
                ? new GameError("AccountMoved", ErrorCode.MovedAccount)
                : new GameError("UnknownAccount", GameError.Refused, EErrorType.critical);
        // Overwriting the digest means that the key from the previous login no longer matches.
        var connection = Secret.New();
        player.ConnectionDigest = Secret.Digest(connection);
        player.LoginDate = (int)time.GetUtcNow().ToUnixTimeSeconds();
        store.Save(player);
        links.Arrive(player);
        return new(player.Tutorial < (int)ETutorial.Finish, LegalVersion, 0) { connect_key = connection };
    }

    private PlayerState NewPlayer()
    {
        // The level table must have a row for level 1, or the next use of it throws.
        var first = tables.Levels.Search(1)!;
        var now = (int)time.GetUtcNow().ToUnixTimeSeconds();
        var player = new PlayerState
        {
            LoginDate = now,
            Profile = new UserGameStructure
            {
                user_id = store.NextId(),
                friend_id = NewFriendId(),
                nickname = "",
                level = 1,
                exp = first.CumulativeExp,
                now_lp = first.Lp,
                max_lp = first.Lp,
                lp_recover_date = now,
                follow_max_num = first.Follow,
                unit_max_num = tables.Define(EDefine.InitUnitNum, 100),
                deck_id = 1,
            },
            Decks =
            [
                .. from id in Enumerable.Range(1, DeckCount)
                   select new DeckStructure { deck_id = id, deck_name = texts.Fill("DeckName", ("Num", id)) },
            ],
        };
        // Works on the state built above, so the starting goods end up in the player that is
        // returned and then stored.
        var goods = new Player(player, tables, now, Random.Shared).Goods;
        foreach (var gift in tables.Of<StartMaster>().Masters.SelectMany(static start => start.GoodsData)) goods.TakeWhatFits(gift);
        return player;
    }

    private string NewFriendId()
    {
        // Draws again until no player has the id. It is kept as text, so leading zeros count.
        while (true)
        {
            var id = RandomNumberGenerator.GetString("0123456789", UserIdDigits);
            if (store.Face(id) == null) return id;
        }
    }
}
