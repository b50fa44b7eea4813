/*
 * Shows the details of one song for the selected difficulty: level tabs, high score, distance to
 * the next rank and LP cost. Show sets the song, SetRecords the player's scores, and the tabs the
 * difficulty; each of them ends in ShowStage, which works out the lower half afresh from all
 * three. The scores may therefore arrive after the song is already on view. The start button only
 * calls the action given to the constructor.
 */
using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using Larn.Protocol.Masters;
using Larn.Protocol.Requests;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Live.Samples;

/// <summary>What there is to know of the chosen song, and the button that starts it. 472 x 608.</summary>
public sealed class SongPanel : Node
{
    private const float Inner = 408;

    private readonly Painted attribute = new();
    private readonly Label note = new("", Skin.Strong.In(Skin.RoseInk)), length = new("", Skin.Small.In(Skin.Mist)) { Align = TextAlign.Right };
    private readonly Label title = new("", Skin.Headline), credits = new("", Skin.Note);
    private readonly Label highscore = new("", Skin.Headline) { Align = TextAlign.Right }, missing = new("", new TextStyle(16, Skin.RoseInk));
    private readonly Label price = new("", Skin.Title), lpBefore = new("", Skin.Strong.In(Skin.Mist)) { Align = TextAlign.Right }, lpAfter = new("", Skin.Title.In(Skin.GoodInk)) { Align = TextAlign.Right };
    private readonly ScoreBar ranks = new(medalSize: 36);
    private readonly DifficultyTabs difficulties = new();
    /// <summary>
    /// Empty until SetRecords is called; until then a song shows a high score of 0.
    /// </summary>
    private GetLiveResponse.LiveDataDetail[] records = [];
    private LiveMaster live = new();

    public SongPanel(Action start)
    {
        Size = new(472, 608);
        Add(new Panel()).Fill();
        var scores = new Well().At(32, 248, Inner, 128);
        var lp = new Well().At(32, 392, Inner, 64);
        Content =
        [
            attribute.At(32, 24, 32, 32), note.At(76, 24, 232, 32), length.At(312, 24, 128, 32),
            title.At(32, 62, Inner, 48), credits.At(32, 108, Inner, 24),
            difficulties.At(32, 152), scores, lp,
            new Button("ライブスタート", icon: Icon.Mic) { Clicked = start }.At(32, 484, Inner, 88),
        ];
        scores.Add(new Label("ハイスコア", Skin.Small.In(Skin.Mist))).At(20, 12, 120, 28);
        scores.Add(missing).At(20, 42, 170, 24);
        scores.Add(highscore).At(190, 14, 198, 48);
        scores.Add(ranks).At(20, 78, Inner - 40, 36);
        lp.Add(new Painted(Mark.Lp)).At(12, 12, 40, 40);
        lp.Add(new Label("消費LP", Skin.Strong)).At(64, 0, 80, 64);
        lp.Add(price).At(148, 0, 60, 64);
        lp.Add(lpBefore).At(208, 0, 64, 64);
        lp.Add(new IconView(Icon.Next, 14, Skin.Mist)).Around(304, 32);
        lp.Add(lpAfter).At(316, 0, 72, 64);
        difficulties.Chosen += _ => ShowStage();
    }

    public EDifficulty Difficulty
    {
        get => difficulties.Selected;
        set => difficulties.Selected = value;
    }

    public void Show(LiveMaster shown)
    {
        live = shown;
        // A song that isn't in the table gets an empty entry instead of stopping the panel.
        var music = Tables.MusicMaster.Search(live.MusicId) ?? new();
        attribute.Look = Mark.Of(live.Attribute);
        (note.Text, title.Text, credits.Text) = (music.MusicSubName, music.MusicName, $"作詞 {music.Lyricist}　作曲 {music.Composer}");
        // The length is cut to whole seconds before it is divided: 125.7 becomes 125 and shows as
        // 2:05.
        length.Text = $"{(int)music.MusicLength / 60}:{(int)music.MusicLength % 60:00}";
        difficulties.SetLevels([.. live.StageData.Select(static stage => stage.Level)]);
        ShowStage();
    }

    public void SetRecords(GetLiveResponse.LiveDataDetail[] all)
    {
        records = all;
        // The song on view was drawn with the old records, so it has to be drawn again.
        ShowStage();
    }

    private void ShowStage()
    {
        // Looks for the stage by its difficulty, not by its position. A song without one leaves
        // the texts below as they were.
        if (Array.Find(live.StageData, stage => stage.Difficulty == Difficulty) is not { } stage) return;
        // A song never played has no record, and a played one may lack this stage; both end as
        // null and count as a score of 0.
        var record = Array.Find(records, record => record.live_id == live.Id)?.stage_data.FirstOrDefault(one => one.stage_id == stage.StageId);
        var score = record?.highscore ?? 0;
        highscore.Text = $"{score:N0}";
        // Finds the first threshold above the score, which needs ScoreRank in rising order. A
        // threshold met exactly counts as reached: with 1000 and 2000, a score of 1000 is 1,000
        // short of the next. Past the last one the text stays empty.
        missing.Text = Array.Find(stage.ScoreRank, rank => rank.RankValue > score) is { } next ? $"{next.RankName}まで あと{next.RankValue - score:N0}" : "";
        ranks.Amount = ScoreBar.AmountOf(score, [.. stage.ScoreRank.Select(static rank => rank.RankValue)]);
        // With 5 LP and a price of 8 the rest shows as 0, not -3. The button stays usable then, as
        // SampleLives.Prepare makes a trial of a live that the player can't pay for.
        var lp = Player.NowLpForView;
        (price.Text, lpBefore.Text, lpAfter.Text) = ($"{stage.DecLp}", $"{lp}", $"{Math.Max(0, lp - stage.DecLp)}");
    }
}
