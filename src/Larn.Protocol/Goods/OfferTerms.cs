namespace Larn.Protocol.Goods;

/// <summary>How often an offer can be taken, as the client shows it and the server allows it.</summary>
public static class OfferTerms
{
    private const int MostAtOnce = 99;

    /// <summary>How many one request may take.</summary>
    /// <param name="most">Of all requests together; 0 for any number.</param>
    public static int Left(int most, int taken) => most == 0 ? MostAtOnce : Math.Clamp(most - taken, 0, MostAtOnce);
}
