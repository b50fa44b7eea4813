using Larn.Game.Ui;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Views;

namespace Larn.Game.Events.Tickets;

/// <summary>What tickets can go to, how many it takes, and at the right how often that is or shall be done.</summary>
internal sealed class TicketRow : Node
{
    public const float RowWidth = 640, RowHeight = 88;

    public TicketRow(TicketOffer offer, TicketWish wish, string note, Node count)
    {
        Size = new(RowWidth, RowHeight);
        var picture = new Image();
        picture.Show(offer.PictureOf(wish.Target));
        Content =
        [
            new Painted(new RowLine()).Fill(),
            new Row
            {
                Spacing = Skin.Gap,
                Content =
                [
                    new Node { Size = new(56, 56), Clip = true, ClipRadius = 12, Content = [picture.Fill()] },
                    new Column { Grow = 1, Content = [new Label(wish.Target.TargetName, Skin.Strong), new Label(note, Skin.Note)] },
                    count,
                ],
            }.Fill(),
        ];
    }
}
