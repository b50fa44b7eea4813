/*
 * Books rewards from server answers into the one UserData that LarnPlayData holds. Both overloads
 * of AddReceivedPresentToUserData, one for each shape of answer, raise currencies directly and
 * pass stackable goods to the same small Add methods, which find the owned entry or create it.
 * Cards go through AddUnitsToUserData, which also marks new things and is the only step here that
 * saves. Amounts are added to what is there, so an answer must be applied just once; a second pass
 * would count it twice.
 */
using Larn.Protocol.Player;
using Larn.Protocol.Requests;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Data.Player;

/// <summary>Adds what an answer says was won to the player's own, so that nobody has to ask the server again.</summary>
public static class RewardHelper
{
    private static UserData User => LarnPlayData.Instance.UserData;

    public static void AddReceivedPresentToUserData(ReceivePresentboxResponse.PresentDataDetail[] presents)
    {
        foreach (var present in presents)
        {
            // AddUnitsToUserData saves even when it gets no cards, so an empty array is skipped to
            // spare that.
            if (present.unit_data.Length > 0) AddUnitsToUserData(present.unit_data);
            foreach (var item in present.item_data) AddItem(item.item_id, item.num);
            foreach (var material in present.mix_material_data) AddMixMaterial(material.mix_material_id, material.num);
            foreach (var material in present.evo_material_data) AddEvoMaterial(material.evo_material_id, material.num);
            foreach (var item in present.event_item_data) AddEventItem(item);
            User.Gold.Value += present.gold;
            User.Medal.Value += present.medal;
            User.FreeDiamond.Value += present.free_diamond;
            User.PaidDiamond.Value += present.paid_diamond;
            User.UserGameStructure.craft_point += present.craft_point;
        }
    }

    /// <summary>For the drops of a live and for goods bought. What went to the present box comes from there.</summary>
    public static void AddReceivedPresentToUserData(StockRewardDetail[] rewards)
    {
        foreach (var (type, id, num, _) in rewards.Where(reward => !reward.present_flag))
        {
            // A type without a case here changes nothing.
            switch ((EDataType)type)
            {
                case EDataType.Item: AddItem(id, num); break;
                case EDataType.MixMaterial: AddMixMaterial(id, num); break;
                case EDataType.EvoMaterial: AddEvoMaterial(id, num); break;
                case EDataType.EventItem: AddEventItem(new() { event_item_id = id, num = num }); break;
                case EDataType.Gold: User.Gold.Value += num; break;
                case EDataType.Medal: User.Medal.Value += num; break;
                case EDataType.FreeDiamond: User.FreeDiamond.Value += num; break;
                case EDataType.CraftPoint: User.UserGameStructure.craft_point += num; break;
            }
        }
    }

    public static void AddUnitsToUserData(CardRewardDetail[] cards)
    {
        var saving = User.SavingUserData;
        // A card with user_unit_id 0 is skipped whole, so its movies and images are not added
        // either.
        foreach (var card in cards.Where(card => !card.present_flag && card.unit_structure.user_unit_id != 0))
        {
            // An entry already held under this id stays as it is, while the movie and image ids
            // below are added all the same.
            User.UnitStructure.TryAdd(card.unit_structure.user_unit_id, card.unit_structure);
            if (card.new_flag) saving.NewUnitIds.Add(card.unit_structure.user_unit_id);
            User.FocusMovieIds.AddRange(card.focus_movie_data);
            User.RewardMovieIds.AddRange(card.reward_movie_data);
            saving.NewRewardMovieIds.AddRange(card.reward_movie_data);
            User.RewardImgaeIds.AddRange(card.reward_image_data);
            saving.NewRewardImageIds.AddRange(card.reward_image_data);
        }
        // Stands after the loop so that one save covers all the cards.
        LarnSaveData.SaveOptionalData();
    }

    /// <summary>
    /// With 3 owned, adding 2 raises that entry to 5; with none owned, a new entry starts at 0 and
    /// ends at 2.
    /// </summary>
    private static void AddItem(int id, int num) =>
        Owned(User.ItemStructures, item => item.item_id == id, new() { item_id = id }).num += num;

    private static void AddMixMaterial(int id, int num) =>
        Owned(User.MixMaterialStructures, material => material.mix_material_id == id, new() { mix_material_id = id }).num += num;

    private static void AddEvoMaterial(int id, int num) =>
        Owned(User.EvoMaterialStructure, material => material.evo_material_id == id, new() { evo_material_id = id }).num += num;

    private static void AddEventItem(EventItemStructure item)
    {
        if (User.BoostData.EventItems.Find(owned => owned.EventItemStructure.event_item_id == item.event_item_id) is { } owned) owned.Add(item.num);
        else User.BoostData.AddEventItem(new(item));
    }

    /// <summary>
    /// Returns the object that sits in the list, not a copy, so the caller's += changes the
    /// player's stock; this is why T must be a class. The none entry must already carry its id, and
    /// joins the list only when nothing matches.
    /// </summary>
    private static T Owned<T>(List<T> all, Predicate<T> isIt, T none) where T : class
    {
        if (all.Find(isIt) is { } owned) return owned;
        all.Add(none);
        return none;
    }
}
