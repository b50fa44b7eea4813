/*
 * Checks what happens when a player receives presents from the box. The table cases pair a
 * player's setup and a request with the changes expected in that player's state, where empty text
 * means that nothing changes and the present stays. A separate test follows one card from the box
 * listing to its receipt. Both get their presents from Waiting, which numbers them from 1, so
 * Receive(1) takes the first.
 */
using Larn.Protocol.Masters;
using Larn.Protocol.Requests;
using Larn.Server.Goods;
using Larn.Server.Tests.Rules;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Server.Tests.Goods;

public sealed class PresentRulesTests
{
    /// <summary>
    /// Two edges are easy to miss: 600 free diamonds beside 99,500 paid ones make 100,100 and stay
    /// in the box, and a present whose Expire equals the present moment is gone already. Asking for
    /// 2, 2 and 9 pays out 5 medals once and removes only index 1, which is number 2.
    /// </summary>
    public static TheoryData<RuleCase> Cases => new()
    {
        new("money", Waiting((EDataType.Gold, 0, 300)), Receive(1), "gold 0>300, -Presents"),
        new("money that finds no room", Waiting((EDataType.Gold, 0, 1_000_001)), Receive(1), ""),
        new("diamonds that find no room beside paid ones", static player => Waiting((EDataType.FreeDiamond, 0, 600))(player)
            .With(static state => state.Profile.paid_diamond = 99_500), Receive(1), ""),
        new("tickets of an event", Waiting((EDataType.RequestTicket, 6, 4)), Receive(1), "+Stock.RequestTicket, -Presents"),
        new("one asked for twice, one that isn't there", Waiting((EDataType.Medal, 0, 5), (EDataType.Medal, 0, 5)), Receive(2, 2, 9),
            "medal 0>5, -Presents[1]"),
        new("what is gone", static player => Waiting((EDataType.Gold, 0, 300))(player).With(static state =>
            state.Presents[0] = state.Presents[0] with { Expire = PlayerBuilder.Now }), Receive(1), ""),
        new("what none knows", Waiting((EDataType.Item, 77, 1)), Receive(1), ""),
    };

    [Theory]
    [MemberData(nameof(Cases))]
    public void Rules(RuleCase one) => one.Check();

    [Fact]
    public void ACardComesWithItsLevelAndItsFilms()
    {
        var master = new UnitMaster
        {
            Id = 9, GirlId = 1, InitialLevel = 1, MaxLevel = 60, MaxHp = 590,
            FocusMovie = 1, RewardMovie = 2, RewardImage = 3, OtherMovie = 4,
        };
        var player = Waiting((EDataType.Unit, 9, 2))(new()).Where(master)
            .With(static state => state.Presents[0] = state.Presents[0] with { Level = 11, SkillLevel = 3 }).Build();
        var shown = ((GetPresentboxResponse)RuleCase.Ask(player, new GetPresentboxRequest())).present_data[0];
        Assert.Equal("""{"level":11,"skill_level":3}""", shown.ext_param);

        var cards = ((ReceivePresentboxResponse)RuleCase.Ask(player, Receive(1))).present_data[0].unit_data;
        // 590 * (11 - 1) / (60 - 1) = 100, a straight line from level 1 to MaxLevel.
        Assert.Equal((11, 100, 3), (cards[0].unit_structure.level, cards[0].unit_structure.hp, cards[0].unit_structure.skill_level));
        // The present holds two of the same card, so only the first is new, and only it brings the
        // films.
        Assert.Equal([true, false], cards.Select(static card => card.new_flag));
        Assert.Equal(["1 2 3 4", ""], cards.Select(static card => string.Join(' ', (int[])
            [.. card.focus_movie_data, .. card.reward_movie_data, .. card.reward_image_data, .. card.other_movie_data])));
    }

    private static ReceivePresentboxRequest Receive(params long[] ids) => new(ids);

    /// <summary>
    /// Returns a function rather than a builder, so that it can serve directly as a case's setup.
    /// The rows of GoodsMaster are passed on along with the added one for tickets.
    /// </summary>
    private static Func<PlayerBuilder, PlayerBuilder> Waiting(params (EDataType Type, int Id, int Number)[] goods) => player => player
        .Where([.. TestContent.Rows[typeof(GoodsMaster)].Cast<GoodsMaster>(), new GoodsMaster { DataType = EDataType.RequestTicket }])
        .With(state => state.Presents.AddRange(goods.Select(static (one, i) => new Present(i + 1, "", (int)one.Type, one.Id, one.Number, 0))));
}
