/*
 * Checks what drawing cards costs, when it is refused, and what a draw leaves behind. Rich returns
 * a function that gives a player the four gachas, their bonus and rates, and the stock a test asks
 * for. RuleCase applies it for the table of cases and compares the changes as text; the other
 * tests build the player themselves and follow several draws through Draw, whose effects stay in
 * that player's state.
 */
using Larn.Protocol;
using Larn.Protocol.Masters;
using Larn.Protocol.Requests;
using Larn.Server.Players;
using Larn.Server.Tests.Rules;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Server.Tests.Gacha;

public sealed class GachaRulesTests
{
    private const int Premium = 1, Medal = 2, Special = 3, Over = 4;

    /// <summary>
    /// Premium sells a paid draw once a day and Special once in its whole period. Over ends exactly
    /// at the builder's present time, which shows that the end itself is already closed.
    /// </summary>
    private static readonly GachaMaster[] Gachas =
    [
        new()
        {
            Id = Premium, GachaType = EGachaType.Premium, Amount = 25, PaidAmount = 10,
            PaidRestriction = EPaidRestriction.EverydayN, RestrictionValue = 1, EndDate = int.MaxValue, GachaBonusId = 1,
            TicketData =
            [
                new() { ExchangeTicketId = 1, TicketNum = 5, DataType = EDataType.Unit, DataId = 102, DataNum = 1 },
                new() { ExchangeTicketId = 2, TicketNum = 5, DataType = EDataType.Gold, DataNum = 100 },
            ],
        },
        new() { Id = Medal, GachaType = EGachaType.Medal, Amount = 100, EndDate = int.MaxValue },
        new()
        {
            Id = Special, GachaType = EGachaType.Paid10, Amount = 25, PaidAmount = 15,
            PaidRestriction = EPaidRestriction.PeriodN, RestrictionValue = 1, EndDate = int.MaxValue,
        },
        new() { Id = Over, GachaType = EGachaType.Limited, Amount = 25, EndDate = PlayerBuilder.Now },
    ];

    /// <summary>
    /// The second card counted brings 3 tickets and the third 50 gold. The third is also the last,
    /// so the count begins again after it, and its gold is given only once.
    /// </summary>
    private static readonly GachaBonusMaster Bonus = new()
    {
        Id = 1,
        BonusData =
        [
            new() { BonusCount = 2, DataType = EDataType.ExchangeTicket, DataId = 1, DataNum = 3 },
            new() { BonusCount = 3, ReceiveNum = 1, DataType = EDataType.Gold, DataNum = 50 },
        ],
    };

    /// <summary>
    /// Each gacha type gets a row, so none is without rates, and Sr is the only rate set.
    /// </summary>
    private static readonly GachaRateMaster[] Rates =
        [.. Enum.GetValues<EGachaType>().Select(static type => new GachaRateMaster { GachaType = type, Sr = 1 })];

    /// <summary>
    /// A card costs 25: 20 free diamonds go first and the other 5 are paid ones, while 24 free ones
    /// alone don't do. The draw of the day takes paid diamonds only, so 500 free ones are no help.
    /// Special was last drawn nine days ago and is still refused, because its limit holds for the
    /// period and not for the day.
    /// </summary>
    public static TheoryData<RuleCase> Cases => new()
    {
        new("free diamonds go first", Rich(free: 20, paid: 10), new DoGachaRequest(Premium, 1),
            "paid_diamond 10>5, free_diamond 20>0, +Cards[5], LastCardId 5>6, +Gachas, did Draw 1/0"),
        new("a diamond too few", Rich(free: 24), new DoGachaRequest(Premium, 1), "refused ShortOfDiamonds"),
        new("a number that no button has", Rich(free: 500), new DoGachaRequest(Premium, 7), "refused"),
        new("no cards at all", Rich(free: 500), new DoGachaRequest(Premium, 0), "refused"),
        new("fewer than none", Rich(free: 500), new DoGachaRequest(Medal, -1), "refused"),
        new("the draw of the day for free diamonds", Rich(free: 500), new DoGachaRequest(Premium, 1, true), "refused ShortOf"),
        new("the draw of the day again",
            Rich(paid: 500, drawn: (Premium, PlayerBuilder.Now)), new DoGachaRequest(Premium, 1, true), "refused GachaLimit"),
        new("the special one as often as it is open", Rich(paid: 500, drawn: (Special, PlayerBuilder.Now - 9 * JapanTime.DaySeconds)),
            new DoGachaRequest(Special, 10, true), "refused GachaLimit"),
        new("the special one for any diamonds", Rich(free: 500), new DoGachaRequest(Special, 10), "refused"),
        new("a gacha that is over", Rich(free: 500), new DoGachaRequest(Over, 1), "refused GachaClosed"),
        new("a card for tickets that are missing", Rich(), new DoGachaExchangeTicketRequest(Premium, 1), "refused ShortOf"),
        new("something else for tickets", Rich(tickets: 5), new DoGachaExchangeTicketRequest(Premium, 2),
            "-Stock.ExchangeTicket.1, +Presents, LastPresentId 0>1"),
        new("what isn't on offer", Rich(tickets: 5), new DoGachaExchangeTicketRequest(Premium, 9), "refused"),
    };

