namespace Larn.Game.MusicSelect;

/// <summary>The tabs of a song: its difficulties and its movie.</summary>
public enum MusicSelectTabType { Easy, Normal, Hard, Expert, LiveView }

/// <summary>The kinds of movie that can run behind a live.</summary>
public enum InfoType { Normal, Focus, Other }

/// <summary>A song or a difficulty that has opened and is still to be announced.</summary>
/// <param name="OpenTabType">Easy for the song itself.</param>
public sealed record NewLiveNotice(int LiveId, MusicSelectTabType OpenTabType);
