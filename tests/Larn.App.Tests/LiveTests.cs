using Larn.Game.Core;
using Larn.Game.Live;
using Larn.Game.Rhythm;

namespace Larn.App.Tests;

public sealed class LiveTests : IDisposable
{
    private readonly PlayedGame game = new();

    private static PlayContext Live => OpenLive.Play!;

    public void Dispose() => game.Dispose();

    [Fact]
    public void AWholeLiveOutlivesTheProgramAndReachesTheServer()
    {
        Settings.IsMovieModeSaving = true;
        game.SignUp();
        game.Press("ライブスタート");
        PlayUntil(static () => Live.ElapsedGameTime > 20);
        game.Kill();

        Assert.True(OpenLive.Load());
        var saved = OpenLive.Play!;
        Assert.InRange(saved.ElapsedGameTime, 18.9, 20.1);
        game.TapTitle();
        game.UntilShown("途中のライブがあります");
        game.Press("続ける");
        game.UntilShown("ポーズ");
        Assert.Equal((saved.ElapsedGameTime, saved.Score, saved.Combo), (Live.ElapsedGameTime, Live.Score, Live.Combo));
        game.Press("続ける");
        PlayUntil(static () => OpenLive.DataType == ESuspendedDataType.Result);
        game.Kill();

        game.TapTitle();
        game.UntilShown("まだ届いていないライブの結果");
        game.Press("送る");
        game.UntilShown("ライブ結果");
        game.UntilShown("FULL EXCELLENT");
        game.UntilShown("NEW RECORD!");
        game.Restart();
        game.TapTitle();
        game.UntilInside();
        Assert.Equal(ESceneType.MusicSelect, Scenes.CurrentSceneType);
    }

    /// <summary>Every note is hit, as by a player who can't be better.</summary>
    private void PlayUntil(Func<bool> isSo)
    {
        game.Until(static () => OpenLive.Play?.GameState == EGameState.Playing);
        Planes.All<PlayField>().Single().IsAuto = true;
        game.Until(isSo);
    }
}
