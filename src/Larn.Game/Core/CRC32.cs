namespace Larn.Game.Core;

/// <summary>The key under which resources are registered; a plain string hash, whatever its name says.</summary>
public static class CRC32
{
    public static uint ComputeHashCode(string bundle, string? asset = null) =>
        string.IsNullOrEmpty(asset) ? Hash(bundle) : (Hash(bundle) ^ 0x050C5D1F) * 0x01000193 ^ Hash(asset);

    private static uint Hash(string text)
    {
        uint hash = 0;
        foreach (var unit in text) hash = hash * 31 + unit;
        return hash;
    }
}
