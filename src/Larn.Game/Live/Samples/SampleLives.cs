using System.Globalization;
using Larn.Game.MusicSelect;
using Larn.Game.Results;
using Larn.Game.Rhythm;
using Larn.Game.Rhythm.Scoring;
using Larn.Platform;
using Larn.Protocol.Masters;
using Larn.Protocol.Player;
using Larn.Protocol.Requests;
using R3;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Live.Samples;

/// <summary>Makes a live ready to play without the screens that lead to one: its files, a party, a supporter and the server's consent.</summary>
public static class SampleLives
{
    private const int FullRate = 10000;

    /// <summary>Starts a live named as on the command line: "3:Expert".</summary>
    /// <exception cref="ArgumentException">It doesn't say which live.</exception>
    public static Action Opening(string name)
    {
        if (name.Split(':') is not [var number, var word] || !int.TryParse(number, CultureInfo.InvariantCulture, out var id) || !Enum.TryParse<Rhythm.EDifficulty>(word, ignoreCase: true, out var difficulty))
            throw new ArgumentException($"“{name}” names no live; 1:Hard would.", nameof(name));
        return async () =>
        {
            var live = Tables.LiveMaster.Search(id);
            if (live?.StageData.Length > (int)difficulty) LiveScene.Open(await Prepare(live, difficulty));
            else Log.Error($"There is no live {id} of difficulty {difficulty}.");
        };
    }

    public static async Task<PlayContext> Prepare(LiveMaster live, Rhythm.EDifficulty difficulty)
    {
        var stage = live.StageData[(int)difficulty];
        var deck = Player.DeckStructure.Values.FirstOrDefault(IsFull) ?? await TakeFirstCards();
        var supporter = (await Network.Send(new GetSupporterRequest(live.Id, stage.StageId))).supporter_data.First();
        var play = Make(live, difficulty, deck, supporter, isTutorial: false);
        // Without LP the live is played all the same.
        play.IsTrial = LiveTest.IsOn || Player.NowLp.Value < stage.DecLp;

        // From here on the live outlives the program.
        OpenLive.Set(new() { Play = play });
        await LiveFiles.Download(OpenLive);
        OpenLive.Save();
        await Start(play, stage.StageId, deck.deck_id);
        return play;
    }

    /// <summary>The live of the tutorial, which costs nothing and can't be lost.</summary>
    public static async Task<PlayContext> PrepareFirst(OtherUserStructure supporter)
    {
        var live = Tables.LiveMaster.Search(TutorialLiveId)!;
        var play = Make(live, Rhythm.EDifficulty.Easy, Player.DeckStructure.Values.First(IsFull), supporter, isTutorial: true);
        await LiveFiles.Download(new() { Play = play });
        await Network.Send(new UpdateTutorialStep4Request());
        return play;
    }

    private static PlayContext Make(LiveMaster live, Rhythm.EDifficulty difficulty, DeckStructure deck, OtherUserStructure supporter, bool isTutorial)
    {
        var party = deck.member_data.OrderBy(member => member.disp_order).Select(member => Player.UnitStructure[member.user_unit_id]).ToList();
        party.Insert(CenterEffectUtility.SupportIndex, supporter.support_unit_structure!);
        UnitStructure[] units = [.. party];
        return new(
            "", "", Settings.IsMovieModeSaving, live, MusicOf(live), difficulty,
            CenterEffectUtility.GetTotalHP(units), CenterEffectUtility.GetTotalGP(units, live.Attribute), units, supporter, isTutorial, new());
    }

    public static async Task<PlayContext> PrepareMovie(LiveMaster live)
    {
        var play = new PlayContext("", "", false, live, MusicOf(live));
        await LiveFiles.Download(new() { Play = play });
        return play;
    }

    private static MusicMaster MusicOf(LiveMaster live) => Tables.MusicMaster.Search(live.MusicId) ?? new();

    /// <summary>Tells the server how the live ended that the player comes from. Null when it knows of none.</summary>
    public static async Task<FinishLiveResponse?> Settle(FinishedLive? finished, LeftLive? left)
    {
        var id = finished?.LiveMaster.Id ?? left?.LiveId ?? 0;
        var request = finished != null ? finished.RequestParameter.ToRequest(finished.LiveMaster, finished.Difficulty.ToGame(), ELiveResult.Success)
            : Tables.LiveMaster.Search(id) is { } live ? left?.Request?.ToRequest(live, left.Difficulty, left.Result) : null;
        if (request == null) return null;
        var open = await Network.Send(new GetLiveStatusRequest());
        var answer = open.exist_flag && open.live_id == id ? await Network.Send(request) : null;
        if (answer != null) Player.UserGameStructure = answer.player_data[0].user_game_structure;
        OpenLive.Delete();
        return answer;
    }

    private static bool IsFull(DeckStructure deck) => deck.member_data.Length == FormationMemberCount;

    /// <summary>What a new player gets with the first member.</summary>
    private static async Task<DeckStructure> TakeFirstCards()
    {
        var first = Tables.UnitMaster.Masters.First(static card => card.InitialSelect == 1);
        var gift = await Network.Send(new UpdateTutorialStep2Request(first.GirlId));
        Player.UnitStructure = gift.unit_data.ToDictionary(static card => card.user_unit_id);
        Player.SetDecks(gift.deck_data);
        return gift.deck_data.First(IsFull);
    }

    /// <summary>A trial is none of the server's business, but it ends the live that was open there.</summary>
    private static async Task Start(PlayContext play, int stageId, int deckId)
    {
        if (play.IsTrial)
        {
            var open = await Network.Send(new GetLiveStatusRequest());
            if (open.exist_flag) await Network.Send(new CancelLiveRequest(open.live_id, open.stage_id));
            return;
        }
        var answer = await Network.Send(new StartLiveRequest(play.LiveMaster.Id, stageId, deckId, play.SupportMember!.user_id, FullRate, null, 0, 0, 0, 0, 0));
        Player.SetLp(answer.now_lp, answer.max_lp, answer.lp_recover_date);
    }
}
