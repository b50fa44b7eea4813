using Larn.Game.Data.Records;
using Larn.Protocol.Gacha;
using Larn.Protocol.Masters;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Gacha;

/// <summary>What a draw button offers to the player as they are now.</summary>
public sealed class DrawOffer
{
    public DrawOffer(GachaMaster gacha, EGachaPlay play, PlayerData player)
    {
        (Gacha, Play) = (gacha, play);
        IsPaid = play is EGachaPlay.Day or EGachaPlay.Special;
        var amount = IsPaid ? gacha.PaidAmount : gacha.Amount;
        (Money, Owned) = gacha.GachaType == EGachaType.Medal ? (EDataType.Medal, player.Medal.Value)
            : IsPaid ? (EDataType.PaidDiamond, player.PaidDiamond.Value)
            : (EDataType.FreeDiamond, player.FreeDiamond.Value + player.PaidDiamond.Value);
        var most = Money == EDataType.Medal && amount > 0 ? Math.Min(Owned / amount, GachaTerms.MostCards) : GachaTerms.MostCards;
        Number = play is EGachaPlay.One or EGachaPlay.Day ? 1 : most;
        Price = Number * amount;
    }

    public GachaMaster Gacha { get; }
    public EGachaPlay Play { get; }

    /// <summary>Of cards; medals decide themselves how many they are good for, down to none.</summary>
    public int Number { get; }

    /// <summary>For paid diamonds alone.</summary>
    public bool IsPaid { get; }

    /// <summary>Free diamonds stand for both kinds.</summary>
    public EDataType Money { get; }
    public int Price { get; }
    public int Owned { get; }
    public bool IsAffordable => Number > 0 && Owned >= Price;
}
