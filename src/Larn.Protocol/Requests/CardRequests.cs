/*
 * Pairs each request about cards and their materials with the answer it brings: RequestBase's type
 * argument ties the two together, and Endpoint gives the file name in the URL. None of the
 * endpoints here sets an option, so by the attribute's defaults each may be retried and no answer
 * is kept for later. EndpointAttribute.All looks up the attribute of each concrete request and
 * throws InvalidOperationException when one has none, so a new request needs both the base type
 * and the attribute. A request's class name also picks its cipher key, so renaming the class is
 * not harmless.
 */
using Larn.Protocol.Json;
using Larn.Protocol.Player;

namespace Larn.Protocol.Requests;

[Endpoint("get_unit.php")]
public sealed record GetUnitRequest : RequestBase<GetUnitResponse>;

/// <summary>
/// Each card sits in an object of its own, under the key given to EachUnder: two cards make
/// [{"unit_structure": ...}, {"unit_structure": ...}], not a bare list of structures.
/// </summary>
public sealed record GetUnitResponse([property: EachUnder("unit_structure")] UnitStructure[] unit_data) : ResponseBase;

/// <summary>The cards that the player has ever obtained.</summary>
[Endpoint("get_unit_dictionary.php")]
public sealed record GetUnitDictionaryRequest : RequestBase<GetUnitDictionaryResponse>;

/// <summary>
/// Bears the same property name as in GetUnitResponse but holds bare int ids, each under "unit_id";
/// ids 3 and 8 come as [{"unit_id": 3}, {"unit_id": 8}].
/// </summary>
public sealed record GetUnitDictionaryResponse([property: EachUnder("unit_id")] int[] unit_data) : ResponseBase;

/// <summary>Powers a card up. A material chosen several times is named as often.</summary>
[Endpoint("mix_unit.php")]
public sealed record MixUnitRequest(
    int mix_price,
    long base_user_unit_id,
    [property: EachUnder("user_unit_id")] long[] unit_data,
    [property: EachUnder("mix_material_id")] int[] mix_material_data) : RequestBase<MixUnitResponse>;

/// <summary>
/// One unit_structure is enough because the request names a single base card, while levelup_data is
/// a list and has to be read as one, whatever its length.
/// </summary>
public sealed record MixUnitResponse(
    int result,
    int gold,
    int total_get_exp,
    [property: EachUnder("unit_levelup_structure")] UnitLevelupStructure[] levelup_data,
    UnitStructure unit_structure) : ResponseBase;

/// <summary>
/// Names only the card and the price; unlike MixUnitRequest and ExceedUnitRequest it has no list of
/// materials.
/// </summary>
[Endpoint("evo_unit.php")]
public sealed record EvoUnitRequest(int evo_price, long base_user_unit_id) : RequestBase<EvoUnitResponse>;

public sealed record EvoUnitResponse(int gold, int evo_price, UnitStructure unit_structure) : ResponseBase;

/// <summary>
/// Both lists are nullable, so code that reads them has to allow for null as well as for an empty
/// array. The material ids are long here, where MixUnitRequest's are int, so the two kinds cannot
/// share a list.
/// </summary>
[Endpoint("exceed_unit.php")]
public sealed record ExceedUnitRequest(
    int exceed_price,
    long base_user_unit_id,
    [property: EachUnder("user_unit_id")] long[]? unit_data,
    [property: EachUnder("user_exceed_material_id")] long[]? exceed_material_data) : RequestBase<ExceedUnitResponse>;

public sealed record ExceedUnitResponse(int gold, int exceed_price, UnitStructure unit_structure) : ResponseBase;

[Endpoint("sell_unit.php")]
public sealed record SellUnitRequest(
    int sell_price,
    [property: EachUnder("user_unit_id")] long[] sell_unit_data) : RequestBase<SellUnitResponse>;

public sealed record SellUnitResponse(int gold, int sell_price, int exchange_point, int craft_point, bool present_flag) : ResponseBase;

/// <summary>Tries to raise a card's skill. An item chosen several times is named as often.</summary>
[Endpoint("levelup_skill.php")]
public sealed record LevelupSkillRequest(
    long user_unit_id,
    [property: EachUnder("item_id")] int[] item_data) : RequestBase<LevelupSkillResponse>;

/// <summary>
/// Success has to be read from the two levels: 3 and 4 mean that the skill rose, 3 and 3 that the
/// try brought nothing.
/// </summary>
public sealed record LevelupSkillResponse(int before_skill_level, int after_skill_level, UnitStructure unit_structure) : ResponseBase;

[Endpoint("favorite_unit.php")]
public sealed record FavoriteUnitRequest(FavoriteUnitRequest.UnitDataDetail[] unit_data) : RequestBase<FavoriteUnitResponse>
{
    /// <summary>
    /// Carries two values for each card, so unit_data needs no EachUnder: the property names here
    /// already serve as keys. The mark is an int, not a bool.
    /// </summary>
    public sealed record UnitDataDetail(long user_unit_id, int favorite);
}

/// <summary>
/// Brings nothing beyond ResponseBase, so a caller that holds the cards has to carry over the marks
/// that it sent.
/// </summary>
public sealed record FavoriteUnitResponse : ResponseBase;

[Endpoint("push_unit.php")]
public sealed record PushUnitRequest(long push_user_unit_id) : RequestBase<PushUnitResponse>;

/// <summary>
/// Names the card that gave way to push_user_unit_id, so a caller that holds both has two cards to
/// update.
/// </summary>
public sealed record PushUnitResponse(long unpush_user_unit_id) : ResponseBase;

/// <summary>Buys room for more cards.</summary>
[Endpoint("expand_unit.php")]
public sealed record ExpandUnitRequest : RequestBase<ExpandUnitResponse>;

public sealed record ExpandUnitResponse(int unit_max_num, int paid_diamond, int free_diamond) : ResponseBase;

[Endpoint("get_mix_material.php")]
public sealed record GetMixMaterialRequest : RequestBase<GetMixMaterialResponse>;

public sealed record GetMixMaterialResponse(
    [property: EachUnder("mix_material_structure")] MixMaterialStructure[] mix_material_data) : ResponseBase;

[Endpoint("get_evo_material.php")]
public sealed record GetEvoMaterialRequest : RequestBase<GetEvoMaterialResponse>;

public sealed record GetEvoMaterialResponse(
    [property: EachUnder("evo_material_structure")] EvoMaterialStructure[] evo_material_data) : ResponseBase;

[Endpoint("get_exceed_material.php")]
public sealed record GetExceedMaterialRequest : RequestBase<GetExceedMaterialResponse>;

public sealed record GetExceedMaterialResponse(
    [property: EachUnder("exceed_material_structure")] ExceedMaterialStructure[] exceed_material_data) : ResponseBase;
