/*
 * Plays charts on a PlayField inside a TestGame and reads the outcome back as a string of letters.
 * Open builds the field, fills the shared ratings through NoteSounded and sets songStart, so it or
 * OpenLane must run before PlayTo or Touch. On each frame the handler from the constructor hands
 * the field the stage's time less songStart, and input is stamped with songStart plus its second.
 * The test of automatic play drives UpdateMusicTime itself, and the one of note motion needs no
 * field.
 */
using System.Globalization;
using System.Numerics;
using System.Text;
using Larn.Game.Rhythm;
using Larn.Game.Rhythm.Charts;
using Larn.Game.Rhythm.Lanes;
using Larn.Game.Rhythm.Notes;
using Larn.Platform;
using Larn.Platform.Input;
using static Larn.Game.Rhythm.ENoteGimmickType;

namespace Larn.Game.Tests.Rhythm;

public sealed class PlayFieldTests : IDisposable
{
    /// <summary>
    /// OpenLane puts its notes here. The tests touch at (100, -245), which is where
    /// NotesFollowTheClock finds a note of this lane at full scale, so the two change together.
    /// </summary>
    private const int Lane = 3;

    private readonly TestGame stage = new();
    private readonly StringBuilder ratings = new();
    /// <summary>
    /// Open doesn't replace it, so a field opened later goes on from the score and judgements of
    /// the one before.
    /// </summary>
    private PlayContext context = new();
    /// <summary>
    /// Null until Open; the constructor's handler checks for that, as frames may run earlier.
    /// </summary>
    private PlayField field = null!;
    /// <summary>
    /// The stage time at which the song's second 0 lies.
    /// </summary>
    private double songStart;

    /// <summary>The clock first, as in a live: the frame's touches come after it.</summary>
    public PlayFieldTests() => stage.Stage.FrameBegan += () => field?.UpdateMusicTime((float)(stage.Stage.Time.Now - songStart));

    public void Dispose() => stage.Dispose();

    private void Open(params NoteModel[][] lanes)
    {
        (context.GameState, stage.Stage.Touches.MultiTouch) = (EGameState.Playing, true);
        context.TotalNoteCount = lanes.Sum(static lane => lane.Length);
        field = stage.Add(new PlayField(lanes, context, null, enableUI: true));
        // One letter for each sound, in the order they come. A rating other than the two special
        // ones picks its letter by its number, 0 giving E and 4 giving M, so the string relies on
        // the order of the enum.
        field.NoteSounded += (rating, _, _) =>
            ratings.Append(rating switch { EJudgeRating.None => '-', EJudgeRating.InputFailed => 'x', _ => "EGOBM"[(int)rating] });
        field.SkipEnter();
        songStart = stage.Stage.Time.Now;
    }

    private void OpenLane(params NoteModel[] notes) => Open([.. Enumerable.Range(0, 6).Select(lane => lane == Lane ? notes : [])]);

    /// <summary>Frames go on until then; the song may have begun at any moment between two of them.</summary>
    private void PlayTo(double songTime)
    {
        while (stage.Stage.Time.Now - songStart < songTime) stage.Frames(1);
    }

    /// <summary>d and u put the finger down and up, l, t and r flick to the left, the top and the right: each after its second.</summary>
    private void Touch(string events)
    {
        // The place is kept from word to word, so a second flick starts where the first one ended.
        var (touches, place) = (stage.Stage.Touches, new Vector2(100, -245));
        foreach (var word in events.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            // The last character is the event and the rest its second: "1.02d" is a press at 1.02.
            var time = double.Parse(word[..^1], CultureInfo.InvariantCulture);
            // Stops a sixtieth of a second early, so that the touch is given before the clock has
            // gone past its second.
            PlayTo(time - 1.0 / 60);
            if (word[^1] == 'd') touches.Press(0, place, songStart + time);
            else if (word[^1] == 'u') touches.Release(0, place, songStart + time);
            else touches.Move(0, place += word[^1] switch { 'l' => new(-30, 0), 'r' => new(30, 0), _ => new(0, 30) }, songStart + time);
        }
    }

    private static NoteModel Note(ENoteGimmickType kind, float time) => new(kind, 0, time, false);

