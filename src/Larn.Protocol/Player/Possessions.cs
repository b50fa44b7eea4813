/*
 * Carries what a player owns, with a small class for each kind of thing. Most pair an id with a
 * number held, and the id's name tells which table or event it belongs to. The classes hold data
 * only, so neither limits nor negative numbers are checked here.
 */
namespace Larn.Protocol.Player;

public sealed class ItemStructure
{
    public int item_id { get; set; }
    public int num { get; set; }
}

public sealed class MixMaterialStructure
{
    public int mix_material_id { get; set; }
    public int num { get; set; }
}

public sealed class EvoMaterialStructure
{
    public int evo_material_id { get; set; }
    public int num { get; set; }
}

public sealed class ExceedMaterialStructure
{
    public int exceed_material_id { get; set; }
    public int num { get; set; }
}

/// <summary>Tickets that one gacha exchanges for a card.</summary>
public sealed class ExchangeTicketStructure
{
    public int gacha_id { get; set; }
    public int num { get; set; }
}

/// <summary>Votes for one event.</summary>
public sealed class RequestTicketStructure
{
    public int event_id { get; set; }
    public int num { get; set; }
}

/// <summary>
/// Has no number: a title is either in the list or not.
/// </summary>
public sealed class TitleStructure
{
    public int title_id { get; set; }
}

/// <summary>
/// Unlike the other possessions it carries an expiry next to its number, so both have to be looked
/// at.
/// </summary>
public sealed class EventItemStructure
{
    public int event_item_id { get; set; }
    public int num { get; set; }
    public int expire { get; set; }
}

/// <summary>
/// Keyed by the event itself, where EventItemStructure has an item id of its own.
/// </summary>
public sealed class EventTokenStructure
{
    public int event_id { get; set; }
    public int num { get; set; }
}
