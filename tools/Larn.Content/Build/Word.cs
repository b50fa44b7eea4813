using System.Globalization;
using System.Numerics;

namespace Larn.Content.Build;

/// <summary>A word of a text or a cell of a table. It knows where it stands, so whatever cannot be made of it is told with its place.</summary>
/// <param name="Column">The cell's column, or the word that its line begins with.</param>
public sealed record Word(string Text, string File, int Line, string Column)
{
    public int Whole => To(static text => int.Parse(text, CultureInfo.InvariantCulture));
    public double Number => To(static text => double.Parse(text, NumberStyles.Float, CultureInfo.InvariantCulture));

    /// <summary>Outside of these nothing could be made of it, or not what anybody wants.</summary>
    public T Within<T>(T least, T most) where T : INumber<T>
    {
        var value = To(static text => T.Parse(text, NumberStyles.Float, CultureInfo.InvariantCulture));
        return value >= least && value <= most
            ? value : throw Mistake(FormattableString.Invariant($"\"{Text}\" is not from {least} to {most}"));
    }

    public T To<T>(Func<string, T> read)
    {
        try { return read(Text); }
        catch (Exception wrong) when (wrong is FormatException or OverflowException or ArgumentException) { throw Mistake(wrong.Message); }
    }

    /// <summary>The text itself, which can be read whenever it is needed.</summary>
    public string Checked(Func<string, object> read)
    {
        To(read);
        return Text;
    }

    public T Of<T>() where T : struct, Enum =>
        Enum.TryParse<T>(Text, ignoreCase: true, out var value) && Enum.IsDefined(value) && !char.IsDigit(Text[0])
            ? value : throw Mistake($"\"{Text}\" is none of {string.Join(", ", Enum.GetNames<T>())}");

    /// <summary>An empty cell stands for what is usual.</summary>
    public T Or<T>(T usual) where T : struct, Enum => Text == "" ? usual : Of<T>();

    public TValue In<TKey, TValue>(IReadOnlyDictionary<TKey, TValue> all) where TKey : IParsable<TKey> =>
        all.TryGetValue(To(static text => TKey.Parse(text, CultureInfo.InvariantCulture)), out var found)
            ? found : throw Mistake($"there is no \"{Text}\"");

    /// <summary>A name that none of the others has: what it names would silently take their place.</summary>
    public string New(ICollection<string> others) => !others.Contains(Text) ? Text : throw Mistake($"\"{Text}\" is there twice");

    /// <summary>Between spaces there is always something; elsewhere a part may be empty.</summary>
    public Word[] Split(char separator) =>
    [
        .. from part in Text.Split(separator, StringSplitOptions.TrimEntries)
           where part != "" || separator != ' '
           select this with { Text = part },
    ];

    public ContentException Mistake(string message) => new(File, Line, Column, message);
}
