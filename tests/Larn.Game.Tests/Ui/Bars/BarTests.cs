using System.Numerics;
using Larn.Game.Core;
using Larn.Game.Data;
using Larn.Game.Data.Records;
using Larn.Game.Ui;
using Larn.Game.Ui.Bars;
using Larn.Game.Ui.Dialog;
using Larn.Platform;
using Larn.Platform.Tests;
using Larn.Platform.Views;
using Larn.Protocol.Masters;
using R3;

namespace Larn.Game.Tests.Ui.Bars;

public sealed class BarTests : IDisposable
{
    private readonly TestStage stage = new();
    private readonly PlayerData user = Player;
    private readonly List<string> log = [];

    public BarTests() => stage.Add(new ManagerObject());

    public void Dispose()
    {
        Tables.PlayerLevelMaster.Clear();
        stage.Dispose();
    }

    [Theory]
    [InlineData(1, 30, "あと 70")]
    [InlineData(2, 150, "あと 150")]
    [InlineData(3, 300, "")]
    public void TheStatusFollowsThePlayer(int level, int exp, string missing)
    {
        Tables.PlayerLevelMaster.Set([Level(1, 0, 0), Level(2, 100, 100), Level(3, 300, 200)]);
        TopBar.ShowUI(StatusBar.EStatusBarKind.StatusUI);
        (user.Level.Value, user.Exp.Value, user.Gold.Value) = (level, exp, 100_000_000);
        (user.PaidDiamond.Value, user.FreeDiamond.Value, user.MaxLp.Value, user.NowLp.Value, user.RecoveryRemainTime.Value) = (10, 1005, 100, 125, 6000);
        stage.Frames(1);
        var texts = TopBar.All<Label>().Select(static label => label.Text).ToArray();
        foreach (var text in new[] { $"{level}", missing, "9,999,999", "1,015", "125", "/100", "100:00" }) Assert.Contains(text, texts);
    }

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
        stage.Seconds(1);
        Assert.Equal(opens, Dialogs.IsOpen);
    }

    [Fact]
    public void EntriesLeadToTheirSceneAndFromThereToItsFirstScreen()
    {
        SceneManager.Register(ESceneType.Home, () => new LoggingScene(log, "home"));
        SceneManager.Register(ESceneType.Card, () => new LoggingScene(log, "card"));
        var bar = BottomBar;
        Scenes.ChangeScene(ESceneType.Home);
        stage.Seconds(3);
        bar.Show(true);
        Assert.Equal(ENavigationEntry.Home, bar.CurrentButtonType);
        stage.Seconds(1);
        Tap(ENavigationEntry.Home);
        Tap(ENavigationEntry.Card);
        bar.PlayActiveButtonAnimation(Scenes.CurrentSceneType);
        Assert.Equal(["home", "home top", "card"], log);
        Assert.Equal([ENavigationEntry.Card], bar.All<NavigationButton>().Where(static button => button.IsLit).Select(static button => button.ButtonType));

        void Tap(ENavigationEntry type)
        {
            stage.Tap(bar.All<NavigationButton>().Single(button => button.ButtonType == type));
            stage.Seconds(3);
        }
    }

    [Fact]
    public void BadgesShowWhatIsNewNow()
    {
        Clock.Set(1000);
        var data = Tables;
        data.GachaNewMaster.Set([new GachaNewMaster { Id = 7, StartDate = 900, EndDate = 1000 }]);
        data.CampaignMaster.Set([new CampaignMaster { Id = 1, CampaignType = Protocol.Definitions.LarnDefines.ECampaignType.MixSuperSuccess, StartDate = 900, EndDate = 1000 }]);
        var bar = BottomBar;
        bar.Show(false);
        Assert.Equal([ENavigationEntry.Gacha], Marked());
        user.SavingUserData.GachaTabNewIconInfo.Add(7);
        user.SavingUserData.NewRewardImageIds.Add(1);
        bar.UpdateNewBadge();
        Assert.Equal([ENavigationEntry.Menu], Marked());
        user.SavingUserData.GachaTabNewIconInfo.Clear();
        user.SavingUserData.NewRewardImageIds.Clear();
        data.GachaNewMaster.Clear();
        data.CampaignMaster.Clear();

        IEnumerable<ENavigationEntry> Marked() => bar.All<NavigationButton>().Where(static button => button.Badge != "").Select(static button => button.ButtonType);
    }

    private static PlayerLevelMaster Level(int level, int total, int own) => new() { Id = level, Level = level, CumulativeExp = total, Exp = own };

    private sealed class LoggingScene(List<string> log, string name) : SceneBase
    {
        public override void OnCreateScene(SceneContext? context)
        {
            base.OnCreateScene(context);
            log.Add(name);
        }

        public override T? ToTopScreen<T>() where T : class
        {
            log.Add($"{name} top");
            return null;
        }
    }
}
