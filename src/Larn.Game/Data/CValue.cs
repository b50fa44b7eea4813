using System.Globalization;

namespace Larn.Game.Data;

/// <summary>A cell of a table or an argument of a placeholder: a number or a text. A text has no number, and a number no text.</summary>
public sealed record CValue
{
    public enum Type { Int32, Float, String }

    private readonly int whole;
    private readonly float real;
    private readonly string text = "";
    private readonly Type type;

    public CValue(int value) => (whole, real, type) = (value, value, Type.Int32);
    public CValue(float value) => (whole, real, type) = ((int)value, value, Type.Float);
    public CValue(string value) => (text, type) = (value, Type.String);

    public Type GetValType() => type;
    public int GetIntValue() => whole;
    public float GetFloatValue() => real;
    public string GetStringValue() => text;

    /// <summary>In quotes a cell is a text, otherwise a number if it looks like one. <c>\n</c> and <c>&lt;br /&gt;</c> stand for a line break.</summary>
    public static CValue Read(string cell)
    {
        if (int.TryParse(cell, NumberStyles.Integer, CultureInfo.InvariantCulture, out var whole)) return new(whole);
        if (float.TryParse(cell, NumberStyles.Any, CultureInfo.InvariantCulture, out var real)) return new(real);
        var isQuoted = cell.Length >= 2 && cell[0] == '"' && cell[^1] == '"';
        return new((isQuoted ? cell[1..^1] : cell).Replace("\\n", "\n").Replace(TextTable.LineBreak, "\n"));
    }
}
