/*
 * Holds the counts and bests of one player on one stage; LiveResult raises them after a play, and
 * LiveListRules derives the stage's status from them.
 */
namespace Larn.Server.Lives;

/// <summary>The player's best on one stage.</summary>
public sealed class StageRecord
{
    public int LiveId { get; set; }
    public int StageId { get; set; }
    public int Plays { get; set; }
    public int Clears { get; set; }
    public int Highscore { get; set; }
    public int MaxCombo { get; set; }
    public int FullCombos { get; set; }
    public int FullExcellents { get; set; }
    /// <summary>
    /// The three ranks are stored as numbers; 0 means none reached.
    /// </summary>
    public int ScoreRank { get; set; }
    public int ComboRank { get; set; }
    public int ClearRank { get; set; }
}
