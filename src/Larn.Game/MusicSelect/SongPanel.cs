/*
 * Shows the details of the chosen song for the chosen tab, with its price and the button that
 * leads on. Show sets the song and its tabs and ends in ShowStage, which picks between the stage's
 * summary and a note and then brings the price up to date. A new tab, a new LP factor and a change
 * of LP refresh the parts they touch without a new call of Show.
 */
using Larn.Game.Events;
using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Streams;
using Larn.Platform.Views;
using Larn.Protocol.Masters;
using R3;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.MusicSelect;

/// <summary>What there is to know of the song in front, and the button that leads on with it. 472 x 608.</summary>
internal sealed class SongPanel : Panel
{
    private const float Inner = 408;

    private readonly Painted attribute = new();
    private readonly Label subTitle = new("", Skin.Strong.In(Skin.RoseInk)), length = new("", Skin.Small.In(Skin.Mist)) { Align = TextAlign.Right };
    private readonly TextScroller title = new(Skin.Headline);
    private readonly StageSummary summary = new();
    private readonly PriceRow price;
    private readonly TabNote note = new();
    private readonly BonusTags bonuses = new();
    private readonly Button decide;
    /// <summary>
    /// Null when the list is empty. The handlers with song! rely on their parts being shown for a
    /// song only.
    /// </summary>
    private Song? song;

    public SongPanel(Action decided)
    {
        price = new PriceRow(AskFactor);
        decide = new Button(Texts["SongDecide"], icon: Icon.Mic) { Clicked = decided };
        Content =
        [
            attribute.At(32, 24, 32, 32), subTitle.At(84, 24, 262, 32), length.At(352, 24, 88, 32), title.At(32, 58, Inner, 48),
            Tabs.At(32, 116), summary.At(32, 204), price.At(32, 396),
            note.At(32, 204, Inner, 256), decide.At(32, 472, Inner, 88), bonuses.At(32, 568, Inner, 32),
        ];
        Tabs.Chosen += _ => ShowStage();
        // Song and stage are there when these are raised, since the summary is active only for an
        // open stage.
        summary.GoalsAsked += () => _ = Dialogs.Show(new GoalsDialog(song!, Chosen!));
        summary.RankingAsked += () => _ = RankingDialog.Open(song!, Chosen!);
        // Only the price depends on LP, so the rest stays as it is. The subscription ends with the
        // panel.
        Player.NowLp.Subscribe(_ => ShowPrice(Chosen)).AddTo(this);
    }

    public SongTabs Tabs { get; } = new();

    /// <summary>What newcomers are told about: the difficulties, the attribute and the way on.</summary>
    public (Node Attribute, Node Decide) Sights => (attribute, decide);

    /// <summary>The event that can be played now.</summary>
    public EventMaster? Running { get; init; } = CurrentEvent.GetNowEventMaster();

    /// <summary>Those that the player has for the event.</summary>
    public int Tokens { get; init; }

    /// <summary>The event's token.</summary>
    public Picture? Token
    {
        set => price.Token = value;
    }

    public void Show(Song? shown)
    {
        song = shown;
        var music = song == null ? null : Tables.MusicMaster.Search(song.Live.MusicId);
        attribute.Look = song == null || song.Live.Attribute == EAttribute.None ? null : Mark.Of(song.Live.Attribute);
        title.SetText(song?.Live.LiveName ?? "--");
        subTitle.Text = music?.MusicSubName ?? "";
        // 125 seconds become 2:05. Fractions of a second are dropped.
        length.Text = music == null ? "" : $"{(int)music.MusicLength / 60}:{(int)music.MusicLength % 60:00}";
        Tabs.Show(song, Running);
        ShowStage();
    }

    /// <summary>None for a movie.</summary>
    private SongStage? Chosen => Tabs.Selected == SongTab.LiveView ? null : song?.StageOf(Tabs.Selected);

    /// <summary>Also when the price may have changed.</summary>
    public void ShowStage()
    {
        // Three cases share the same room: an open stage shows summary and price, an open movie a
        // note that invites to watch, and anything closed a note on its lock. The button works in
        // the first two. Without a song all of them are hidden and the method ends early.
        var tab = Tabs.Selected;
        var isOpen = song?.IsOpen(tab, Running) == true;
        var stage = Chosen;
        var isStage = isOpen && stage != null;
        (summary.Active, price.Active, note.Active, decide.IsEnabled) = (isStage, isStage, song != null && !isStage, isOpen);
        bonuses.Active = isStage && song!.Id != TutorialLiveId;
        if (song == null) return;
        if (!isOpen) note.ShowLock(song, tab);
        else if (stage == null) note.InviteToWatch();
        else summary.Show(stage);
        if (bonuses.Active) bonuses.Show(song.Live, stage!.Master.StageId, Running);
        ShowPrice(stage);
    }

    private async void AskFactor()
    {
        // Opened from the price row, which is active only for an open stage, so song and stage are
        // there. The factor is read anew from memory in ShowPrice.
        if (await new LpFactorDialog(Tables.LiveCampaignMaster.LpFor(song!.Live, Chosen!.Master, Clock.Now), Memory.Of<MusicSelectMemory>().UsedLpFactor).Ask()) ShowStage();
    }

    private void ShowPrice(SongStage? stage)
    {
        var factor = Memory.Of<MusicSelectMemory>().UsedLpFactor;
        // A movie has no stage and so no price; the row then gets null.
        var cost = stage == null ? null : new LivePlan(song!, stage).Price;
        // The price counts as halved when it is below the stage's LP times the factor: with 10 LP
        // and a factor of 3, 15 is less than 30 and is marked. Free lives and those paid in tokens
        // are not.
        price.Show(cost, cost is { IsInTokens: true } ? Tokens : Player.NowLpForView,
            cost is { Lp: > 0 } && cost.Lp < stage!.Master.DecLp * factor, factor);
    }
}
