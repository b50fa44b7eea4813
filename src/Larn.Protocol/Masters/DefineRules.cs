/*
 * Gives tuning values names and types on top of the raw table. Each property asks GetValue, which
 * finds the row by the number of its EDefine and parses the text.
 */
using System.Globalization;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Protocol.Masters;

/// <summary>What the tuning table says, by name.</summary>
public static class DefineRules
{
    extension(MasterData<DefineMaster> defines)
    {
        // The two caps bring fallbacks of their own, because a missing row would otherwise make
        // the cap 0.
        public int MaxGoldNum => defines.GetValue(EDefine.MaxGold, 9999999);
        public int MaxDiamondNum => defines.GetValue(EDefine.MaxDiamond, 999999);
        // From here on a missing row reads as 0, so callers can't tell it from a row that says 0.
        public int LpRecoverConsumeDiamondNum => defines.GetValue(EDefine.DiamondLpRecover);
        public int ExpandBoxConsumeDiamondNum => defines.GetValue(EDefine.DiamondUnit);
        public int ContinueDiamondNum => defines.GetValue(EDefine.DiamondContinue);
        public int ExpandBoxMax => defines.GetValue(EDefine.MaxUnitNum);
        public int ExpandBoxStep => defines.GetValue(EDefine.AddUnitNum);
        public int SupportHpAddRate => defines.GetValue(EDefine.SupportHpAddRate);
        public int SupportGpAddRate => defines.GetValue(EDefine.SupportGpAddRate);

        /// <summary>The fallback when the row is absent or no number.</summary>
        public int GetValue(EDefine id, int fallback = 0) =>
            int.TryParse(defines.Search((int)id)?.DefineValue, NumberStyles.Integer, CultureInfo.InvariantCulture, out var value) ? value : fallback;
    }
}
