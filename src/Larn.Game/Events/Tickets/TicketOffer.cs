using Larn.Game.Core.Resources;
using Larn.Platform.Drawing;
using Larn.Protocol.Masters;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Events.Tickets;

/// <summary>What an event's tickets can be spent on: prizes that are drawn, or votes for a member.</summary>
/// <param name="Kind">Is part of the ids of all texts about it.</param>
/// <param name="Ticket">A kind of goods.</param>
internal sealed record TicketOffer(string Kind, int EventId, EDataType Ticket, TargetDataDetail[] Targets)
{
    public const int Unlimited = -1;

    private const int MostDigits = 5;

    private Func<TargetDataDetail, Task<Picture>> Load { get; init; } = static _ => Pictures.Get($"Images/{PictureLibrary.DefaultIcon}");

    /// <summary>The most tickets that can be put in.</summary>
    public int Limit { get; private init; } = Unlimited;

    public int Digits => Limit == Unlimited ? MostDigits : $"{Limit}".Length;

    public static TicketOffer Of(EventEntryMaster prizes) => new("Entry", prizes.Id, EDataType.EntryTicket, prizes.TargetData)
    {
        Limit = prizes.MaxPossession,
        // Behind the event's token lie its prizes.
        Load = async prize => (await Pictures.GetOfEvent(EEventPicture.Token, prizes.Id)).SpriteList[prize.TargetId],
    };

    /// <param name="card">Stands for her; null for a member who has a picture of her own.</param>
    public static TicketOffer Of(EventVoteMaster votes, GirlMaster girl, UnitMaster? card) => new("Request", votes.Id, EDataType.RequestTicket,
        Array.ConvertAll(votes.VoteData, question => question with
        {
            TargetName = question.TargetName.Replace("<girl_name>", girl.GirlName, StringComparison.Ordinal),
        }))
    {
        Load = _ => card == null ? Downloads.GetPicture(EResourceType.RequestGirl, girl.Id) : Pictures.GetCardIcon(card.Id),
    };

    public Task<Picture> PictureOf(TargetDataDetail target) => Load(target);

    /// <summary>A text of this kind of offer: "Entry" and "Price" make "EntryPrice".</summary>
    public string Text(string about, params ReadOnlySpan<(string, object)> words) => Texts.Filled($"{Kind}{about}", words);
}
