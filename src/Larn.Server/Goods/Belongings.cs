using Larn.Protocol.Goods;
using Larn.Protocol.Requests;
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
    public IEnumerable<(int Id, int Number)> Stock(EDataType type) => player.State.Stock.GetValueOrDefault(type)?.Select(static pair => (pair.Key, pair.Value)) ?? [];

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
        if (goods.Number > RoomFor(goods)) return null;
        if (goods.Type != EDataType.Unit)
        {
            Add(goods);
            return PresentGoods.Pack(goods);
        }
        var card = player.Tables.Cards.Search(goods.Id)!;
        return new() { unit_data = [.. Enumerable.Range(0, goods.Number).Select(_ => player.Cards.Add(card, level, skillLevel))] };
    }

    /// <summary>Takes the goods, or leaves them in the present box when there is no room.</summary>
    public StockRewardDetail TakeOrKeep(Parcel goods, string message)
    {
        var isFull = Take(goods) == null;
        if (isFull) Present(goods, message);
        return new((int)goods.Type, goods.Id, goods.Number, isFull);
    }

    /// <summary>Takes as many as there is room for; the rest is lost, as when a live fills the purse.</summary>
    public void TakeWhatFits(Parcel goods) => Add(goods with { Number = Math.Clamp(goods.Number, 0, Math.Max(0, RoomFor(goods))) });

    /// <summary>Leaves the goods in the present box, where every reward waits that the client doesn't count itself.</summary>
    /// <param name="message">The id of the text beside them.</param>
    public void Present(Parcel goods, string message) =>
        player.State.Presents.Add(new Present(++player.State.LastPresentId, message, (int)goods.Type, goods.Id, goods.Number, player.Now));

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

    private int RoomFor(Parcel goods)
    {
        var limit = player.Tables.Describe(goods.Type, goods.Id).Limit;
        return GoodsCatalogue.PlaceOf(goods.Type) switch
        {
            GoodsPlace.CardBox => Math.Min(limit, player.Cards.Room),
            GoodsPlace.Collection => limit,
            _ when goods.Type is EDataType.FreeDiamond or EDataType.PaidDiamond => limit - wallet[EDataType.FreeDiamond] - wallet[EDataType.PaidDiamond],
            _ => limit - Count(goods.Type, goods.Id),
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
            default:
                if (!player.State.Stock.TryGetValue(type, out var stock)) player.State.Stock[type] = stock = [];
                stock[id] = stock.GetValueOrDefault(id) + number;
                if (stock[id] == 0) stock.Remove(id);
                break;
        }
    }
}
