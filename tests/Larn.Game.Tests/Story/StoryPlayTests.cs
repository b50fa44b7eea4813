/*
 * Plays short scripts through StoryPlay and checks that taps, the automatic mode and random input
 * all lead to the end. The private Play reads the script, waits for Load and only then calls
 * Begin; the callback given to StoryPlay raises ends. Words looks up the text on show afresh at
 * each use.
 */
using Larn.Game.Story;
using Larn.Game.Ui.Kit;
using Larn.Platform.Views;

namespace Larn.Game.Tests.Story;

public sealed class StoryPlayTests : IDisposable
{
    /// <summary>
    /// Mixes music, scenery, curtains, title cards, comings, leavings and texts, so that taps and
    /// the automatic mode meet the waits between different kinds of commands.
    /// </summary>
    private const string Scene = """
        @EventNo=1
        12,1
        11,14,0
        4,0,30,0
        9,title,sub
        2,1,1,1,0,1
        2,2,1,1,4,1
        2,1,1,2,0,0
        1,1,first,0,name,1
        3,4,1,0
        1,0,second,4,name,0
        5,1,30,1
        11,15,1
        4,2,30,1
        1,0,third,7,,1
        3,0,1,1
        10,end,
        """;

    private readonly TestGame game = new();
    /// <summary>
    /// Must come to exactly 1: 0 means that the story hangs, 2 that it ended twice.
    /// </summary>
    private int ends;

    public void Dispose() => game.Dispose();

    [Fact]
    public void ATapCompletesATextAndTheNextGoesOn()
    {
        Play("@EventNo=1\n4,0,30,0\n1,0,one two three four,5,,1\n1,0,five,5,,1");
        game.Seconds(1);
        // The text has 18 characters, so up to 17 means that it is still being written. The first
        // tap shows it whole and the second moves on to "five"; two more do the same there and end
        // the story.
        Assert.InRange(Words.VisibleCharacters, 1, 17);
        Tap();
        Assert.Equal("one two three four", Words.Text);
        Assert.True(Words.VisibleCharacters > 17);
        Tap();
        Assert.Equal("five", Words.Text);
        Tap();
        Tap();
        Assert.Equal(1, ends);
    }

    [Fact]
    public void ATextWaitsForThoseWhoComeAndForTheTextBefore()
    {
        Play("@EventNo=1\n4,0,30,0\n2,1,1,1,4,1\n1,0,one,4,,0\n1,0,two,4,,1");
        // Someone is still coming in at this point, so the text must not have begun.
        game.Seconds(0.55);
        Assert.DoesNotContain(game.Root.All<Label>(), static label => label.Text == "one");
        game.Seconds(2);
        Assert.Equal("one", Words.Text);
        // One tap is enough, as the two seconds before let the text be written out.
        Tap();
        Assert.Equal("two", Words.Text);
    }

    [Fact]
    public void ItRunsByItselfWhenAsked()
    {
        Play(Scene);
        game.Seconds(5);
        // No tap follows, so only the automatic mode can get past the texts.
        Press("オート");
        game.Seconds(25);
        Assert.Equal(1, ends);
    }

    /// <summary>Taps anywhere at any moment, also on what is in front of the story.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    [InlineData(5)]
    [InlineData(6)]
    public void HoweverItIsTappedItEndsOnce(int seed)
    {
        var random = new Random(seed);
        Play(Scene);
        for (var i = 0; i < 600 && ends == 0; i++)
        {
            // About a quarter of the rounds aim at a button that can be used, if there is one,
            // since random places would seldom hit it. The others tap anywhere.
            if (random.Next(4) == 0 && game.Root.All<Button>().Where(static button => button.IsInteractive).ToArray() is { Length: > 0 } buttons)
                game.Tap(buttons[random.Next(buttons.Length)]);
            else Tap(new(random.Next(-600, 600), random.Next(-340, 340)));
            if (random.Next(30) == 0) game.Stage.GoBack();
            game.Frames(random.Next(20));
        }
        // The loop stops at the first end; these seconds give a wrong second one the time to show.
        game.Seconds(3);
        Assert.Equal(1, ends);
    }

    /// <summary>
    /// The text is the last label of the window, so this breaks if another label is added after it.
    /// </summary>
    private Label Words => game.Root.All<StoryWindow>().Single().All<Label>().Last();

    private void Play(string text)
    {
        var play = game.Root.Add(new StoryPlay(StoryScript.Read(text, 1, null), () => ends++));
        game.Run(play.Load());
        play.Begin();
        Fade.Alpha = 0;
    }

    private void Press(string text) => game.Tap(game.Root.All<Button>().Single(button => button.Text == text));

    private void Tap(System.Numerics.Vector2 place = default)
    {
        game.Press(place);
        game.Frames(1);
        game.Release(place);
        game.Frames(3);
    }
}
