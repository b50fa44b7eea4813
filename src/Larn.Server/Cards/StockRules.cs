/*
 * Answers what the player holds of items, materials, films and pictures, and refills LP for
 * diamonds. The questions copy the player's State into the answer and change nothing; RecoverLp is
 * the one method here that does.
 */
using Larn.Protocol.Player;
using Larn.Protocol.Requests;
using Larn.Server.Players;
using Larn.Server.Transport;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Server.Cards;

/// <summary>Questions about what the player has.</summary>
public sealed class StockRules
{
    /// <summary>
    /// Each pair is an id and how many there are. Nothing is filtered, so an entry that stands at 0
    /// would be sent too.
    /// </summary>
    public GetItemResponse GetItem(GetItemRequest request, Player player) =>
        new([.. player.State.Items.Select(pair => new ItemStructure { item_id = pair.Key, num = pair.Value })]);

    public GetMixMaterialResponse GetMixMaterial(GetMixMaterialRequest request, Player player) =>
        new([.. player.State.MixMaterials.Select(pair => new MixMaterialStructure { mix_material_id = pair.Key, num = pair.Value })]);

    public GetEvoMaterialResponse GetEvoMaterial(GetEvoMaterialRequest request, Player player) =>
        new([.. player.State.EvoMaterials.Select(pair => new EvoMaterialStructure { evo_material_id = pair.Key, num = pair.Value })]);

    public GetExceedMaterialResponse GetExceedMaterial(GetExceedMaterialRequest request, Player player) =>
        new([.. player.State.ExceedMaterials.Select(pair => new ExceedMaterialStructure { exceed_material_id = pair.Key, num = pair.Value })]);

    /// <summary>
    /// These collections hold bare ids, without a number for each.
    /// </summary>
    public GetFocusMovieResponse GetFocusMovie(GetFocusMovieRequest request, Player player) => new([.. player.State.FocusMovies]);
    public GetOtherMovieResponse GetOtherMovie(GetOtherMovieRequest request, Player player) => new([.. player.State.OtherMovies]);
    public GetRewardMovieResponse GetRewardMovie(GetRewardMovieRequest request, Player player) => new([.. player.State.RewardMovies]);
    public GetRewardImageResponse GetRewardImage(GetRewardImageRequest request, Player player) => new([.. player.State.RewardImages]);

    public RecoverLpResponse RecoverLp(RecoverLpRequest request, Player player)
    {
        var profile = player.Profile;
        var before = profile.now_lp;
        // Refused at the maximum or above it, before any diamonds are taken.
        if (before >= profile.max_lp) throw new GameError("LPはすでに満タンです。");
        player.TakeDiamonds(player.Tables.Define(EDefine.DiamondLpRecover, 50));
        // Adds a full measure to what is left instead of filling up to the maximum: 30 of 100
        // becomes 130. LP can therefore stand above max_lp, and the check above then refuses
        // another refill.
        profile.now_lp += profile.max_lp;
        // The diamonds are read after the payment, so the answer shows what remains.
        return new(before, profile.now_lp, profile.max_lp, profile.lp_recover_date, profile.paid_diamond, profile.free_diamond);
    }
}
