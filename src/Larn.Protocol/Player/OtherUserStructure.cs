namespace Larn.Protocol.Player;

/// <summary>Another player, as rankings, follows and supporters list them.</summary>
public sealed class OtherUserStructure
{
    public int user_id { get; set; }
    public string nickname { get; set; } = "";
    public int level { get; set; }
    public int login_date { get; set; }
    public string introduction { get; set; } = "";
    public string friend_id { get; set; } = "";
    /// <summary>Since when the local player follows this one; 0 when not followed.</summary>
    public int establishment_date { get; set; }
    public int title_id { get; set; }
    public UnitStructure? push_unit_structure { get; set; }
    public UnitStructure? support_unit_structure { get; set; }
}
