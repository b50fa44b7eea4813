using Larn.Game.Core;
using Larn.Game.Core.Resources;
using Larn.Game.Rhythm;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Protocol.Player;
using R3;

namespace Larn.Game.Live;

/// <summary>The pictures of the party: an icon for each lane and, when skills show them, the cards.</summary>
public static class InGameResourcesManager
{
    /// <summary>All at once. A picture that can't be had stays empty; no live fails for that.</summary>
    public static async Task<PartyPictures> Load(RhythmGameDataContext context)
    {
        var (resources, party) = (LarnResourceManager.Instance, context.PartyUnits);
        var icons = LoadAll(party, card => resources.LoadCardIconAssetBundle(card, eResGroup.Common));
        var cards = context.RhythmGameOption.IsEnableSkillCutin
            ? LoadAll(party, card => resources.LoadCardAssetBundle(eCardAssetBundle.Card, card, "m", eResGroup.Common))
            : null;
        return new(await icons, cards == null ? null : await cards);
    }

    private static Task<Picture?[]> LoadAll(UnitStructure[] party, Func<int, Observable<Picture>> load) =>
        Task.WhenAll(Enumerable.Range(0, RhythmGameDataContext.Lanes).Select(async lane =>
        {
            if (party.ElementAtOrDefault(lane) is not { } card) return null;
            try { return await load(card.unit_id).ShowLoading().FirstAsync(); }
            catch (Exception error)
            {
                Log.Warn($"Card {card.unit_id} has no picture: {error.Message}");
                return null;
            }
        }));
}
