/*
 * Reads the goal of a mission out of its MissionParam, a text of whole numbers joined by '@'.
 * Values splits and parses it, and NeededCount picks the number that matters for the mission's
 * type.
 */
using System.Globalization;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Protocol.Masters;

public interface IMissionMaster : IMasterData
{
    EMissionType MissionType { get; }
    string MissionParam { get; }
}

public static class MissionRules
{
    /// <summary>
    /// Parses anew at each call and throws when a part is no whole number; "3@50" gives [3, 50].
    /// </summary>
    public static int[] Values(this IMissionMaster mission) =>
        Array.ConvertAll(mission.MissionParam.Split('@'), static text => int.Parse(text, CultureInfo.InvariantCulture));

    /// <summary>How often the mission's deed has to be done.</summary>
    public static int NeededCount(this IMissionMaster mission)
    {
        // The count stands at another place for each type: "12@2@5" needs 5 for LiveClear, while
        // "4@0@7" needs 2 for OtherMission, one for each value above 0. A text with too few parts
        // throws.
        var values = mission.Values();
        return mission.MissionType switch
        {
            EMissionType.LiveClear => values[2],
            EMissionType.ItemCollect or EMissionType.Gacha or EMissionType.EventToken or EMissionType.EventItem => values[1],
            EMissionType.OtherMission => values.Count(value => value > 0),
            _ => values[0],
        };
    }
}
