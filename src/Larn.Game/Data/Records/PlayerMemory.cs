using System.Buffers;
using System.Reflection;
using Larn.Platform;
using MessagePack;

namespace Larn.Game.Data.Records;

/// <summary>The memories of all features and the player's settings, in the file "Optional".</summary>
public sealed class PlayerMemory
{
    private const string MemoryKey = "SavingUserData", SettingsKey = "ConfigData";

    private static readonly Type[] Kinds = KindsOf(typeof(PlayerMemory).Assembly.GetTypes());

    private readonly SaveFile file = new("Optional", "OptionalData");
    private readonly Dictionary<Type, FeatureMemory> memories = [];

    /// <summary>What the file held, by key: a feature that nobody has asked for yet loses nothing.</summary>
    private readonly Dictionary<string, byte[]> stored = [];

    public PlayerMemory()
    {
        if (file.Read(Split) is not { } parts) return;
        if (parts.TryGetValue(MemoryKey, out var memory)) stored = Split(memory);
        if (parts.TryGetValue(SettingsKey, out var settings)) Settings.Set((GameSettings)Unpack(typeof(GameSettings), settings));
    }

    /// <summary>The memories among these types.</summary>
    /// <exception cref="InvalidOperationException">Two of them would overwrite each other.</exception>
    public static Type[] KindsOf(Type[] types)
    {
        Type[] kinds = [.. types.Where(static type => type is { IsAbstract: false } && type.IsSubclassOf(typeof(FeatureMemory)))];
        var clash = kinds.SelectMany(KeysOf).GroupBy(static key => key).FirstOrDefault(static same => same.Count() > 1);
        return clash == null ? kinds : throw new InvalidOperationException($"Two features remember something as {clash.Key}.");
    }

    public GameSettings Settings { get; } = new();

    public T Of<T>() where T : FeatureMemory, new() => (T)Of(typeof(T));

    private FeatureMemory Of(Type type)
    {
        if (!memories.TryGetValue(type, out var memory)) memories[type] = memory = (FeatureMemory)Unpack(type, Join(stored));
        return memory;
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
        // On a new device nearly nothing is known yet, and making every memory there would hold up the first account.
        foreach (var type in Kinds.Where(type => memories.ContainsKey(type) || KeysOf(type).Any(stored.ContainsKey)))
            memories[type] = Of(type).ForNextPlayer();
        stored.Clear();
    }

    /// <summary>What can't be read begins anew, without taking the rest along.</summary>
    private static object Unpack(Type type, byte[] map)
    {
        try { return MessagePackSerializer.Deserialize(type, map, SaveFile.Format)!; }
        catch (MessagePackSerializationException error)
        {
            Log.Warn($"{type.Name} begins anew: {error.InnerException?.Message ?? error.Message}");
            return Activator.CreateInstance(type)!;
        }
    }

    private static IEnumerable<string> KeysOf(Type memory) =>
        from property in memory.GetProperties()
        where !property.IsDefined(typeof(IgnoreMemberAttribute))
        select property.GetCustomAttribute<KeyAttribute>()?.StringKey ?? property.Name;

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
