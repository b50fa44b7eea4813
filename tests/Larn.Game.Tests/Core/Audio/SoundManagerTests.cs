/*
 * Checks when music, sound loops and previews start and stop. Sounds keeps one current piece of
 * music, which StopSceneBgm ends or lets run depending on the next scene, while a SoundLoop lives
 * as long as its node. The tests let the stage run for some seconds between steps, because
 * stopping takes time.
 */
using Larn.Game.Core;
using Larn.Game.Core.Audio;
using Larn.Platform;
using static Larn.Game.Core.Audio.SoundManager;
using static Larn.Game.Core.ESceneType;

namespace Larn.Game.Tests.Core.Audio;

public sealed class SoundManagerTests : IDisposable
{
    private readonly TestGame stage = new();

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// Menu shares the home music. EventPushSelect ends it unless IsNonStopBGM was called before
    /// the change.
    /// </summary>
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
        // The non-stop mark does not carry the music through this second change.
        music.StopSceneBgm(Card);
        Assert.Equal(EBgmTable.None, music.GetCurrentBgm());
    }

    [Fact]
    public void MusicBeginsAgainOnlyWhenForced()
    {
        var first = Sounds.PlayBgm(EBgmTable.bgm_menu_home01);
        stage.Seconds(1);
        // Asking for the running music, or for None, returns the sound that already plays.
        Assert.Equal(first, Sounds.PlayBgm(EBgmTable.bgm_menu_home01));
        Assert.Equal(first, Sounds.PlayBgm(EBgmTable.None));
        // Force starts a new sound and ends the old one.
        var again = Sounds.PlayBgm(EBgmTable.bgm_menu_home01, force: true);
        stage.Seconds(1);
        Assert.Equal((false, true), (first.IsPlaying, again.IsPlaying));
    }

    /// <summary>
    /// The loop is never stopped by hand; destroying its parent node must be enough.
    /// </summary>
    [Fact]
    public void ALoopEndsWithTheScreenThatStartedIt()
    {
        var screen = Stage.Current.Root.Add(new Node());
        var rattle = screen.Add(new SoundLoop(ESeTable.se_menu_countup01));
        stage.Seconds(2);
        Assert.True(rattle.IsPlaying);
        screen.Destroy();
        stage.Seconds(0.2);
        Assert.False(rattle.IsPlaying);
    }

    /// <summary>
    /// The fade lasts between 0.3 and 0.7 seconds. The sound plays on during it, and the task of
    /// Stop completes only when it is over.
    /// </summary>
    [Fact]
    public void APreviewFadesOut()
    {
        var file = Path.Combine(Larn.Protocol.ContentFolder.Host, "resource", "preview", "1.sounds");
        var playing = Previews.Play(file, 1, isLoop: true);
        stage.Seconds(1);
        var stopping = Previews.Stop();
        stage.Seconds(0.3);
        Assert.Equal((true, false), (playing.IsPlaying, stopping.IsCompleted));
        stage.Seconds(0.4);
        Assert.Equal((false, true), (playing.IsPlaying, stopping.IsCompleted));
    }
}
