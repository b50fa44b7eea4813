using System.Globalization;
using Larn.Game.Core;
using Larn.Game.Data;
using Larn.Game.Data.Player;
using Larn.Game.MusicSelect;
using Larn.Game.Net;
using Larn.Game.Results;
using Larn.Game.Rhythm;
using Larn.Game.Rhythm.Scoring;
using Larn.Platform;
using Larn.Protocol.Masters;
using Larn.Protocol.Player;
using Larn.Protocol.Requests;
using R3;
using static Larn.Game.MusicSelect.MusicSelectSceneContext;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Live.Samples;

/// <summary>Makes a live ready to play without the screens that lead to one: its files, a party, a supporter and the server's consent.</summary>
public static class SampleLives
{
    private const int FullRate = 10000;

    private static LarnNetworkManager Network => LarnNetworkManager.Instance;
    private static UserData User => LarnPlayData.Instance.UserData;

    /// <summary>Starts a live named as on the command line: "3:Expert".</summary>
    /// <exception cref="ArgumentException">It doesn't say which live.</exception>
    public static Action Opening(string name)
    {
        if (name.Split(':') is not [var number, var word] || !int.TryParse(number, CultureInfo.InvariantCulture, out var id) || !Enum.TryParse<Rhythm.EDifficulty>(word, ignoreCase: true, out var difficulty))
            throw new ArgumentException($"“{name}” names no live; 1:Hard would.", nameof(name));
        return async () =>
        {
            var live = LarnGameDataManager.Instance.LiveMaster.Search(id);
            if (live?.StageData.Length > (int)difficulty) SceneManager.Instance.ChangeScene(ESceneType.Live, await Prepare(live, difficulty));
            else Log.Error($"There is no live {id} of difficulty {difficulty}.");
        };
    }

    public static async Task<RhythmGameDataContext> Prepare(LiveMaster live, Rhythm.EDifficulty difficulty)
    {
        var stage = live.StageData[(int)difficulty];
        var deck = User.DeckStructure.Values.FirstOrDefault(IsFull) ?? await TakeFirstCards();
        var supporter = (await Network.GetSupporter(new(live.Id, stage.StageId)).FirstAsync()).supporter_data.First();
        var party = deck.member_data.OrderBy(member => member.disp_order).Select(member => User.UnitStructure[member.user_unit_id]).ToList();
        party.Insert(CenterEffectUtility.SupportIndex, supporter.support_unit_structure!);
        UnitStructure[] units = [.. party];
        var play = new RhythmGameDataContext(
            "", "", LarnPlayData.Instance.ConfigData.IsMovieModeSaving, live, MusicOf(live), difficulty,
            CenterEffectUtility.GetTotalHP(units), CenterEffectUtility.GetTotalGP(units, live.Attribute), units, supporter, false, new())
        {
            // Without LP the live is played all the same.
            IsTrial = LiveTest.IsOn || User.NowLp.Value < stage.DecLp,
        };

        // From here on the live outlives the program.
        LarnPlayData.Instance.SuspendedData.Set(new() { RhythmGameDataContext = play });
        await LiveFiles.Download(LarnPlayData.Instance.SuspendedData);
        LarnSaveData.SaveSuspendedData();
        await Start(play, stage.StageId, deck.deck_id);
        return play;
    }

    public static async Task<RhythmGameDataContext> PrepareMovie(LiveMaster live)
    {
        var play = new RhythmGameDataContext("", "", false, live, MusicOf(live));
        await LiveFiles.Download(new() { RhythmGameDataContext = play });
        return play;
    }

    private static MusicMaster MusicOf(LiveMaster live) => LarnGameDataManager.Instance.MusicMaster.Search(live.MusicId) ?? new();

    /// <summary>Tells the server how the live ended that the player comes from. Null when it knows of none.</summary>
    public static async Task<FinishLiveResponse?> Settle(SceneContext? context)
    {
        var (id, request) = context switch
        {
            ResultSceneContext result => (result.LiveMaster.Id, result.RequestParameter.ToRequest(result.LiveMaster, result.Difficulty.ToGame(), ELiveResult.Success)),
            MusicSelectSceneContext { RequestParameter: { } play } former when LarnGameDataManager.Instance.LiveMaster.Search(former.SelectLiveId) is { } live =>
                (live.Id, play.ToRequest(live, former.Difficulty, former.ResultType == MusicSelectSceneResultType.Failed ? ELiveResult.Failed : ELiveResult.Retire)),
            _ => (0, null),
        };
        if (request == null) return null;
        var open = await Network.GetLiveStatus(new()).FirstAsync();
        var answer = open.exist_flag && open.live_id == id ? await Network.FinishLive(request).FirstAsync() : null;
        if (answer != null) User.UserGameStructure = answer.player_data[0].user_game_structure;
        LarnSaveData.DeleteSuspendedData();
        return answer;
    }

    private static bool IsFull(DeckStructure deck) => deck.member_data.Length == FormationMemberCount;

    /// <summary>What a new player gets with the first member.</summary>
    private static async Task<DeckStructure> TakeFirstCards()
    {
        var first = LarnGameDataManager.Instance.UnitMaster.Masters.First(static card => card.InitialSelect == 1);
        var gift = await Network.UpdateTutorialStep2(new(first.GirlId)).FirstAsync();
        User.UnitStructure = gift.unit_data.ToDictionary(static card => card.user_unit_id);
        User.SetDecks(gift.deck_data);
        return gift.deck_data.First(IsFull);
    }

    /// <summary>A trial is none of the server's business, but it ends the live that was open there.</summary>
    private static async Task Start(RhythmGameDataContext play, int stageId, int deckId)
    {
        if (play.IsTrial)
        {
            var open = await Network.GetLiveStatus(new()).FirstAsync();
            if (open.exist_flag) await Network.CancelLive(new(open.live_id, open.stage_id)).FirstAsync();
            return;
        }
        var answer = await Network.StartLive(new(play.LiveMaster.Id, stageId, deckId, play.SupportMember!.user_id, FullRate, null, 0, 0, 0, 0, 0)).FirstAsync();
        User.SetLp(answer.now_lp, answer.max_lp, answer.lp_recover_date);
    }
}
