/*
 * Books rewards into the player's data in memory. Both overloads for presents and stock rewards
 * turn their input into parcels, and Add finds the right list or currency for each parcel's type.
 * Cards take a path of their own, which also notes in NewGoodsMemory what is new and saves the
 * memories.
 */
using Larn.Game.Cards;
using Larn.Protocol.Goods;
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
            // AddUnitsToUserData ends by writing the save file, so a present without cards doesn't
            // go there.
            if (present.unit_data.Length > 0) AddUnitsToUserData(present.unit_data);
            foreach (var goods in present.Unpack()) Add(goods);
        }
    }

    /// <summary>For the drops of a live and for goods bought. What went to the present box comes from there.</summary>
    public static void AddReceivedPresentToUserData(StockRewardDetail[] rewards)
    {
        // Rewards flagged for the present box are left out, since they are added when the player
        // receives them there; adding them here too would count them twice.
        foreach (var reward in rewards.Where(reward => !reward.present_flag)) Add(new((EDataType)reward.data_type, reward.data_id, reward.data_num));
    }

    public static void AddUnitsToUserData(CardRewardDetail[] cards)
    {
        var fresh = Memory.Of<NewGoodsMemory>();
        // Cards bound for the present box are skipped, and so are those with the id 0, which could
        // not be told apart as dictionary keys.
        foreach (var card in cards.Where(card => !card.present_flag && card.unit_structure.user_unit_id != 0))
        {
            // A card already owned under this id keeps its object, and the one from the answer is
            // dropped.
            Player.UnitStructure.TryAdd(card.unit_structure.user_unit_id, card.unit_structure);
            if (card.new_flag) fresh.Cards.Add(card.unit_structure.user_unit_id);
            // Focus movies join the player's own without being noted as new, unlike the reward
            // movies and images below.
            Player.FocusMovieIds.AddRange(card.focus_movie_data);
            Player.RewardMovieIds.AddRange(card.reward_movie_data);
            fresh.Movies.AddRange(card.reward_movie_data);
            Player.RewardImageIds.AddRange(card.reward_image_data);
            fresh.Pictures.AddRange(card.reward_image_data);
        }
        // Saves once after the loop, not once a card, as each save rewrites the whole file.
        Memory.Save();
    }

    private static void Add(Parcel goods)
    {
        var (type, id, num) = goods;
        // A type without a case here is passed over silently.
        switch (type)
        {
            // Owned returns the entry in the list itself, so the sum lands there: 3 owned and 2
            // won make 5.
            case EDataType.Item: Owned(Player.ItemStructures, item => item.item_id == id, new() { item_id = id }).num += num; break;
            case EDataType.MixMaterial:
                Owned(Player.MixMaterialStructures, material => material.mix_material_id == id, new() { mix_material_id = id }).num += num;
                break;
            case EDataType.EvoMaterial:
                Owned(Player.EvoMaterialStructure, material => material.evo_material_id == id, new() { evo_material_id = id }).num += num;
                break;
            case EDataType.EventItem: AddEventItem(new() { event_item_id = id, num = num }); break;
            // Going through Value tells the displays and updates the profile in one step.
            case EDataType.Gold: Player.Gold.Value += num; break;
            case EDataType.Medal: Player.Medal.Value += num; break;
            case EDataType.FreeDiamond: Player.FreeDiamond.Value += num; break;
            case EDataType.PaidDiamond: Player.PaidDiamond.Value += num; break;
            case EDataType.CraftPoint: Player.UserGameStructure.craft_point += num; break;
        }
    }

    private static void AddEventItem(EventItemStructure item)
    {
        // A new entry already carries its num, so only an existing one is added to.
        if (Player.BoostData.EventItems.Find(owned => owned.EventItemStructure.event_item_id == item.event_item_id) is { } owned) owned.Add(item.num);
        else Player.BoostData.AddEventItem(new(item));
    }

    /// <summary>
    /// Finds the matching entry or appends the one given, so the result is in the list either way
    /// and may be changed in place.
    /// </summary>
    private static T Owned<T>(List<T> all, Predicate<T> isIt, T none) where T : class
    {
        if (all.Find(isIt) is { } owned) return owned;
        all.Add(none);
        return none;
    }
}
