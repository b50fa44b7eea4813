using static Larn.Protocol.Requests.FinishLiveResponse;

namespace Larn.Server.Events;

/// <summary>The parts that a live's ranks, its cards and a boost add to what it earns for an event, as fractions.</summary>
internal readonly record struct EventBonus(float Score, float Combo, float Cards, float Boost)
{
    public GetEventPointDetail PointsOf(int points)
    {
        var (score, combo, cards, boost) = (Part(points, Score), Part(points, Combo), Part(points, Cards), Part(points, Boost));
        return new(points + score + combo + cards + boost, points, score, combo, cards, boost, Score, Combo, Cards, Boost);
    }

    public GetEventTokenDetail TokensOf(int tokens)
    {
        var (score, combo, boost) = (Part(tokens, Score), Part(tokens, Combo), Part(tokens, Boost));
        return new(tokens + score + combo + boost, tokens, score, combo, boost, Score, Combo, Boost);
    }

    public GetEventRequestTicketDetail TicketsOf(int tickets) => new(tickets + Part(tickets, Boost), tickets, Part(tickets, Boost), Boost);

    private static int Part(int amount, float rate) => (int)MathF.Round(amount * rate);
}
