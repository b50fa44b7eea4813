/*
 * Lists cards from their master data, so the player needn't own them. The dialog takes its height
 * from the number of cards, and the list is filled only in OnShow. The list binds each Row to an
 * item through Row.Show, which makes a card for the tile and sets the texts. A tap on the row
 * opens the CardDetail of the card it shows then.
 */
using Larn.Game.Cards.Details;
using Larn.Game.Data;
using Larn.Game.Ui;
using Larn.Game.Ui.Dialog;
using Larn.Game.Ui.Kit;
using Larn.Game.Ui.Lists;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using Larn.Protocol.Cards;
using Larn.Protocol.Goods;
using Larn.Protocol.Masters;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Cards;

/// <summary>Cards by name, whether the player has them or not. A tap shows what a card is and what it becomes.</summary>
public sealed class CardLineUp : DialogContent
{
    private const float ListWidth = 640, RowHeight = 104, MostRows = 4;

    private readonly UnitMaster[] cards;
    private readonly ItemListGroup list;

    /// <param name="placeId">Titles the list and says what it is about.</param>
    public CardLineUp(string placeId, IEnumerable<UnitMaster> cards) : base(placeId)
    {
        this.cards = [.. cards];
        // Fits one to four rows and scrolls beyond that. One card gives 40 + 112 = 152, ten cards
        // give 40 + 4 * 112 = 488, and an empty list keeps the height of one row.
        Size = new(ListWidth, 40 + Math.Clamp(this.cards.Length, 1, MostRows) * (RowHeight + 8));
        list = new(static () => new Row()) { CellSize = new(0, RowHeight), Spacing = 8 };
        list.Bind<Row>((row, item) => row.Show(this.cards[item]));
        Content =
        [
            new Label(Texts.Of(placeId, TextTable.Body), Skin.Small.In(Skin.Mist)) { Align = TextAlign.Centre }.At(0, 0, ListWidth, 28),
            list.At(0, 40, ListWidth - 24, Height - 40), new ScrollBar(list).At(ListWidth - 12, 40, 12, Height - 40),
        ];
    }

    protected internal override void OnShow() => list.Show(cards.Length);

    private sealed class Row : Pressable
    {
        private readonly CardCell cell = new(80) { Touchable = false };
        private readonly Label name = new("", Skin.Heading), member = new("", Skin.Small.In(Skin.Mist));
        private UnitMaster card = new();

        public Row()
        {
            Content =
            [
                new Painted(new Plain(Skin.Well, Skin.TileRadius)).Fill(),
                cell.At(12, 12),
                name.At(112, 18, 480, 36),
                member.At(112, 54, 480, 32),
            ];
            // Reads the field at the time of the tap, so a row that was given another card opens
            // that one.
            Clicked = () => _ = Dialogs.Show(CardDetail.OfNew(card));
        }

        public void Show(UnitMaster shown)
        {
            card = shown;
            // Lineage is the only mark asked for. CardMarks therefore skips its checks for deck,
            // push, favourite and news, which concern cards the player owns.
            var listed = ListedCard.Of(card.Make(Tables), ECardMarks.Lineage);
            // Leaves the foot of the tile empty instead of showing a level. It is set before the
            // cell gets the card, as the cell draws itself on receiving it.
            listed.Value = ECardValue.None;
            cell.Card = listed;
            name.Text = card.UnitName;
            member.Text = Tables.Describe(EDataType.Unit, card.Id).Name;
        }
    }
}
