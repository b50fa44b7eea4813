/*
 * Checks small core parts that do not depend on each other: the game clock, the rules for written
 * text, the fonts, notices shown once and the names of systems. The clock runs on a hand-set
 * Computer and needs no stage, whereas fonts and dialogs need a TestGame to exist first.
 */
using Larn.Game.Core;
using Larn.Platform;
using Larn.Protocol.Player;

namespace Larn.Game.Tests.Core;

public class CoreTests
{
    /// <summary>Seconds by the stopwatch and by the computer's date since the server's last answer.</summary>
    [Theory]
    [InlineData(5, 5, 105)]
    [InlineData(5, 3600, 3700)]
    [InlineData(5, -3600, 105)]
    public void TimeGoesOnWhileTheComputerSleeps(int watched, int dated, int expected)
    {
        // Both times stand at 0 when the clock is set to 100. Later the greater advance counts: 5
        // watched and 3600 dated give 3700, while a date set back by 3600 still gives 105.
        var time = new Computer();
        var clock = new GameClock(time);
        clock.Set(100);
        (time.Watched, time.Dated) = (watched, dated);
        Assert.Equal(expected, clock.Now);
    }

    /// <summary>
    /// More than surrogates is refused: line breaks, direction marks, the emoji ✨ although it is a
    /// single char, and accents or voicing marks written as separate characters. Half-width kana, ♡
    /// and an empty name pass.
    /// </summary>
    [Theory]
    [InlineData("はなこ", false)]
    [InlineData("ﾊﾅｺﾞ one", false)]
    [InlineData("one\r\ntwo", true)]
    [InlineData("\u202Eはなこ", true)]
    [InlineData("", false)]
    [InlineData("はなこ🎵", true)]
    [InlineData("はなこ✨", true)]
    [InlineData("はな　こ♡ é", false)]
    [InlineData("e\u0301", true)]
    [InlineData("は\u3099", true)]
    [InlineData("☆\uFE0F", true)]
    public void NamesThatAreRefused(string name, bool isRefused) => Assert.Equal(isRefused, StringChecker.IsExistSurrogateChar(name));

    /// <summary>
    /// Tries each of the 65536 char values, so a character newly allowed by IsUsable fails here if
    /// either weight lacks its glyph.
    /// </summary>
    [Fact]
    public void FontsHaveAllThatPlayersMayWrite()
    {
        using var game = new TestGame();
        using var bold = Stage.Current.Fonts.Make(20, bold: true);
        using var medium = Stage.Current.Fonts.Make(20, bold: false);
        var usable = Enumerable.Range(0, char.MaxValue + 1).Where(static unit => WrittenText.IsUsable((char)unit)).ToArray();
        Assert.DoesNotContain(usable, unit => !bold.ContainsGlyph(unit) || !medium.ContainsGlyph(unit));
    }

    [Fact]
    public void OneNoticeAtATimeTellsSo()
    {
        using var game = new TestGame();
        // The second call finds the same notice open and completes without a dialog of its own.
        // The first waits until the notice is closed.
        var (first, second) = (Dialogs.TellOnce("UnusableChar"), Dialogs.TellOnce("UnusableChar"));
        game.Seconds(1);
        Assert.Equal((false, true), (first.IsCompleted, second.IsCompleted));

        Dialogs.Close();
        game.Seconds(1);
        Assert.Equal((true, false), (first.IsCompleted, Dialogs.IsOpen));
    }

    /// <summary>
    /// The name is the first word. A text without a version gives an empty string.
    /// </summary>
    [Theory]
    [InlineData("Android OS 8.1.0 / API-27", "Android", "8.1.0")]
    [InlineData("Ubuntu 24.04.1 LTS", "Ubuntu", "24.04.1")]
    [InlineData("Unknown", "Unknown", "")]
    public void SystemNames(string system, string name, string version) =>
        Assert.Equal((name, version), (DeviceInfo.GetDeviceOsName(system), DeviceInfo.GetDeviceOsVersion(system)));

    /// <summary>
    /// A frequency of 1 makes one timestamp tick a second, so both properties count in seconds.
    /// </summary>
    private sealed class Computer : TimeProvider
    {
        public int Watched { get; set; }
        public int Dated { get; set; }

        public override long TimestampFrequency => 1;
        public override long GetTimestamp() => Watched;
        public override DateTimeOffset GetUtcNow() => DateTimeOffset.UnixEpoch.AddYears(50).AddSeconds(Dated);
    }
}
