/*
 * Draws one line with the icon, name and number of an offer's tickets, and an arrow with a second
 * number if the caller gives one. TicketDialog passes only what is owned, CheckTicketsDialog also
 * what remains.
 */
using Larn.Game.Cards;
using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Views;
using Larn.Protocol.Goods;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Events.Tickets;

/// <summary>How many tickets the player has, and how many will be left when there is more to say.</summary>
internal sealed class TicketLine : Node
{
    /// <summary>
    /// Only null drops the arrow; a left of 0 is still shown.
    /// </summary>
    public TicketLine(TicketOffer offer, int owned, int? left = null)
    {
        Size = new(TicketRow.RowWidth, 56);
        Content =
        [
            new Well().Fill(),
            new Row
            {
                Spacing = 12, Padding = (Skin.Gap, 0),
                Content =
                [
                    new RewardIcon(offer.Ticket, offer.EventId, 40),
                    new Label(Tables.Describe(offer.Ticket, offer.EventId).Name, Skin.Strong) { Grow = 1 },
                    new Label(Shown(owned), Skin.Title),
                    .. left is { } rest ? (Node[])[new IconView(Icon.Next, 20, Skin.Rose), new Label(Shown(rest), Skin.Title)] : [],
                ],
            }.Fill(),
        ];

        // Request tickets go through EventGoodsPanel.ShownVotes first, other kinds are shown as
        // they are. Both numbers pass here, so they stay comparable.
        string Shown(int number) => $"{(offer.Ticket == EDataType.RequestTicket ? EventGoodsPanel.ShownVotes(number) : number):N0}";
    }
}
