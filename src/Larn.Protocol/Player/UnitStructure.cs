namespace Larn.Protocol.Player;

/// <summary>One owned card.</summary>
public sealed class UnitStructure
{
    /// <summary>The player's own id of this copy; <c>unit_id</c> names the card in the masters.</summary>
    public long user_unit_id { get; set; }
    public int unit_id { get; set; }
    public int rarity { get; set; }
    public int attribute { get; set; }
    public int evo_count { get; set; }
    public int level { get; set; }
    public int exp { get; set; }
    public int hp { get; set; }
    public int gp { get; set; }
    public int skill_level { get; set; }
    public int push { get; set; }
    public int favorite { get; set; }
    public int supporter { get; set; }

    public UnitStructure Copy() => (UnitStructure)MemberwiseClone();

    /// <summary>Takes over what another record says of the same copy.</summary>
    public void Renew(UnitStructure now)
    {
        (unit_id, rarity, attribute, evo_count) = (now.unit_id, now.rarity, now.attribute, now.evo_count);
        (level, exp, hp, gp, skill_level) = (now.level, now.exp, now.hp, now.gp, now.skill_level);
        (push, favorite, supporter) = (now.push, now.favorite, now.supporter);
    }
}

/// <summary>A card after one step of a level-up.</summary>
public sealed class UnitLevelupStructure
{
    public int level { get; set; }
    public int exp { get; set; }
    public int hp { get; set; }
    public int gp { get; set; }
}
