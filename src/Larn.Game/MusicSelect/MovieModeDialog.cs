/*
 * Asks for moving or still backgrounds, where tab 0 is moving and tab 1 still. The constructor
 * reads the setting into the tabs, and only Ask writes it back, after a Yes.
 */
using Larn.Game.Ui;
using Larn.Game.Ui.Dialog;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;

namespace Larn.Game.MusicSelect;

/// <summary>Whether a movie runs behind lives, or a still picture that spares the device.</summary>
internal sealed class MovieModeDialog : DialogContent
{
    private readonly Tabs modes = new([Texts["MovieMoving"], Texts["MovieStill"]]);

    public MovieModeDialog() : base("Mode_Select_Dialog")
    {
        (Buttons, CanClose) = (EButtonSet.YesNo, false);
        Size = new(480, 152);
        var about = new Label("", Skin.Body) { Align = TextAlign.Centre, Wraps = true };
        Content = [modes.At(0, 0, 480, 56), about.At(0, 72, 480, 72)];
        modes.Chosen += mode => about.Text = Texts[mode == 1 ? "MovieStillAbout" : "MovieMovingAbout"];
        modes.Selected = Settings.IsMovieModeSaving ? 1 : 0;
        // Filled here as well, so the first text doesn't depend on whether setting Selected raises
        // Chosen.
        about.Text = Texts[modes.Selected == 1 ? "MovieStillAbout" : "MovieMovingAbout"];
    }

    public async Task Ask()
    {
        // Compares (Selected == 1) with the setting, so a Yes without a change saves nothing.
        if (await Dialogs.Show(this) != EAnswer.Yes || modes.Selected == 1 == Settings.IsMovieModeSaving) return;
        Settings.IsMovieModeSaving = modes.Selected == 1;
        Memory.Save();
    }
}
