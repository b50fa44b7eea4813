using Larn.Game.Data;
using Larn.Protocol.Requests;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Title;

/// <summary>Fetches all that belongs to the player, and what the first scene needs of it.</summary>
internal static class PlayerLoading
{
    public static async Task Run()
    {
        Take(await Network.Send(new GetUserAllRequest()));
        await LoadVoice(Player.PushGirlId);
    }

    private static void Take(GetUserAllResponse all)
    {
        if (Account.PublicUserId != all.user_game_structure.friend_id)
        {
            Account.PublicUserId = all.user_game_structure.friend_id;
            Account.Save();
        }
        Player.Set(all);
        Memory.Save();
    }

    /// <summary>Of the member who greets the player at home.</summary>
    private static async Task LoadVoice(int girlId)
    {
        if (Tables.ResourceMaster.Search(EResourceType.Voice, girlId) != null) await Voices.Load(girlId);
    }
}
