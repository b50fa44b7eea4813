using static Larn.Game.Ui.Dialogs.GlobalMenuController;

namespace Larn.Game.Ui.Dialogs;

/// <summary>A dialog with a content of its own, whose template and texts share one id.</summary>
public sealed class RichDialogBuilder : DialogBuilderBase
{
    private RichDialogBuilder(string contentId, EPriority priority, EButtonSet buttonSet) : base(contentId, priority, buttonSet)
    {
        ContentId = contentId;
    }

    public string ContentId { get; }

    /// <summary>Takes the place of the template.</summary>
    public RichDialogContent? ContentObject { get; set; }

    /// <summary>What the content is about; it knows the type.</summary>
    public object? Configuration { get; set; }

    public Action<RichDialogViewController>? CreateEvent { get; set; }

    public static RichDialogBuilder Create(string contentAndTextId, EPriority priority = EPriority.Immediately, EButtonSet buttonSet = EButtonSet.None) =>
        new(contentAndTextId, priority, buttonSet);

    internal override DialogViewControllerBase CreateView() => new RichDialogViewController(this);
    internal override void RaiseCreateEvent(DialogViewControllerBase view) => CreateEvent?.Invoke((RichDialogViewController)view);
}
