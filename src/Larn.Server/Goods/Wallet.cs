/*
 * Gives access by kind to the money fields of the player's profile. It keeps no amounts itself, so
 * a change shows at once in answers that send the profile.
 */
using Larn.Protocol.Player;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Server.Goods;

/// <summary>The player's money of each kind.</summary>
internal sealed class Wallet(UserGameStructure profile)
{
    /// <summary>
    /// Reading or writing a kind that isn't money throws. The setter checks neither balance nor
    /// limit; in Belongings, Pay and RoomFor do that before the amount is changed.
    /// </summary>
    public int this[EDataType type]
    {
        get => type switch
        {
            EDataType.Gold => profile.gold,
            EDataType.Medal => profile.medal,
            EDataType.PaidDiamond => profile.paid_diamond,
            EDataType.FreeDiamond => profile.free_diamond,
            EDataType.CraftPoint => profile.craft_point,
            _ => throw new ArgumentOutOfRangeException(nameof(type)),
        };
        set
        {
            switch (type)
            {
                case EDataType.Gold: profile.gold = value; break;
                case EDataType.Medal: profile.medal = value; break;
                case EDataType.PaidDiamond: profile.paid_diamond = value; break;
                case EDataType.FreeDiamond: profile.free_diamond = value; break;
                case EDataType.CraftPoint: profile.craft_point = value; break;
                default: throw new ArgumentOutOfRangeException(nameof(type));
            }
        }
    }
}
