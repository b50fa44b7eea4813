/*
 * Drives the top bar and the bottom bar inside a running test game and reads the result back from
 * their labels and buttons. A test sets player values, master tables or the clock, lets frames
 * pass where the bar needs them, then compares what is shown. The scene test replaces the scene
 * maker, so that a shared log tells in which order scenes were made or sent back to their first
 * screen. Master rows have to be set before the bar is shown or refreshed.
 */
using System.Numerics;
using Larn.Game.Core;
using Larn.Game.Data.Records;
using Larn.Game.Gacha;
using Larn.Game.Ui.Bars;
using Larn.Platform.Views;
using Larn.Protocol.Masters;
using R3;

namespace Larn.Game.Tests.Ui.Bars;

public sealed class BarTests : IDisposable
{
    /// <summary>
    /// Field initializers run from top to bottom, so the game exists before Player is read on the
    /// next line.
    /// </summary>
    private readonly TestGame stage = new();
    private readonly PlayerData user = Player;
    private readonly List<string> log = [];

    public void Dispose()
    {
        stage.Dispose();
    }

    /// <summary>
    /// The missing experience is the next level's cumulative total less the player's own: 100 - 30
    /// = 70 on level 1, 300 - 150 = 150 on level 2. Level 3 has no successor in the table, so its
    /// label is empty.
    /// </summary>
    [Theory]
    [InlineData(1, 30, "あと 70")]
    [InlineData(2, 150, "あと 150")]
    [InlineData(3, 300, "")]
    public void TheStatusFollowsThePlayer(int level, int exp, string missing)
    {
        Tables.PlayerLevelMaster.Set([Level(1, 0, 0), Level(2, 100, 100), Level(3, 300, 200)]);
        TopBar.ShowUI(StatusBar.EStatusBarKind.StatusUI);
        user.IsEnableCalcLp = false;
        (user.Level.Value, user.Exp.Value, user.Gold.Value) = (level, exp, 100_000_000);
        (user.PaidDiamond.Value, user.FreeDiamond.Value) = (10, 1005);
        (user.MaxLp.Value, user.NowLp.Value, user.RecoveryRemainTime.Value) = (100, 125, 6000);
        // The values were set after the bar was shown; one frame is what they get to reach the
        // labels.
        stage.Frames(1);
        var texts = TopBar.All<Label>().Select(static label => label.Text).ToArray();
        // Whole label texts are compared. Gold of 100,000,000 stops at 9,999,999, paid and free
        // diamonds are added up (10 + 1005), LP may exceed its maximum, and 6000 seconds read
        // 100:00, without hours.
        foreach (var text in new[] { $"{level}", missing, "9,999,999", "1,015", "125", "/100", "100:00" }) Assert.Contains(text, texts);
    }

    [Fact]
    public void ANewNameShowsAtOnceAndMoneyOnlyWhereItCanBeSpent()
    {
        TopBar.ShowUI(StatusBar.EStatusBarKind.StatusUI);
        (user.Name.Value, user.Gold.Value) = ("ひなた", 1234);
        // No frame runs between setting the name and reading it, so a name that waited for the
        // next frame would fail here.
        Assert.Contains("ひなた", Texts());
        TopBar.ShowUI(StatusBar.EStatusBarKind.CurrentPlace);
        Assert.DoesNotContain("1,234", Texts());
        TopBar.ShowUI(StatusBar.EStatusBarKind.CurrentPlace, hasMoney: true);
        Assert.Contains("1,234", Texts());

        static IEnumerable<string> Texts() => TopBar.All<Label>().Select(static label => label.Text);
    }

    /// <summary>
    /// Half a second is too short and 1.1 seconds are enough, unless the finger has moved by 30 in
    /// the meantime.
    /// </summary>
    [Theory]
    [InlineData(0.5, false, false)]
    [InlineData(1.1, false, true)]
    [InlineData(1.1, true, false)]
    public void AFingerAtRestOpensTheDetails(double seconds, bool moves, bool opens)
    {
        TopBar.ShowUI(StatusBar.EStatusBarKind.StatusUI);
        var place = new Vector2(-440, 320);
        stage.Press(place);
        stage.Frames(1);
        if (moves) stage.Move(place + new Vector2(30, 0));
        stage.Seconds(seconds);
        stage.Release(place);
        // Leaves time for a dialog to open, and shows up one that opens late where none is
        // expected.
        stage.Seconds(1);
        Assert.Equal(opens, Dialogs.IsOpen);
    }

