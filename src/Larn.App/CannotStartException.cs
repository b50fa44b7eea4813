namespace Larn.App;

/// <summary>Something that the player can set right; the message says it all.</summary>
internal sealed class CannotStartException(string message) : Exception(message);
