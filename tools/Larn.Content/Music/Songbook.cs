/*
 * Reads the patterns once and arranges every song and menu loop with them in the constructor, so a
 * score that cannot be read fails there and not when it is played. Songs go by their number, loops
 * by their file name without its extension.
 */
using Larn.Content.Build;

namespace Larn.Content.Music;

/// <summary>All music of the game, ready to be played.</summary>
public sealed class Songbook
{
    public const string Scores = "content/scores", Patterns = Scores + "/patterns.txt";

    public IReadOnlyDictionary<int, Arrangement> Songs { get; }

    /// <summary>The music of the menus, by its cue.</summary>
    public IReadOnlyDictionary<string, Arrangement> Loops { get; }

    public Songbook(string root)
    {
        // Music.Patterns is the type; plain Patterns would be the path constant above.
        var patterns = Music.Patterns.Read(Path.Combine(root, Patterns));
        Songs = NumberedFiles.In(Path.Combine(root, Scores, "songs")).ToDictionary(song => song.Id, song => Arrange(song.Path));
        Loops = Directory.GetFiles(Path.Combine(root, Scores, "loops"), "*.txt").Order(StringComparer.Ordinal)
            .ToDictionary(path => Path.GetFileNameWithoutExtension(path), Arrange);

        Arrangement Arrange(string path) => new(Score.Read(path), patterns);
    }

    public static string FileOf(int song) => $"{Scores}/songs/{song}.txt";
}
