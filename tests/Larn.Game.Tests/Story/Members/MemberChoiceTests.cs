/*
 * Checks how members are grouped for choosing and how the arc that shows them moves. MemberRoster
 * is tested on plain data; MemberArc is put on the game's root by Show and driven with taps, drags
 * and time. Seen reads the visible plates in order, so the tests compare what a player would see
 * with the events that the arc raises.
 */
using Larn.Game.Story.Members;
using Larn.Protocol.Masters;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Tests.Story.Members;

public sealed class MemberChoiceTests : IDisposable
{
    private readonly TestGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void ARosterHasTheMembersByGroupTeamAndReading()
    {
        // The ids hold 2 twice and 99, which no girl has: the double counts once and the unknown
        // one is dropped. Girl 5 isn't asked for, so her group is missing from Groups.
        var roster = new MemberRoster([4, 2, 2, 3, 1, 99],
        [
            Girl(1, "い", EBelonging.Larn, ETeam.TeamWillow), Girl(2, "ああ", EBelonging.Larn, ETeam.TeamCedar),
            Girl(3, "あ", EBelonging.Larn, ETeam.TeamCedar), Girl(4, "う", EBelonging.Govan, ETeam.TeamPlum),
            Girl(5, "え", EBelonging.Tirel, ETeam.TeamOlive),
        ]);
        Assert.Equal([EBelonging.Govan, EBelonging.Larn], roster.Groups);
        Assert.Equal([ETeam.TeamCedar, ETeam.TeamWillow], roster.TeamsOf(EBelonging.Larn));
        // Sorted by reading and not by id: あ comes before ああ.
        Assert.Equal([3, 2], roster.MembersOf(ETeam.TeamCedar).Select(static girl => girl.Id));
    }

    /// <summary>The chosen one stands between the others; of an even number, one more stands above her.</summary>
    [Theory]
    [InlineData(1, "1")]
    [InlineData(2, "2 1")]
    [InlineData(4, "3 4 1 2")]
    [InlineData(7, "5 6 7 1 2 3 4")]
    [InlineData(9, "7 8 9 1 2 3 4")]
    public void EachMemberIsSeenOnce(int count, string expected)
    {
        var arc = Show(count);
        Assert.Equal(expected, Seen(arc));
        // A turn forth and back has to restore the same plates; each gets half a second to finish.
        arc.Next();
        game.Seconds(0.5);
        arc.Back();
        game.Seconds(0.5);
        Assert.Equal(expected, Seen(arc));
    }

    [Fact]
    public void TheArcTurnsUnderTheFingerAndRestsWithAMemberInTheMiddle()
    {
        var arc = Show(4);
        var (chosen, passed, drags) = (new List<int>(), new List<int>(), 0);
        arc.Chosen += girl => chosen.Add(girl.Id);
        arc.Passed += girl => passed.Add(girl.Id);
        arc.DragBegan += () => drags++;
        game.Press(new(0, 0));
        for (var y = 10; y <= 200; y += 10)
        {
            game.Move(new(0, y));
            game.Frames(1);
        }
        // While the finger is down the arc reports whom it passes, but chooses nobody.
        Assert.Equal((1, 0), (drags, chosen.Count));
        Assert.Equal([2, 3], passed);
        // The finger rests before it lifts, so the arc isn't let go in the middle of a movement.
        game.Frames(20);
        game.Release(new(0, 200));
        game.Seconds(1);
        Assert.Equal([3], chosen);
        // With 3 chosen, two stand above her and one below, as for any four.
        Assert.Equal("1 2 3 4", Seen(arc));

        // Single throws unless just one visible plate shows girl 4; plates at zero alpha are left
        // out.
        game.Tap(arc.All<MemberPlate>().Single(static plate => plate.Girl!.Id == 4 && plate.Alpha > 0));
        game.Seconds(1);
        Assert.Equal([3, 4], chosen);
    }

    private MemberArc Show(int count)
    {
        var arc = game.Root.Add(new MemberArc());
        // The 0 is an index, so girl 1 is the chosen one at first.
        arc.Show([.. Enumerable.Range(1, count).Select(static id => Girl(id, "", EBelonging.Larn, ETeam.TeamCedar))], 0);
        game.Frames(2);
        return arc;
    }

    /// <summary>
    /// Away grows from top to bottom, so the ids read downwards. Visible plates must have a girl,
    /// or this throws.
    /// </summary>
    private static string Seen(MemberArc arc) =>
        string.Join(' ', arc.All<MemberPlate>().Where(static plate => plate.Alpha > 0.01f).OrderBy(static plate => plate.Away)
            .Select(static plate => plate.Girl!.Id));

    private static GirlMaster Girl(int id, string kana, EBelonging group, ETeam team) =>
        new() { Id = id, GirlName = $"{id}", GirlNameKana = kana, BelongingMain = group, TeamMain = team };
}
