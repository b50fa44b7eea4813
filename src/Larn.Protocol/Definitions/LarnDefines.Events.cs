/*
 * Numbers the kinds of events, rankings and entry tickets, each counting from 1.
 */
namespace Larn.Protocol.Definitions;

public static partial class LarnDefines
{
    public enum EEventType { Token = 1, Marathon, RealToken, ItemExchange, EntryToken, Vote }

    public enum EEventRankingType { User = 1, Top }

    public enum EEventEntryTicketType { Lottery = 1, Certainty }
}
