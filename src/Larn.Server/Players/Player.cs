using Larn.Protocol.Masters;
using Larn.Protocol.Player;
using Larn.Protocol.Requests;
using Larn.Server.Transport;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Server.Players;

/// <summary>A logged-in player during one request: the state with the rules that every feature shares.</summary>
public sealed class Player(PlayerState state, Tables tables, int now)
{
    public const int SecondsOfDay = 24 * 60 * 60;

    public PlayerState State => state;
    public UserGameStructure Profile => state.Profile;
    public Tables Tables => tables;

    /// <summary>Unix seconds.</summary>
    public int Now => now;

    /// <summary>Days are Japan's, nine hours ahead.</summary>
    public int Today => (now + 9 * 60 * 60) / SecondsOfDay;

    // ---- LP

    /// <summary>Credits whole intervals and leaves the date at the last one, from which the client counts on.</summary>
    public void SettleLp()
    {
        var interval = tables.LpRecoverySeconds(now);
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

    public void AddGold(int gold) => Profile.gold = Math.Min(Profile.gold + gold, tables.Define(EDefine.MaxGold, 9999999));
    public void AddMedals(int medals) => Profile.medal = Math.Min(Profile.medal + medals, tables.Define(EDefine.MaxMedal, 99999));

    // ---- growth

    /// <summary>Adds experience, which is never taken back, and returns the player after each level gained; a new level refills the LP.</summary>
    public PlayerLevelupStructure[] AddExp(int exp)
    {
        Profile.exp += exp;
        var gained = new List<PlayerLevelupStructure>();
        while (Profile.level < tables.Define(EDefine.LevelCap, int.MaxValue) && tables.Levels.Search(Profile.level + 1) is { } next && Profile.exp >= next.CumulativeExp)
        {
            Profile.level++;
            Profile.max_lp = next.Lp;
            Profile.now_lp = Math.Max(Profile.now_lp, Profile.max_lp);
            Profile.follow_max_num = next.Follow;
            gained.Add(new() { level = Profile.level, exp = Profile.exp, now_lp = Profile.now_lp, max_lp = Profile.max_lp, follow_max_num = Profile.follow_max_num });
        }
        return [.. gained];
    }

    // ---- cards

    /// <summary>A new copy, with the film and the picture that belong to it.</summary>
    public CardRewardDetail AddCard(UnitMaster card)
    {
        var (hp, gp) = card.StatusAt(card.InitialLevel);
        var owned = new UnitStructure
        {
            user_unit_id = ++state.LastCardId,
            unit_id = card.Id,
            rarity = (int)card.Rarity,
            attribute = (int)card.Attribute,
            level = card.InitialLevel,
            exp = tables.ExpOf(card.Rarity, card.InitialLevel),
            hp = hp,
            gp = gp,
            skill_level = 1,
        };
        state.Cards.Add(owned);
        return new(owned, state.Dictionary.Add(card.Id), false, [], Extra(state.RewardMovies, card.RewardMovie), Extra(state.RewardImages, card.RewardImage), []);
    }

    private static int[] Extra(SortedSet<int> all, int id) => id > 0 && all.Add(id) ? [id] : [];

    public UnitStructure Card(long userUnitId) =>
        state.Cards.Find(card => card.user_unit_id == userUnitId) ?? throw new GameError("そのカードは持っていません。");

    /// <summary>The one card that other players may take along.</summary>
    public void Lend(UnitStructure card)
    {
        foreach (var owned in state.Cards) owned.supporter = owned == card ? 1 : 0;
        (Profile.support_user_unit_id, Profile.support_unit_id) = (card.user_unit_id, card.unit_id);
    }

    /// <summary>The member who greets the player.</summary>
    public void Push(UnitStructure card)
    {
        foreach (var owned in state.Cards) owned.push = owned == card ? 1 : 0;
        (Profile.push_user_unit_id, Profile.push_unit_id) = (card.user_unit_id, card.unit_id);
    }

    public DeckStructure Deck(int deckId) => state.Decks.Find(deck => deck.deck_id == deckId) ?? throw new GameError("そのデッキはありません。");

    // ---- presents

    /// <summary>Rewards that the client doesn't count itself wait in the present box.</summary>
    public void Give(string message, EDataType type, int id, int number) =>
        state.Presents.Add(new Present(++state.LastPresentId, message, (int)type, id, number, now));

    /// <summary>Another player, as this one sees them.</summary>
    public OtherUserStructure Meet(OtherUserStructure other)
    {
        other.establishment_date = state.Follows.GetValueOrDefault(other.user_id);
        return other;
    }
}
