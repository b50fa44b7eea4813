/*
 * Checks the dance videos of every song in the score folder, and how far arms may reach. The songs
 * become test cases by their file names, and the script of a song is expected under the same name
 * among the videos. A shot is judged by where its dancers stand and by how far their joints move
 * from one frame to the next.
 */
using Larn.Content.Art.Dance;
using Larn.Content.Music;
using Larn.Content.Pictures;

namespace Larn.Content.Tests.Art;

public class DanceTests
{
    private static readonly string Videos = Repository.Path("content/videos");
    private static readonly Moves Moves = Moves.Read(Path.Combine(Videos, "moves.txt"));

    public static TheoryData<string> Songs =>
        [.. Directory.GetFiles(Repository.Path("content/scores/songs"), "*.txt").Select(file => Path.GetFileName(file)!).Order()];

    [Theory]
    [MemberData(nameof(Songs))]
    public void EveryShotOfASongCanBeDancedWithoutAJump(string song)
    {
        var script = ScriptOf(song);
        var sections = Score.Read(Repository.Path($"content/scores/songs/{song}")).Sections;
        var shots = sections.SelectMany(section => script.Of(section.Name, script.Dancers.Length)).Distinct().ToList();

        Assert.All(shots, shot =>
        {
            var count = shot.Dancers(script.Dancers.Length).Count();
            foreach (var formation in (string[])[shot.From, shot.To])
            {
                var places = Enumerable.Range(0, count).Select(i => Formation.Place(formation, i, count).X).Order().ToList();
                // Sorted places are compared with their neighbours; a single dancer makes no pair
                // and passes.
                Assert.All(places.Zip(places.Skip(1)), pair => Assert.True(pair.Second - pair.First > 300, "two dancers share a place"));
            }

            const float beats = 8, step = 1 / 60f;
            var dance = Moves.Join(shot.Moves.Split(' ', '/'), beats);
            for (var beat = 0f; beat < beats; beat += step)
            {
                var (now, next) = (dance.At(beat), dance.At(beat + step));
                foreach (var joint in Enum.GetValues<Joint>())
                {
                    var way = MathF.Abs(next[joint] - now[joint]);
                    // A turn may pass the full circle: from 350 to 10 degrees the numbers differ
                    // by 340, but the dancer turns by 20. That is why a Turn above 335, which is
                    // 360 less 25, is no jump.
                    Assert.True(way < 25 || joint == Joint.Turn && way > 335, $"{joint} jumps by {way} at beat {beat}");
                }
            }
        });
    }

    [Theory]
    [MemberData(nameof(Songs))]
    public void NoChorusShowsTheShotsOfAnother(string song)
    {
        var script = ScriptOf(song);
        Assert.Empty(script.Of("chorus", script.Dancers.Length).Intersect(script.Of("chorus2", script.Dancers.Length)));
    }

    private static Script ScriptOf(string song) =>
        new Script(Moves, new Cast(Repository.Path("")).Members).Add(Path.Combine(Videos, "usual.txt")).Add(Path.Combine(Videos, song));

    [Theory]
    [InlineData(114, 86)]
    [InlineData(26, 2)]
    [InlineData(136, 150)]
    public void ArmsStayWithinTheirRoom(float upper, float fore)
    {
        const float room = 217;
        var stance = Stance.Rest.With(Joint.RightUpper, upper).With(Joint.RightFore, fore).Within(room, 1000);
        // Adds up how far the arm reaches sideways from its two angles. Unbent, the cases come to
        // about 314, 120 and 217, so the first has to be drawn in, while the other two already
        // fit.
        var reach = 68 + 106 * MathF.Sin(stance[Joint.RightUpper] * MathF.PI / 180) + 150 * MathF.Sin(stance[Joint.RightFore] * MathF.PI / 180);
        Assert.InRange(reach, 0, room + 0.5f);
    }
}
