/*
 * Answers the client's questions about what the player owns, without changing anything. Counted
 * goods come from player.Goods.List as pairs of id and number, and goods that are owned or not
 * come as bare ids. GetUserAll joins the same helpers with the profile, cards and decks, and puts
 * every kind that has no field of its own into one last list.
 */
using Larn.Protocol.Player;
using Larn.Protocol.Requests;
using Larn.Server.Players;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Server.Goods;

/// <summary>Questions about what the player has.</summary>
public sealed class StockRules
{
    /// <summary>
    /// The kinds that GetUserAll sends in fields of their own, and so leaves out of its last list.
    /// Keep the two in step: a kind with a field but missing here is sent twice, and one listed
    /// here without a field isn't sent at all. ExceedMaterial is not listed, so it travels in the
    /// last list.
    /// </summary>
    private static readonly EDataType[] Listed =
        [EDataType.Item, EDataType.MixMaterial, EDataType.EvoMaterial, EDataType.FocusMovie, EDataType.RewardMovie, EDataType.RewardImage];

    public GetItemResponse GetItem(GetItemRequest request, Player player) => new(Items(player));
    public GetMixMaterialResponse GetMixMaterial(GetMixMaterialRequest request, Player player) => new(MixMaterials(player));
    public GetEvoMaterialResponse GetEvoMaterial(GetEvoMaterialRequest request, Player player) => new(EvoMaterials(player));

    public GetExceedMaterialResponse GetExceedMaterial(GetExceedMaterialRequest request, Player player) => new(player.Goods.List(
        EDataType.ExceedMaterial, static (id, num) => new ExceedMaterialStructure { exceed_material_id = id, num = num }));

    public GetFocusMovieResponse GetFocusMovie(GetFocusMovieRequest request, Player player) => new(Owned(player, EDataType.FocusMovie));
    /// <summary>
    /// These movies are kept in a list of their own in the state, not among the collections, so
    /// Owned doesn't serve for them.
    /// </summary>
    public GetOtherMovieResponse GetOtherMovie(GetOtherMovieRequest request, Player player) => new([.. player.State.OtherMovies]);
    public GetRewardMovieResponse GetRewardMovie(GetRewardMovieRequest request, Player player) => new(Owned(player, EDataType.RewardMovie));
    public GetRewardImageResponse GetRewardImage(GetRewardImageRequest request, Player player) => new(Owned(player, EDataType.RewardImage));

    /// <summary>All that the client holds about the player.</summary>
    public GetUserAllResponse GetUserAll(GetUserAllRequest request, Player player) => new(
        player.Profile,
        [.. player.State.Cards],
        [.. player.State.Decks],
        MixMaterials(player),
        EvoMaterials(player),
        Items(player),
        Owned(player, EDataType.FocusMovie),
        Owned(player, EDataType.RewardMovie),
        Owned(player, EDataType.RewardImage),
        [.. player.State.OtherMovies],
        [.. player.Goods.All.Where(static goods => !Listed.Contains(goods.DataType))]);

    /// <summary>
    /// Copies the ids into an array, which is empty when the player has none of the kind.
    /// </summary>
    private static int[] Owned(Player player, EDataType type) => [.. player.Goods.Collection(type)];

    /// <summary>
    /// Belongings drops an entry when its count reaches 0, so a used-up item is missing here rather
    /// than sent with 0.
    /// </summary>
    private static ItemStructure[] Items(Player player) =>
        player.Goods.List(EDataType.Item, static (id, num) => new ItemStructure { item_id = id, num = num });

    private static MixMaterialStructure[] MixMaterials(Player player) =>
        player.Goods.List(EDataType.MixMaterial, static (id, num) => new MixMaterialStructure { mix_material_id = id, num = num });

    private static EvoMaterialStructure[] EvoMaterials(Player player) =>
        player.Goods.List(EDataType.EvoMaterial, static (id, num) => new EvoMaterialStructure { evo_material_id = id, num = num });
}
