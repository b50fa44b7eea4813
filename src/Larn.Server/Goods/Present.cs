namespace Larn.Server.Goods;

/// <summary>Something in the present box.</summary>
/// <param name="Message">The id of the text beside it.</param>
public sealed record Present(long Id, string Message, int DataType, int DataId, int DataNum, int Date)
{
    /// <summary>Stands in the text for <c>&lt;About&gt;</c>.</summary>
    public string About { get; init; } = "";

    /// <summary>Unix seconds from which it is gone; 0 for one that stays, or as long as its goods are of use.</summary>
    public int Expire { get; init; }

    /// <summary>Of a card; 0 for that of a new one.</summary>
    public int Level { get; init; }
    public int SkillLevel { get; init; }
}
