/*
 * Builds one line for each bonus at construction and afterwards changes only how visible they are.
 * The owner calls Show with a part that grows from 0 to 1, as GainPanel and EventScreen do while
 * their sum counts up, so that the lines come in one by one.
 */
using Larn.Game.Ui;
using Larn.Platform;
using Larn.Platform.Animation;
using Larn.Platform.Drawing;
using Larn.Platform.Views;

namespace Larn.Game.Results;

/// <summary>Names the parts that were added to a gain, one after the other.</summary>
internal sealed class BonusLines : Column
{
    private const float Pitch = 30, AmountWidth = 120;

    private readonly Node[] lines;

    public BonusLines(Bonus[] bonuses, float width)
    {
        // A bonus with an amount of 0 shows only its percentage, which then moves to the right
        // edge.
        lines = Array.ConvertAll(bonuses, bonus => new Node
        {
            Size = new(width, Pitch),
            Content =
            [
                new Label(Texts[bonus.TextId], Skin.Small.In(Skin.Mist)).Fill(right: 80),
                new Label($"＋{bonus.Percent}％", Skin.Strong.In(Skin.GoodInk)) { Align = TextAlign.Right }
                    .Fill(right: bonus.Amount == 0 ? 0 : AmountWidth),
                new Amount(Skin.Heading, bonus.Amount, "+") { Active = bonus.Amount != 0 }.Fill(),
            ],
        });
        foreach (var line in lines) Add(line);
    }

    public void Show(float part)
    {
        // With 4 lines the second has the stretch from 0.25 to 0.5. Without lines nothing is
        // divided.
        for (var i = 0; i < lines.Length; i++) lines[i].Alpha = Ease.Part(part, i / (float)lines.Length, (i + 1) / (float)lines.Length);
    }
}
