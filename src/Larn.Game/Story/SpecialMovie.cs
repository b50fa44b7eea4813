using Larn.Game.Ui;
using Larn.Game.Ui.Dialog;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Input;
using Larn.Platform.Movies;
using Larn.Platform.Streams;
using Larn.Platform.Views;
using R3;

namespace Larn.Game.Story;

/// <summary>A movie in place of everything else, until it ends or the player has seen enough.</summary>
public sealed class SpecialMovie : DialogContent
{
    private readonly MoviePlayer player = Movies.Player;

    /// <param name="file">On this machine.</param>
    public SpecialMovie(string file) : base("SpecialMovie")
    {
        IsBare = true;
        Sound = null;
        Content = [new Painted(new Plain(Skin.Rgb(0))).Fill(), new MovieView(player).Fill()];
        On(TouchKind.Click, _ => AskToStop());
        player.SetFile(file);
        Movies.OnChangedMovieControllerStatus.Skip(1)
            .Where(static status => status is MovieStatus.PlayEnd or MovieStatus.Error)
            .Subscribe(_ => Answer(EAnswer.None)).AddTo(this);
    }

    protected internal override void OnShow()
    {
        Voices.Stop();
        Sounds.PauseBgm();
        player.Volume = Settings.SystemBgmVolume;
        player.Prepare();
        player.Play();
    }

    private async void AskToStop()
    {
        player.Pause();
        var isEnough = await Dialogs.Ask("CardPhotoMovieStopCheck");
        player.Resume();
        if (isEnough) Answer(EAnswer.None);
    }

    protected override void OnDestroyed()
    {
        player.Stop();
        Sounds.ResumeBgm();
    }
}
