using Larn.Game.Core;
using Larn.Game.Core.Sounds;
using Larn.Platform;

namespace Larn.Game.Ui.Dialogs;

/// <summary>What a rich dialog shows. Its size, set by the end of <see cref="Build"/>, makes the size of the dialog.</summary>
public abstract class RichDialogContent : Node
{
    /// <summary>Makes the content by its id alone available to <see cref="RichDialogBuilder.Create"/>.</summary>
    public static void Register(string contentId, Func<RichDialogContent> make) => Templates.Register(PathOf(contentId), make);

    internal static RichDialogContent Create(string contentId) => Templates.Create<RichDialogContent>(PathOf(contentId));

    private static string PathOf(string contentId) => $"Menu/{contentId}";

    /// <summary>Heard when the dialog opens; null for silence.</summary>
    public SoundManager.ESeTable? SEType { get; init; } = SoundManager.ESeTable.se_menu_popup_normal01;

    public virtual void Build(RichDialogBuilder builder) { }

    /// <summary>The dialog begins to show, or to hide.</summary>
    public virtual void OnShow() { }
    public virtual void OnHide() { }

    /// <summary>Answers the dialog as its own buttons would.</summary>
    public void InvokeClickYes() => FindAbove<DialogViewControllerBase>()?.OnClickYes();
    public void InvokeClickNo() => FindAbove<DialogViewControllerBase>()?.OnClickNo();
}
