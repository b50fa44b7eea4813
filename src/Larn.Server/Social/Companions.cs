using Larn.Protocol.Player;
using Larn.Protocol.Requests;
using Larn.Server.Players;
using Larn.Server.Storage;
using Larn.Server.Transport;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Server.Social;

/// <summary>Players who lend a card: real ones first, then some of ours, so that nobody plays alone.</summary>
public sealed class Companions
{
    private const int Shown = 12;
    private const int FirstId = 900000001;

    private static readonly (string Name, string Greeting)[] People =
    [
        ("ほしまる", "いっしょに歌おう！"), ("みかんP", "毎朝6時にログインしてます"), ("ゆきうさぎ", "推しは全員です"), ("カナデ", "フルコンボ練習中♪"),
        ("そらまめ", "よろしくおねがいします"), ("りんね", "のんびり遊んでいます"), ("トワイライト", "夜のライブが好き"), ("こはくもち", "もちもち"),
        ("ななせ", "今日もいい日に"), ("ペンライト係", "サイリウムは右手に"), ("あめふらし", "雨の日はセンター曲"), ("くろねこ亭", "ごはんの前に一曲"),
    ];

    private readonly PlayerStore store;
    private readonly OtherUserStructure[] invented;

    public Companions(PlayerStore store, Tables tables, TimeProvider time)
    {
        this.store = store;
        var cards = tables.Cards.Masters.Where(card => card.Rarity >= ERarity.Sr).ToArray();
        var now = (int)time.GetUtcNow().ToUnixTimeSeconds();
        invented = cards.Length == 0 ? [] : [.. People.Select((person, i) =>
        {
            var card = cards[i * 7 % cards.Length];
            var level = card.InitialLevel + (card.MaxLevel - card.InitialLevel) * (i % 5 + 1) / 6;
            var (hp, gp) = card.StatusAt(level);
            var lent = new UnitStructure
            {
                user_unit_id = i + 1, unit_id = card.Id, rarity = (int)card.Rarity, attribute = (int)card.Attribute,
                level = level, hp = hp, gp = gp, skill_level = 1 + i % 4, push = 1, supporter = 1,
            };
            return new OtherUserStructure
            {
                user_id = FirstId + i, nickname = person.Name, introduction = person.Greeting, level = 8 + i * 5 % 60, login_date = now - i * 4000,
                friend_id = $"{FirstId + i}", push_unit_structure = lent, support_unit_structure = lent,
            };
        })];
    }

    public OtherUserStructure[] Supporters(Player player) =>
        [.. store.Others(player.Profile.user_id, Shown).Select(Player.Describe).Where(other => other.support_unit_structure != null).Concat(invented).Take(Shown)];

    /// <summary>Whoever may lend a card, by id.</summary>
    public OtherUserStructure? Find(int userId) =>
        Array.Find(invented, other => other.user_id == userId) ?? (store.Find(userId) is { } player ? Player.Describe(player) : null);

    public GetSupporterResponse GetSupporter(GetSupporterRequest request, Player player) => new(Supporters(player));

    public SetSupporterResponse SetSupporter(SetSupporterRequest request, Player player)
    {
        var card = player.Card(request.user_unit_id);
        var former = player.Profile.support_user_unit_id;
        foreach (var owned in player.State.Cards) owned.supporter = owned == card ? 1 : 0;
        (player.Profile.support_user_unit_id, player.Profile.support_unit_id) = (card.user_unit_id, card.unit_id);
        return new(former);
    }

    public GetFollowResponse GetFollow(GetFollowRequest request, Player player) => new([]);
}
