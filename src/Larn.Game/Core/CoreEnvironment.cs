namespace Larn.Game.Core;

public static class CoreEnvironment
{
    /// <summary>Looks up (text id, column) in the text table once that is there. Columns of a dialog: title, body, yes, no, subtitle.</summary>
    public static Func<string, int, string?>? SearchSystemTextMethod { get; set; }

    public static string SearchSystemText(string id, int column) => SearchSystemTextMethod?.Invoke(id, column) ?? "";
}
