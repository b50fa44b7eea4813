using Larn.Protocol.Player;
using Larn.Protocol.Requests;
using Larn.Server.Players;

namespace Larn.Server.Cards;

/// <summary>Questions about what the player has.</summary>
public sealed class StockRules
{
    public GetItemResponse GetItem(GetItemRequest request, Player player) =>
        new([.. player.State.Items.Select(pair => new ItemStructure { item_id = pair.Key, num = pair.Value })]);

    public GetMixMaterialResponse GetMixMaterial(GetMixMaterialRequest request, Player player) =>
        new([.. player.State.MixMaterials.Select(pair => new MixMaterialStructure { mix_material_id = pair.Key, num = pair.Value })]);

    public GetEvoMaterialResponse GetEvoMaterial(GetEvoMaterialRequest request, Player player) =>
        new([.. player.State.EvoMaterials.Select(pair => new EvoMaterialStructure { evo_material_id = pair.Key, num = pair.Value })]);

    public GetExceedMaterialResponse GetExceedMaterial(GetExceedMaterialRequest request, Player player) =>
        new([.. player.State.ExceedMaterials.Select(pair => new ExceedMaterialStructure { exceed_material_id = pair.Key, num = pair.Value })]);

    /// <summary>Nothing hands any out yet.</summary>
    public GetEventItemResponse GetEventItem(GetEventItemRequest request, Player player) => new([]);

    public GetFocusMovieResponse GetFocusMovie(GetFocusMovieRequest request, Player player) => new([.. player.State.FocusMovies]);
    public GetOtherMovieResponse GetOtherMovie(GetOtherMovieRequest request, Player player) => new([.. player.State.OtherMovies]);
    public GetRewardMovieResponse GetRewardMovie(GetRewardMovieRequest request, Player player) => new([.. player.State.RewardMovies]);
    public GetRewardImageResponse GetRewardImage(GetRewardImageRequest request, Player player) => new([.. player.State.RewardImages]);

    public GetPresentboxResponse GetPresentbox(GetPresentboxRequest request, Player player) => new([.. player.State.Presents
        .Select(present => new GetPresentboxResponse.PresentDataDetail(
            present.Id, present.Message, present.DataType, present.DataId, present.DataNum, 0, present.Date, null))]);

    public CountPresentboxResponse CountPresentbox(CountPresentboxRequest request, Player player) => new(player.State.Presents.Count);

    public GetMainMissionResponse GetMainMission(GetMainMissionRequest request, Player player) => new([]);
    public GetAllMissionResponse GetAllMission(GetAllMissionRequest request, Player player) => new([], [], [], []);
    public DailyResponse Daily(DailyRequest request, Player player) => new([], [], [], [], false);

    public RecoverLpResponse RecoverLp(RecoverLpRequest request, Player player)
    {
        var profile = player.Profile;
        var before = profile.now_lp;
        if (before >= profile.max_lp) throw new Transport.GameError("LPはすでに満タンです。");
        player.TakeDiamonds(player.Tables.Define(Protocol.Definitions.LarnDefines.EDefine.DiamondLpRecover, 50));
        profile.now_lp += profile.max_lp;
        return new(before, profile.now_lp, profile.max_lp, profile.lp_recover_date, profile.paid_diamond, profile.free_diamond);
    }
}
