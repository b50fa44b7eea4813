using Larn.Platform.Movies;
using R3;

namespace Larn.Game.Core.Sounds;

/// <summary>The movie player that all screens outside the lives share.</summary>
public sealed class OutGameMovieManager : SingletonBehaviour<OutGameMovieManager>
{
    private readonly ReactiveProperty<MovieStatus> status = new();

    public OutGameMovieManager()
    {
        Player = Own(new MoviePlayer(Stage.Sounds, Stage.Busy));
        Own(status);
    }

    public MoviePlayer Player { get; }
    public bool IsPlaying => Player.Status == MovieStatus.Playing;

    /// <summary>Nothing plays or is about to.</summary>
    public bool IsStopped => Player.Status is MovieStatus.Stop or MovieStatus.PlayEnd or MovieStatus.Error;

    /// <summary>The status now, then its changes, once a frame.</summary>
    public Observable<MovieStatus> OnChangedMovieControllerStatus => status;

    protected override void Update()
    {
        Player.Update();
        status.Value = Player.Status;
    }
}
