namespace Larn.Game.Core.Resources;

/// <summary>Who lets go of a resource: a group does so for all that was loaded in it. Common ends with every scene.</summary>
public enum EResourceGroup { None, Resident, Common }

/// <summary>Something loaded, or on its way.</summary>
public sealed class Resource(string name, Task<object> loading)
{
    internal Task<object> Loading { get; } = loading;
    internal HashSet<EResourceGroup> Groups { get; } = [];

    public string Name { get; } = name;

    /// <summary>How many have asked for it and not let go yet.</summary>
    public int ReferenceCount { get; internal set; }

    /// <summary>Null while it loads.</summary>
    public object? Asset => Loading.IsCompletedSuccessfully ? Loading.Result : null;
}
