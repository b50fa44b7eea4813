/*
 * Gives MessagePack a checking formatter for enumerations, stored as int. SaveFile.Format asks
 * this resolver first; for other types it answers null, and the next resolver takes over. A
 * refused value throws the exception that SaveFile and PlayerMemory catch when they read.
 */
using MessagePack;
using MessagePack.Formatters;

namespace Larn.Game.Data.Records;

/// <summary>Takes no value that its enumeration doesn't know, but for 0, which stands for nothing chosen.</summary>
internal sealed class StrictEnums : IFormatterResolver
{
    public IMessagePackFormatter<T>? GetFormatter<T>() => Cache<T>.Formatter;

    private static class Cache<T>
    {
        /// <summary>
        /// Built once per type, as a static field of a generic class.
        /// </summary>
        public static readonly IMessagePackFormatter<T>? Formatter =
            typeof(T).IsEnum ? (IMessagePackFormatter<T>)Activator.CreateInstance(typeof(StrictEnum<>).MakeGenericType(typeof(T)))! : null;
    }

    private sealed class StrictEnum<T> : IMessagePackFormatter<T> where T : struct, Enum
    {
        public void Serialize(ref MessagePackWriter writer, T value, MessagePackSerializerOptions options) =>
            writer.Write(Convert.ToInt32(value, null));

        public T Deserialize(ref MessagePackReader reader, MessagePackSerializerOptions options)
        {
            var value = (T)Enum.ToObject(typeof(T), reader.ReadInt32());
            // IsDefined knows only single named values, so an unnamed combination of flags is
            // refused too.
            return Enum.IsDefined(value) || value.Equals(default(T)) ? value : throw new MessagePackSerializationException($"There is no {typeof(T).Name} {value}.");
        }
    }
}
