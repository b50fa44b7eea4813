using Larn.Protocol.Masters;

namespace Larn.Game.MusicSelect;

/// <summary>The movie that runs behind a live.</summary>
/// <param name="Id">Of the song's background, or of the focus or other movie.</param>
public sealed record MovieChoice(MovieKind Kind, int Id)
{
    /// <summary>The song's own.</summary>
    public static MovieChoice Usual(LiveMaster live) => new(MovieKind.Normal, live.HighBgId);
}
