/*
 * Derives cards and stage records from a person's id, level and lent card and the master tables.
 * Nothing is drawn at random, so the same input gives the same result each time.
 */
using Larn.Protocol.Player;
using Larn.Server.Lives;
using Larn.Server.Players;

namespace Larn.Server.Social;

/// <summary>What a player of our invention would have reached by their level, for those who look at the profile.</summary>
internal static class CompanionLife
{
    private const int LevelsForAll = 60, LevelsForDifficulty = 12, LevelsForCombo = 10;

    /// <summary>
    /// The lent card is there at any level; another joins once the level exceeds its remainder, so
    /// at 60 none is missing. For stages, level 30 with difficulty 2 and live 5 leaves 30 - 12 - 5
    /// = 13 clears and 13 / 10 = 1 full combo.
    /// </summary>
    public static PlayerState Of(OtherUserStructure person, Tables tables) => new()
    {
        Dictionary =
        [
            .. tables.Cards.Masters.Select(static card => card.Id)
                .Where(id => id == person.support_unit_structure?.unit_id || (id * 37 + person.user_id) % LevelsForAll < person.level),
        ],
        Stages =
        [
            .. from live in tables.Lives.Masters
               from stage in live.StageData
               let spare = person.level - ((int)stage.Difficulty - 1) * LevelsForDifficulty - live.Id
               where spare > 0
               select new StageRecord { LiveId = live.Id, StageId = stage.StageId, Clears = spare, FullCombos = spare / LevelsForCombo },
        ],
    };
}
