using Larn.Protocol.Masters;

namespace Larn.Game.Events;

/// <summary>How far the player is from the next reward for points.</summary>
public sealed class NextEventReward(EventMaster master, int points)
{
    public EventMaster.PointRewardDataDetail? NextReward { get; } =
        master.PointRewardData.Where(reward => reward.EventPoint > points).MinBy(reward => reward.EventPoint);

    /// <summary>Points still missing; 0 when every reward is reached.</summary>
    public int NextItemPoint => NextReward == null ? 0 : NextReward.EventPoint - points;
}
