using Larn.Protocol.Requests;

namespace Larn.Game.Title;

/// <summary>For players who come into the game past the choice of their first member.</summary>
internal static class FirstCards
{
    public static async Task Take()
    {
        if (Player.UnitStructure.Count > 0) return;
        var first = Tables.UnitMaster.Masters.First(static card => card.InitialSelect == 1);
        var gift = await Network.Send(new UpdateTutorialStep2Request(first.GirlId));
        Player.UnitStructure = gift.unit_data.ToDictionary(static card => card.user_unit_id);
        Player.SetDecks(gift.deck_data);
        Player.SetPushGirl(gift.unit_data[0].user_unit_id, gift.unit_data[0].unit_id);
        await Voices.Load(Player.PushGirlId);
    }
}
