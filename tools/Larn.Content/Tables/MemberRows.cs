/*
 * Turns the cast into unfinished records for three tables, keyed by the id as text, because
 * TableReader looks them up by the text in a line's first cell. It fills these same objects in
 * place, so every reading needs a fresh result of Begin.
 */
using System.Text.Json.Nodes;
using Larn.Content.Pictures;
using Larn.Protocol.Masters;

namespace Larn.Content.Tables;

/// <summary>The artist's lists of members and cards begin the records that the tables complete, so nothing is written twice.</summary>
public static class MemberRows
{
    /// <summary>
    /// SERIF gets empty records so that a member without a row there is reported.
    /// </summary>
    public static Dictionary<EGameDataType, Dictionary<string, JsonObject>> Begin(Cast cast) => new()
    {
        [EGameDataType.GIRL] = cast.Members.Values.ToDictionary(member => $"{member.Id}", member => new JsonObject
        {
            ["girl_name"] = member.Name,
            ["girl_name_kana"] = member.Kana,
            ["belonging_main"] = (int)member.Group + 1,
            ["height"] = member.Height,
        }),
        [EGameDataType.SERIF] = cast.Members.Keys.ToDictionary(id => $"{id}", _ => new JsonObject()),
        [EGameDataType.UNIT] = cast.Cards.Values.ToDictionary(card => $"{card.Id}", card => new JsonObject
        {
            ["unit_name"] = card.Title,
            ["girl_id"] = card.Member,
            ["rarity"] = (int)card.Rarity + 1,
            ["attribute"] = (int)card.Attribute + 1,
        }),
    };
}
