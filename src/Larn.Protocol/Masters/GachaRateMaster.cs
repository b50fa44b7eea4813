using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Protocol.Masters;

/// <summary>How often each rarity comes out of a type of gacha, in ten thousandths.</summary>
public sealed record GachaRateMaster : IMasterData
{
    public EGachaType GachaType { get; init; }
    public int N { get; init; }
    public int R { get; init; }
    public int Sr { get; init; }
    public int Ssr { get; init; }

    /// <summary>What the last card is at least when so many are drawn at once; 0 where nothing is promised.</summary>
    public ERarity SureRarity { get; init; }
    public int SureNumber { get; init; }

    int IMasterData.Id => (int)GachaType;

    public int Of(ERarity rarity) => rarity switch
    {
        ERarity.N => N,
        ERarity.R => R,
        ERarity.Sr => Sr,
        ERarity.Ssr => Ssr,
        // Evolved cards are made, not drawn.
        _ => 0,
    };
}
