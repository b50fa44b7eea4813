namespace Larn.Game.Rhythm.Scoring;

/// <summary>
/// A party of total GP G on a stage of coefficient C has 6 × G × C points to earn, spread evenly over the notes, and a
/// quarter more for its combo, which pays better the longer it lasts.
/// </summary>
public sealed class ScoreRules
{
    private const int BaseCoefficient = 6;
    private const decimal ComboScoreRate = 0.25m;

    /// <summary>Where each band of the combo begins, in percent of the notes, and what a note in it weighs.</summary>
    private static readonly (int Percent, decimal Weight)[] Bands =
    [
        (0, 1m), (5, 1.05m), (10, 1.1m), (20, 1.2m), (30, 1.3m), (40, 1.4m),
        (50, 1.5m), (60, 1.6m), (70, 1.7m), (80, 1.8m), (90, 1.9m), (100, 2.5m),
    ];

    private static readonly decimal[] LevelCoefficients =
    [
        1.0m, 1.05m, 1.1m, 1.15m, 1.2m, 1.3m, 1.35m, 1.4m, 1.45m, 1.5m, 1.6m, 1.65m, 1.7m,
        1.75m, 1.8m, 1.9m, 1.95m, 2.0m, 2.05m, 2.1m, 2.2m, 2.25m, 2.3m, 2.35m, 2.4m,
    ];

    private static readonly decimal[] RatingFactors = [1.0m, 0.9m, 0.8m, 0.6m, 0.0m];

    private readonly int[] lastCombos = new int[Bands.Length];
    private readonly decimal[] comboScores = new decimal[Bands.Length];
    private decimal noteBaseValue;

    /// <param name="musicLevel">The stage's level, counted from 0.</param>
    public void Initialize(int totalGp, int musicLevel, int totalNoteNum)
    {
        var pool = totalGp * BaseCoefficient * LevelCoefficients[musicLevel >= 0 && musicLevel < LevelCoefficients.Length ? musicLevel : 0];
        if (totalNoteNum > 0) noteBaseValue = Floor(pool / totalNoteNum);

        var weights = 0m;
        for (var i = 0; i < Bands.Length; i++)
        {
            lastCombos[i] = i + 1 < Bands.Length ? totalNoteNum * Bands[i + 1].Percent / 100 - 1 : totalNoteNum;
            weights += Bands[i].Weight * (lastCombos[i] - (i > 0 ? lastCombos[i - 1] : 0));
        }
        for (var i = 0; i < Bands.Length; i++) comboScores[i] = Floor(pool * ComboScoreRate * Bands[i].Weight / weights);
    }

    /// <param name="comboCount">With this note.</param>
    /// <param name="scoreSkill">1 without skills.</param>
    /// <param name="comboSkill">Added whatever the rating.</param>
    public decimal CalcNoteScore(EJudgeRating judgeRating, int comboCount, decimal scoreSkill = 1, decimal comboSkill = 0)
    {
        var factor = RatingFactors[(int)judgeRating];
        return Floor(noteBaseValue * factor * scoreSkill + (comboScores[GetComboRateIndex(comboCount)] * factor + comboSkill));
    }

    public int GetComboRateIndex(int comboCount)
    {
        for (var i = 0; i < lastCombos.Length; i++)
            if (comboCount <= lastCombos[i]) return i;
        return lastCombos.Length - 1;
    }

    /// <summary>To three decimals, never up.</summary>
    private static decimal Floor(decimal value) => decimal.Floor(value * 1000) * 0.001m;
}
