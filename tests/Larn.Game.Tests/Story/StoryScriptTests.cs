/*
 * Checks how StoryScript.Read turns text into commands: first which lines of a block survive, by
 * the names of their command types, then what the fields of each line become. Read gets the event
 * number whose block is wanted and the favourite girl. Commands compare by value, so whole lists
 * can be held against each other.
 */
using Larn.Game.Story;
using Larn.Protocol.Masters;

namespace Larn.Game.Tests.Story;

public sealed class StoryScriptTests
{
    /// <summary>
    /// Stands in wherever a script names no fixed girl: -1 as an id becomes 7, and 推しメン as a
    /// speaker becomes her name.
    /// </summary>
    private static readonly GirlMaster Favourite = new() { Id = 7, GirlName = "杜乃井 すず音" };

    [Theory]
    [InlineData("<scene>\r\n@EventNo=1\r\n\r\n12,2\r\n", "Music")]
    [InlineData("@EventNo=1\n12,1\n// 12,1\n1,0,a//b,4,,1\n", "Music")]
    [InlineData("@EventNo=1\n12,1\n<scene>\n12,1\n12,1", "Music")]
    [InlineData("<scene>\n12,1\n<scene>\n@EventNo=1\n6,1,2\n<scene>\n@EventNo=2\n12,1", "Voice")]
    [InlineData("12,1\n@EventNo=1\n6,1,2", "Voice")]
    [InlineData("@EventNo=1\n6,1,2\n<scene>\n", "Voice")]
    [InlineData("@EventNo\n@EventNo=1\n99,1\nhello\n2,1\n2,1,1,1,9,1\n1,x,text,4,name,1\n7\n8,1\n12,1", "Music")]
    [InlineData("@EventNo=2\n12,1", "")]
    [InlineData("", "")]
    public void ABlockHasTheLinesThatCanBePlayed(string text, string expected) =>
        Assert.Equal(expected, string.Join(' ', StoryScript.Read(text, 1, Favourite).Select(static command => command.GetType().Name)));

    [Fact]
    public void EachLineSaysWhatItsFieldsMean()
    {
        var story = StoryScript.Read("""
            @EventNo=1
            1,1,推しメン<br>だよ,4,推しメン,1
            1,0,none,7,,0
            2,-1,0,3,2,1
            2,5, x ,1,2,0,0
            3,4,1,0
            4,1,30,1
            5,2,30,0
            6,-1,8
            9,main
            10
            11,3,1
            """, 1, Favourite);
        // Only the speaker is replaced by the favourite's name; within the text 推しメン stays and
        // <br> becomes a line break. In the second Enter line the extra field " x " is passed
        // over, and title cards fill missing fields with empty strings.
        Assert.Equal(
        [
            new StoryCommand.Say("推しメン\nだよ", "杜乃井 すず音", EStoryPlace.Centre, true, true),
            new StoryCommand.Say("none", "", EStoryPlace.Nobody, false, false),
            new StoryCommand.Enter(7, 0, 3, EStoryPlace.Right, true),
            new StoryCommand.Enter(5, 1, 2, EStoryPlace.Left, false),
            new StoryCommand.Leave(EStoryPlace.Centre, true, false),
            new StoryCommand.Curtain(true, ECurtainWay.FromLeft, ECurtainColor.White),
            new StoryCommand.Curtain(false, ECurtainWay.FromRight, ECurtainColor.Black),
            new StoryCommand.Voice(7, 8),
            new StoryCommand.TitleCard("main", ""),
            new StoryCommand.TitleCard("", ""),
            new StoryCommand.Scenery(3, true),
        ], story);
    }
}
