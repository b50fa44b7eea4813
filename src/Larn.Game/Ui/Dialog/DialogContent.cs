using Larn.Game.Core.Audio;
using Larn.Game.Data;
using Larn.Platform;

namespace Larn.Game.Ui.Dialog;

/// <summary>
/// What a dialog shows and how it behaves; <see cref="DialogQueue.Show"/> opens it. Its size makes the size of the dialog, and
/// its title and the words on its buttons come from the row of the text table that its id names.
/// </summary>
public abstract class DialogContent(string textId) : Node
{
    private string title = Texts.Of(textId, TextTable.Title);

    /// <summary>Without a title the dialog has no title band.</summary>
    public string Title
    {
        get => title;
        set
        {
            title = value;
            if (FindAbove<DialogView>() is { } dialog) dialog.Title = value;
        }
    }

    /// <summary>Fills the placeholders of all texts from the table.</summary>
    public TextReplacer Words { get; init; } = new();
    public string Yes { get; init; } = Texts.Of(textId, TextTable.Yes) is { Length: > 0 } yes ? yes : Texts["Yes"];
    public string No { get; init; } = Texts.Of(textId, TextTable.No) is { Length: > 0 } no ? no : Texts["No"];
    public EButtonSet Buttons { get; init; }
    public EPriority Priority { get; set; }

    /// <summary>The player may leave without an answer.</summary>
    public bool CanClose { get; set; } = true;

    /// <summary>The way back means "no", though the buttons that say so are the dialog's own.</summary>
    public bool CanRefuse { get; init; }

    /// <summary>Fills the stage without a frame or buttons round it; it closes itself.</summary>
    public bool IsBare { get; init; }

    /// <summary>Each answer has its price, so the way back chooses none of them.</summary>
    public bool NeedsAnswer { get; init; }

    /// <summary>"Yes" pays, or can't be taken back, so no key chooses it by itself.</summary>
    public bool Spends { get; init; }

    /// <summary>"No" is what most players want here, so it takes the place and the look of the first choice.</summary>
    public bool IsNoPreferred { get; init; }

    /// <summary>Those that wait behind it go with it.</summary>
    public bool IsLast { get; set; }

    /// <summary>Shows also over a black screen, for what the player must know.</summary>
    public bool IsOnTop { get; set; }

    /// <summary>Heard when the dialog opens; null for silence.</summary>
    public SoundManager.ESeTable? Sound { get; init; } = SoundManager.ESeTable.se_menu_popup_normal01;

    /// <summary>The dialog begins to show, or to hide.</summary>
    protected internal virtual void OnShow() { }
    protected internal virtual void OnHide() { }

    /// <summary>At the tap on "yes", before the dialog hides.</summary>
    protected internal virtual void OnAgreed() { }

    /// <summary>Closes the dialog with this answer, as its own buttons would.</summary>
    public void Answer(EAnswer answer) => FindAbove<DialogView>()?.Answer(answer);
}
