using Larn.Platform;

namespace Larn.Game.Core;

/// <summary>Views that others make by their path, without knowing the class: those whose names come from tables or are put together.</summary>
public static class Templates
{
    private static readonly Dictionary<string, Func<Node>> Makers = [];

    public static void Register(string path, Func<Node> make) => Makers[path] = make;

    public static T Create<T>(string path) where T : Node =>
        Makers.TryGetValue(path, out var make) ? (T)make() : throw new KeyNotFoundException($"No template is registered for {path}.");
}
