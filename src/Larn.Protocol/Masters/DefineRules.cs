using System.Globalization;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Protocol.Masters;

public static class DefineRules
{
    /// <summary>A tuning value; the fallback when the row is absent or no number.</summary>
    public static int GetValue(this MasterData<DefineMaster> defines, EDefine id, int fallback = 0)
        => int.TryParse(defines.Search((int)id)?.DefineValue, NumberStyles.Integer, CultureInfo.InvariantCulture, out var value) ? value : fallback;
}
