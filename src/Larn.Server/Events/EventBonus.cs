using static Larn.Protocol.Requests.FinishLiveResponse;

namespace Larn.Server.Events;

/// <summary>The parts that a live's ranks, its cards and a boost add to what it earns for an event, as fractions.</summary>
internal readonly record struct EventBonus(float Score, float Combo, float Cards, float Boost)
{
    public GetEventPointDetail PointsOf(int points)
    {
        var (score, combo, cards, boost) = (Part(points, Score), Part(points, Combo), Part(points, Cards), Boosted(points));
        return new(points + score + combo + cards + boost, points, score, combo, cards, boost, Score, Combo, Cards, Boost);
    }

    public GetEventTokenDetail TokensOf(int tokens)
    {
        var (score, combo, boost) = (Part(tokens, Score), Part(tokens, Combo), Boosted(tokens));
        return new(tokens + score + combo + boost, tokens, score, combo, boost, Score, Combo, Boost);
    }

    public GetEventRequestTicketDetail TicketsOf(int tickets) => new(tickets + Boosted(tickets), tickets, Boosted(tickets), Boost);

    /// <summary>The player has paid for it, and so gets at least one.</summary>
    private int Boosted(int amount) => Boost > 0 && amount > 0 ? Math.Max(1, Part(amount, Boost)) : 0;

    private static int Part(int amount, float rate) => (int)MathF.Round(amount * rate);
}
