/*
 * Pins the numbers that ScoreRules pays for a note, for a whole run and for a combo. Each case
 * takes a freshly initialized calculator, so nothing carries over from one to the next.
 */
using Larn.Game.Rhythm;
using Larn.Game.Rhythm.Scoring;
using static Larn.Game.Rhythm.EJudgeRating;

namespace Larn.Game.Tests.Rhythm;

public class ScoreTests
{
    private static ScoreRules Calculator(int notes, int level = 9)
    {
        var calculator = new ScoreRules();
        calculator.Initialize(10000, level, notes);
        return calculator;
    }

    /// <summary>
    /// The rate stops growing once the combo reaches the note count, so 500 and 501 pay the same.
    /// The combo skill is added even to a Miss, which gives -5 here.
    /// </summary>
    [Theory]
    [InlineData(Perfect, 1, 1, 0, 210.917)]
    [InlineData(Great, 30, 1, 0, 191.216)]
    [InlineData(Perfect, 499, 1, 0, 238.742)]
    [InlineData(Perfect, 500, 1, 0, 257.293)]
    [InlineData(Perfect, 501, 1, 0, 257.293)]
    [InlineData(Perfect, 1, 1.2, 5, 251.917)]
    [InlineData(Miss, 0, 1.2, -5, -5)]
    public void ScoresANote(EJudgeRating rating, int combo, double scoreSkill, double comboSkill, double score) =>
        Assert.Equal((decimal)score, Calculator(500).CalcNoteScore(rating, combo, (decimal)scoreSkill, (decimal)comboSkill));

    [Fact]
    public void SumsUpExactly()
    {
        var calculator = Calculator(500);
        Assert.Equal(112499.726m, Enumerable.Range(1, 500).Sum(combo => calculator.CalcNoteScore(Perfect, combo)));
    }

    /// <summary>
    /// Bands go by the combo's share of all notes: 25 of 500 is 5% and opens band 1, while 1 of 10
    /// is already 10% and lands in band 2.
    /// </summary>
    [Theory]
    [InlineData(500, 24, 0)]
    [InlineData(500, 25, 1)]
    [InlineData(500, 99, 2)]
    [InlineData(500, 450, 10)]
    [InlineData(500, 500, 11)]
    [InlineData(10, 1, 2)]
    public void PaysTheComboInBands(int notes, int combo, int band) => Assert.Equal(band, Calculator(notes).GetComboRateIndex(combo));

    /// <summary>
    /// A level on either side of the known range pays like level 0 instead of failing.
    /// </summary>
    [Theory]
    [InlineData(-1)]
    [InlineData(25)]
    public void UnknownLevelsPayLeast(int level) =>
        Assert.Equal(Calculator(500, 0).CalcNoteScore(Perfect, 1), Calculator(500, level).CalcNoteScore(Perfect, 1));
}
