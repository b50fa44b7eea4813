using Larn.Protocol.Masters;
using Larn.Protocol.Player;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Protocol.Cards;

/// <summary>
/// The experience that materials give a card, and the gold that this costs. A material of the card's own attribute gives half as
/// much again and costs a third less.
/// </summary>
/// <remarks>Where it says float, the amounts depend on it.</remarks>
public readonly record struct PowerUp(int Exp, int Price)
{
    /// <summary>Cards and units of items together.</summary>
    public const int MostMaterials = 10;

    private const float OwnExp = 1.5f;
    private const double OwnWeight = 2 / 3d;

    /// <param name="items">How many of each.</param>
    public static PowerUp Of(
        UnitStructure card, IEnumerable<UnitStructure> materials, IEnumerable<(MixMaterialMaster Item, int Count)> items, IMasters masters, int now)
    {
        var defines = masters.Of<DefineMaster>();
        var (exp, weight) = (0, 0d);
        foreach (var material in materials)
        {
            var basic = defines.GetValue(EDefine.RarityNBaseExp + (material.rarity - (int)ERarity.N));
            Add(basic + material.exp * 0.5f, material.attribute);
            exp += material.exp % 2;
        }
        foreach (var (item, count) in items) Add(item.Exp * count, (int)item.Attribute);

        var campaign = masters.Of<CampaignMaster>().GetCampaign(ECampaignType.MixPrice, now)?.CampaignValue ?? 1;
        var rate = (float)defines.GetValue(EDefine.MixGoldCoefficient) / 10000 * campaign;
        return new(exp, (int)MathF.Ceiling((float)(rate * weight)));

        void Add(float worth, int attribute)
        {
            var isOwn = attribute == card.attribute;
            exp += (int)(isOwn ? worth * OwnExp : worth);
            weight += InTenths(isOwn ? worth * OwnWeight : worth);
        }
    }

    /// <summary>How many more of an item bring the card to its last level.</summary>
    /// <param name="gain">What it gets already.</param>
    public static int UnitsNeeded(UnitStructure card, int gain, MixMaterialMaster item, IMasters masters)
    {
        var each = (int)(item.Exp * ((int)item.Attribute == card.attribute ? OwnExp : 1));
        return each < 1 ? 0 : (MissingExp(card, gain, masters) + each - 1) / each;
    }

    /// <summary>What still lies between the card and its last level.</summary>
    public static int MissingExp(UnitStructure card, int gain, IMasters masters) =>
        masters.Of<UnitLevelMaster>().CurveOf((ERarity)card.rarity) is { LevelData: [.., var last] }
            ? Math.Max(0, last.CumulativeExp - card.exp - gain)
            : 0;

    /// <summary>Cut off after two digits, then rounded up to one.</summary>
    public static float InTenths(double worth) => MathF.Ceiling((int)(worth * 100) / 10f) / 10;
}
