/*
 * Fulfils one developer's wish per request, from a plain gift to a full box or a standing in every
 * current event. Debug picks the wish, its local functions change the player directly, and most of
 * them collect what was received in gains. The response is put together at the end from those
 * gains and the profile as it then stands.
 */
using Larn.Protocol;
using Larn.Protocol.Gacha;
using Larn.Protocol.Goods;
using Larn.Protocol.Masters;
using Larn.Protocol.Requests;
using Larn.Server.Events;
using Larn.Server.Missions;
using Larn.Server.Transport;
using static Larn.Protocol.Definitions.LarnDefines;
using static Larn.Protocol.Requests.ReceivePresentboxResponse;

namespace Larn.Server.Players;

/// <summary>Gives developers what they need to try something out; a server has it only when it is started so.</summary>
public sealed class DebugRules(EventRanking ranking)
{
    private const int Handful = 10, Plenty = 100000, ManyCards = 2000, ManyPresents = 500;

    /// <summary>So many of each thing of a kind.</summary>
    private static readonly Dictionary<EDebug, (EDataType Type, int Number)> Gifts = new()
    {
        [EDebug.Diamond100] = (EDataType.FreeDiamond, 100),
        [EDebug.Diamond1000] = (EDataType.FreeDiamond, 1000),
        [EDebug.PaidDiamond100] = (EDataType.PaidDiamond, 100),
        [EDebug.PaidDiamond1000] = (EDataType.PaidDiamond, 1000),
        [EDebug.Gold100000] = (EDataType.Gold, 100000),
        [EDebug.Medal100000] = (EDataType.Medal, 100000),
        [EDebug.CraftPoint10000] = (EDataType.CraftPoint, 10000),
        [EDebug.AllUnit] = (EDataType.Unit, 1),
        [EDebug.AllItem] = (EDataType.Item, Handful),
        [EDebug.AllMixMaterial] = (EDataType.MixMaterial, Handful),
        [EDebug.AllEvoMaterial] = (EDataType.EvoMaterial, Handful),
        [EDebug.AllExceedMaterial] = (EDataType.ExceedMaterial, Handful),
        [EDebug.Token1000] = (EDataType.EventMedal, 1000),
        [EDebug.GachaExchangeTicket100] = (EDataType.ExchangeTicket, 100),
        [EDebug.EventItemAll100] = (EDataType.EventItem, 100),
        [EDebug.RequestTicket10000] = (EDataType.RequestTicket, 10000),
    };

