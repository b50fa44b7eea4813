using System.Text.Json;

namespace Larn.Content.Build;

/// <summary>What an author can mend: told in a line, as compilers do, and without the way through the code.</summary>
public sealed class ContentException(string message) : Exception(message)
{
    public ContentException(string part, Exception mistake) : this($"{part}: error CONTENT: {mistake.GetBaseException().Message}") { }

    /// <summary>Editors lead from such a line to its place.</summary>
    public ContentException(string file, int line, string column, string message) : this($"{file}({line}): error CONTENT: {column}: {message}") { }

    /// <summary>A word that nobody knows, or a file that isn't there.</summary>
    public static bool IsMistake(Exception reason) => reason is AggregateException all
        ? all.InnerExceptions.All(IsMistake)
        : reason is ContentException or FormatException or FileNotFoundException or JsonException;
}