    [Theory]
    [MemberData(nameof(Cases))]
    public void Rules(RuleCase one) => one.Check();

    [Fact]
    public void CardsWithoutRoomWaitAmongThePresents()
    {
        // The player starts with 5 cards, so a limit of 6 leaves room for one. Only that card gets
        // a user_unit_id; the other two wait as presents. All three are paid for: 500 - 3 * 100 =
        // 200 medals.
        var player = Rich(medals: 500)(new()).With(static state => state.Profile.unit_max_num = 6).Build();
        var drawn = Draw(player, new(Medal, 3));
        Assert.Equal([false, true, true], drawn.unit_data.Select(static card => card.present_flag));
        Assert.Equal([true, false, false], drawn.unit_data.Select(static card => card.unit_structure.user_unit_id > 0));
        Assert.Equal((200, 6, 2), (drawn.medal, player.State.Cards.Count, player.State.Presents.Count));
    }

    /// <summary>The counts go on from draw to draw and begin again after the last bonus; one of them is given in the first round only.</summary>
    [Fact]
    public void DrawsAddUpToTickets()
    {
        var player = Rich(free: 999)(new()).Build();
        Assert.Empty(Draw(player, new(Premium, 1)).bonus_item);
        // The first draw left the count at 1. The ten cards take it through 2, 3, 1, 2, 3, 1, 2,
        // 3, 1, 2: the bonus at 2 comes four times and the one at 3 only the first time.
        Assert.Equal([2, 3, 2, 2, 2], Draw(player, new(Premium, 10)).bonus_item.Select(static bonus => bonus.bonus_count));
        var status = ((GetGachaStatusResponse)RuleCase.Ask(player, new GetGachaStatusRequest())).gacha_data;
        // All four gachas are listed, also the one that is over. Premium has 1 + 10 = 11 cards in
        // total, a count of 2, and 4 * 3 = 12 tickets.
        Assert.Equal((4, 11, 2, 12), (status.Length, status[0].gacha_total_count, status[0].gacha_count, status[0].ticket_num));
    }

    [Fact]
    public void TheDrawOfTheDayComesBackAtMidnight()
    {
        // The last draw was exactly one day ago and the player owns just the 10 paid diamonds it
        // costs.
        var player = Rich(paid: 10, drawn: (Premium, PlayerBuilder.Now - JapanTime.DaySeconds))(new()).Build();
        Assert.Equal(0, Draw(player, new(Premium, 1, true)).paid_diamond);
        // PaidDraws is 1 and not 2: a new day starts the count afresh, and the date moves on with
        // it.
        Assert.Equal((1, PlayerBuilder.Now), (player.State.GachaOf(Premium).PaidDraws, player.State.GachaOf(Premium).PaidDate));
    }

    private static DoGachaResponse Draw(Player player, DoGachaRequest request) => (DoGachaResponse)RuleCase.Ask(player, request);

    /// <summary>
    /// An amount left out is zero. The pair in drawn is a gacha and the time of its last paid draw,
    /// recorded as one card, so that the limits have something to count.
    /// </summary>
    private static Func<PlayerBuilder, PlayerBuilder> Rich(
        int free = 0, int paid = 0, int medals = 0, int tickets = 0, (int Id, int Date)? drawn = null) =>
        player =>
        {
            // The goods rows are given whole, with one added for ExchangeTicket, the kind that the
            // bonus hands out and the exchange takes back.
            player.Where(Gachas).Where(Bonus).Where(Rates)
                .Where([.. TestContent.Rows[typeof(GoodsMaster)].Cast<GoodsMaster>(), new GoodsMaster { DataType = EDataType.ExchangeTicket }])
                .Has(EDataType.FreeDiamond, free).Has(EDataType.PaidDiamond, paid).Has(EDataType.Medal, medals);
            if (tickets > 0) player.Has(EDataType.ExchangeTicket, tickets, 1);
            if (drawn is { } last)
                player.With(state => state.Gachas.Add(new() { GachaId = last.Id, Cards = 1, PaidDraws = 1, PaidDate = last.Date }));
            return player;
        };
}
