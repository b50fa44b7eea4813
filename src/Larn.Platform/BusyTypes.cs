using System.Collections.Concurrent;
using System.Reflection;

namespace Larn.Platform;

/// <summary>Which kinds of nodes do something in every frame. Most only draw, and the frame passes them by.</summary>
internal static class BusyTypes
{
    private static readonly string[] Steps = ["Update", "FixedUpdate", "LateUpdate"];
    private static readonly ConcurrentDictionary<Type, bool> Known = [];

    public static bool Contains(Type type) => Known.GetOrAdd(type, static type => Steps.Any(step => IsOverridden(type, step)));

    private static bool IsOverridden(Type type, string step) =>
        type.GetMethod(step, BindingFlags.Instance | BindingFlags.NonPublic, [])!.DeclaringType != typeof(Node);
}
