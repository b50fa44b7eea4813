using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Enhance;

/// <summary>An item that the player has, and how many units of it are chosen.</summary>
internal sealed record ItemStock(EDataType Type, int Id, int Owned)
{
    public int Chosen { get; set; }
}
