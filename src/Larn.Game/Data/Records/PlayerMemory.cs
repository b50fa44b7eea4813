using System.Buffers;
using MessagePack;

namespace Larn.Game.Data.Records;

/// <summary>The memories of all features and the player's settings, in the file "Optional".</summary>
public sealed class PlayerMemory
{
    private const string MemoryKey = "SavingUserData", SettingsKey = "ConfigData";

    private readonly SaveFile file = new("Optional", "OptionalData");
    private readonly Dictionary<Type, FeatureMemory> memories = [];

    /// <summary>What the file held, by key: a feature that nobody has asked for yet loses nothing.</summary>
    private readonly Dictionary<string, byte[]> stored = [];

    public PlayerMemory()
    {
        if (file.Read(Split) is not { } parts) return;
        if (parts.TryGetValue(MemoryKey, out var memory)) stored = Split(memory);
        if (parts.TryGetValue(SettingsKey, out var settings)) Settings.Set(SaveFile.Unpack<GameSettings>(settings));
    }

    public GameSettings Settings { get; } = new();

    public T Of<T>() where T : FeatureMemory, new()
    {
        if (!memories.TryGetValue(typeof(T), out var memory)) memories[typeof(T)] = memory = SaveFile.Unpack<T>(Join(stored));
        return (T)memory;
    }

    public bool Save()
    {
        foreach (var (type, memory) in memories)
            foreach (var (key, value) in Split(MessagePackSerializer.Serialize(type, memory, SaveFile.Format))) stored[key] = value;
        return file.Write(Join(new() { [MemoryKey] = Join(stored), [SettingsKey] = SaveFile.Pack(Settings) }));
    }

    /// <summary>Makes room for another account; what does not belong to an account stays.</summary>
    public void ForgetPlayer()
    {
        stored.Clear();
        foreach (var type in memories.Keys) memories[type] = memories[type].ForNextPlayer();
    }

    private static Dictionary<string, byte[]> Split(ReadOnlyMemory<byte> map)
    {
        var reader = new MessagePackReader(map);
        var parts = new Dictionary<string, byte[]>();
        for (var left = reader.ReadMapHeader(); left > 0; left--) parts[reader.ReadString()!] = reader.ReadRaw().ToArray();
        return parts;
    }

    private static byte[] Join(Dictionary<string, byte[]> parts)
    {
        var buffer = new ArrayBufferWriter<byte>();
        var writer = new MessagePackWriter(buffer);
        writer.WriteMapHeader(parts.Count);
        foreach (var (key, value) in parts)
        {
            writer.Write(key);
            writer.WriteRaw(value);
        }
        writer.Flush();
        return buffer.WrittenSpan.ToArray();
    }
}
