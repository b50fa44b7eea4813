using System.Globalization;
using Larn.Game.Ui.Dialogs;
using Larn.Platform.Streams;
using R3;

namespace Larn.Game.Core;

public static class StringChecker
{
    /// <summary>The notice is open.</summary>
    public static bool IsShowDialog { get; private set; }

    /// <summary>
    /// Whether a typed text holds what not every player's machine can show: emoji and other characters outside the basic plane,
    /// combining marks, joiners. The voicing marks of half-width kana are letters of their own and pass.
    /// </summary>
    public static bool IsExistSurrogateChar(string text) => text.Any(IsUnusable);

    /// <summary>Tells the player so, and delivers when they have read it.</summary>
    public static Observable<Unit> ShowExixtUnusableCharDialog()
    {
        if (IsShowDialog) return Observable.Return(Unit.Default);
        IsShowDialog = true;
        var read = new Kept<Unit>();
        var notice = TextDialogBuilder.Create("UnusableChar");
        notice.IsShowCloseButton = false;
        notice.CreateEvent = dialog =>
        {
            dialog.OnHidedEveryTimesAsObservable.Subscribe(_ => IsShowDialog = false);
            dialog.OnClickYesAsObservable.Subscribe(read.Set);
        };
        GlobalMenuController.Instance.Add(notice);
        return read;
    }

    private static bool IsUnusable(char unit) => unit == '\u200D' || char.GetUnicodeCategory(unit) is
        UnicodeCategory.Surrogate or UnicodeCategory.NonSpacingMark or UnicodeCategory.SpacingCombiningMark or UnicodeCategory.EnclosingMark;
}
