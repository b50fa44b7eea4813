using Larn.Protocol.Goods;
using Larn.Protocol.Masters;
using Larn.Protocol.Requests;
using R3;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Data.Records;

/// <summary>
/// All that the player has, whatever it is: what answers say was won, paid or left is counted here alone, so that nobody has to ask
/// the server again.
/// </summary>
public sealed class Belongings(PlayerData player)
{
    private readonly Dictionary<EDataType, SortedDictionary<int, int>> stock = [];

    /// <summary>Free and paid.</summary>
    public int Diamonds => player.FreeDiamond.Value + player.PaidDiamond.Value;

    /// <summary>1 for a title, film or picture that the player has.</summary>
    public int Count(EDataType type, int id = 0) =>
        PurseOf(type) is { } purse ? purse.Value : stock.GetValueOrDefault(type)?.GetValueOrDefault(id) ?? 0;

    /// <summary>Everything of a kind that is counted by id, in their order.</summary>
    public IEnumerable<Parcel> List(EDataType type) =>
        stock.GetValueOrDefault(type)?.Select(owned => new Parcel(type, owned.Key, owned.Value)) ?? [];

    /// <summary>Takes over how many an answer says are left.</summary>
    public void Set(Parcel goods)
    {
        var (type, id, number) = goods;
        switch (GoodsCatalogue.PlaceOf(type))
        {
            case GoodsPlace.Wallet:
                PurseOf(type)!.Value = number;
                return;
            case GoodsPlace.CardBox:
                throw new ArgumentException("Cards come with all that belongs to them.");
            case GoodsPlace.Collection:
                number = Math.Min(number, 1);
                break;
        }
        if (!stock.TryGetValue(type, out var owned)) stock[type] = owned = [];
        if (number > 0) owned[id] = number;
        else owned.Remove(id);
    }

    /// <summary>Takes over all but money and cards.</summary>
    public void Reset(GetUserAllResponse all)
    {
        stock.Clear();
        foreach (var item in all.item_data) Set(new Parcel(EDataType.Item, item.item_id, item.num));
        foreach (var material in all.mix_material_data) Set(new Parcel(EDataType.MixMaterial, material.mix_material_id, material.num));
        foreach (var material in all.evo_material_data) Set(new Parcel(EDataType.EvoMaterial, material.evo_material_id, material.num));
        foreach (var id in all.focus_movie_data) Set(new Parcel(EDataType.FocusMovie, id, 1));
        foreach (var id in all.reward_movie_data) Set(new Parcel(EDataType.RewardMovie, id, 1));
        foreach (var id in all.reward_image_data) Set(new Parcel(EDataType.RewardImage, id, 1));
        foreach (var goods in all.goods_data) Set(goods);
    }

    public void Pay(EDataType type, int number, int id = 0) => Set(new Parcel(type, id, Count(type, id) - number));

    public void Add(Parcel goods)
    {
        MarkNew(goods);
        Set(goods with { DataNum = Count(goods.DataType, goods.DataId) + goods.DataNum });
    }

    public void Add(IEnumerable<ReceivePresentboxResponse.PresentDataDetail> presents)
    {
        foreach (var present in presents)
        {
            Add(present.unit_data);
            foreach (var goods in present.Unpack()) Add(goods);
        }
        Memory.Save();
    }

    /// <summary>What went to the present box comes from there.</summary>
    public void Add(IEnumerable<StockRewardDetail> rewards)
    {
        foreach (var reward in rewards.Where(static reward => !reward.present_flag))
            Add(new Parcel((EDataType)reward.data_type, reward.data_id, reward.data_num));
        Memory.Save();
    }

    /// <summary>What a live earned for an event.</summary>
    public void Add(FinishLiveResponse.EventDataDetail gain, int eventId)
    {
        foreach (var tokens in gain.get_event_token) Add(new Parcel(EDataType.EventMedal, eventId, tokens.total_event_token));
        foreach (var tickets in gain.get_event_request_ticket) Add(new Parcel(EDataType.RequestTicket, eventId, tickets.total_request_ticket));
    }

    /// <summary>Cards with their films and pictures.</summary>
    public void Add(IEnumerable<CardRewardDetail> cards)
    {
        foreach (var card in cards.Where(static card => !card.present_flag && card.unit_structure.user_unit_id != 0))
        {
            var (id, news) = (card.unit_structure.user_unit_id, Memory.Of<NewGoodsMemory>());
            player.UnitStructure.TryAdd(id, card.unit_structure);
            if (card.new_flag) news.Cards.Add(id);
            news.LatestCard = Math.Max(news.LatestCard, id);
            foreach (var film in card.focus_movie_data) Add(new Parcel(EDataType.FocusMovie, film, 1));
            foreach (var film in card.reward_movie_data) Add(new Parcel(EDataType.RewardMovie, film, 1));
            foreach (var photo in card.reward_image_data) Add(new Parcel(EDataType.RewardImage, photo, 1));
        }
        Memory.Save();
    }

    /// <summary>The films and the picture that belong to a card which one of the player's has become.</summary>
    public void AddRewardsOf(UnitMaster card)
    {
        Parcel[] rewards = [new(EDataType.FocusMovie, card.FocusMovie, 1), new(EDataType.RewardMovie, card.RewardMovie, 1), new(EDataType.RewardImage, card.RewardImage, 1)];
        foreach (var reward in rewards.Where(static reward => reward.DataId != 0)) Add(reward);
        Memory.Save();
    }

    public void Clear() => stock.Clear();

    private void MarkNew(Parcel goods)
    {
        if (Count(goods.DataType, goods.DataId) > 0) return;
        var news = Memory.Of<NewGoodsMemory>();
        if (goods.DataType == EDataType.RewardMovie) news.Movies.Add(goods.DataId);
        if (goods.DataType == EDataType.RewardImage) news.Pictures.Add(goods.DataId);
    }

    private ReactiveProperty<int>? PurseOf(EDataType type) => type switch
    {
        EDataType.Gold => player.Gold,
        EDataType.Medal => player.Medal,
        EDataType.PaidDiamond => player.PaidDiamond,
        EDataType.FreeDiamond => player.FreeDiamond,
        EDataType.CraftPoint => player.CraftPoint,
        _ => null,
    };
}
