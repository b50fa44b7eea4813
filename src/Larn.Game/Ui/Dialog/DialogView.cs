using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Animation;
using static Larn.Game.Core.Audio.SoundManager;

namespace Larn.Game.Ui.Dialog;

/// <summary>A dialog on the stage. It takes touches only while it is in front and at rest.</summary>
public sealed class DialogView : View
{
    private readonly DialogFrame? frame;
    private readonly DialogContent content;
    private bool isInFront;

    public DialogView(DialogContent content)
    {
        this.content = content;
        if (content is TextContent text) text.Build();
        if (content.IsBare) Add(content).Fill();
        else
        {
            frame = Add(new DialogFrame(content.Words.Replace(content.Title), content, Answers()));
            if (content.CanClose) frame.Add(CloseButton()).Around(frame.Width - 10, 10);
        }
        Animator.State("Show", Skin.InSeconds, t => Pose(Ease.OutQuint(t))).State("Hide", Skin.OutSeconds, t => Pose(1 - t));
        StateChanged += Refresh;
    }

    /// <summary>Delivers once the dialog has hidden and the next one is in front.</summary>
    public TaskCompletionSource<EAnswer> Answered { get; } = new();

    public EAnswer Given { get; private set; }
    public bool IsLast => content.IsLast;

    public string Title
    {
        set
        {
            if (frame != null) frame.Title = value;
        }
    }

    public bool IsInFront
    {
        set
        {
            isInFront = value;
            // One that is covered makes way, so that two texts are never read at once. What fills the stage stays as the ground.
            if (value && State == EState.Showed && Children[0].Alpha < 1) Children[0].FadeTo(1, Skin.InSeconds);
            else Children[0].Alpha = value || content.IsBare ? 1 : 0;
            Refresh();
        }
    }

    public void Answer(EAnswer answer)
    {
        if (State is EState.Hiding or EState.Hided) return;
        Given = answer;
        if (answer == EAnswer.Yes) content.OnAgreed();
        Hide();
    }

    /// <summary>The player's way back: what leaves the dialog without agreeing to anything, or past what there is only to be read.</summary>
    public void GoBack()
    {
        if (!IsInteractive) return;
        if (content.CanClose) Answer(EAnswer.None);
        else if (content.CanRefuse) Answer(EAnswer.No);
        else if (!content.NeedsAnswer && content.Buttons != EButtonSet.None) Answer(content.Buttons == EButtonSet.Yes ? EAnswer.Yes : EAnswer.No);
    }

    protected override void ShowLogic()
    {
        base.ShowLogic();
        if (content.Sound is { } sound) Sounds.PlaySe(sound);
        content.OnShow();
    }

    protected override void HideLogic()
    {
        base.HideLogic();
        content.OnHide();
    }

    private RoundButton CloseButton() => new(Icon.Close, radius: 24)
    {
        Clicked = () => Answer(EAnswer.None),
        Sound = ESeTable.se_menu_button_cancel01,
    };

    private void Refresh() => Interactive = isInFront && State == EState.Showed;

    private Node[] Answers()
    {
        var (first, second) = content.IsNoPreferred ? (ButtonKind.Secondary, ButtonKind.Primary) : (ButtonKind.Primary, ButtonKind.Secondary);
        var yes = new Button(content.Yes, first)
        {
            Clicked = () => Answer(EAnswer.Yes), Sound = ESeTable.se_menu_button_decide01, Spends = content is { Spends: true, Buttons: EButtonSet.YesNo },
        };
        var no = new Button(content.No, second) { Clicked = () => Answer(EAnswer.No), Sound = ESeTable.se_menu_button_cancel01 };
        return content.Buttons switch
        {
            EButtonSet.Yes => [yes],
            EButtonSet.No => [no],
            EButtonSet.YesNo => content.IsNoPreferred ? [yes, no] : [no, yes],
            _ => [],
        };
    }

    private void Pose(float part)
    {
        Alpha = part;
        if (frame != null) frame.Scale = new(Ease.Mix(Skin.GrowFrom, 1, part));
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Answered.TrySetResult(EAnswer.None);
    }
}
