namespace Larn.Game.MusicSelect;

/// <summary>The kinds of movie that can run behind a live.</summary>
public enum MovieKind { Normal, Focus, Other }
