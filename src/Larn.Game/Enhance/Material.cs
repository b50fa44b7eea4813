using Larn.Protocol.Player;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Enhance;

/// <summary>One thing that is used up for a card: another card, or a unit of an item.</summary>
public sealed record Material(UnitStructure? Card, EDataType Type = EDataType.Unit, int Id = 0)
{
    public Material(EDataType type, int id) : this(null, type, id) { }
}
