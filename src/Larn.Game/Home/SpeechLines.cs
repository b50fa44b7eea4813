using static Larn.Protocol.Masters.SerifMaster;

namespace Larn.Game.Home;

/// <summary>What a member can say now. She never says the same twice in a row.</summary>
/// <param name="heard">What the player heard last, maybe days ago.</param>
/// <param name="greets">She begins with a greeting for the hour when she has one.</param>
public sealed class SpeechLines(IReadOnlyList<SerifDataDetail> lines, string heard, bool greets, Random dice)
{
    private bool hasBegun;

    /// <summary>Null when she has nothing else to say.</summary>
    public SerifDataDetail? Next()
    {
        SerifDataDetail[] others = [.. lines.Where(line => line.Text != heard)];
        if (!hasBegun && greets && Array.FindAll(others, static line => line.IsOfTheHour) is { Length: > 0 } greetings) others = greetings;
        else if (!hasBegun && others.Length == 0) others = [.. lines];
        hasBegun = true;
        if (others.Length == 0) return null;
        var next = dice.GetItems(others, 1)[0];
        heard = next.Text;
        return next;
    }
}
