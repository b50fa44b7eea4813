namespace Larn.Server.Transport;

/// <summary>The answer to a request that has changed something, in case it got lost.</summary>
/// <param name="Action">The number that all sendings of the request carry.</param>
public sealed record GivenAnswer(long Action, string Answer)
{
    /// <summary>A client goes on only when it has its answer or has given it up, so one would do but for requests that pass each other.</summary>
    private const int Most = 8;

    public static void Keep(List<GivenAnswer> answers, GivenAnswer next)
    {
        answers.Add(next);
        if (answers.Count > Most) answers.RemoveRange(0, answers.Count - Most);
    }
}
