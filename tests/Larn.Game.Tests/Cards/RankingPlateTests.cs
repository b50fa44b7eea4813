/*
 * Shows two players in turn on the same plate and taps it each time. The callback must hear of
 * player 7 but not of player 5, whose id is the user's own.
 */
using Larn.Game.Cards;

namespace Larn.Game.Tests.Cards;

public sealed class RankingPlateTests : IDisposable
{
    private readonly TestGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void ATapOnOneselfLeadsNowhere()
    {
        Player.UserGameStructure.user_id = 5;
        var chosen = new List<int>();
        var plate = game.Add(new RankingPlate(player => chosen.Add(player.user_id)) { Size = new(880, RankingPlate.PlateHeight) });
        foreach (var id in (int[])[5, 7])
        {
            plate.Show(1, "1", new() { user_id = id });
            game.Tap(plate);
        }
        Assert.Equal([7], chosen);
    }
}
