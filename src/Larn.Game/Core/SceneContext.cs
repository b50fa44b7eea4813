namespace Larn.Game.Core;

/// <summary>What a caller hands to the scene that it opens.</summary>
public abstract class SceneContext;

/// <summary>What one scene hands to another so that the player can be brought back to where they were.</summary>
public abstract class ScenePopContextBase;
