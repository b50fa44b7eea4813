/*
 * Shows a RichDialogContent inside the common dialog view. The content is made and built before
 * the base constructor runs, which receives it as a finished node. After that the dialog's show
 * and hide steps are passed on to it.
 */
using Larn.Game.Core.Sounds;

namespace Larn.Game.Ui.Dialogs;

public sealed class RichDialogViewController : DialogViewControllerBase
{
    public RichDialogViewController(RichDialogBuilder builder) : this(builder, Built(builder)) { }

    private RichDialogViewController(RichDialogBuilder builder, RichDialogContent content) : base(builder, content)
    {
        RichDialogContent = content;
    }

    public RichDialogContent RichDialogContent { get; }

    protected override SoundManager.ESeTable? SEType => RichDialogContent.SEType;

    protected override void ShowLogic()
    {
        base.ShowLogic();
        RichDialogContent.OnShow();
    }

    protected override void HideLogic()
    {
        base.HideLogic();
        RichDialogContent.OnHide();
    }

    private static RichDialogContent Built(RichDialogBuilder builder)
    {
        // An object set on the builder wins, and the registered template is created when there is
        // none; Build runs in both cases, before the dialog takes the content.
        var content = builder.ContentObject ?? RichDialogContent.Create(builder.ContentId);
        content.Build(builder);
        return content;
    }
}
