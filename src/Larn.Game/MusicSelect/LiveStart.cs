using Larn.Game.Cards.Decks;
using Larn.Game.Core;
using Larn.Game.Live;
using Larn.Game.Rhythm;
using Larn.Protocol.Player;
using Larn.Protocol.Requests;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.MusicSelect;

/// <summary>Starts the live that the player has planned. From here on it outlives the program.</summary>
internal sealed class LiveStart(LivePlan plan, DeckStructure deck)
{
    private const int VoiceLine = 6;

    private readonly MovieChoice movie = Memory.Of<MusicSelectMemory>().MovieOf(plan.Song.Live) ?? MovieChoice.Usual(plan.Song.Live);

    /// <summary>A new player's first live, with the cards that came with the first member.</summary>
    public static Task<PlayContext?> BeginFirst(OtherUserStructure supporter)
    {
        var song = new Song(Tables.LiveMaster.Search(TutorialLiveId)!);
        var plan = new LivePlan(song, song.Stages[0]) { IsTutorial = true, Supporter = supporter };
        return new LiveStart(plan, PlayerDecks.Get(PlayerDecks.MainId).ToStructure()).Begin();
    }

    /// <summary>Null when the disk is full; the player has been told.</summary>
    public async Task<PlayContext?> Begin()
    {
        // A start whose answer got lost is not paid for twice, whatever the player has chosen since.
        await LiveSettlement.CancelUnplayed().Blocking();
        var play = plan.ToPlay(deck);
        var isStill = play.Options.IsInGameStaticMode;
        OpenLive.Set(new()
        {
            Play = play,
            SelectedMovieType = isStill ? MovieKind.Normal : movie.Kind,
            SelectedFocusId = isStill || movie.Kind == MovieKind.Normal ? 0 : movie.Id,
            FullExcellentCount = plan.Stage.Record.full_excellent_num,
        });
        await Waiting.ShowProgress(static progress => LiveFiles.Download(OpenLive, progress)).GuardAllInput();
        if (!OpenLive.Save())
        {
            await Dialogs.Tell("FullDiskStartNg");
            return null;
        }
        if (plan.IsTutorial) await Network.Send(new UpdateTutorialStep4Request()).Blocking();
        else await Start();
        OpenLive.DataType = ESuspendedDataType.Suspend;
        OpenLive.Save();
        return play;
    }

    private async Task Start()
    {
        var (price, live) = (plan.Price, plan.Song.Live);
        var background = OpenLive.Play!.Options.IsInGameStaticMode ? "static" : movie == MovieChoice.Usual(live) ? "high" : null;
        var answer = await Network.Send(new StartLiveRequest(
            live.Id, plan.Stage.Master.StageId, deck.deck_id, plan.Supporter!.user_id, price.Rate, background,
            IdOf(MovieKind.Focus), IdOf(MovieKind.Other), OpenLive.Play.EventParameter.EventId, price.Lp, price.Tokens)).Blocking();
        Voices.Play(Player.PushGirlId, VoiceLine);
        Player.SetLp(answer.now_lp, answer.max_lp, answer.lp_recover_date);
        if (price.Tokens > 0) Player.Goods.Set(new(EDataType.EventMedal, OpenLive.Play.EventParameter.EventId, answer.now_token));
    }

    private static int IdOf(MovieKind kind) => OpenLive.SelectedMovieType == kind ? OpenLive.SelectedFocusId : 0;
}
