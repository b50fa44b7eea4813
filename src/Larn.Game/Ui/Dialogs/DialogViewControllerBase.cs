/*
 * Builds a dialog's frame, buttons and animation from a builder and turns the player's answer into
 * streams. GlobalMenuController drives it: it raises the builder's create event, where callers can
 * subscribe before the dialog shows, then sets IsInFront and calls Show, and destroys the view
 * once it has hidden. An answer hides the dialog first and is delivered after that.
 */
using Larn.Game.Core.Sounds;
using Larn.Game.Data;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Animation;
using R3;
using static Larn.Game.Core.Sounds.SoundManager;

namespace Larn.Game.Ui.Dialogs;

/// <summary>A dialog on the stage. It takes touches only while it is in front and at rest.</summary>
public abstract class DialogViewControllerBase : UIViewController
{
    private readonly Subject<Unit> yes = new();
    private readonly Subject<Unit> preYes = new();
    private readonly Subject<Unit> no = new();
    private readonly DialogFrame frame;
    private readonly EButtonSet buttonSet;
    private readonly bool canClose, needsAnswer;
    private bool isInFront;

    protected DialogViewControllerBase(DialogBuilderBase builder, Node content)
    {
        (buttonSet, canClose, needsAnswer) = (builder.ButtonSet, builder.IsShowCloseButton, builder.NeedsAnswer);
        IsLast = builder.SelectionToHideAllDialog != ESelection.None;
        // Answers reads buttonSet, so the fields must have been taken from the builder before
        // this.
        frame = Add(new DialogFrame(Filled(builder.TitleText, builder.TitleTextReplacer), content, Answers(builder)));
        // The cross only hides: neither the yes nor the no stream delivers anything.
        if (canClose) frame.Add(new RoundButton(Icon.Close, radius: 24) { Clicked = () => Hide(), Sound = ESeTable.se_menu_button_cancel01 }).Around(frame.Width - 10, 10);
        Animator.State("Show", Skin.InSeconds, t => Pose(Ease.OutQuint(t))).State("Hide", Skin.OutSeconds, t => Pose(1 - t));
        StateAsObservable.Subscribe(_ => Refresh());
    }

    /// <summary>After the dialog has hidden and the next one is in front.</summary>
    public Observable<Unit> OnClickYesAsObservable => yes;
    public Observable<Unit> OnClickNoAsObservable => no;

    /// <summary>At the tap, before the dialog hides.</summary>
    public Observable<Unit> OnClickPreYesAsObservable => preYes;

    public string Title
    {
        get => frame.Title;
        set => frame.Title = value;
    }

    /// <summary>Those that wait behind it go with it.</summary>
    internal bool IsLast { get; }

    internal bool IsInFront
    {
        set
        {
            isInFront = value;
            Refresh();
        }
    }

    /// <summary>Heard when the dialog opens.</summary>
    protected virtual ESeTable? SEType => ESeTable.se_menu_popup_normal01;

    protected override void ShowLogic()
    {
        base.ShowLogic();
        // Opens silently when a derived dialog gives no sound or there is no sound manager.
        if (SEType is { } sound) SoundManager.InstanceOrNull?.PlaySe(sound);
    }

    /// <summary>
    /// Depends on two things that change separately, so both the IsInFront setter and each change
    /// of state call it. A tap during the hide animation can't answer a second time, and a covered
    /// dialog that is still in sight takes none.
    /// </summary>
    private void Refresh() => Interactive = isInFront && State == EState.Showed;

    public void OnClickYes()
    {
        // Comes before Hide, so listeners act while the dialog is still open; the yes stream waits
        // until Hide delivers.
        preYes.OnNext(default);
        Hide().Subscribe(_ => yes.OnNext(default));
    }

    public void OnClickNo() => Hide().Subscribe(_ => no.OnNext(default));

    /// <summary>The player's way back: what leaves the dialog without agreeing to anything.</summary>
    internal void GoBack()
    {
        if (!IsInteractive) return;
        // The cross goes before No, so a dialog with both is left without an answer. One with only
        // a Yes button and no cross stays open, as does one that needs an answer.
        if (canClose) Hide();
        else if (!needsAnswer && buttonSet is EButtonSet.No or EButtonSet.YesNo) OnClickNo();
    }

    protected static string Filled(string text, TextReplacer? replacer) => (replacer ?? new()).Replace(text);

    private Node[] Answers(DialogBuilderBase builder)
    {
        // The first kind belongs to Yes, the second to No. When No is preferred, the kinds swap
        // here and the order swaps below, so of two buttons the primary one is last in the array
        // either way.
        var (first, second) = (ButtonKind.Primary, ButtonKind.Secondary);
        if (builder.IsNoPreferred) (first, second) = (second, first);
        var yes = new Button(builder.YesButtonText, first) { Clicked = OnClickYes, Sound = ESeTable.se_menu_button_decide01 };
        var no = new Button(builder.NoButtonText, second) { Clicked = OnClickNo, Sound = ESeTable.se_menu_button_cancel01 };
        return buttonSet switch
        {
            EButtonSet.Yes => [yes],
            EButtonSet.No => [no],
            EButtonSet.YesNo => builder.IsNoPreferred ? [yes, no] : [no, yes],
            _ => [],
        };
    }

    /// <summary>
    /// Part 0 is unseen and 1 at rest. Show runs it upwards with easing, Hide evenly downwards: a
    /// quarter into hiding, Alpha is 0.75. The whole view fades, but only the frame grows and
    /// shrinks.
    /// </summary>
    private void Pose(float part)
    {
        Alpha = part;
        frame.Scale = new(Ease.Mix(Skin.GrowFrom, 1, part));
    }
}
