using Larn.Protocol.Cards;
using Larn.Protocol.Goods;
using Larn.Protocol.Masters;
using Larn.Protocol.Requests;
using Larn.Server.Missions;
using Larn.Server.Players;
using Larn.Server.Transport;
using static Larn.Protocol.Definitions.LarnDefines;
using static Larn.Protocol.Requests.ReceivePresentboxResponse;

namespace Larn.Server.Goods;

/// <summary>All that the player has, whatever it is and wherever it is kept. Everything is given and paid here.</summary>
public sealed class Belongings(Player player)
{
    private readonly Wallet wallet = new(player.Profile);

    public int Count(EDataType type, int id = 0) => GoodsCatalogue.PlaceOf(type) switch
    {
        GoodsPlace.Wallet => wallet[type],
        GoodsPlace.Stock => player.State.Stock.GetValueOrDefault(type)?.GetValueOrDefault(id) ?? 0,
        GoodsPlace.Collection => Collection(type).Contains(id) ? 1 : 0,
        _ => 0,
    };

    /// <summary>Everything of a kind that is counted by id.</summary>
    public T[] List<T>(EDataType type, Func<int, int, T> make) =>
        [.. player.State.Stock.GetValueOrDefault(type)?.Select(pair => make(pair.Key, pair.Value)) ?? []];

    /// <summary>Everything but money and cards.</summary>
    public IEnumerable<Parcel> All =>
    [
        .. from kind in player.State.Stock from owned in kind.Value select new Parcel(kind.Key, owned.Key, owned.Value),
        .. from kind in player.State.Collections from id in kind.Value select new Parcel(kind.Key, id, 1),
    ];

    /// <summary>The ids of a kind that is owned or not.</summary>
    public IReadOnlyCollection<int> Collection(EDataType type) => player.State.Collections.GetValueOrDefault(type) ?? [];

    /// <summary>False when the player had it already.</summary>
    public bool Collect(EDataType type, int id)
    {
        if (!player.State.Collections.TryGetValue(type, out var owned)) player.State.Collections[type] = owned = [];
        return owned.Add(id);
    }

    /// <summary>Makes the goods the player's own and tells what came; null, with nothing changed, when there is no room for all of them.</summary>
    public PresentDataDetail? Take(Parcel goods, int level = 0, int skillLevel = 0)
    {
        if (goods.DataNum > RoomFor(goods)) return null;
        if (goods.DataType != EDataType.Unit)
        {
            Add(goods);
            return PresentGoods.Pack(goods);
        }
        var card = player.Tables.Cards.Search(goods.DataId)!;
        return new() { unit_data = [.. Enumerable.Range(0, goods.DataNum).Select(_ => player.Cards.Add(card, level, skillLevel))] };
    }

    /// <summary>
    /// Takes the goods, or leaves them in the present box when there is no room. Cards always wait there, as what this answers has
    /// no place for all that belongs to them.
    /// </summary>
    public StockRewardDetail TakeOrKeep(Parcel goods, string message)
    {
        var isKept = goods.DataType == EDataType.Unit || Take(goods) == null;
        if (isKept) Present(goods, message);
        return new((int)goods.DataType, goods.DataId, goods.DataNum, isKept);
    }

    /// <summary>The same for a card, of which the player sees more than a name: one in the present box has no id of its own yet.</summary>
    public CardRewardDetail TakeOrKeepCard(UnitMaster card, string message)
    {
        if (player.Cards.Room > 0) return player.Cards.Add(card);
        var isNew = !player.State.Dictionary.Contains(card.Id)
            && !player.State.Presents.Exists(present => present.DataType == (int)EDataType.Unit && present.DataId == card.Id);
        Present(new(EDataType.Unit, card.Id, 1), message);
        return new(card.Make(player.Tables), isNew, true, [], [], [], []);
    }

    /// <summary>Takes as many as there is room for; the rest is lost, as when a live fills the purse.</summary>
    public void TakeWhatFits(Parcel goods) => Add(goods with { DataNum = Math.Clamp(goods.DataNum, 0, Math.Max(0, RoomFor(goods))) });

    /// <summary>Leaves the goods in the present box, where every reward waits that the client doesn't count itself.</summary>
    /// <param name="message">The id of the text beside them.</param>
    /// <param name="about">What that text names.</param>
    public void Present(Parcel goods, string message, string about = "") => player.State.Presents.Add(
        new Present(++player.State.LastPresentId, message, (int)goods.DataType, goods.DataId, goods.DataNum, player.Now) { About = about });

    /// <summary>Leaves rewards in the present box and tells what they are.</summary>
    public RewardDataDetail[] PresentAll(IEnumerable<Parcel> rewards, string message)
    {
        Parcel[] all = [.. rewards];
        foreach (var goods in all) Present(goods, message);
        return [.. all];
    }

    public void Pay(EDataType type, int number, int id = 0)
    {
        if (number < 0) throw new ArgumentOutOfRangeException(nameof(number));
        if (Count(type, id) < number) throw new GameError("ShortOf") { Value = player.Tables.Describe(type, id).Name };
        Add(new(type, id, -number));
    }

    /// <summary>Free diamonds go first.</summary>
    public void PayDiamonds(int number)
    {
        var free = Math.Min(number, wallet[EDataType.FreeDiamond]);
        if (free + wallet[EDataType.PaidDiamond] < number) throw new GameError("ShortOfDiamonds", ErrorCode.ShortageDia);
        Pay(EDataType.FreeDiamond, free);
        Pay(EDataType.PaidDiamond, number - free);
    }

    /// <summary>How many more of these the player could hold.</summary>
    public int RoomFor(Parcel goods)
    {
        var limit = player.Tables.Describe(goods.DataType, goods.DataId).Limit;
        return GoodsCatalogue.PlaceOf(goods.DataType) switch
        {
            GoodsPlace.CardBox => Math.Min(limit, player.Cards.Room),
            GoodsPlace.Collection => limit,
            _ when goods.DataType is EDataType.FreeDiamond or EDataType.PaidDiamond =>
                limit - wallet[EDataType.FreeDiamond] - wallet[EDataType.PaidDiamond],
            _ => limit - Count(goods.DataType, goods.DataId),
        };
    }

    private void Add(Parcel goods)
    {
        var (type, id, number) = goods;
        switch (GoodsCatalogue.PlaceOf(type))
        {
            case GoodsPlace.Wallet:
                wallet[type] += number;
                break;
            case GoodsPlace.Collection:
                Collect(type, id);
                break;
            case GoodsPlace.CardBox:
                throw new ArgumentException("Cards are added one by one.");
            default:
                if (type == EDataType.Item) player.Deeds.Count(Deed.GetItem, id, times: number);
                if (!player.State.Stock.TryGetValue(type, out var stock)) player.State.Stock[type] = stock = [];
                stock[id] = stock.GetValueOrDefault(id) + number;
                if (stock[id] == 0) stock.Remove(id);
                break;
        }
    }
}
