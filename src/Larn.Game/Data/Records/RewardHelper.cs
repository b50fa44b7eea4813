using Larn.Game.Cards;
using Larn.Protocol.Player;
using Larn.Protocol.Requests;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Data.Records;

/// <summary>Adds what an answer says was won to the player's own, so that nobody has to ask the server again.</summary>
public static class RewardHelper
{
    public static void AddReceivedPresentToUserData(ReceivePresentboxResponse.PresentDataDetail[] presents)
    {
        foreach (var present in presents)
        {
            if (present.unit_data.Length > 0) AddUnitsToUserData(present.unit_data);
            foreach (var item in present.item_data) AddItem(item.item_id, item.num);
            foreach (var material in present.mix_material_data) AddMixMaterial(material.mix_material_id, material.num);
            foreach (var material in present.evo_material_data) AddEvoMaterial(material.evo_material_id, material.num);
            foreach (var item in present.event_item_data) AddEventItem(item);
            Player.Gold.Value += present.gold;
            Player.Medal.Value += present.medal;
            Player.FreeDiamond.Value += present.free_diamond;
            Player.PaidDiamond.Value += present.paid_diamond;
            Player.UserGameStructure.craft_point += present.craft_point;
        }
    }

    /// <summary>For the drops of a live and for goods bought. What went to the present box comes from there.</summary>
    public static void AddReceivedPresentToUserData(StockRewardDetail[] rewards)
    {
        foreach (var (type, id, num, _) in rewards.Where(reward => !reward.present_flag))
        {
            switch ((EDataType)type)
            {
                case EDataType.Item: AddItem(id, num); break;
                case EDataType.MixMaterial: AddMixMaterial(id, num); break;
                case EDataType.EvoMaterial: AddEvoMaterial(id, num); break;
                case EDataType.EventItem: AddEventItem(new() { event_item_id = id, num = num }); break;
                case EDataType.Gold: Player.Gold.Value += num; break;
                case EDataType.Medal: Player.Medal.Value += num; break;
                case EDataType.FreeDiamond: Player.FreeDiamond.Value += num; break;
                case EDataType.CraftPoint: Player.UserGameStructure.craft_point += num; break;
            }
        }
    }

    public static void AddUnitsToUserData(CardRewardDetail[] cards)
    {
        var fresh = Memory.Of<NewGoodsMemory>();
        foreach (var card in cards.Where(card => !card.present_flag && card.unit_structure.user_unit_id != 0))
        {
            Player.UnitStructure.TryAdd(card.unit_structure.user_unit_id, card.unit_structure);
            if (card.new_flag) fresh.Cards.Add(card.unit_structure.user_unit_id);
            Player.FocusMovieIds.AddRange(card.focus_movie_data);
            Player.RewardMovieIds.AddRange(card.reward_movie_data);
            fresh.Movies.AddRange(card.reward_movie_data);
            Player.RewardImageIds.AddRange(card.reward_image_data);
            fresh.Pictures.AddRange(card.reward_image_data);
        }
        Memory.Save();
    }

    private static void AddItem(int id, int num) =>
        Owned(Player.ItemStructures, item => item.item_id == id, new() { item_id = id }).num += num;

    private static void AddMixMaterial(int id, int num) =>
        Owned(Player.MixMaterialStructures, material => material.mix_material_id == id, new() { mix_material_id = id }).num += num;

    private static void AddEvoMaterial(int id, int num) =>
        Owned(Player.EvoMaterialStructure, material => material.evo_material_id == id, new() { evo_material_id = id }).num += num;

    private static void AddEventItem(EventItemStructure item)
    {
        if (Player.BoostData.EventItems.Find(owned => owned.EventItemStructure.event_item_id == item.event_item_id) is { } owned) owned.Add(item.num);
        else Player.BoostData.AddEventItem(new(item));
    }

    private static T Owned<T>(List<T> all, Predicate<T> isIt, T none) where T : class
    {
        if (all.Find(isIt) is { } owned) return owned;
        all.Add(none);
        return none;
    }
}
