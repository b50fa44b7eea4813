/*
 * Plays a new player's first way into the game: from the choice of a member through a story, the
 * guide and the first live to a second story and out of it. Waiting for texts and planes keeps the
 * steps in order.
 */
using Larn.Game.Rhythm;

namespace Larn.App.Tests;

public sealed class StoryTests : IDisposable
{
    private readonly PlayedGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void AStoryLeadsToTheFirstLiveAndAnotherOneOutOfIt()
    {
        game.TapTitle();
        game.ChooseAMember();
        game.Press("見てみる");
        Assert.Equal("苺谷 るう", Tables.GirlMaster.Search(Player.PushGirlId)?.GirlName);
        SkipStory();
        Settings.IsMovieModeSaving = true;
        game.FollowTheGuide();
        for (var page = 0; page < 3; page++) game.Press("次へ");
        game.Press("閉じる");
        game.Until(static () => Planes.All<PlayField>().Any());
        // The field plays itself from here, so the live is cleared without timed taps.
        Planes.All<PlayField>().Single().IsAuto = true;
        game.UntilShown("LIVE CLEAR!");
        game.Press("次へ");
        SkipStory();
        game.UntilInside();
    }

    private void SkipStory()
    {
        game.Press("スキップ");
        game.Press("とばす");
    }
}
