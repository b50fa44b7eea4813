/*
 * Plays a short opening: signs pop up one after another on a curtain, then the curtain slides off
 * to the left. The constructor builds the picture and the animation states but starts nothing.
 * ShowLogic starts the animation, the title call and a routine that waits for the animation and
 * then calls finished once.
 */
using Larn.Game.Core.Audio;
using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using Larn.Platform;
using Larn.Platform.Animation;
using Larn.Platform.Drawing;
using Larn.Platform.Routines;
using Larn.Platform.Views;
using SkiaSharp;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Title;

/// <summary>The groups' signs on a curtain that then draws aside.</summary>
public sealed class SplashScreen : View
{
    private const float SignsSeconds = 0.5f, CurtainSeconds = 0.35f, Pitch = 132;

    private readonly int titleCallId;
    private readonly Action finished;
    private readonly Painted curtain;
    private readonly Painted[] signs;

    public SplashScreen(int titleCallId, Action finished)
    {
        (this.titleCallId, this.finished) = (titleCallId, finished);
        curtain = Add(new Painted(new CurtainShape()) { Size = new(CurtainShape.Width, Stage.Height) });
        // Group 3 stands in the middle with 132 between neighbours, so group 1 gets X = -264 and
        // group 4 gets 132.
        signs = [.. Enum.GetValues<EBelonging>()
            .Select(static group => new Painted(Mark.Of(group)) { Size = new(96, 96), X = ((int)group - 3) * Pitch })];
        foreach (var sign in signs) curtain.Add(sign);
        Animator.State("closed").State("start", SignsSeconds, ShowSigns)
            .State("Hide", CurtainSeconds, t => curtain.X = -CurtainShape.Width * Ease.InCubic(t));
        // Puts the signs at their starting look, so they don't stand there full size before the
        // animation runs.
        ShowSigns(0);
    }

    protected override void ShowLogic()
    {
        base.ShowLogic();
        Animator.Play("start");
        Voices.PlayTitleCall(VoiceManager.ETitleCallTable.com, titleCallId);
        Run(End());
    }

    private IEnumerable<Wait?> End()
    {
        yield return new WaitForAnimation(this, isWaitForNextAnimation: true);
        finished();
    }

    private void ShowSigns(float t)
    {
        for (var i = 0; i < signs.Length; i++)
        {
            // Each sign starts a tenth of the state after the one before and takes 0.45 of it:
            // sign 2 runs from 0.2 to 0.65, or 0.1 to 0.325 seconds. A seventh sign would end at
            // 1.05 and be cut short.
            var part = Ease.Part(t, i * 0.1f, i * 0.1f + 0.45f);
            (signs[i].Alpha, signs[i].Scale) = (Math.Min(1, part * 3), new(Ease.OutBack(part)));
        }
    }

    /// <summary>Wider than the stage, so that its leaning edge starts and ends out of sight.</summary>
    private sealed record CurtainShape : Painting
    {
        public const float Width = 1840;
        private const float Lean = 200;

        public override float Bleed => 0;

        public override void Paint(SKCanvas canvas, SKRect area)
        {
            // Painted from the widest to the narrowest, so the later ones leave a rose strip 30
            // wide and a peach one 16 wide along the leaning edge.
            canvas.Slant(Brush.Fill(Skin.Rose), 0, Width - Lean, area.Top, area.Bottom, Lean);
            canvas.Slant(Brush.Fill(Skin.Peach), 0, Width - Lean - 30, area.Top, area.Bottom, Lean);
            canvas.Slant(Brush.Diagonal(area, Skin.Plum, Skin.Violet), 0, Width - Lean - 46, area.Top, area.Bottom, Lean);
        }
    }
}
