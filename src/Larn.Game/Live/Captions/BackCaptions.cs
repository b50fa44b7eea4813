using Larn.Game.Rhythm;
using Larn.Game.Ui;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Animation;
using Larn.Platform.Drawing;
using Larn.Platform.Routines;
using Larn.Platform.Views;

namespace Larn.Game.Live.Captions;

/// <summary>Behind the notes: the title card, and the dusk over the background that lifts when the song begins.</summary>
public sealed class BackCaptions : Node
{
    private const float IntroLoopTime = 1.1f, FadeSeconds = 0.8f, MaskAlpha = 0.82f;

    private readonly Node mask = new Painted(new Plain(Skin.Night)) { Alpha = MaskAlpha };
    private readonly TitleCard intro;

    public BackCaptions(PlayContext context, Picture? jacket)
    {
        Fill();
        Touchable = false;
        Content = [mask.Fill(), intro = new TitleCard(context, jacket)];
    }

    /// <summary>The dusk has lifted.</summary>
    public bool IsFirstOuted { get; private set; }

    public IEnumerable<Wait?> PlayEnterIntroTelop() => intro.Play(IntroLoopTime);

    public void Hurry() => intro.Hurry();

    public void MaskFadeOut()
    {
        IsFirstOuted = true;
        mask.FadeTo(0, FadeSeconds, Ease.InOutSine);
    }

    /// <summary>It falls again when all is over.</summary>
    public void MaskFadeIn() => mask.FadeTo(MaskAlpha / 2, FadeSeconds, Ease.InOutSine);

    public void SkipMaskFade()
    {
        IsFirstOuted = true;
        mask.Alpha = 0;
    }
}