    /// <summary>
    /// A press goes to the earliest note still open, not to the nearest: with notes at 1 and 1.1,
    /// the press at 1.09 is 0.09 late for the first (O) and the one at 1.11 is 0.01 late for the
    /// second (E). A press with no note in reach gives "-". A flick note answers the press with "x"
    /// and is rated by the move; a finger that has flicked once and stays down doesn't meet the
    /// next flick, hence "xEM".
    /// </summary>
    [Theory]
    [InlineData("None 1", "1.02d 1.05u", "E")]
    [InlineData("None 1", "0.5d 0.6u 1.11d", "-B")]
    [InlineData("None 1", "1.129d", "B")]
    [InlineData("None 1", "1.131d", "M")]
    [InlineData("None 1", "", "M")]
    [InlineData("None 1, None 1.1", "1.09d 1.1u 1.11d", "OE")]
    [InlineData("Hold 1, Release 2", "1.0d 2.0u", "EE")]
    [InlineData("Hold 1, Release 2", "1.0d 1.5u", "EM")]
    [InlineData("Hold 1, Release 2", "1.0d 2.2u", "EM")]
    [InlineData("Hold 1, Release 2", "", "MM")]
    [InlineData("Hold 1, Release 2, None 2.5", "1.5d 1.6u 2.5d", "MM-E")]
    [InlineData("FlickUp 1", "0.98d 1.0t", "xE")]
    [InlineData("FlickUp 1", "0.98d 1.0l", "xM")]
    [InlineData("FlickLeft 1, FlickLeft 1.2", "0.98d 1.0l 1.2l", "xEM")]
    [InlineData("Hold 1, ReleaseFlickRight 2", "1.0d 2.0r 2.05u", "EE")]
    [InlineData("Hold 1, ReleaseFlickRight 2", "1.0d 2.0u", "EM")]
    public void FingersMeetNotes(string notes, string touches, string expected)
    {
        OpenLane([.. notes.Split(", ").Select(static note => note.Split(' ')).Select(static note =>
            Note(Enum.Parse<ENoteGimmickType>(note[0]), float.Parse(note[1], CultureInfo.InvariantCulture)))]);
        Touch(touches);
        // The last note of these cases lies at 2.5, so by now those left untouched have been rated
        // as missed.
        PlayTo(4);
        Assert.Equal(expected, ratings.ToString());
    }

    /// <summary>
    /// D holds the second lane from 0.98 to 1.5 while K plays the fifth. K's press alone gives the
    /// "x" of a flick note, and Up or Space then completes it whichever way the note points: Up
    /// meets FlickLeftUp and Space meets FlickRight. K is let go and pressed anew for the second
    /// flick.
    /// </summary>
    [Fact]
    public void KeysAreFingers()
    {
        Open([], [Note(Hold, 1), Note(Release, 1.5f)], [], [], [Note(FlickLeftUp, 1), Note(FlickRight, 1.25f)], []);
        foreach (var (time, key, isDown) in new[]
        {
            (0.98, "D", true), (0.98, "K", true), (1.0, "Up", true), (1.0, "Up", false), (1.1, "K", false),
            (1.24, "K", true), (1.25, "Space", true), (1.25, "Space", false), (1.3, "K", false), (1.5, "D", false),
        })
        {
            PlayTo(time);
            stage.Stage.Keys.Push(key, isDown, songStart + time);
        }
        PlayTo(2);
        Assert.Equal("ExExEE", ratings.ToString());
    }

    [Fact]
    public void NoKeyOfALanePressesWhatLiesOverIt()
    {
        OpenLane(Note(None, 1));
        // Added after the field, solid and as large as the stage, so a key that worked by touching
        // its lane's place on the screen would click this node.
        var (taps, dialog) = (0, stage.Add(new Node { Size = new(Stage.Width, Stage.Height), Solid = true }));
        dialog.On(TouchKind.Click, _ => taps++);
        foreach (var key in TouchLanes.Keys)
            foreach (var isDown in new[] { true, false })
                stage.Stage.Keys.Push(key, isDown, stage.Stage.Time.Exact);
        stage.Frames(2);
        Assert.Equal(0, taps);
    }

