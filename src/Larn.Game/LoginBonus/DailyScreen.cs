/*
 * Shows today's stamp on its sheet beside a member who reacts to it. Prepare loads the speech and
 * the waiting member before the screen is pushed, and Begin plays the greeting and starts the
 * sheet. The sheet's Stamped event then leads to BeGlad. Finish is the caller's way on, reached by
 * a tap or the Skip button.
 */
using Larn.Game.Home;
using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Input;
using static Larn.Game.Core.Audio.SoundManager;

namespace Larn.Game.LoginBonus;

/// <summary>Today's stamp, and the push member who is glad about it. The first tap hurries the stamp, the next one leaves.</summary>
internal sealed class DailyScreen : View
{
    private const int Waiting = 2, Happy = 5;

    private readonly Action finish;
    private readonly BonusSheet sheet;
    private readonly StandingMember member = new();
    /// <summary>
    /// Null when OfPushMember has none to give; then no speech is added and Prepare returns without
    /// loading the member.
    /// </summary>
    private readonly MemberSpeech? speech;

    public DailyScreen(Bonus bonus, Action finish)
    {
        this.finish = finish;
        sheet = new BonusSheet(bonus, tellsNews: true);
        sheet.Stamped += BeGlad;
        Content =
        [
            new DuskScene(new(232, 330)), member.At(-88, 72), sheet.At(448, 200),
            new Button(Texts["Skip"], ButtonKind.Secondary, Icon.Skip) { Clicked = finish }.At(1096, 24, 160, 44),
        ];
        On(TouchKind.Click, _ => Tap());
        speech = MemberSpeech.OfPushMember(member);
        if (speech != null) Add(speech).At(448, 48, 448, 0);
    }

    /// <summary>Ends when the member is there.</summary>
    public async Task Prepare()
    {
        if (speech == null) return;
        await speech.SayNext();
        await member.Show(Waiting);
    }

    public void Begin()
    {
        Sounds.PlaySe(ESeTable.se_menu_login01);
        sheet.Enter();
    }

    private void BeGlad()
    {
        Sounds.PlaySe(ESeTable.se_menu_loginbonus01);
        member.Jump();
        // The task is not awaited, so the sound and the jump don't wait for the new look.
        _ = member.Show(Happy);
    }

    private void Tap()
    {
        // While the sheet is entering, a tap only brings its animation to the end. The Skip button
        // leaves at once in either case.
        if (sheet.IsEntering) sheet.Animator.Finish();
        else finish();
    }
}
