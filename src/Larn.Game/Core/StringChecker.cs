using Larn.Protocol.Player;

namespace Larn.Game.Core;

public static class StringChecker
{
    /// <summary>Whether a typed text holds what the server would refuse.</summary>
    public static bool IsExistSurrogateChar(string text) => !text.All(WrittenText.IsUsable);
}