    [Fact]
    public void TouchesCountFromWhenTheyHappened()
    {
        const int Count = 200;
        // The fixed seed gives the same moments in each run.
        var random = new Random(5);
        OpenLane([.. Enumerable.Range(1, Count).Select(static i => Note(None, i * 0.5f))]);
        // Moves the song by part of a frame, so that frames and notes don't fall together.
        songStart -= random.NextDouble() / 60;
        for (var i = 1; i <= Count; i++)
        {
            // A millisecond inside or outside of the window for the best rating, early or late.
            var late = (random.Next(2) * 2 - 1) * (0.067 + (i % 2 == 0 ? 0.001 : -0.001));
            var time = i * 0.5 + late;
            // The frame may be up to 1/60, about 0.017 seconds, away from the touch. That is far
            // more than the millisecond that parts the ratings, so judging by the frame's time
            // would fail.
            PlayTo(time - random.NextDouble() / 60);
            stage.Stage.Touches.Press(0, new(100, -245), songStart + time);
            stage.Frames(1);
            stage.Stage.Touches.Release(0, new(100, -245), stage.Stage.Time.Now);
        }
        // Odd notes are met 0.066 seconds off and get E, even ones 0.068 off and get G.
        Assert.Equal(string.Concat(Enumerable.Repeat("EG", Count / 2)), ratings.ToString());
    }

    [Theory]
    [InlineData(1 / 60.0, 0)]
    [InlineData(1 / 30.0, 0)]
    [InlineData(1 / 144.0, 7)]
    [InlineData(0.9, 3)]
    public void PlaysItselfWithoutAFault(double step, int interruptions)
    {
        // Six lanes of 90 notes make 540. The last lies at 1 + 89 * 0.6 + 0.015 = 54.415 seconds,
        // within the 60 that are played.
        var chart = Chart();
        for (var part = 0; part <= interruptions; part++)
        {
            Open(chart);
            field.IsAuto = true;
            // Seven interruptions make eight parts of 7.5 seconds. The extra step makes the last
            // tick reach the part's end whatever the step is, so parts may overlap a little; the
            // exact score below shows that no note is lost or paid twice.
            var end = 60.0 * (part + 1) / (interruptions + 1) + step;
            for (var time = 60.0 * part / (interruptions + 1); time < end; time += step) field.UpdateMusicTime((float)time);
            field.DestroyNow();
        }
        Assert.Equal((262499.170m, true, true), (context.Score, context.IsFullExcellent(), context.IsLastNoteJudged));
    }

    /// <summary>Every kind in every lane, with chords and notes closer than a frame.</summary>
    private static NoteModel[][] Chart() => [.. Enumerable.Range(0, 6).Select(static lane =>
        Enumerable.Range(0, 90).Select(i =>
            new NoteModel((ENoteGimmickType)(i % 18), (lane + 1) % 6, 1 + i * 0.6f + lane % 4 * 0.005f, lane >= 4)).ToArray())];

    /// <summary>
    /// Time counts from when the note sets out, not from the song's start: at 0 it is small and
    /// unseen, at 2.4 it has arrived at full scale, and after that it moves on and grows. Sudden
    /// shows itself only between 1.31 and 1.33.
    /// </summary>
    [Theory]
    [InlineData(None, 0, 15, 250, 0.15f, 0)]
    [InlineData(None, 0.6f, 20.537f, 217.755f, 0.2054f, 1)]
    [InlineData(None, 2.4f, 100, -245, 1, 1)]
    [InlineData(None, 3, 112.523f, -317.929f, 1.046f, 1)]
    [InlineData(FlickUp, 3, 113.968f, -326.344f, 1.0514f, 1)]
    [InlineData(Sudden, 1.31f, 34.292f, 137.655f, 0.3429f, 0)]
    [InlineData(Sudden, 1.33f, 34.913f, 134.034f, 0.3491f, 1)]
    [InlineData(LeftCurve, 0, 75, 250, 0.15f, 0)]
    [InlineData(LeftCurve, 2.4f, 100, -245, 1, 1)]
    public void NotesFollowTheClock(ENoteGimmickType kind, float time, float x, float y, float scale, float alpha)
    {
        var motion = new NoteMotion(new(kind, 5, 10, false), Lane, 2.4f, 1, new(context.Options));
        var (place, size, visible) = motion.At(time);
        Assert.Equal((x, y, scale, alpha), (MathF.Round(place.X, 3), MathF.Round(place.Y, 3), MathF.Round(size, 4), visible));
    }
}
