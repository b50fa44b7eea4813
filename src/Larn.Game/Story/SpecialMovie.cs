using Larn.Game.Core;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Dialog;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Input;
using Larn.Platform.Views;
using SkiaSharp;

namespace Larn.Game.Story;

/// <summary>
/// A movie in place of everything else, until it ends or the player has seen enough. A tap holds it, and the next one asks
/// whether to go on.
/// </summary>
public sealed class SpecialMovie : DialogContent
{
    private const float FadeSeconds = 0.5f;

    private readonly Node pause = new Glass(48) { Size = new(96, 96), Active = false, Content = [new IconView(Icon.Pause, 52)] };

    private SpecialMovie() : base("SpecialMovie")
    {
        IsBare = true;
        Sound = null;
        Content = [new Painted(new Plain(SKColors.Black)).Fill(), new MovieView(Movies.Player).Fill(), pause];
        On(TouchKind.Click, _ => Hold());
    }

    /// <summary>Out of white and back into it. Ends when all is as before, also when there is nothing to be shown.</summary>
    /// <param name="file">On this machine.</param>
    public static async Task Play(string file)
    {
        Voices.Stop();
        Sounds.PauseBgm();
        await Fade.FadeOut(SKColors.White, FadeSeconds);
        var movie = new SpecialMovie();
        var closed = Dialogs.Show(movie);
        if (await Movies.Open(file))
        {
            await Fade.FadeIn(SKColors.White, Stage.FrameSeconds);
            Movies.Player.Volume = Settings.SystemBgmVolume;
            Movies.Player.Play();
            await Waiting.Until(() => Movies.IsStopped || closed.IsCompleted);
            await Fade.FadeOut(SKColors.White, FadeSeconds);
        }
        Movies.Player.Stop();
        movie.Answer(EAnswer.None);
        await closed;
        Sounds.ResumeBgm();
        await Fade.FadeIn(SKColors.White, FadeSeconds);
    }

    protected override void OnEnabled() => Stage.Paused += HoldForAbsent;
    protected override void OnDisabled() => Stage.Paused -= HoldForAbsent;

    private void HoldForAbsent(bool isAway)
    {
        if (isAway && !pause.Active) Hold();
    }

    private async void Hold()
    {
        if (!Movies.IsPlaying) return;
        if (!pause.Active)
        {
            pause.Active = true;
            Movies.Player.Pause();
            return;
        }
        if (await Dialogs.Ask("CardPhotoMovieStopCheck")) Movies.Player.Stop();
        else Movies.Player.Resume();
        pause.Active = false;
    }
}
