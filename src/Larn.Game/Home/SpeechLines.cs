using static Larn.Protocol.Masters.SerifMaster;

namespace Larn.Game.Home;

/// <summary>What a member can say now. She begins with a greeting for the hour when she has one, and never says the same twice in a row.</summary>
/// <param name="heard">What the player heard last, maybe days ago.</param>
public sealed class SpeechLines(IReadOnlyList<SerifDataDetail> lines, string heard, Random dice)
{
    private bool hasGreeted;

    /// <summary>Null when she has nothing else to say.</summary>
    public SerifDataDetail? Next()
    {
        SerifDataDetail[] others = [.. lines.Where(line => line.Text != heard)];
        if (!hasGreeted)
        {
            var greetings = Array.FindAll(others, static line => line.IsOfTheHour);
            if (greetings.Length > 0) others = greetings;
            else if (others.Length == 0) others = [.. lines];
        }
        hasGreeted = true;
        if (others.Length == 0) return null;
        var next = dice.GetItems(others, 1)[0];
        heard = next.Text;
        return next;
    }
}
