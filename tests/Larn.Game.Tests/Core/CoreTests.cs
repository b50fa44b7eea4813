using Larn.Game.Core;

namespace Larn.Game.Tests.Core;

public class CoreTests
{
    [Theory]
    [InlineData("はなこ", false)]
    [InlineData("ﾊﾅｺﾞ one", false)]
    [InlineData("one\r\ntwo", true)]
    [InlineData("\u202Eはなこ", true)]
    [InlineData("", false)]
    [InlineData("はなこ🎵", true)]
    [InlineData("e\u0301", true)]
    [InlineData("は\u3099", true)]
    [InlineData("☆\uFE0F", true)]
    public void NamesThatAreRefused(string name, bool isRefused) => Assert.Equal(isRefused, StringChecker.IsExistSurrogateChar(name));

    [Fact]
    public void OneNoticeAtATimeTellsSo()
    {
        using var game = new TestGame();
        var (first, second) = (Dialogs.TellOnce("UnusableChar"), Dialogs.TellOnce("UnusableChar"));
        game.Seconds(1);
        Assert.Equal((false, true), (first.IsCompleted, second.IsCompleted));

        Dialogs.Close();
        game.Seconds(1);
        Assert.Equal((true, false), (first.IsCompleted, Dialogs.IsOpen));
    }

    [Theory]
    [InlineData("Android OS 8.1.0 / API-27", "Android", "8.1.0")]
    [InlineData("Ubuntu 24.04.1 LTS", "Ubuntu", "24.04.1")]
    [InlineData("Unknown", "Unknown", "")]
    public void SystemNames(string system, string name, string version) =>
        Assert.Equal((name, version), (DeviceInfo.GetDeviceOsName(system), DeviceInfo.GetDeviceOsVersion(system)));
}
