using Larn.Protocol.Masters;

namespace Larn.Game.MusicSelect;

/// <summary>What a live costs. One of the two is 0.</summary>
/// <param name="Rate">How many times over LP are paid, in units of 1/10000.</param>
public sealed record LivePrice(int Lp, int Tokens, int Rate)
{
    public const int FullRate = 10000;

    public bool IsInTokens { get; private init; }

    public bool CanBePaidWith(int lp, int tokens) => IsInTokens ? tokens >= Tokens : lp >= Lp;

    /// <summary>What the player pays with.</summary>
    /// <param name="held">The event that the live is played in.</param>
    public static string UnitOf(int liveId, EventMaster? held) => held?.TakesTokensFor(liveId) == true ? held.TokenName : "LP";

    /// <param name="running">The event that can be played now.</param>
    /// <param name="tokenRate">How many times over tokens are paid, in the same units.</param>
    /// <param name="lpFactor">How many times over LP are paid.</param>
    public static LivePrice Of(
        LiveMaster live, LiveMaster.StageDataDetail stage, EventMaster? running, int tokenRate, int lpFactor,
        MasterData<LiveCampaignMaster> campaigns, long now)
    {
        if (running?.TakesTokensFor(live.Id) == true)
            return new(0, running.StageOf(live.Id, stage.StageId)?.TokensFor(tokenRate) ?? 0, FullRate) { IsInTokens = true };
        return new(campaigns.LpFor(live, stage, now) * lpFactor, 0, lpFactor * FullRate);
    }
}
