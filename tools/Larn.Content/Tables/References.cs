/*
 * Knows by column name alone what a number in a record points to: a row of a table or a file that
 * clients download. OfRecord and FilesOf look at one record and do not go into its lists, so the
 * caller passes nested records one by one. They only list what is named; whether it exists is
 * checked in TableSet.
 */
using System.Text.Json.Nodes;
using Larn.Protocol.Goods;
using Larn.Protocol.Masters;
using static Larn.Protocol.Definitions.LarnDefines;
using static Larn.Protocol.Masters.EGameDataType;

namespace Larn.Content.Tables;

/// <summary>Which columns name a row of another table, whatever table they stand in. An id of 0 or less names none.</summary>
public static class References
{
    /// <summary>
    /// A column added to any table under one of these names is checked as well, and its value has
    /// to be a whole number.
    /// </summary>
    private static readonly Dictionary<string, EGameDataType> Tables = new()
    {
        ["girl_id"] = GIRL, ["center_girl_id"] = GIRL,
        ["unit_id"] = UNIT, ["evo_unit_id"] = UNIT,
        ["center_effect_id"] = CENTER_EFFECT, ["active_skill_id"] = ACTIVE_SKILL,
        ["evo_material_id"] = EVO_MATERIAL,
        ["live_id"] = LIVE, ["unlock_live_id"] = LIVE,
        ["music_id"] = MUSIC, ["jacket_id"] = JACKET, ["schedule_group_id"] = SCHEDULE,
        ["focus_movie_id"] = FOCUS_MOVIE, ["focus_movie"] = FOCUS_MOVIE,
        ["other_movie_id"] = OTHER_MOVIE, ["other_movie"] = OTHER_MOVIE,
        ["reward_movie"] = REWARD_MOVIE, ["reward_image"] = REWARD_IMAGE,
        ["event_id"] = EVENT, ["gacha_bonus_id"] = GACHA_BONUS, ["gacha_type"] = GACHA_RATE, ["path_id"] = PATH,
        ["parent_general_mission_id"] = GENERAL_MISSION,
    };

    /// <summary>
    /// Leads from the record type that GoodsCatalogue gives back to its table. Two tables with the
    /// same record type would make ToDictionary throw.
    /// </summary>
    private static readonly Dictionary<Type, EGameDataType> TablesOfRecords =
        MasterCatalogue.Tables.ToDictionary(table => table.RecordType, table => table.Type);

    /// <summary>
    /// jacket_id stands here and above, so it needs both a row and a file.
    /// </summary>
    private static readonly Dictionary<string, EResourceType> Files = new()
    {
        ["high_bg_id"] = EResourceType.LiveBg, ["static_bg_id"] = EResourceType.LiveBg, ["jacket_id"] = EResourceType.Jacket,
        ["preview_id"] = EResourceType.PreviewSound, ["scenario_id"] = EResourceType.Adventure,
    };

    /// <summary>Tables whose every row comes with a file of its own, listed under the row's id.</summary>
    public static readonly IReadOnlyDictionary<EGameDataType, EResourceType> OwnFiles = new Dictionary<EGameDataType, EResourceType>
    {
        [GIRL] = EResourceType.Voice, [LIVE] = EResourceType.LiveData, [LIVE_BG] = EResourceType.LiveBg, [JACKET] = EResourceType.Jacket,
        [FOCUS_MOVIE] = EResourceType.FocusMovie, [OTHER_MOVIE] = EResourceType.OtherMovie, [REWARD_MOVIE] = EResourceType.RewardMovie,
        [REWARD_IMAGE] = EResourceType.RewardImage, [GACHA] = EResourceType.GachaBanner, [GACHA_TOP_BANNER] = EResourceType.GachaTopBanner,
        [HOME_BANNER] = EResourceType.HomeBanner, [SHOP_BANNER] = EResourceType.ShopBanner, [EVENT_BANNER] = EResourceType.EventBanner,
        [EVENT_TOP_BANNER] = EResourceType.EventTopBanner,
    };

    /// <summary>What the columns of one record name.</summary>
    public static IEnumerable<(string Column, EGameDataType Table, int Id)> OfRecord(JsonObject record)
    {
        foreach (var (column, value) in record)
        {
            if (Tables.TryGetValue(column, out var table)) yield return (column, table, (int)value!);
        }
        // What data_id names depends on the data_type beside it. Goods for which the catalogue
        // gives no table are passed over; a type it does give must belong to one of
        // MasterCatalogue.Tables, or the lookup throws.
        if (record["data_type"] is { } type && record["data_id"] is { } id && GoodsCatalogue.TableOf((EDataType)(int)type) is { } goods)
            yield return ("data_id", TablesOfRecords[goods], (int)id);
    }

    /// <summary>
    /// Ids of 0 or less are returned too, so the caller has to leave them out.
    /// </summary>
    public static IEnumerable<(string Column, EResourceType Type, int SubId)> FilesOf(JsonObject record) =>
        from cell in record where Files.ContainsKey(cell.Key) select (cell.Key, Files[cell.Key], (int)cell.Value!);
}
