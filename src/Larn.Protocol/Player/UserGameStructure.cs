namespace Larn.Protocol.Player;

/// <summary>The player's profile and wallet.</summary>
public sealed class UserGameStructure
{
    public int user_id { get; set; }
    public string nickname { get; set; } = "";
    public int level { get; set; }
    public int exp { get; set; }
    public int gold { get; set; }
    public int medal { get; set; }
    public int paid_diamond { get; set; }
    public int free_diamond { get; set; }
    public int craft_point { get; set; }
    public int now_lp { get; set; }
    public int max_lp { get; set; }
    /// <summary>LP recovers from this game time on; <c>now_lp</c> is what the player had then.</summary>
    public int lp_recover_date { get; set; }
    public string introduction { get; set; } = "";
    public int unit_max_num { get; set; }
    public int follow_max_num { get; set; }
    /// <summary>The id that players show each other.</summary>
    public string friend_id { get; set; } = "";
    public int deck_id { get; set; }
    public long push_user_unit_id { get; set; }
    public int push_unit_id { get; set; }
    public long support_user_unit_id { get; set; }
    public int support_unit_id { get; set; }
    public int title_id { get; set; }
    public int last_exchange_date { get; set; }
    public bool orvik { get; set; }
    /// <summary>Not 0 while the account is linked.</summary>
    public int orvik_id { get; set; }
}

/// <summary>The player after a level-up.</summary>
public sealed class PlayerLevelupStructure
{
    public int level { get; set; }
    public int exp { get; set; }
    public int now_lp { get; set; }
    public int max_lp { get; set; }
    public int follow_max_num { get; set; }
}
