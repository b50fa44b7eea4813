using Larn.Content.Art.Dance;
using Larn.Content.Music;

namespace Larn.Content.Tests.Art;

public class DanceTests
{
    private static readonly string Videos = Repository.Path("content/videos");

    public static TheoryData<string> Songs =>
        [.. Directory.GetFiles(Repository.Path("content/scores/songs"), "*.txt").Select(file => Path.GetFileName(file)!).Order()];

    [Theory]
    [MemberData(nameof(Songs))]
    public void EveryShotOfASongCanBeDancedWithoutAJump(string song)
    {
        var script = Script.Read(Path.Combine(Videos, "usual.txt"), Path.Combine(Videos, song));
        var moves = Moves.Read(Path.Combine(Videos, "moves.txt"));
        var sections = Score.Read(Repository.Path($"content/scores/songs/{song}")).Sections;
        var shots = sections.SelectMany(section => script.Of(section.Name)).Distinct().ToList();

        Assert.All(shots, shot =>
        {
            Assert.InRange(shot.Who, 0, script.Cast.Length - 1);
            Lighting.Of(shot.Light);
            Camera.Of(shot.Camera, 0, 0);
            foreach (var formation in (string[])[shot.From, shot.To])
            {
                var places = script.Cast.Select((_, i) => Formation.Place(formation, i, script.Cast.Length).X).Order().ToList();
                Assert.All(places.Zip(places.Skip(1)), pair => Assert.True(pair.Second - pair.First > 300, "two dancers share a place"));
            }

            const float beats = 8, step = 1 / 60f;
            var dance = moves.Join(shot.Moves.Split(' '), beats);
            for (var beat = 0f; beat < beats; beat += step)
            {
                var (now, next) = (dance.At(beat), dance.At(beat + step));
                foreach (var joint in Enum.GetValues<Joint>())
                {
                    var way = MathF.Abs(next[joint] - now[joint]);
                    Assert.True(way < 25 || joint == Joint.Turn && way > 335, $"{joint} jumps by {way} at beat {beat}");
                }
            }
        });
    }
}