    [Fact]
    public void EntriesLeadToTheirSceneAndFromThereToItsFirstScreen()
    {
        Scenes.Maker = (type, _) => new LoggingScene(log, type);
        var bar = BottomBar;
        // The factory handed over here throws, so the scene has to come from Scenes.Maker.
        Scenes.Change(ESceneType.Home, static () => throw new InvalidOperationException());
        stage.Seconds(3);
        bar.Show();
        Assert.Equal(ENavigationEntry.Home, bar.CurrentButtonType);
        stage.Seconds(1);
        // Home is already the current scene, so this tap makes no second one but calls
        // ToFirstScreen, which logs "Home top".
        Tap(ENavigationEntry.Home);
        Tap(ENavigationEntry.Live);
        bar.PlayActiveButtonAnimation(Scenes.CurrentSceneType);
        Assert.Equal(["Home", "Home top", "MusicSelect"], log);
        Assert.Equal([ENavigationEntry.Live], bar.All<NavigationButton>()
            .Where(static button => button.IsLit).Select(static button => button.ButtonType));

        void Tap(ENavigationEntry type)
        {
            stage.Tap(bar.All<NavigationButton>().Single(button => button.ButtonType == type));
            stage.Seconds(3);
        }
    }

    [Fact]
    public void BadgesShowWhatIsNewNow()
    {
        // The gacha's EndDate is this very second and it still counts as new. The campaign runs
        // too but adds no badge.
        Clock.Set(1000);
        var data = Tables;
        data.GachaNewMaster.Set([new GachaNewMaster { Id = 7, StartDate = 900, EndDate = 1000,
        }]);
        data.CampaignMaster.Set([new CampaignMaster
        {
            Id = 1, CampaignType = Protocol.Definitions.LarnDefines.ECampaignType.MixSuperSuccess, StartDate = 900, EndDate = 1000 }]);
        var bar = BottomBar;
        bar.Show();
        Assert.Equal([ENavigationEntry.Gacha], Marked());
        Memory.Of<GachaMemory>().SeenTabs.Add(7);
        Memory.Of<NewGoodsMemory>().Pictures.Add(1);
        // Seeing gacha 7 takes its badge away and the new picture marks the menu.
        bar.UpdateNewBadge();
        Assert.Equal([ENavigationEntry.Menu], Marked());

        // The player only looks on.
        data.LiveCampaignMaster.Set([new LiveCampaignMaster { StartDate = 1001, EndDate = 1002 }]);
        bar.Show();
        // From here on nobody calls UpdateNewBadge: the bar has to notice by itself, within a
        // frame, that the live campaign starts at 1001 and is over at 1002.
        Clock.Set(1001);
        stage.Frames(1);
        Assert.Equal([ENavigationEntry.Menu, ENavigationEntry.Live], Marked());
        Clock.Set(1002);
        stage.Frames(1);
        Assert.Equal([ENavigationEntry.Menu], Marked());

        IEnumerable<ENavigationEntry> Marked() => bar.All<NavigationButton>()
            .Where(static button => button.Badge != "").Select(static button => button.ButtonType);
    }

    /// <summary>
    /// Here total is the experience needed from the very beginning and own is this level's share:
    /// 300 for level 3 is 100 + 200.
    /// </summary>
    private static PlayerLevelMaster Level(int level, int total, int own) => new() { Id = level, Level = level, CumulativeExp = total, Exp = own };

    private sealed class LoggingScene : SceneBase
    {
        private readonly List<string> log;
        private readonly ESceneType type;

        public LoggingScene(List<string> log, ESceneType type)
        {
            (this.log, this.type) = (log, type);
            log.Add($"{type}");
        }

        protected override void ToFirstScreen() => log.Add($"{type} top");
    }
}
