using Larn.Protocol.Player;
using Larn.Protocol.Requests;
using Larn.Server.Players;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Server.Goods;

/// <summary>Questions about what the player has.</summary>
public sealed class StockRules
{
    public GetItemResponse GetItem(GetItemRequest request, Player player) =>
        new([.. player.Goods.Stock(EDataType.Item).Select(static one => new ItemStructure { item_id = one.Id, num = one.Number })]);

    public GetMixMaterialResponse GetMixMaterial(GetMixMaterialRequest request, Player player) =>
        new([.. player.Goods.Stock(EDataType.MixMaterial).Select(static one => new MixMaterialStructure { mix_material_id = one.Id, num = one.Number })]);

    public GetEvoMaterialResponse GetEvoMaterial(GetEvoMaterialRequest request, Player player) =>
        new([.. player.Goods.Stock(EDataType.EvoMaterial).Select(static one => new EvoMaterialStructure { evo_material_id = one.Id, num = one.Number })]);

    public GetExceedMaterialResponse GetExceedMaterial(GetExceedMaterialRequest request, Player player) =>
        new([.. player.Goods.Stock(EDataType.ExceedMaterial).Select(static one => new ExceedMaterialStructure { exceed_material_id = one.Id, num = one.Number })]);

    public GetFocusMovieResponse GetFocusMovie(GetFocusMovieRequest request, Player player) => new([.. player.Goods.Collection(EDataType.FocusMovie)]);
    public GetOtherMovieResponse GetOtherMovie(GetOtherMovieRequest request, Player player) => new([.. player.State.OtherMovies]);
    public GetRewardMovieResponse GetRewardMovie(GetRewardMovieRequest request, Player player) => new([.. player.Goods.Collection(EDataType.RewardMovie)]);
    public GetRewardImageResponse GetRewardImage(GetRewardImageRequest request, Player player) => new([.. player.Goods.Collection(EDataType.RewardImage)]);

    /// <summary>All that the client holds about the player.</summary>
    public GetUserAllResponse GetUserAll(GetUserAllRequest request, Player player) => new(
        player.Profile,
        [.. player.State.Cards],
        [.. player.State.Decks],
        GetMixMaterial(new(), player).mix_material_data,
        GetEvoMaterial(new(), player).evo_material_data,
        GetItem(new(), player).item_data,
        [.. player.Goods.Collection(EDataType.FocusMovie)],
        [.. player.Goods.Collection(EDataType.RewardMovie)],
        [.. player.Goods.Collection(EDataType.RewardImage)],
        [.. player.State.OtherMovies]);
}
