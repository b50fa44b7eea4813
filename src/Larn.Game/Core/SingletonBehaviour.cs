using Larn.Platform;
using R3;

namespace Larn.Game.Core;

/// <summary>A node of which one lives at a time, reached from everywhere. The first wins; a later one removes itself.</summary>
public abstract class SingletonBehaviour<T> : Node where T : SingletonBehaviour<T>
{
    protected SingletonBehaviour()
    {
        if (InstanceOrNull != null)
        {
            Destroy();
            return;
        }
        InstanceOrNull = (T)this;
        Own(Disposable.Create(static () => InstanceOrNull = null));
    }

    public static T Instance => InstanceOrNull ?? throw new InvalidOperationException($"There is no {typeof(T).Name} now.");

    /// <summary>For those that a scene brings and takes away again.</summary>
    public static T? InstanceOrNull { get; private set; }
}
