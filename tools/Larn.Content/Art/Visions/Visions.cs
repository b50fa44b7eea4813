namespace Larn.Content.Art.Visions;

/// <summary>The scenes of the rarer cards, by the name that the list of cards gives them.</summary>
public static class Visions
{
    private static readonly Dictionary<string, Vision> All = new([.. LarnVisions.All, .. PavonVisions.All, .. TirelVisions.All, .. GovanVisions.All,
        .. LusorVisions.All]);

    public static Vision? Of(string name) => All.GetValueOrDefault(name);
}
