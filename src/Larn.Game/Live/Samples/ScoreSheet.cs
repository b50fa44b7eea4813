using Larn.Game.Results;
using Larn.Game.Ui;
using Larn.Game.Ui.Dialogs;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Animation;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using SkiaSharp;

namespace Larn.Game.Live.Samples;

/// <summary>What the player has just reached.</summary>
public sealed class ScoreSheet : RichDialogContent
{
    private const float RowWidth = 480;

    private readonly ResultRequestParameter play;
    private readonly int[] rankScores;
    private readonly Label score = new("0", Skin.Display) { Align = TextAlign.Right };
    private readonly ScoreBar bar = new();

    public ScoreSheet(ResultSceneContext result)
    {
        play = result.RequestParameter;
        var stage = result.LiveMaster.StageData[(int)result.Difficulty];
        rankScores = [.. stage.ScoreRank.Select(static rank => rank.RankValue)];
        Size = new(RowWidth, 344);
        Add(new Label(result.MusicMaster.MusicName, Skin.Heading) { Align = TextAlign.Centre }).At(0, 0, RowWidth, 32);
        Add(new Label("SCORE", Skin.Small.In(Skin.Mist))).At(0, 52, 100, 40);
        Add(score).At(100, 40, 380, 64);
        Add(bar).At(0, 112, RowWidth, 40);
        (string Name, uint Color, int Count)[] counts =
        [
            ("EXCELLENT", 0xD98A00, play.ExcellentCount), ("GREAT", 0xE23E72, play.GreatCount), ("GOOD", 0x2B7FD8, play.GoodCount),
            ("BAD", 0x7A5BC8, play.BadCount), ("MISS", 0x776E9C, play.MissCount),
        ];
        for (var i = 0; i < counts.Length; i++) AddRow(counts[i].Name, Skin.Rgb(counts[i].Color), counts[i].Count, 0, i);
        AddRow("MAX COMBO", Skin.Ink, play.Combo, 256, 0);
        if (Rank.OnBar.LastOrDefault(rank => ScoreBar.AmountOf(play.Score, rankScores) >= rank.Place).Letter is { } letter) Add(new Rank(letter, 96)).Around(368, 296);
        if (play.FullCombo) Add(new Badge(play.FullExcellent ? "FULL EXCELLENT" : "FULL COMBO", Skin.Rose)).At(256, 212);
    }

    public override void OnShow() => this.Tween("count", 0.9f, Count, Ease.OutCubic, delay: Skin.InSeconds);

    private void Count(float t)
    {
        var shown = (int)(play.Score * t);
        score.Text = $"{shown:N0}";
        bar.Amount = ScoreBar.AmountOf(shown, rankScores);
    }

    private void AddRow(string name, SKColor color, int count, float left, int row)
    {
        Add(new Label(name, new TextStyle(18, color))).At(left, 172 + row * 34, 140, 30);
        Add(new Label($"{count:N0}", Skin.Heading) { Align = TextAlign.Right }).At(left + 124, 172 + row * 34, 100, 30);
    }
}
