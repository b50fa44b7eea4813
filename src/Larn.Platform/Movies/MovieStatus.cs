namespace Larn.Platform.Movies;

/// <summary>A pause leaves the status as it is.</summary>
public enum MovieStatus { Stop = 0, Preparing = 3, Ready = 4, Playing = 5, PlayEnd = 6, Error = 7 }
