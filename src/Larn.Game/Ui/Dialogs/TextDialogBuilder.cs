/*
 * Collects the texts, buttons and priority of a plain text dialog until its view is made. Create
 * looks up the subtitle and body under the text id, and callers may then overwrite them or add
 * replacers. The view reads them while it is constructed, so changes belong before the builder
 * goes to GlobalMenuController.
 */
using Larn.Game.Core;
using Larn.Game.Data;
using static Larn.Game.Ui.Dialogs.GlobalMenuController;

namespace Larn.Game.Ui.Dialogs;

/// <summary>A dialog of texts alone.</summary>
public sealed class TextDialogBuilder : DialogBuilderBase
{
    private TextDialogBuilder(string textId, EPriority priority, EButtonSet buttonSet) : base(textId, priority, buttonSet)
    {
        // Body and subtitle are entries 1 and 4 of the same text id.
        BodyText = CoreEnvironment.SearchSystemText(textId, 1);
        SubTitleText = CoreEnvironment.SearchSystemText(textId, 4);
    }

    public string SubTitleText { get; set; }
    public TextReplacer? SubTitleTextReplacer { get; set; }
    public string BodyText { get; set; }
    public TextReplacer? BodyTextReplacer { get; set; }
    public Action<TextDialogViewController>? CreateEvent { get; set; }

    public static TextDialogBuilder Create(string textId, EPriority priority = EPriority.Immediately, EButtonSet buttonSet = EButtonSet.Yes) =>
        new(textId, priority, buttonSet);

    internal override DialogViewControllerBase CreateView() => new TextDialogViewController(this);
    internal override void RaiseCreateEvent(DialogViewControllerBase view) => CreateEvent?.Invoke((TextDialogViewController)view);
}
