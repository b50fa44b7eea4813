/*
 * Stores the player's wish for the automatic choice of materials, Usual by default.
 */
using Larn.Game.Data.Records;
using MessagePack;

namespace Larn.Game.Enhance;

[MessagePackObject(keyAsPropertyName: true)]
public sealed class EnhanceMemory : FeatureMemory
{
    [Key("RandomPowerUpConfig")]
    public RandomPowerUpConfig Choice { get; set; } = RandomPowerUpConfig.Usual;
}
