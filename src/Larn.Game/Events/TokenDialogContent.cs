using Larn.Game.Ui;
using Larn.Game.Ui.Dialog;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using R3;

namespace Larn.Game.Events;

/// <summary>Offers to play a live of an event for several times its price at once, and for as many times the gain.</summary>
public abstract class TokenDialogContent : DialogContent
{
    private const float ContentWidth = 480, Top = 80, Gap = 24;

    private readonly ButtonSwitchGroup choices;

    /// <param name="owned">What the player pays with, and how much of it there is.</param>
    /// <param name="gain">What is multiplied.</param>
    /// <param name="sign">Makes the sign of what the player pays with.</param>
    protected TokenDialogContent(
        string textId, (string Name, int Count) owned, string gain, Func<Node> sign, IReadOnlyList<(int Factor, int Price)> offers)
        : base(textId)
    {
        Buttons = EButtonSet.YesNo;
        CanClose = false;
        Size = new(ContentWidth, Top + MultipleTile.UsualHeight);
        Content =
        [
            new Well().At(0, 0, ContentWidth, 56),
            new Label(owned.Name, Skin.Small).At(20, 0, 300, 56),
            new Label($"{owned.Count:N0}", Skin.Title) { Align = TextAlign.Right }.At(320, 0, 140, 56),
        ];
        var left = (ContentWidth - offers.Count * (MultipleTile.UsualWidth + Gap) + Gap) / 2;
        choices = new(offers.Select((offer, i) =>
            Add(new MultipleTile($"×{offer.Factor}", gain, $"{offer.Price:N0}", sign())).At(left + i * (MultipleTile.UsualWidth + Gap), Top)));
        choices.Buttons[0].IsOn = true;
    }

    /// <summary>The place of the chosen offer; null when the player would rather not play.</summary>
    public async Task<int?> Ask() => await Dialogs.Show(this) == EAnswer.Yes ? choices.Buttons.ToList().FindIndex(static tile => tile.IsOn) : null;
}
