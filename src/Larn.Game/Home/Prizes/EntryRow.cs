/*
 * Lays out one prize in a row of fixed size: picture, name with a note below, and a node from the
 * caller at the right. That node may be a field for typing or a plain label, so asking and
 * checking share the same row.
 */
using Larn.Game.Core.Resources;
using Larn.Game.Ui;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;

namespace Larn.Game.Home.Prizes;

/// <summary>A prize: what it is, what an entry costs, and at the right how many there are or shall be.</summary>
internal sealed class EntryRow : Node
{
    public const float RowWidth = 640, RowHeight = 88;

    public EntryRow(int eventId, PrizeEntry entry, string note, Node count)
    {
        Size = new(RowWidth, RowHeight);
        var picture = new Image { Size = new(56, 56) };
        // The picture comes once the event's sheet has loaded. TargetId is the index into that
        // sheet, and one out of its range gives no picture instead of an exception.
        picture.WhenLoaded(
            Pictures.GetOfEvent(EEventPicture.Token, eventId),
            signs => picture.Picture = signs.SpriteList.ElementAtOrDefault(entry.Prize.TargetId));
        Content =
        [
            new Painted(new RowLine()).Fill(),
            new Row
            {
                Spacing = Skin.Gap,
                Content =
                [
                    picture,
                    new Column { Grow = 1, Content = [new Label(entry.Prize.TargetName, Skin.Strong), new Label(note, Skin.Note)] },
                    count,
                ],
            }.Fill(),
        ];
    }
}
