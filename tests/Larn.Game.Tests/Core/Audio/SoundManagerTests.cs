using Larn.Game.Core;
using Larn.Game.Core.Audio;
using Larn.Platform.Tests;
using R3;
using static Larn.Game.Core.ESceneType;
using static Larn.Game.Core.Audio.SoundManager;

namespace Larn.Game.Tests.Core.Audio;

public sealed class SoundManagerTests : IDisposable
{
    private readonly TestStage stage = new();

    public SoundManagerTests() => stage.Add(new ManagerObject());

    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData(ESceneType.Menu, false, true)]
    [InlineData(Card, false, false)]
    [InlineData(ESceneType.Live, false, false)]
    [InlineData(EventPushSelect, false, false)]
    [InlineData(EventPushSelect, true, true)]
    public void MusicPlaysOnIntoScenesThatShareIt(ESceneType next, bool isNonStop, bool playsOn)
    {
        var music = Sounds;
        var home = music.PlayBgm(EBgmTable.bgm_menu_home01);
        stage.Seconds(1);
        if (isNonStop) music.IsNonStopBGM();
        music.StopSceneBgm(next);
        stage.Seconds(1);

        Assert.Equal((playsOn, playsOn), (home.IsPlaying, music.GetCurrentBgm() == EBgmTable.bgm_menu_home01));
        music.StopSceneBgm(Card);
        Assert.Equal(EBgmTable.None, music.GetCurrentBgm());
    }

    [Fact]
    public void MusicBeginsAgainOnlyWhenForced()
    {
        var first = Sounds.PlayBgm(EBgmTable.bgm_menu_home01);
        stage.Seconds(1);
        Assert.Equal(first, Sounds.PlayBgm(EBgmTable.bgm_menu_home01));
        Assert.Equal(first, Sounds.PlayBgm(EBgmTable.None));
        var again = Sounds.PlayBgm(EBgmTable.bgm_menu_home01, force: true);
        stage.Seconds(1);
        Assert.Equal((false, true), (first.IsPlaying, again.IsPlaying));
    }

    [Fact]
    public void APreviewFadesOut()
    {
        var file = Path.Combine(Larn.Protocol.ContentFolder.Host, "resource", "preview", "1.sounds");
        var playing = Previews.Play(file, 1, isLoop: true);
        stage.Seconds(1);
        var isOver = false;
        Previews.Stop().Subscribe(_ => { }, _ => isOver = true);
        stage.Seconds(0.3);
        Assert.Equal((true, false), (playing.IsPlaying, isOver));
        stage.Seconds(0.4);
        Assert.Equal((false, true), (playing.IsPlaying, isOver));
    }
}
