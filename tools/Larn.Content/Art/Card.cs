using System.Globalization;

namespace Larn.Content.Art;

/// <summary>One row of cards.csv: a member in the outfit, pose and mood of one moment.</summary>
public sealed record Card(int Id, int Member, Rarity Rarity, Attribute Attribute, Outfit Outfit, Detail Detail, Pose Pose, Expression Expression,
    string Scene, string Title)
{
    public static Card[] Load(string file) => [.. File.ReadLines(file).Skip(1).Select(line => Read(line.Split(',')))];

    /// <summary>The member dressed for the card.</summary>
    public Member Dress(Member member) => member with { Outfit = Outfit, Detail = Detail, Pose = Pose, Face = Expression };

    private static Card Read(string[] cells) => new(
        int.Parse(cells[0], CultureInfo.InvariantCulture), int.Parse(cells[1], CultureInfo.InvariantCulture), Enum.Parse<Rarity>(cells[2]),
        Enum.Parse<Attribute>(cells[3]), Enum.Parse<Outfit>(cells[4]), Enum.Parse<Detail>(cells[5]), Enum.Parse<Pose>(cells[6]),
        Enum.Parse<Expression>(cells[7]), cells[8], cells[9]);
}
