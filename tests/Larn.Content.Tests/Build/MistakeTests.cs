/*
 * Feeds mistyped content to the readers and checks that the message names the file, the line and
 * the wrong word. A case picks its reader by kind, and its text is written to a temporary file
 * that goes when the test ends. Where a reader needs other content besides, it takes the one
 * member made up here or the real files of the repository.
 */
using Larn.Content.Art;
using Larn.Content.Art.Dance;
using Larn.Content.Build;
using Larn.Content.Music;

namespace Larn.Content.Tests.Build;

public sealed class MistakeTests : IDisposable
{
    /// <summary>
    /// Member 1 is the only one, so a card or a cast that asks for member 2 has to fail.
    /// </summary>
    private static readonly Dictionary<int, Member> Members = new() { [1] = new() { Id = 1, Name = "", Kana = "" } };

    /// <summary>
    /// A score is also arranged and a video also asked for its chorus, so mistakes found at those
    /// steps count like the ones found while reading.
    /// </summary>
    private static readonly Dictionary<string, Action<string>> Readers = new()
    {
        ["members"] = static path => Member.Load(path),
        ["cards"] = static path => Card.Load(path, Members),
        ["score"] = static path => _ = new Arrangement(Score.Read(path), Patterns.Read(Repository.Path("content/scores/patterns.txt"))),
        ["patterns"] = static path => Patterns.Read(path),
        ["effects"] = static path => Effect.ReadAll(path),
        ["voices"] = static path => Phrase.ReadAll(path),
        ["moves"] = static path => Moves.Read(path),
        ["video"] = static path => new Script(Moves.Read(Repository.Path("content/videos/moves.txt")), Members).Add(path, ["chorus"]).Of("chorus", 1),
    };

    private readonly string file = Path.GetTempFileName();

    public void Dispose() => File.Delete(file);

    [Theory]
    [InlineData("members", "[\n{ \"id\": 1, \"name\": \"\", \"kana\": \"\", \"frynge\": \"Full\" }]", 2, "frynge")]
    [InlineData("members", "[\n{ \"id\": 1, \"name\": \"\", \"kana\": \"\", \"hair\": \"Bobb\" }]", 2, "hair")]
    [InlineData("cards", "card,member\n101,1", 1, "rarity: the column is missing")]
    [InlineData("cards", "card,member,rarity\n101,1", 2, "2 cells for 3 columns")]
    [InlineData("cards", "card,member\n101,2", 2, "member: there is no \"2\"")]
    [InlineData("cards", "card,member,rarity\n101,1,RS", 2, "rarity: \"RS\" is none of N, R, SR")]
    [InlineData("cards", "card,member\n101,1\n101,1", 3, "card: 101 is there twice")]
    [InlineData("score", "bmp 150", 1, "bmp 150")]
    [InlineData("score", "bpm fast", 1, "bpm: ")]
    [InlineData("score", "bpm 0", 1, "bpm: \"0\" is not from 40 to 300")]
    [InlineData("score", "order a", 1, "order: there is no \"a\"")]
    [InlineData("score", "section a\nchords C | Q\norder a", 2, "chords: Unknown chord 'Q'")]
    [InlineData("score", "section a\nchords C\ntune 1 9\norder a", 3, "tune: \"9\"")]
    [InlineData("score", "section a\nchords C\ndrums polka\norder a", 3, "polka")]
    [InlineData("score", "section a\nfiddle push", 2, "fiddle")]
    [InlineData("patterns", "pattern a\n  kick y...", 2, "kick: \"y...\"")]
    [InlineData("patterns", "pattern a x...\npattern a x.x.", 2, "pattern: \"a\" is there twice")]
    [InlineData("effects", "Tap -15 : gong C5 0 .1 1", 1, "gong")]
    [InlineData("voices", "01 : ya5 y5", 1, "y5")]
    [InlineData("moves", "arm down 0 0 Open\nmove bow 4\n0 hip 10", 3, "hip")]
    [InlineData("video", "cast 1 2", 1, "cast: there is no \"2\"")]
    [InlineData("video", "part corus", 1, "part: \"corus\" is none of chorus")]
    [InlineData("video", "part chorus\npart chorus", 2, "part: \"chorus\" is there twice")]
    [InlineData("video", "part chorus\non Nowhere", 2, "Nowhere")]
    [InlineData("video", "part chorus\nshot total line stumble", 2, "stumble")]
    [InlineData("video", "part chorus\nshot half-12 line step", 2, "half-12")]
    public void AMistypedWordIsNamedWithItsPlace(string kind, string text, int line, string what)
    {
        File.WriteAllText(file, text);
        var message = Assert.Throws<ContentException>(() => Readers[kind](file)).Message;
        // The place comes first, as in 'file(2): error', and the message has to stay on one line,
        // even where the text at fault has several.
        Assert.StartsWith($"{file}({line}): error", message);
        Assert.Contains(what, message);
        Assert.DoesNotContain('\n', message);
    }
}
