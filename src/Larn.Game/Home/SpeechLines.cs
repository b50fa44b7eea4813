using static Larn.Protocol.Masters.SerifMaster;

namespace Larn.Game.Home;

/// <summary>What a member can say now. She begins with a greeting for the hour when she has one, and never says the same twice in a row.</summary>
public sealed class SpeechLines(IReadOnlyList<SerifDataDetail> lines, Random dice)
{
    private SerifDataDetail? last;

    /// <summary>Null when she has nothing else to say.</summary>
    public SerifDataDetail? Next()
    {
        SerifDataDetail[] choice = last == null ? [.. lines.Where(static line => line.IsOfTheHour)] : [.. lines.Where(line => line != last)];
        if (choice.Length == 0 && last == null) choice = [.. lines];
        if (choice.Length == 0) return null;
        return last = dice.GetItems(choice, 1)[0];
    }
}
