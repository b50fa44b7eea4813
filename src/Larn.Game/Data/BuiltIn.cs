using Larn.Platform.Files;
using Larn.Protocol;

namespace Larn.Game.Data;

/// <summary>What ships with the program.</summary>
public static class BuiltIn
{
    public static readonly AssetFolder Files = new(ContentFolder.App);
}
