using Larn.Protocol.Masters;
using Larn.Protocol.Player;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Rhythm.Scoring;

/// <summary>
/// What a party brings into a live. It has six places in the order of the lanes, of which any may be empty: the third is
/// the deck's centre, the fourth the supporter's card, and both may carry an effect for all.
/// </summary>
public static class CenterEffectUtility
{
    public const int LeaderIndex = 2;
    public const int SupportIndex = 3;

    private const decimal Permyriad = 10000;
    private const decimal AttributeBonus = 0.15m;

    public static int GetTotalHP(UnitStructure?[] party) =>
        Total(party, Tables.DefineMaster.SupportHpAddRate, static card => card.hp, static effect => effect.Hp);

    /// <summary>Cards of the song's attribute are worth more.</summary>
    public static int GetTotalGP(UnitStructure?[] party, EAttribute musicAttribute) =>
        Total(party, Tables.DefineMaster.SupportGpAddRate, static card => card.gp, static effect => effect.Gp, musicAttribute);

    private static int Total(
        UnitStructure?[] party, int supportRate, Func<UnitStructure, int> value, Func<CenterEffectMaster, int> addition, EAttribute? favoured = null)
    {
        var masters = Array.ConvertAll(party, static card => card == null ? null : Tables.UnitMaster.Search(card.unit_id));
        UnitMaster[] present = [.. masters.OfType<UnitMaster>()];
        CenterEffectMaster[] effects = [.. EffectsOf(masters).Where(effect => effect.IsMetBy(present))];

        var total = 0;
        for (var i = 0; i < party.Length; i++)
        {
            if (masters[i] is not { } master) continue;
            var rate = 1 + effects.Where(effect => effect.Targets(master)).Sum(addition) / Permyriad;
            if (master.Attribute == favoured) rate += AttributeBonus;
            if (i == SupportIndex) rate *= supportRate / Permyriad;
            total += (int)decimal.Ceiling(value(party[i]!) * rate);
        }
        return total;
    }

    private static IEnumerable<CenterEffectMaster> EffectsOf(UnitMaster?[] party)
    {
        foreach (var place in (int[])[LeaderIndex, SupportIndex])
            if (party[place] is { CenterEffectId: not 0 } master && Tables.CenterEffectMaster.Search(master.CenterEffectId) is { } effect)
                yield return effect;
    }
}
