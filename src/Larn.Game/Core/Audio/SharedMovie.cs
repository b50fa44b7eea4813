using Larn.Platform;
using Larn.Platform.Movies;

namespace Larn.Game.Core.Audio;

/// <summary>The movie player that all screens outside the lives share.</summary>
public sealed class SharedMovie : Node
{
    public SharedMovie() => Player = Own(new MoviePlayer(Stage.Sounds, Stage.Busy));

    public MoviePlayer Player { get; }
    public bool IsPlaying => Player.Status == MovieStatus.Playing;

    /// <summary>Nothing plays or is about to.</summary>
    public bool IsStopped => Player.Status is MovieStatus.Stop or MovieStatus.PlayEnd or MovieStatus.Error;

    /// <summary>Opens a movie in place of the one before, up to its first picture. False when it can't be shown.</summary>
    public async Task<bool> Open(string file)
    {
        Player.SetFile(file);
        Player.Prepare();
        await Waiting.Until(() => Player.Status != MovieStatus.Preparing);
        return Player.Status == MovieStatus.Ready;
    }

    protected override void Update() => Player.Update();
}
