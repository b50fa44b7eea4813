/*
 * Turns arrays of records into a compact binary form and back. RowFormat.Of picks the generic
 * format for a type, which makes one column per writable property; each column reads and writes
 * its own value, and a list column holds a further RowFormat for its elements. The data carries no
 * names or types, so a reader has to compare Shape first.
 */
using System.Reflection;

namespace Larn.Game.Data;

/// <summary>
/// Writes and reads rows as bare values in the order of the record's properties, which is several times faster than JSON.
/// Only a record of the same shape can read them again.
/// </summary>
public abstract class RowFormat
{
    /// <summary>Names and types of all properties.</summary>
    public abstract string Shape { get; }

    public abstract Array Read(BinaryReader reader);
    public abstract void Write(Array rows, BinaryWriter writer);

    public static RowFormat Of(Type record) => (RowFormat)Activator.CreateInstance(typeof(RowFormat<>).MakeGenericType(record))!;
}

public sealed class RowFormat<TRow> : RowFormat where TRow : new()
{
    /// <summary>
    /// This order is the order of the values in the data. Properties without a setter are left out
    /// of both data and Shape.
    /// </summary>
    private readonly Column[] columns = [.. typeof(TRow).GetProperties().Where(property => property.CanWrite).Select(Column.Of)];

    public override string Shape => string.Join(',', columns.Select(column => column.Shape));

    public override TRow[] Read(BinaryReader reader)
    {
        // The row count comes first, since nothing marks the end of the rows.
        var rows = new TRow[reader.Read7BitEncodedInt()];
        for (var i = 0; i < rows.Length; i++)
        {
            var row = rows[i] = new TRow();
            foreach (var column in columns) column.Read(row, reader);
        }
        return rows;
    }

    public override void Write(Array rows, BinaryWriter writer)
    {
        writer.Write7BitEncodedInt(rows.Length);
        foreach (var row in rows)
        {
            foreach (var column in columns) column.Write(row, writer);
        }
    }

    private abstract class Column(PropertyInfo property)
    {
        /// <summary>
        /// For an int property Id this gives "Id:Int32". An enumeration adds only its type name, so
        /// renumbered members leave the shape as it was.
        /// </summary>
        public virtual string Shape => $"{property.Name}:{property.PropertyType.Name}";

        public abstract void Read(TRow row, BinaryReader reader);
        protected abstract void WriteValue(object value, BinaryWriter writer);

        /// <summary>
        /// Texts and arrays must not be null here, as the form has no mark for null.
        /// </summary>
        public void Write(object row, BinaryWriter writer) => WriteValue(property.GetValue(row)!, writer);

        /// <summary>
        /// Whatever is left at the end is taken for an array. A bool or long has no element type,
        /// so making the format throws. ListColumn is nested in a generic class and therefore needs
        /// TRow as well as the element type.
        /// </summary>
        public static Column Of(PropertyInfo property) => property.PropertyType switch
        {
            { IsEnum: true } => new NumberColumn(property),
            var type when type == typeof(int) => new NumberColumn(property),
            var type when type == typeof(float) => new FloatColumn(property),
            var type when type == typeof(string) => new TextColumn(property),
            var type => (Column)Activator.CreateInstance(typeof(ListColumn<>).MakeGenericType(typeof(TRow), type.GetElementType()!), property)!,
        };
    }

    private sealed class NumberColumn(PropertyInfo property) : Column(property)
    {
        /// <summary>
        /// A delegate made once spares reflection and boxing for every value read. It also binds to
        /// the setter of an enumeration based on int; TRow has to be a class.
        /// </summary>
        private readonly Action<TRow, int> set = property.SetMethod!.CreateDelegate<Action<TRow, int>>();

        public override void Read(TRow row, BinaryReader reader) => set(row, reader.Read7BitEncodedInt());
        /// <summary>
        /// Takes one byte for 0 to 127, two for 300 and five for a negative number.
        /// </summary>
        protected override void WriteValue(object value, BinaryWriter writer) => writer.Write7BitEncodedInt((int)value);
    }

    private sealed class FloatColumn(PropertyInfo property) : Column(property)
    {
        private readonly Action<TRow, float> set = property.SetMethod!.CreateDelegate<Action<TRow, float>>();

        public override void Read(TRow row, BinaryReader reader) => set(row, reader.ReadSingle());
        protected override void WriteValue(object value, BinaryWriter writer) => writer.Write((float)value);
    }

    private sealed class TextColumn(PropertyInfo property) : Column(property)
    {
        private readonly Action<TRow, string> set = property.SetMethod!.CreateDelegate<Action<TRow, string>>();

        /// <summary>
        /// Text is stored as it stands; the mark for a line break becomes a real one only on
        /// reading.
        /// </summary>
        public override void Read(TRow row, BinaryReader reader) => set(row, reader.ReadString().Replace(TextTable.LineBreak, "\n"));
        protected override void WriteValue(object value, BinaryWriter writer) => writer.Write((string)value);
    }

    private sealed class ListColumn<TElement>(PropertyInfo property) : Column(property) where TElement : new()
    {
        private readonly Action<TRow, TElement[]> set = property.SetMethod!.CreateDelegate<Action<TRow, TElement[]>>();
        /// <summary>
        /// Made along with the column, so a record must not contain a list of its own type, or
        /// construction would never end.
        /// </summary>
        private readonly RowFormat<TElement> elements = new();

        /// <summary>
        /// Includes the elements' shape, so a change inside a nested record also changes the outer
        /// one.
        /// </summary>
        public override string Shape => $"{base.Shape}({elements.Shape})";
        public override void Read(TRow row, BinaryReader reader) => set(row, elements.Read(reader));
        protected override void WriteValue(object value, BinaryWriter writer) => elements.Write((Array)value, writer);
    }
}
