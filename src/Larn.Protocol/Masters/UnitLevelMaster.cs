/*
 * Holds the level steps of one rarity, each with experience and three growth figures.
 */
using System.Text.Json.Serialization;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Protocol.Masters;

public sealed record UnitLevelMaster : IMasterData
{
    /// <summary>
    /// The key is the row's own id, not the rarity, so finding a rarity's steps means going through
    /// Masters.
    /// </summary>
    [JsonPropertyName("id")]
    public int Id { get; init; }
    public ERarity Rarity { get; init; }
    public LevelDataDetail[] LevelData { get; init; } = [];

    public sealed record LevelDataDetail
    {
        public int Level { get; init; }
        public int Exp { get; init; }
        /// <summary>
        /// A running total is kept beside the step's own Exp; a change to one step's Exp also
        /// concerns the totals.
        /// </summary>
        public int CumulativeExp { get; init; }
        public int GrowEarly { get; init; }
        public int GrowGeneral { get; init; }
        public int GrowSlow { get; init; }
    }
}
