using Larn.Game.Ui;
using Larn.Game.Ui.Dialogs;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Streams;
using Larn.Platform.Views;
using R3;

namespace Larn.Game.Events;

/// <summary>Offers to play a live of an event for several times its price at once, and for as many times the gain.</summary>
public abstract class TokenDialogContent : RichDialogContent
{
    private const float ContentWidth = 480, Top = 80, Gap = 24;

    private readonly ButtonSwitchGroup choices;

    /// <param name="owned">What the player pays with, and how much of it there is.</param>
    /// <param name="gain">What is multiplied.</param>
    /// <param name="sign">Makes the sign of what the player pays with.</param>
    protected TokenDialogContent((string Name, int Count) owned, string gain, Func<Node> sign, IReadOnlyList<(int Factor, int Price)> offers)
    {
        Size = new(ContentWidth, Top + MultipleTile.UsualHeight);
        Content =
        [
            new Well().At(0, 0, ContentWidth, 56),
            new Label(owned.Name, Skin.Small).At(20, 0, 300, 56),
            new Label($"{owned.Count}", Skin.Title) { Align = TextAlign.Right }.At(320, 0, 140, 56),
        ];
        var left = (ContentWidth - offers.Count * (MultipleTile.UsualWidth + Gap) + Gap) / 2;
        choices = new(offers.Select((offer, i) =>
            Add(new MultipleTile($"×{offer.Factor}", gain, $"{offer.Price}", sign())).At(left + i * (MultipleTile.UsualWidth + Gap), Top)));
        choices.Buttons[0].IsOn = true;
    }

    /// <summary>Delivers the place of the chosen offer, or nothing when the player would rather not play.</summary>
    protected Observable<int> Ask(string textId, string? title = null)
    {
        var chosen = new Kept<int>();
        var builder = RichDialogBuilder.Create(textId, buttonSet: EButtonSet.YesNo);
        (builder.ContentObject, builder.IsShowCloseButton) = (this, false);
        (builder.YesButtonText, builder.NoButtonText) = ("決定", "やめる");
        builder.TitleText = title ?? builder.TitleText;
        builder.CreateEvent = dialog =>
        {
            dialog.OnClickYesAsObservable.Subscribe(_ => chosen.Set(choices.Buttons.ToList().FindIndex(static tile => tile.IsOn)));
            // The answer, if there is one, follows within the same call.
            dialog.OnHidedEveryTimesAsObservable.Subscribe(_ => Stage.Post(chosen.End));
        };
        GlobalMenuController.Instance.Add(builder);
        return chosen;
    }
}
