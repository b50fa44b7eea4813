using Larn.Protocol.Goods;

namespace Larn.Protocol.Masters;

/// <summary>A mission that goods are given for.</summary>
public interface IRewardedMission : IMissionMaster
{
    string Name { get; }
    Parcel[] RewardData { get; }
}
