namespace Larn.Server.Offers;

/// <summary>How often a player took an offer, and when last.</summary>
public sealed record ExchangeRecord(int Times, int Date);
