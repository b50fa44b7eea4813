/*
 * Shows five judgements and the longest combo as rows that start hidden. The owner brings each one
 * in by calling Show with its index and a part from 0 to 1.
 */
using Larn.Game.Rhythm;
using Larn.Game.Ui;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Animation;
using Larn.Platform.Drawing;
using Larn.Platform.Views;

namespace Larn.Game.Results;

/// <summary>How often each judgement fell, and the longest combo. 224 high.</summary>
public sealed class JudgeTable : Node
{
    /// <summary>
    /// Must stay the number of Judgements plus one for the combo, since the height and both loops
    /// rest on it.
    /// </summary>
    public const int Rows = 6;

    private const float RowHeight = 36;

    /// <summary>From the best to the worst, in colours that can be read on cream.</summary>
    public static readonly IReadOnlyList<(string Name, uint Color)> Judgements =
        [("EXCELLENT", 0xD98A00), ("GREAT", 0xE23E72), ("GOOD", 0x2B7FD8), ("BAD", 0x7A5BC8), ("MISS", 0x776E9C)];

    private readonly Node[] rows;

    public JudgeTable(float width, ResultRequestParameter play)
    {
        Size = new(width, Rows * RowHeight + 8);
        // Matched to Judgements by index, so both must keep the same order.
        int[] counts = [play.ExcellentCount, play.GreatCount, play.GoodCount, play.BadCount, play.MissCount];
        rows = [.. Judgements.Select((judgement, i) => Row(judgement.Name, Skin.Strong.In(Skin.Rgb(judgement.Color)), counts[i], Skin.Heading)),
            Row(Texts["ResultCombo"], Skin.Strong, play.Combo, Skin.Title.In(Skin.RoseInk))];
        // The combo stands 8 apart from the rest, at 5 × 36 + 8 = 188.
        for (var i = 0; i < Rows; i++) Add(rows[i]).At(0, i * RowHeight + (i == Rows - 1 ? 8 : 0), width, RowHeight);
        // Has to follow the placing above, because Show sets X anew.
        for (var i = 0; i < Rows; i++) Show(i, 0);
        if (play.FullCombo) rows[^1].Add(new Badge(play.FullExcellent ? "FULL EXCELLENT" : "FULL COMBO", Skin.Rose)).At(68, 2);
    }

    /// <param name="row">It comes in from the right.</param>
    public void Show(int row, float part)
    {
        rows[row].Alpha = part;
        // X is the place of the pivot: with a width of 400 and a pivot of 0.5 the row rests at
        // 200. The slide added to it shrinks to 0 as part reaches 1.
        rows[row].X = Width * rows[row].Pivot.X + Skin.SlideIn * (1 - Ease.OutQuint(part));
    }

    private static Node Row(string name, TextStyle style, int count, TextStyle number) => new()
    {
        Content =
        [
            new Painted(new RowLine()).Fill(),
            new Label(name, style).Fill(),
            new Label($"{count:N0}", number) { Align = TextAlign.Right }.Fill(),
        ],
    };
}
