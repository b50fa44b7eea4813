/*
 * Describes an item with its price, holding limit and effects, and works out in LpFor how much LP
 * it gives a player.
 */
using System.Text.Json.Serialization;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Protocol.Masters;

public sealed record ItemMaster : IMasterData
{
    [JsonPropertyName("item_id")]
    public int Id { get; init; }
    public string ItemName { get; init; } = "";
    public EItemType ItemType { get; init; }
    public int DispOrder { get; init; }
    public int MaxPossession { get; init; }
    public int Price { get; init; }
    public string Description { get; init; } = "";
    public ProcDataDetail[] ProcData { get; init; } = [];

    /// <summary>What it adds to the LP of a player who can have so many by themselves.</summary>
    public int LpFor(int most)
    {
        // Only the first effect counts, and of its parameter only the part before the first '@';
        // without an effect or a number there the item adds nothing.
        if (ProcData is not [var effect, ..] || !int.TryParse(effect.ProcParam.Split('@')[0], out var amount)) return 0;
        // A rate is a percentage, multiplied first and then rounded down: 50 of a most of 45 gives
        // 22. With other types the number itself is the amount.
        return effect.ProcType == EProcType.LpRecoverRate ? most * amount / 100 : amount;
    }
}