    public DebugResponse Debug(DebugRequest request, Player player)
    {
        var (profile, tables, unlocked) = (player.Profile, player.Tables, Array.Empty<StageUnlockDetail>());
        // Take may give null, which is dropped before the response is built.
        var gains = new List<PresentDataDetail?>();
        switch ((EDebug)request.type)
        {
            // Tried first, so a wish listed in Gifts needs no case of its own; the others fall to
            // the cases below, and an unknown number ends in the error.
            case var wish when Gifts.TryGetValue(wish, out var gift): Give(gift.Type, gift.Number); break;
            case EDebug.Everything:
                // The number holds for each id of a type. Cards are given once each, as Plenty
                // would mean that many copies of each.
                foreach (var type in Enum.GetValues<EDataType>()) Give(type, type == EDataType.Unit ? 1 : Plenty);
                GiveCoins(Plenty);
                break;
            case EDebug.EventItems1000: GiveCoins(1000); break;
            case EDebug.EventStanding: TakePart(); break;
            case EDebug.FullBox: FillBox(); break;
            case EDebug.FullPresentBox: FillPresentBox(); break;
            case EDebug.LpMax: SetLp(profile.max_lp); break;
            case EDebug.Lp0: SetLp(0); break;
            case EDebug.ReleaseAllLive: unlocked = MainMissions.ClearAll(player); break;
            default: throw new GameError("NotYet");
        }
        var all = gains.OfType<PresentDataDetail>().ToArray();
        // The profile is read only now, so the balances include what was just given. Event coins,
        // and what TakePart gives, do not appear in the lists.
        return new(
            profile.free_diamond, profile.gold, profile.medal,
            [.. all.SelectMany(static gain => gain.unit_data).Select(static card => new DebugResponse.UnitDataDetail(card.unit_structure, card.new_flag))],
            [.. all.SelectMany(static gain => gain.item_data)],
            [.. all.SelectMany(static gain => gain.mix_material_data)],
            [.. all.SelectMany(static gain => gain.evo_material_data)],
            profile.now_lp, profile.lp_recover_date, profile.craft_point, unlocked, profile.paid_diamond,
            [.. all.SelectMany(static gain => gain.exchange_ticket_data)],
            [.. all.SelectMany(static gain => gain.event_item_data)],
            [.. all.SelectMany(static gain => gain.request_ticket_data)]);

        // As many as there is room for.
        void Give(EDataType type, int number)
        {
            // Cut to the room that is left: with 100000 wished and room for 300, 300 are taken.
            foreach (var id in IdsOf(type))
            {
                var goods = new Parcel(type, id, number);
                gains.Add(player.Goods.Take(goods with { DataNum = Math.Min(number, player.Goods.RoomFor(goods)) }));
            }
        }

        // Request tickets are kept per event and so use the ids of the event medals. Event items
        // that are over are left out.
        IEnumerable<int> IdsOf(EDataType type) => type switch
        {
            EDataType.RequestTicket => tables.IdsOf(EDataType.EventMedal),
            EDataType.ExchangeTicket => [GachaTerms.TicketId],
            EDataType.EventItem => tables.IdsOf(type).Where(id => !UnusedBoosts.IsOver(id, player)),
            _ => tables.IdsOf(type),
        };

        void GiveCoins(int number)
        {
            foreach (var running in tables.Of<EventMaster>().Masters.Where(row => row.IsShown(player.Now)))
            {
                // The array belongs to the event's record, so adding in place is enough to change
                // the player's state.
                var coins = player.State.EventOf(running.Id).Coins;
                for (var i = 0; i < coins.Length; i++) coins[i] += number;
            }
        }

        // As after some days of playing, also in an event that has just ended.
        void TakePart()
        {
            foreach (var one in tables.Of<EventMaster>().Masters)
            {
                // Skips events that have not begun and those whose time for prizes has passed;
                // both limits themselves still count as inside.
                if (player.Now < one.StartDate || one.PrizesEnd(tables.Of<DefineMaster>()) < player.Now) continue;
                // Points and coins are set, not added, so repeating the wish gives the same
                // standing, whereas the tickets and medals below are added again as far as they
                // fit.
                var record = player.State.EventOf(one.Id);
                (record.Points, record.Coins) = (12480, [342, 1205, 87]);
                // A girl already chosen is kept; only 0, which stands for no choice, is replaced
                // by the first.
                if (one.EventType == EEventType.RealToken && record.GirlId == 0) record.GirlId = tables.Girls.Masters[0].Id;
                foreach (var (type, number) in ((EDataType, int)[])[(EDataType.EventMedal, 1280), (EDataType.RequestTicket, 36), (EDataType.EntryTicket, 5)])
                    player.Goods.TakeWhatFits(new(type, one.Id, number));
                // Comes after the points are set, so that the ranking is handed the player with
                // the new standing.
                ranking.Count(player, one.Id);
            }
        }

        // Each card several times, grown to different levels.
        void FillBox()
        {
            // Only ever raises the limit; a larger box stays as large as it is. The loop below
            // then fills whatever room there is.
            profile.unit_max_num = Math.Max(profile.unit_max_num, ManyCards);
            var cards = new List<CardRewardDetail>();
            for (var i = 0; player.Cards.Room > 0; i++)
            {
                // Goes through the cards in turn, and each further round shifts the level by 11.
                // With 200 cards and a highest level of 40, card 5 gets level 5 at i = 5, and at i
                // = 205 it gets (205 + 11) % 41 = 11. The remainder keeps levels from 0 to the
                // card's highest.
                var card = tables.Cards.Masters[i % tables.Cards.Count];
                cards.Add(player.Cards.Add(card, level: (i + i / tables.Cards.Count * 11) % (card.MaxLevel + 1)));
            }
            gains.Add(new() { unit_data = [.. cards] });
        }

        // One of everything, over and over; every third is gone after some days.
        void FillPresentBox()
        {
            // One parcel for each id of each type; the loop starts over when they run out before
            // the box is full.
            Parcel[] things = [.. from type in Enum.GetValues<EDataType>() from id in IdsOf(type) select new Parcel(type, id, 1)];
            for (var i = 0; i < ManyPresents; i++)
            {
                player.Goods.Present(things[i % things.Length], "MissionReward");
                // Changes the present just added, which must therefore be the last in the list.
                // The time grows with i: one hour for the first, four for i = 3 and 499 for i =
                // 498, almost 21 days.
                if (i % 3 == 0) player.State.Presents[^1] = player.State.Presents[^1] with { Expire = player.Now + (i + 1) * JapanTime.HourSeconds };
            }
        }

        // The recovery date moves along with the value, so that no time from before is counted
        // towards the new one.
        void SetLp(int lp) => (profile.now_lp, profile.lp_recover_date) = (lp, player.Now);
    }
}
