/*
 * Shows the ticket's icon, name and number owned in one line as wide as an EntryRow, and, when
 * told, an arrow and the number left.
 */
using Larn.Game.Cards;
using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using Larn.Protocol.Masters;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Home.Prizes;

/// <summary>How many tickets the player has, and how many will be left when there is more to say.</summary>
internal sealed class TicketLine : Node
{
    /// <summary>
    /// Null leaves out the arrow and the second number; 0 is a number like others and is shown.
    /// </summary>
    public TicketLine(EventEntryMaster offer, int owned, int? left = null)
    {
        Size = new(EntryRow.RowWidth, 56);
        Content =
        [
            new Well().Fill(),
            new Row
            {
                Spacing = 12, Padding = (Skin.Gap, 0),
                Content =
                [
                    new RewardIcon(EDataType.EntryTicket, offer.Id, 40),
                    new Label(offer.EntryTicketName, Skin.Strong) { Grow = 1 },
                    new Label($"{owned}", Skin.Title),
                    .. left == null ? (Node[])[] : [new IconView(Icon.Next, 20, Skin.Rose), new Label($"{left}", Skin.Title)],
                ],
            }.Fill(),
        ];
    }
}
