/*
 * Renders a loop and lays out the songs from the repository's scores, to check that the loop's end
 * joins its beginning and that songs don't trail off into silence. It also checks that the voice
 * file has the full set of lines for each bearing.
 */
using Larn.Content.Art;
using Larn.Content.Music;

namespace Larn.Content.Tests.Music;

public class MixerTests
{
    [Fact]
    public void LoopsRepeatWithoutAClick()
    {
        var scores = Repository.Path("content/scores");
        var loop = new Arrangement(Score.Read(Path.Combine(scores, "loops", "Music.txt")), Patterns.Read(Path.Combine(scores, "patterns.txt")));
        var sound = Mixer.Render(loop, -16);

        Assert.Equal(4 * Sound.Rate, sound.Length);
        // A click would be a bend at the seam, sharper than nearly all others.
        var bends = Enumerable.Range(0, sound.Length).Select(i => Math.Abs(At(i - 1) - 2 * At(i) + At(i + 1))).ToArray();
        // The bends at the first and last sample reach across the seam; neither may exceed the
        // value that 99 percent of the sorted bends stay below or equal.
        Assert.True(Math.Max(bends[0], bends[^1]) <= bends.Order().ElementAt(bends.Length * 99 / 100));

        // Wraps around the ends: -1 gives the last sample and Length the first, as when the loop
        // repeats.
        float At(int i) => sound.Left[(i + sound.Length) % sound.Length];
    }

    /// <summary>A player waits for the result until the song is over.</summary>
    [Fact]
    public void SongsEndSoonAfterTheirLastNote()
    {
        var patterns = Patterns.Read(Repository.Path("content/scores/patterns.txt"));
        Assert.All(Directory.GetFiles(Repository.Path("content/scores/songs")), file =>
        {
            var song = new Arrangement(Score.Read(file), patterns);
            Assert.InRange(song.Score.Seconds - song.Notes.Max(note => note.Time + note.Length), 0, 1);
        });
    }

    [Theory]
    [InlineData(Bearing.Lively)]
    [InlineData(Bearing.Gentle)]
    [InlineData(Bearing.Cool)]
    public void EveryMemberHasAllHerLines(Bearing bearing)
    {
        var lines = Phrase.ReadAll(Repository.Path("content/scores/voices.txt")).Where(line => line.Bearing == bearing);
        // The order counts too, so the lines of a bearing must stand in the file from 01 to 07.
        Assert.Equal(["01", "02", "03", "04", "05", "06", "07"], lines.Select(line => line.Name));
    }
}
