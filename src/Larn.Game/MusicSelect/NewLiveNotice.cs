namespace Larn.Game.MusicSelect;

/// <summary>A song or a difficulty that has opened and is still to be announced.</summary>
/// <param name="OpenTabType">Easy for the song itself.</param>
public sealed record NewLiveNotice(int LiveId, SongTab OpenTabType);
