using Larn.Game.Core;
using Larn.Game.Data;

namespace Larn.Game.Ui.Dialogs;

public enum EButtonSet { None, Yes, No, YesNo }

public enum ESelection { None, Yes, No, All }

/// <summary>What a caller wants of a dialog; <see cref="GlobalMenuController.Add"/> makes it. Texts come from the text table.</summary>
public abstract class DialogBuilderBase(string textId, GlobalMenuController.EPriority priority, EButtonSet buttonSet)
{
    public GlobalMenuController.EPriority Priority { get; } = priority;

    /// <summary>Without a title the dialog has no title band.</summary>
    public string TitleText { get; set; } = CoreEnvironment.SearchSystemText(textId, 0);
    public TextReplacer? TitleTextReplacer { get; set; }
    public string YesButtonText { get; set; } = TextOr(textId, 2, "はい");
    public string NoButtonText { get; set; } = TextOr(textId, 3, "いいえ");
    public EButtonSet ButtonSet { get; set; } = buttonSet;

    /// <summary>The player may leave without an answer.</summary>
    public bool IsShowCloseButton { get; set; } = true;

    /// <summary>Each answer has its price, so the way back chooses none of them.</summary>
    public bool NeedsAnswer { get; set; }

    /// <summary>"No" is what most players want here, so it takes the place and the look of the first choice.</summary>
    public bool IsNoPreferred { get; set; }

    /// <summary>Anything but none: when this dialog has hidden, whatever the answer, those that wait behind it are dropped.</summary>
    public ESelection SelectionToHideAllDialog { get; set; }

    internal abstract DialogViewControllerBase CreateView();

    /// <summary>Tells the caller of the view before it is shown.</summary>
    internal abstract void RaiseCreateEvent(DialogViewControllerBase view);

    private static string TextOr(string id, int column, string usual) => CoreEnvironment.SearchSystemText(id, column) is { Length: > 0 } text ? text : usual;
}
