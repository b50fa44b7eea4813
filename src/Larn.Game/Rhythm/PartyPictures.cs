using Larn.Platform;
using Larn.Platform.Drawing;

namespace Larn.Game.Rhythm;

/// <summary>The party's pictures, by lane.</summary>
/// <param name="SkillCutinCards">Absent when skills fire without a card.</param>
public sealed record PartyPictures(Picture?[] UnitIcons, Picture?[]? SkillCutinCards)
{
    /// <summary>All at once. A picture that can't be had stays empty; no live fails for that.</summary>
    public static async Task<PartyPictures> Load(PlayContext context)
    {
        var pictures = Pictures;
        var icons = LoadAll(context, card => pictures.GetCardIcon(card));
        var cards = context.Options.IsEnableSkillCutin ? LoadAll(context, card => pictures.GetCard(card, "m")) : null;
        return new(await icons, cards == null ? null : await cards);
    }

    private static Task<Picture?[]> LoadAll(PlayContext context, Func<int, Task<Picture>> load) =>
        Task.WhenAll(Enumerable.Range(0, PlayContext.Lanes).Select(async lane =>
        {
            if (context.PartyUnits.ElementAtOrDefault(lane) is not { } card) return null;
            try { return await load(card.unit_id); }
            catch (Exception error)
            {
                Log.Warn($"Card {card.unit_id} has no picture: {error.Message}");
                return null;
            }
        }));
}
