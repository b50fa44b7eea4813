using Larn.Platform;
using Larn.Platform.Movies;
using R3;

namespace Larn.Game.Core.Audio;

/// <summary>The movie player that all screens outside the lives share.</summary>
public sealed class SharedMovie : Node
{
    public SharedMovie() => Player = Own(new MoviePlayer(Stage.Sounds, Stage.Busy));

    public MoviePlayer Player { get; }
    public bool IsPlaying => Player.Status == MovieStatus.Playing;

    /// <summary>Nothing plays or is about to.</summary>
    public bool IsStopped => Player.Status is MovieStatus.Stop or MovieStatus.PlayEnd or MovieStatus.Error;

    /// <summary>The status now, then its changes, once a frame.</summary>
    public Observable<MovieStatus> OnChangedMovieControllerStatus => Observable.EveryValueChanged(Player, static player => player.Status);

    protected override void Update() => Player.Update();
}
