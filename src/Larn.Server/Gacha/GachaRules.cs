/*
 * Sells cards from a gacha and hands out the bonuses that come with the number of cards drawn.
 * DoGacha finds an open gacha, checks the terms, takes the payment, draws, and only then gives
 * bonuses; DoGachaExchangeTicket instead buys one fixed offer with tickets. The player's
 * GachaRecord is shared by these steps: Pay keeps the paid draws in it and GiveBonus the total of
 * cards. Goods move through player.Goods, which puts in the present box the cards that find no
 * room.
 */
using Larn.Protocol;
using Larn.Protocol.Gacha;
using Larn.Protocol.Goods;
using Larn.Protocol.Masters;
using Larn.Protocol.Requests;
using Larn.Server.Missions;
using Larn.Server.Players;
using Larn.Server.Transport;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Server.Gacha;

/// <summary>New cards for diamonds, medals and tickets.</summary>
public sealed class GachaRules
{
    private const string Message = "FromGacha";

    public GetGachaStatusResponse GetGachaStatus(GetGachaStatusRequest request, Player player)
    {
        var tickets = player.Goods.Count(EDataType.ExchangeTicket, GachaTerms.TicketId);
        return new([.. player.Tables.Of<GachaMaster>().Masters.Select(gacha =>
        {
            var record = player.State.GachaOf(gacha.Id);
            var round = BonusOf(player, gacha).RoundOf();
            // The third value is the progress within the current bonus round: 23 cards with a
            // round of 10 give 3. A gacha without a round gives 0, which also avoids dividing by
            // zero.
            return new GetGachaStatusResponse.GachaDataDetail(
                gacha.Id, record.Cards, round > 0 ? record.Cards % round : 0, tickets, record.PaidDraws, record.PaidDate);
        })]);
    }

    public GetPaidRestrictionResponse GetPaidRestriction(GetPaidRestrictionRequest request, Player player) =>
        new([.. player.State.Gachas.Where(static record => record.PaidDraws > 0)
            .Select(static record => new GetPaidRestrictionResponse.GachaDataDetail(record.GachaId, record.PaidDraws, record.PaidDate))]);

    public DoGachaResponse DoGacha(DoGachaRequest request, Player player)
    {
        var gacha = Find(request.gacha_id, player);
        var record = player.State.GachaOf(gacha.Id);
        if (!gacha.Allows(request.number, request.paid)) throw new GameError();
        // Payment comes before anything is stored or drawn, so a player who is short gets the
        // error and no cards.
        Pay(gacha, request, record, player);
        // Zero cards marks a record that isn't in the player's list yet. This must stay ahead of
        // GiveBonus, which raises Cards; after it the test would fail and the record would not be
        // kept.
        if (record.Cards == 0) player.State.Gachas.Add(record);
        var cards = new GachaOdds(gacha, player.Tables).Draw(request.number, player.Chance);
        player.Deeds.Count(Deed.Draw, (int)gacha.GachaType, times: request.number);
        CardRewardDetail[] drawn = [.. cards.Select(card => player.Goods.TakeOrKeepCard(card, Message))];
        var bonus = GiveBonus(gacha, record, request.number, player);
        var profile = player.Profile;
        return new(profile.paid_diamond, profile.free_diamond, profile.medal, drawn, bonus, record.Cards);
    }

    public DoGachaExchangeTicketResponse DoGachaExchangeTicket(DoGachaExchangeTicketRequest request, Player player)
    {
        var offer = Array.Find(Find(request.gacha_id, player).TicketData, offer => offer.ExchangeTicketId == request.exchange_ticket_id)
            ?? throw new GameError();
        player.Goods.Pay(EDataType.ExchangeTicket, offer.TicketNum, GachaTerms.TicketId);
        CardRewardDetail[] cards = [];
        // Goods other than cards go straight to the present box. Cards are handed over one by one,
        // each checking for room: an offer of 3 with room for 1 puts one in the card box and two
        // among the presents.
        if (offer.DataType != EDataType.Unit) player.Goods.Present(new(offer.DataType, offer.DataId, offer.DataNum), Message);
        else
        {
            var card = player.Tables.Cards.Search(offer.DataId)!;
            cards = [.. Enumerable.Range(0, offer.DataNum).Select(_ => player.Goods.TakeOrKeepCard(card, Message))];
        }
        return new(player.Goods.Count(EDataType.ExchangeTicket, GachaTerms.TicketId), cards);
    }

    /// <summary>
    /// An unknown id and a gacha outside its time give the same error.
    /// </summary>
    private static GachaMaster Find(int id, Player player) =>
        player.Tables.Of<GachaMaster>().Search(id) is { } gacha && gacha.IsOpen(player.Now) ? gacha : throw new GameError("GachaClosed");

    /// <summary>
    /// Throws before changing the record when the player can't pay. Only paid draws are counted in
    /// it.
    /// </summary>
    private static void Pay(GachaMaster gacha, DoGachaRequest request, GachaRecord record, Player player)
    {
        if (!request.paid)
        {
            var price = gacha.Amount * request.number;
            if (gacha.GachaType == EGachaType.Medal) player.Goods.Pay(EDataType.Medal, price);
            else player.Goods.PayDiamonds(price);
            return;
        }
        // The limit counts calls, not cards: a paid draw of ten cards costs ten times PaidAmount
        // but uses up one draw.
        if (gacha.PaidDrawsLeft(record.PaidDraws, record.PaidDate, player.Now) < 1) throw new GameError("GachaLimit");
        player.Goods.Pay(EDataType.PaidDiamond, gacha.PaidAmount * request.number);
        // Only the EverydayN restriction starts again, by the Japanese day: 3 draws made yesterday
        // become 1, while 3 made today become 4. Under other restrictions the count keeps growing.
        var isNewDay = gacha.PaidRestriction == EPaidRestriction.EverydayN && JapanTime.DayOf(record.PaidDate) != player.Today;
        (record.PaidDraws, record.PaidDate) = (isNewDay ? 1 : record.PaidDraws + 1, player.Now);
    }

    /// <summary>Tickets are at hand at once; all else waits among the presents.</summary>
    private static DoGachaResponse.BonusItemDetail[] GiveBonus(GachaMaster gacha, GachaRecord record, int number, Player player)
    {
        var bonus = BonusOf(player, gacha);
        // Looks up every card count passed by this draw, so none is skipped: with 8 cards before
        // and 10 drawn, these are 9 to 18. The range starts from the old total, so Cards is raised
        // afterwards.
        var reached = Enumerable.Range(record.Cards + 1, number).SelectMany(bonus.At).ToArray();
        record.Cards += number;
        foreach (var one in reached)
        {
            var goods = new Parcel(one.DataType, one.DataId, one.DataNum);
            if (one.DataType == EDataType.ExchangeTicket) player.Goods.TakeOrKeep(goods, Message);
            else player.Goods.Present(goods, Message);
        }
        return Array.ConvertAll(
            reached, static one => new DoGachaResponse.BonusItemDetail(one.BonusCount, (int)one.DataType, one.DataId, one.DataNum));
    }

    /// <summary>
    /// A gacha whose bonus id isn't in the table gets an empty master, so callers need no null
    /// check.
    /// </summary>
    private static GachaBonusMaster BonusOf(Player player, GachaMaster gacha) =>
        player.Tables.Of<GachaBonusMaster>().Search(gacha.GachaBonusId) ?? new();
}
