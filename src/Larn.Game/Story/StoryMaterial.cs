using Larn.Platform;
using Larn.Platform.Drawing;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Story;

/// <summary>
/// All that a story shows and lets be heard, fetched before it begins. What can't be had is missing without a word; only of
/// voices the player is told.
/// </summary>
public sealed class StoryMaterial
{
    private readonly Dictionary<(int Girl, int Costume, int Variation), Picture> members = [];
    private readonly Dictionary<int, Picture> places = [];
    private readonly Dictionary<int, Task> voices = [];
    private bool isMissingTold;

    /// <summary>Ends when the pictures are there. Voices may still come while the story runs.</summary>
    public async Task Load(IReadOnlyList<StoryCommand> story)
    {
        foreach (var girl in story.OfType<StoryCommand.Voice>().Select(static voice => voice.GirlId).Distinct()) voices[girl] = LoadVoice(girl);
        await Task.WhenAll(
        [
            .. story.OfType<StoryCommand.Enter>().Select(static enter => (enter.GirlId, enter.CostumeId, enter.Variation)).Distinct()
                .Select(LoadMember),
            .. story.OfType<StoryCommand.Scenery>().Select(static scenery => scenery.Id).Distinct().Select(LoadPlace),
        ]);
    }

    public Picture? Member(int girlId, int costumeId, int variation) => members.GetValueOrDefault((girlId, costumeId, variation));
    public Picture? Place(int id) => places.GetValueOrDefault(id);

    /// <summary>Ends when her voice has come, or can't.</summary>
    public Task Voice(int girlId) => voices.GetValueOrDefault(girlId, Task.CompletedTask);

    private async Task LoadMember((int Girl, int Costume, int Variation) look) =>
        members[look] = await Pictures.GetMember(look.Girl, look.Costume, look.Variation);

    private async Task LoadPlace(int id)
    {
        try { places[id] = await Downloads.GetPicture(EResourceType.CommonBackground, id); }
        catch (Exception error) { Log.Info($"The story does without place {id}: {error.Message}"); }
    }

    private async Task LoadVoice(int girlId)
    {
        try { await Voices.Load(girlId); }
        catch (Exception error)
        {
            Log.Info($"The story does without a voice: {error.Message}");
            if (isMissingTold) return;
            isMissingTold = true;
            await Dialogs.Tell("AdvVoiceDownloadMiss");
        }
    }
}
