namespace Larn.Game.Results;

/// <summary>What adds to a gain, and by which part of it.</summary>
/// <param name="TextId">Its name.</param>
/// <param name="Amount">What that comes to, where the player is told.</param>
public readonly record struct Bonus(string TextId, float Rate, int Amount = 0)
{
    /// <summary>In whole percents; halves round up, as players would count.</summary>
    public int Percent => (int)Math.Round((decimal)Rate * 100, MidpointRounding.AwayFromZero);

    /// <summary>Those of experience and money, as far as they add something.</summary>
    public static Bonus[] Of(float team, float rank, float campaign) => Array.FindAll(
        [new("ResultTeamBonus", team), new("ResultRankBonus", rank), new Bonus("ResultCampaignBonus", campaign)],
        static bonus => bonus.Rate != 0);
}
