using Larn.Game.Data;
using Larn.Game.Events;
using Larn.Protocol.Requests;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Title;

/// <summary>Fetches all that belongs to the player, and what the first scene needs of it.</summary>
internal static class PlayerLoading
{
    public static async Task Run()
    {
        Take(await Network.Send(new GetUserAllRequest()));
        await Task.WhenAll(LoadVoice(Player.PushGirlId), LoadEventItems());
    }

    private static void Take(GetUserAllResponse all)
    {
        if (Account.PublicUserId != all.user_game_structure.friend_id)
        {
            Account.PublicUserId = all.user_game_structure.friend_id;
            Account.Save();
        }
        Player.UserGameStructure = all.user_game_structure;
        Player.UnitStructure = all.unit_data.ToDictionary(static unit => unit.user_unit_id);
        Player.SetDecks(all.deck_data);
        Player.EvoMaterialStructure = [.. all.evo_material_data];
        Player.MixMaterialStructures = [.. all.mix_material_data];
        Player.ItemStructures = [.. all.item_data];
        Player.FocusMovieIds = [.. all.focus_movie_data];
        Player.RewardMovieIds = [.. all.reward_movie_data];
        Player.RewardImageIds = [.. all.reward_image_data];
        Memory.Save();
    }

    /// <summary>Of the member who greets the player at home.</summary>
    private static async Task LoadVoice(int girlId)
    {
        if (Tables.ResourceMaster.Search(EResourceType.Voice, girlId) != null) await Voices.Load(girlId);
    }

    private static async Task LoadEventItems()
    {
        if (CurrentEvent.GetNowEventMaster() is { } running)
            Player.BoostData.SetEventItems((await Network.Send(new GetEventItemRequest(running.Id))).event_item_data);
    }
}
