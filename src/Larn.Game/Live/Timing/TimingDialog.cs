/*
 * Shows one step of the timing adjustment and remembers the answer. The three factory methods
 * build on a private constructor, which makes the frame, the texts and the usual pair of buttons,
 * and then add what their step needs. A button only stores its answer; the dialog neither closes
 * itself nor tells anyone, so its owner has to poll Answer and destroy it. ShowBeat and ShowCount
 * are called from outside while the player listens or taps.
 */
using Larn.Game.Data;
using Larn.Game.Rhythm.Displays;
using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Animation;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using SkiaSharp;

namespace Larn.Game.Live.Timing;

public enum ETimingDialog { Listen, Measure, Confirm }

/// <summary>
/// None means not answered yet, which is what a waiting owner checks for; a new dialog begins with
/// it.
/// </summary>
public enum ETimingAnswer { None, Start, Cancel, Retry, Try, Enter }

/// <summary>What the player sees of a step of the adjustment, and how they answered it.</summary>
public sealed class TimingDialog : Node
{
    private const float ContentWidth = 480;

    private readonly Node body;
    private readonly Node icon = new Painted(new BeatShape()) { Size = new(128), Touchable = false };
    private readonly JudgementEffects effect = new();
    /// <summary>
    /// Filled by Measure alone, one for each beat.
    /// </summary>
    private readonly List<Painted> dots = [];
    private readonly Label number = new("", Skin.Display) { Align = TextAlign.Centre };

    /// <param name="yes">What most players want.</param>
    private TimingDialog(ETimingDialog kind, string textId, float height, ETimingAnswer yes = ETimingAnswer.None)
    {
        // Set before the buttons are made, because Option reads it.
        Kind = kind;
        // While measuring, presses must get past the dialog to what lies behind it, where they
        // count as taps.
        Touchable = kind != ETimingDialog.Measure;
        body = new Node { Size = new(ContentWidth, height) };
        var question = new Label(Texts.Of(textId, TextTable.SubTitle), Skin.Heading with { Size = 24 }) { Align = TextAlign.Centre };
        body.Add(question).At(0, 4, ContentWidth, 36);
        body.Add(new Label(Texts.Of(textId, TextTable.Body), Skin.Small.In(Skin.Mist)) { Align = TextAlign.Centre }).At(0, 44, ContentWidth, 28);
        Node[] answers = yes == ETimingAnswer.None ? [] :
        [
            Option(Texts.Of(textId, TextTable.No), ETimingAnswer.Cancel),
            Option(Texts.Of(textId, TextTable.Yes), yes, isFirstChoice: true),
        ];
        Add(new DialogFrame(Texts["Timing"], body, answers));
    }

    public ETimingDialog Kind { get; }
    public ETimingAnswer Answer { get; private set; }
    public int Frames { get; private set; }

    public static TimingDialog Listen() => new TimingDialog(ETimingDialog.Listen, "TimingListen", 256, ETimingAnswer.Start).WithBeat();

    public static TimingDialog Measure()
    {
        var dialog = new TimingDialog(ETimingDialog.Measure, "TimingMeasure", 296).WithBeat();
        for (var i = 0; i < TimingMeasure.Beats; i++)
        {
            // The 1.5 centres four dots, 40 apart, on the middle at 240: they lie at 180, 220, 260
            // and 300. Another number of beats needs another middle.
            var dot = new Painted(new Plain(Skin.Track, 10)) { Size = new(20) };
            dialog.dots.Add(dialog.body.Add(dot).Around(ContentWidth / 2 + (i - 1.5f) * 40, 276));
        }
        return dialog;
    }

    public static TimingDialog Confirm(int frames)
    {
        var dialog = new TimingDialog(ETimingDialog.Confirm, "TimingConfirm", 240, ETimingAnswer.Enter);
        dialog.body.Add(new Well()).At(96, 88, 288, 80);
        dialog.body.Add(dialog.number).At(160, 88, 160, 80);
        // SetFrames clamps, so at either end of the range a further press changes nothing.
        dialog.body.Add(new RoundButton(Icon.Back) { Clicked = () => dialog.SetFrames(dialog.Frames - 1) }).At(64, 96);
        dialog.body.Add(new RoundButton(Icon.Next) { Clicked = () => dialog.SetFrames(dialog.Frames + 1) }).At(352, 96);
        // The keys begin with the first of these, which leaves the result as it is.
        dialog.body.Add(dialog.Option(Texts["TimingTry"], ETimingAnswer.Try)).At(32, 192, 200, 44);
        dialog.body.Add(dialog.Option(Texts["TimingRetry"], ETimingAnswer.Retry)).At(248, 192, 200, 44);
        dialog.SetFrames(frames);
        return dialog;
    }

    private TimingDialog WithBeat()
    {
        // The effect is added before the icon and so lies behind it, on the same centre.
        body.Add(effect).Around(ContentWidth / 2, 172);
        body.Add(icon).Around(ContentWidth / 2, 172);
        return this;
    }

    /// <summary>
    /// Both values after "is" belong to one pattern, so the check of Kind holds for both: Cancel
    /// spends in the confirmation, but not while listening. A second press before the owner looks
    /// replaces the first answer.
    /// </summary>
    private Button Option(string text, ETimingAnswer answer, bool isFirstChoice = false) =>
        new(text, isFirstChoice ? ButtonKind.Primary : ButtonKind.Secondary)
        {
            Clicked = () => Answer = answer,
            Spends = Kind == ETimingDialog.Confirm && answer is ETimingAnswer.Cancel or ETimingAnswer.Enter,
        };

    /// <summary>By the way back instead of the button; the measurement itself has neither.</summary>
    public void Cancel()
    {
        if (Kind != ETimingDialog.Measure) Answer = ETimingAnswer.Cancel;
    }

    public void ShowBeat()
    {
        effect.ShowEffect(Rhythm.ENoteGimmickType.None);
        // The icon jumps to 1.18 times its size and shrinks back within a quarter of a second.
        icon.Tween("touch", 0.25f, t => icon.Scale = new(Ease.Mix(1.18f, 1, t)));
    }

    /// <summary>
    /// Fills from the left by number, not by beat: taps on the first and third beat light the first
    /// two dots. Needs a dialog made by Measure, as the others have no dots to index.
    /// </summary>
    public void ShowCount(int taps)
    {
        for (var i = 0; i < taps; i++) dots[i].Look = new Plain(Skin.Rose, 10);
    }

    private void SetFrames(int frames)
    {
        // Limits the number to 30 frames either way, so a saved offset of 35 would open as 30.
        Frames = TimingMeasure.Clamp(frames);
        // Three formats, for above, below and exactly zero: "+3", "-3" and "0".
        number.Text = $"{Frames:+0;-0;0}";
    }

    private sealed record BeatShape : Painting
    {
        public override void Paint(SKCanvas canvas, SKRect area)
        {
            canvas.Shadow(area, area.Width / 2, 4, 12, 0.3f);
            // A white disc with the rose one inset by 6 on top, which leaves a white rim; the
            // order of painting matters.
            canvas.Pill(area, Brush.Fill(Skin.White));
            canvas.Pill(area.Inset(6), Brush.Down(area, Skin.RoseLight, Skin.Rose));
            Icon.Note.Paint(canvas, area.MidX, area.MidY, area.Width * 0.5f, Brush.Fill(Skin.White));
        }
    }
}
