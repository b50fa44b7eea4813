/*
 * Turns a command line argument into an id and a difficulty, and has a TitlePresenter go first
 * with Open as what follows it. Open looks the live up, prepares it and changes to the live scene,
 * after which this node removes itself.
 */
using System.Globalization;
using Larn.Game.Core;
using Larn.Game.Data;
using Larn.Game.Rhythm;
using Larn.Game.Title;
using Larn.Game.Ui;
using Larn.Platform;
using R3;
using SkiaSharp;

namespace Larn.Game.Live.Samples;

/// <summary>From the start of the program straight into a live.</summary>
public sealed class LiveStart : Node
{
    private readonly int id;
    private readonly EDifficulty difficulty;

    /// <param name="live">As on the command line: "3:EXPERT".</param>
    /// <exception cref="ArgumentException">It doesn't say which live.</exception>
    public LiveStart(string live)
    {
        var parts = live.Split(':');
        // Letter case doesn't matter, and Enum.TryParse takes a number for the difficulty too.
        // Whether such a live exists is left to Open.
        if (parts.Length != 2 || !int.TryParse(parts[0], CultureInfo.InvariantCulture, out id) || !Enum.TryParse(parts[1], ignoreCase: true, out difficulty))
            throw new ArgumentException($"“{live}” names no live; 1:Hard would.", nameof(live));
        var presenter = Add(new TitlePresenter());
        presenter.OnErrorObservable.Subscribe(static error => Log.Error(error.Message));
        FadeController.Instance.FadeOut(SKColors.Black, 0);
        presenter.LeadTo(Open);
    }

    private async Task Open()
    {
        var live = LarnGameDataManager.Instance.LiveMaster.Search(id);
        // The difficulty serves as index into StageData, so a live with 3 stages has none for the
        // value 3.
        if (live == null || live.StageData.Length <= (int)difficulty) throw new KeyNotFoundException($"There is no live {id} of difficulty {difficulty}.");
        SceneManager.Instance.ChangeScene(ESceneType.Live, await SampleLives.Prepare(live, difficulty));
        Destroy();
    }
}
