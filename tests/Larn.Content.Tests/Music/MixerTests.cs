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
        Assert.True(Math.Max(bends[0], bends[^1]) <= bends.Order().ElementAt(bends.Length * 99 / 100));

        float At(int i) => sound.Left[(i + sound.Length) % sound.Length];
    }
}
