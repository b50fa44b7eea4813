/*
 * Shows the title with an opening animation, then waits for a tap or the Return key. ShowLogic
 * starts the music, the early requests, the animation and the Opening routine, which sets isOpen
 * once the animation has ended. Before that a tap only finishes the animation; afterwards it
 * starts the way into the game. Errors on that way come back through Failed to Tell.
 */
using Larn.Game.Core.Audio;
using Larn.Game.Net;
using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Keyboard;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Animation;
using Larn.Platform.Drawing;
using Larn.Platform.Input;
using Larn.Platform.Routines;
using Larn.Platform.Views;
using Larn.Protocol;
using SkiaSharp;

namespace Larn.Game.Title;

/// <summary>The members, the name of the game, and a tap that leads into it.</summary>
public sealed class TitleScreen : View, IKeyControl
{
    private const float OpeningSeconds = 0.9f;

    private readonly int titleCallId;
    private readonly WayIn way = new();
    private readonly Particles sparkles = TouchEffect.Sparkles(static style => style with
    {
        Rate = 9,
        Most = 32,
        Radius = 700,
        Life = (1.2f, 2.4f),
        Speed = (4, 16),
        Size = (10, 34),
        Spin = (-20, 20),
        Colors = [Skin.White, Skin.GoldLight, Skin.RoseLight],
    });
    private readonly GameLogo logo = new();
    private readonly Label invitation = new("TAP TO START", Skin.OnPicture(30)) { Align = TextAlign.Centre };
    /// <summary>
    /// Holds the plate, the version and the menu button, untouchable until Opening is through, so
    /// the menu can't open during the animation.
    /// </summary>
    private readonly Node corners = new Node { Touchable = false }.Fill();
    private bool isOpen;

    public TitleScreen(int titleCallId)
    {
        this.titleCallId = titleCallId;
        Content = [way, new Painted(new FootShade()).At(0, 500, 1280, 220), sparkles, logo.Around(640, 520), invitation.Around(640, 676), corners];
        corners.Add(new PlayerPlate()).At(Skin.Margin, 648);
        corners.Add(new Label($"Ver.{ClientVersion.Text}", Skin.OnPicture(16)) { Align = TextAlign.Right }).At(1056, 664, 200, 24);
        corners.Add(new RoundButton(Icon.Menu) { Clicked = ShowMenu }).Around(1220, 56);
        Animator.State("closed").State("start", OpeningSeconds, Open)
            .At("start", 0.1f, static () => Sounds.PlaySe(SoundManager.ESeTable.se_menu_titlelogo01));
        // Sets the animation's first picture by hand, so that logo and texts are hidden before it
        // plays.
        Open(0);
        On(TouchKind.Click, _ => Tap());
        way.Failed += Tell;
    }

    public bool IsMain => true;

    /// <summary>
    /// Return does what a tap does; false leaves other keys unhandled.
    /// </summary>
    public bool TakeKey(string key)
    {
        if (key != "Return") return false;
        Tap();
        return true;
    }

    protected override void ShowLogic()
    {
        base.ShowLogic();
        Sounds.PlayBgm(SoundManager.EBgmTable.bgm_menu_title01);
        way.Prepare();
        Animator.Play("start");
        Run(Opening());
    }

    private IEnumerable<Wait?> Opening()
    {
        yield return new WaitForAnimation(this, isWaitForNextAnimation: true);
        Voices.PlayTitleCall(VoiceManager.ETitleCallTable.title, titleCallId);
        corners.Touchable = isOpen = true;
        sparkles.Play();
    }

    private void Open(float t)
    {
        // The logo lands in the first 45 percent. It is opaque after a third of that, at t = 0.15,
        // while its scale still runs from 1.7 to 1. The invitation and corners follow from t =
        // 0.6.
        var fall = Ease.Part(t, 0, 0.45f);
        (logo.Alpha, logo.Scale) = (Math.Min(1, fall * 3), new(Ease.Mix(1.7f, 1, Ease.OutBack(fall))));
        invitation.Alpha = corners.Alpha = Ease.Part(t, 0.6f, 1);
    }

    private void Tap()
    {
        if (!isOpen)
        {
            Animator.Finish();
            return;
        }
        Sounds.PlaySe(SoundManager.ESeTable.se_menu_button_decide01);
        way.Start();
    }

    private static void ShowMenu() => _ = Dialogs.Show(new TitleMenu());

    protected override void LateUpdate()
    {
        // Swings between 0.6 and 1 every 1.6 seconds. Before isOpen the alpha belongs to Open,
        // whose fade this would overwrite.
        if (isOpen) invitation.Alpha = 0.8f + 0.2f * MathF.Cos((float)Stage.Time.Now * MathF.Tau / 1.6f);
    }

    /// <summary>Lets the letters at the foot stand out from what is behind them.</summary>
    private sealed record FootShade : Painting
    {
        public override float Bleed => 0;

        public override void Paint(SKCanvas canvas, SKRect area) => canvas.Box(area, Brush.Down(area, Skin.Plum.Fade(0), Skin.Plum.Fade(0.9f)));
    }

    private static void Tell(Exception error)
    {
        // These end without a log entry or a dialog here; the player already knows of a failed
        // request.
        if (error is RequestException or DiskException) return;
        Log.Warn(error.ToString());
        _ = Dialogs.Tell("DownloadMiss");
    }
}
