namespace Larn.Platform;

/// <summary>Whether the player looks at the game, and ways to reach one who doesn't.</summary>
public sealed class Attention
{
    /// <summary>Another window is in front.</summary>
    public bool IsAway { get; private set; }

    /// <summary>The player left (true) or came back (false).</summary>
    public event Action<bool>? Changed;

    internal Action<string> Caller { get; set; } = static _ => { };
    internal Action Raiser { get; set; } = static () => { };

    /// <summary>Lets a player who is away know something, without getting in the way of what they do.</summary>
    public void Call(string text)
    {
        if (IsAway) Caller(text);
    }

    /// <summary>Brings the game to the front, where the player expects it.</summary>
    public void Raise() => Raiser();

    internal void Set(bool isAway)
    {
        if (IsAway == isAway) return;
        IsAway = isAway;
        Changed?.Invoke(isAway);
    }
}
