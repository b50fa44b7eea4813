using Larn.Protocol.Masters;
using Larn.Protocol.Player;
using Larn.Server.Players;
using Larn.Server.Storage;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Server.Social;

/// <summary>Players who lend a card: real ones first, then some of ours, so that nobody plays alone.</summary>
public sealed class Companions
{
    private const int Shown = 12;

    private readonly PlayerStore store;

    public Companions(PlayerStore store, Tables tables, TimeProvider time)
    {
        this.store = store;
        var now = (int)time.GetUtcNow().ToUnixTimeSeconds();
        var cards = tables.Cards.Masters.Where(card => card.Rarity >= ERarity.Sr).ToArray();
        store.InTransaction(() =>
        {
            foreach (var (i, person) in tables.Of<CompanionMaster>().Masters.Index())
            {
                if (cards.Length == 0) break;
                var invented = Invent(person, i, cards[i * 7 % cards.Length], now);
                People.Add(invented);
                store.Show(invented);
                Play(invented.user_id, i, tables);
            }
            return true;
        });
    }

    /// <summary>Those of our invention.</summary>
    public List<OtherUserStructure> People { get; } = [];

    /// <summary>Fills the rankings of lives, with scores that a diligent player can beat.</summary>
    private void Play(int id, int i, Tables tables)
    {
        foreach (var live in tables.Lives.Masters)
        {
            foreach (var stage in live.StageData.Where(static stage => stage.ScoreRank.Length > 0))
                store.SaveScore(live.Id, stage.StageId, id, stage.ScoreRank[^1].RankValue / 20 * (22 - (i * 5 + live.Id) % 17));
        }
    }

    private static OtherUserStructure Invent(CompanionMaster person, int i, UnitMaster card, int now)
    {
        var (id, level) = (PlayerStore.FirstInventedId + i, card.InitialLevel + (card.MaxLevel - card.InitialLevel) * (i % 5 + 1) / 6);
        var (hp, gp) = card.StatusAt(level);
        var lent = new UnitStructure
        {
            user_unit_id = i + 1, unit_id = card.Id, rarity = (int)card.Rarity, attribute = (int)card.Attribute,
            level = level, hp = hp, gp = gp, skill_level = 1 + i % 4, push = 1, supporter = 1,
        };
        return new()
        {
            user_id = id, nickname = person.Nickname, introduction = person.Introduction, level = 8 + i * 5 % 60, login_date = now - i * 4000,
            friend_id = $"{id}", push_unit_structure = lent, support_unit_structure = lent,
        };
    }

    /// <summary>
    /// Those whom the player follows, then others. Among them those first whose member doesn't stand in the player's first deck
    /// already: nobody wants to see her twice in a live.
    /// </summary>
    public OtherUserStructure[] Supporters(Player player)
    {
        var cards = player.Tables.Cards;
        var onStage = player.State.Decks.Take(1).SelectMany(static deck => deck.member_data).Select(member => GirlOf(member.unit_id)).ToHashSet();
        var followed = player.State.Follows.Keys.Select(store.Face).Where(static other => other?.support_unit_structure != null).ToArray();
        return [.. followed.Concat(store.Lenders(player.Profile.user_id, Shown)).DistinctBy(static other => other!.user_id)
            .Take(Math.Max(Shown, followed.Length)).Select(static other => other!).Select(player.Meet)
            .OrderBy(static other => other.establishment_date == 0).ThenBy(other => onStage.Contains(GirlOf(other.support_unit_structure!.unit_id)))];

        int? GirlOf(int card) => cards.Search(card)?.GirlId;
    }
}
