using Larn.Protocol.Masters;
using Larn.Protocol.Requests;
using Larn.Server.Lives;
using Larn.Server.Players;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Server.Tests.Rules;

/// <summary>
/// A player as a rule finds them: level 1 with 20 LP, no money, and one card of each of the five members, 1 to 5, who make up the
/// first deck.
/// </summary>
public sealed class PlayerBuilder
{
    public const int Now = 1_785_000_000;

    private readonly Dictionary<Type, IMasterData[]> rows = new(TestContent.Rows);
    private readonly PlayerState state = new();
    private Random chance = new Rolls();

    public PlayerBuilder()
    {
        var profile = state.Profile;
        (profile.user_id, profile.level, profile.unit_max_num, profile.follow_max_num) = (100000001, 1, 100, 2);
        (profile.now_lp, profile.max_lp, profile.lp_recover_date, profile.deck_id) = (20, 20, Now, 1);
        foreach (var id in Enumerable.Range(101, 5)) Card(id);
        state.Decks =
        [
            new()
            {
                deck_id = 1, deck_name = "A", total_hp = 500, total_gp = 1000,
                member_data = [.. state.Cards.Select(static (card, i) => new Protocol.Player.DeckStructure.MemberDataDetail
                {
                    user_unit_id = card.user_unit_id, unit_id = card.unit_id, disp_order = i + 1, member_type = i == 2 ? 1 : 2,
                })],
            },
            new() { deck_id = 2, deck_name = "B" },
        ];
        Build().Cards.Lend(state.Cards[2]);
    }

    public PlayerBuilder With(Action<PlayerState> change)
    {
        change(state);
        return this;
    }

    /// <summary>With the rows of a table that matter here.</summary>
    public PlayerBuilder Where<T>(params T[] masters) where T : IMasterData
    {
        rows[typeof(T)] = Array.ConvertAll(masters, static row => (IMasterData)row);
        return this;
    }

    public PlayerBuilder Rolling(params int[] numbers)
    {
        chance = new Rolls(numbers);
        return this;
    }

    public PlayerBuilder Has(EDataType type, int number, int id = 0) => With(_ => Build().Goods.Take(new(type, id, number)));

    /// <summary>One more card, whose own id is the next.</summary>
    public PlayerBuilder Card(int unitId) => Has(EDataType.Unit, 1, unitId);

    /// <summary>In the one live that there is.</summary>
    public PlayerBuilder InLive(int rate = 10000, params int[] synergies) => With(player => player.OpenLive = new OpenLive(
        new(TestContent.LiveId, TestContent.StageId, 1, 0, rate, null, 0, 0, 0, 0, 0), new StartLiveResponse(0, 0, 0, 0, 0, 0, synergies, []), Lp: 8));

    public Player Build() => new(state, new Tables(rows), Now, chance);
}
