using Larn.Protocol.Goods;
using Larn.Protocol.Json;
using Larn.Protocol.Player;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Protocol.Requests;

public sealed record RewardDataDetail(int data_type, int data_id, int data_num)
{
    public static implicit operator RewardDataDetail(Parcel goods) => new((int)goods.DataType, goods.DataId, goods.DataNum);
    public static implicit operator Parcel(RewardDataDetail goods) => new((EDataType)goods.data_type, goods.data_id, goods.data_num);
}

/// <param name="present_flag">It went to the present box; otherwise the client adds it to the player's stock.</param>
public sealed record StockRewardDetail(int data_type, int data_id, int data_num, bool present_flag);

/// <summary>A card that the player was given, with the films and pictures that came with it.</summary>
public sealed record CardRewardDetail(
    UnitStructure unit_structure,
    bool new_flag,
    bool present_flag,
    [property: EachUnder("focus_movie_id")] int[] focus_movie_data,
    [property: EachUnder("reward_movie_id")] int[] reward_movie_data,
    [property: EachUnder("reward_image_id")] int[] reward_image_data,
    [property: EachUnder("other_movie_id")] int[] other_movie_data);

public sealed record StageUnlockDetail(int live_id, int stage_id);
