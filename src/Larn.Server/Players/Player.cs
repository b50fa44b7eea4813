using Larn.Protocol.Masters;
using Larn.Protocol.Player;
using Larn.Server.Transport;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Server.Players;

/// <summary>A logged-in player during one request: the state with the rules that every feature shares.</summary>
public sealed class Player(PlayerState state, Tables tables, int now)
{
    public PlayerState State => state;
    public UserGameStructure Profile => state.Profile;
    public Tables Tables => tables;

    /// <summary>Unix seconds.</summary>
    public int Now => now;

    // ---- LP

    /// <summary>Credits whole intervals and leaves the date at the last one, from which the client counts on.</summary>
    public void SettleLp()
    {
        var interval = tables.Define(EDefine.LpRecoverTime, 300);
        var points = interval < 1 ? 0 : Math.Max(0, (now - Profile.lp_recover_date) / interval);
        var room = Math.Max(0, Profile.max_lp - Profile.now_lp);
        Profile.now_lp += Math.Min(points, room);
        Profile.lp_recover_date = points >= room ? now : Profile.lp_recover_date + points * interval;
    }

    public void TakeLp(int lp)
    {
        if (lp > Profile.now_lp) throw new GameError("LPが足りません。");
        Profile.now_lp -= lp;
    }

    // ---- money

    /// <summary>Free diamonds go first.</summary>
    public void TakeDiamonds(int number)
    {
        if (Profile.free_diamond + Profile.paid_diamond < number) throw GameError.FewDiamonds();
        var free = Math.Min(number, Profile.free_diamond);
        Profile.free_diamond -= free;
        Profile.paid_diamond -= number - free;
    }

    public void AddGold(int gold) => Profile.gold = (int)Math.Min((long)Profile.gold + gold, tables.Define(EDefine.MaxGold, 9999999));
    public void AddMedals(int medals) => Profile.medal = Math.Min(Profile.medal + medals, tables.Define(EDefine.MaxMedal, 99999));

    // ---- growth

    /// <summary>Adds experience and returns the player after each level gained; a new level refills the LP.</summary>
    public PlayerLevelupStructure[] AddExp(int exp)
    {
        Profile.exp += exp;
        var gained = new List<PlayerLevelupStructure>();
        while (tables.Levels.GetValueOrDefault(Profile.level) is { } level && tables.Levels.GetValueOrDefault(Profile.level + 1) is { } next && Profile.exp >= level.Exp)
        {
            Profile.exp -= level.Exp;
            Profile.level++;
            Profile.max_lp = next.Lp;
            Profile.now_lp = Math.Max(Profile.now_lp, Profile.max_lp);
            Profile.follow_max_num = next.Follow;
            gained.Add(new() { level = Profile.level, exp = Profile.exp, now_lp = Profile.now_lp, max_lp = Profile.max_lp, follow_max_num = Profile.follow_max_num });
        }
        return [.. gained];
    }

    // ---- cards

    public UnitStructure AddCard(UnitMaster card)
    {
        var (hp, gp) = card.StatusAt(card.InitialLevel);
        var owned = new UnitStructure
        {
            user_unit_id = ++state.LastCardId,
            unit_id = card.Id,
            rarity = (int)card.Rarity,
            attribute = (int)card.Attribute,
            level = card.InitialLevel,
            hp = hp,
            gp = gp,
            skill_level = 1,
        };
        state.Cards.Add(owned);
        state.Dictionary.Add(card.Id);
        return owned;
    }

    public UnitStructure Card(long userUnitId) =>
        state.Cards.Find(card => card.user_unit_id == userUnitId) ?? throw new GameError("そのカードは持っていません。");

    public DeckStructure Deck(int deckId) => state.Decks.Find(deck => deck.deck_id == deckId) ?? throw new GameError("そのデッキはありません。");

    // ---- presents

    /// <summary>Rewards that the client doesn't count itself wait in the present box.</summary>
    public void Give(string message, EDataType type, int id, int number) =>
        state.Presents.Add(new Present(++state.LastPresentId, message, (int)type, id, number, now));

    public OtherUserStructure AsSeenByOthers() => Describe(state);

    public static OtherUserStructure Describe(PlayerState player) => new()
    {
        user_id = player.Profile.user_id,
        nickname = player.Profile.nickname,
        level = player.Profile.level,
        login_date = player.LoginDate,
        introduction = player.Profile.introduction,
        friend_id = player.Profile.friend_id,
        title_id = player.Profile.title_id,
        push_unit_structure = player.Cards.Find(card => card.user_unit_id == player.Profile.push_user_unit_id),
        support_unit_structure = player.Cards.Find(card => card.user_unit_id == player.Profile.support_user_unit_id),
    };
}
