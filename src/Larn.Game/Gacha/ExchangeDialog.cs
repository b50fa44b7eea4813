/*
 * Lists what a gacha gives for tickets and carries out one trade. Ask shows the dialog and hands
 * back the cards that Trade left in got. A tap on a Plate leads to Trade, which shows an
 * ExchangeConfirm, sends the request, books goods and tickets, and closes the dialog. Plate and
 * ExchangeConfirm share OfferedThing for picture and name.
 */
using Larn.Game.Cards;
using Larn.Game.Cards.Details;
using Larn.Game.Gacha.Show;
using Larn.Game.Net;
using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Dialog;
using Larn.Game.Ui.Kit;
using Larn.Game.Ui.Lists;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using Larn.Protocol.Gacha;
using Larn.Protocol.Goods;
using Larn.Protocol.Masters;
using Larn.Protocol.Requests;
using static Larn.Protocol.Definitions.LarnDefines;
using static Larn.Protocol.Masters.GachaMaster;

namespace Larn.Game.Gacha;

/// <summary>The cards that a gacha gives for tickets, the rarest first.</summary>
internal sealed class ExchangeDialog : DialogContent
{
    private const float ListWidth = 720, RowHeight = 104, ListHeight = 440;

    private readonly GachaMaster gacha;
    /// <summary>
    /// Counted once, when the dialog is made. That is enough, because an answered trade closes the
    /// dialog, whether it went through or failed.
    /// </summary>
    private readonly int tickets = Player.Goods.Count(EDataType.ExchangeTicket, GachaTerms.TicketId);
    private readonly TicketDataDetail[] offers;
    private readonly RowList<Plate> list;
    /// <summary>
    /// Stays null until a trade brings cards, and so also when the player closes the dialog or
    /// takes something other than a card.
    /// </summary>
    private DrawResult? got;

    private ExchangeDialog(GachaMaster gacha) : base("GachaExchangeDialog")
    {
        this.gacha = gacha;
        // False sorts before true, so cards come ahead of other goods. Cards then go by rarity,
        // highest first, and by the reading of the girl's name. Other goods have neither, so the
        // id alone orders them.
        offers = [.. gacha.TicketData.OrderBy(static offer => offer.DataType != EDataType.Unit)
            .ThenByDescending(static offer => CardOf(offer)?.Rarity)
            .ThenBy(static offer => Tables.GirlMaster.Search(CardOf(offer)?.GirlId ?? 0)?.GirlNameKana, StringComparer.Ordinal)
            .ThenBy(static offer => offer.DataId)];
        Size = new(ListWidth, ListHeight + 60);
        // The first function makes a plate, the second fills it for row i. The plate passes on the
        // offer it shows at the tap, so one callback serves for any row.
        list = new(RowHeight, () => new Plate { Asked = offer => _ = Trade(offer) }, (plate, i) => plate.Show(offers[i], tickets), "");
        Content =
        [
            new Painted(Mark.Ticket) { Size = new(36, 36) }.Around(ListWidth - 160, 22),
            new Label($"{tickets:N0}", Skin.Title) { Align = TextAlign.Right }.At(ListWidth - 136, 0, 112, 44), list.At(0, 60, ListWidth, ListHeight),
        ];
    }

    /// <summary>The cards that the player took; null for none.</summary>
    public static async Task<DrawResult?> Ask(GachaMaster gacha)
    {
        var dialog = new ExchangeDialog(gacha);
        await Dialogs.Show(dialog);
        return dialog.got;
    }

    protected internal override void OnShow() => list.Show(offers.Length);

    private async Task Trade(TicketDataDetail offer)
    {
        // Any answer but yes leads back to the list with nothing sent.
        if (await Dialogs.Show(new ExchangeConfirm(offer, tickets)) != EAnswer.Yes) return;
        DoGachaExchangeTicketResponse answer;
        try { answer = await Network.Change(new DoGachaExchangeTicketRequest(gacha.Id, offer.ExchangeTicketId)); }
        catch (RequestException)
        {
            // The tickets may be spent all the same, and the list no longer true.
            Answer(EAnswer.None);
            return;
        }
        Player.Goods.Add(answer.unit_data);
        // Set to the count that the server reports instead of subtracting the price here.
        Player.Goods.Set(new(EDataType.ExchangeTicket, GachaTerms.TicketId, answer.ticket_num));
        Answer(EAnswer.Yes);
        // Cards go back through got to the caller of Ask. Anything else is shown at once in a
        // dialog of its own, and Ask returns null.
        if (answer.unit_data.Length > 0) got = new(gacha, EGachaPlay.Exchange, answer.unit_data, []);
        else _ = Dialogs.Show(new BonusDialog(new(0, (int)offer.DataType, offer.DataId, offer.DataNum)));
    }

    /// <summary>
    /// Null for anything but a card, which decides on sorting, on the name and on whether a tap
    /// opens details.
    /// </summary>
    private static UnitMaster? CardOf(TicketDataDetail offer) => offer.DataType == EDataType.Unit ? Tables.UnitMaster.Search(offer.DataId) : null;

    private sealed class Plate : Node
    {
        private readonly OfferedThing thing = new();
        private readonly Label price = new("", Skin.Heading) { Align = TextAlign.Right };
        private readonly Button take;
        private TicketDataDetail? offer;

        public Plate()
        {
            // Asked is set by the initializer, after this constructor has run, so it is read only
            // at the tap. The offer must have come through Show by then.
            take = new Button(Texts["GachaTake"]) { Clicked = () => Asked?.Invoke(offer!) };
            Content =
            [
                new Well().Fill(), thing.At(0, 0),
                new Node
                {
                    Anchor = Anchors.Right, Pivot = Anchors.Right, Size = new(238, RowHeight),
                    Content = [new Painted(Mark.Ticket) { Size = new(28, 28) }.Around(14, 52), price.At(32, 32, 50, 40), take.At(102, 30, 120, 44)],
                },
            ];
        }

        public Action<TicketDataDetail>? Asked { get; init; }

        public void Show(TicketDataDetail shown, int tickets)
        {
            offer = shown;
            thing.Show(shown);
            // Exactly enough will do: 5 tickets buy an offer for 5, while 4 colour the price and
            // disable the button.
            var isAffordable = tickets >= shown.TicketNum;
            (price.Text, price.Style) = ($"{shown.TicketNum:N0}", Skin.Heading.In(isAffordable ? Skin.Ink : Skin.Danger));
            take.IsEnabled = isAffordable;
        }
    }

    /// <summary>Picture and name; a card opens its details, with what it can become.</summary>
    private sealed class OfferedThing : Pressable
    {
        private readonly RewardIcon icon = new(80) { Touchable = false };
        private readonly Label name = new("", Skin.Strong), member = new("", Skin.Small.In(Skin.Mist));
        private UnitMaster? card;

        public OfferedThing()
        {
            Size = new(450, RowHeight);
            Content = [icon.At(12, 12), name.At(108, 18, 330, 36), member.At(108, 54, 330, 30)];
            Clicked = ShowDetails;
        }

        public void Show(TicketDataDetail offer)
        {
            card = CardOf(offer);
            // Only a card can be pressed, and ShowDetails relies on it when it takes card as not
            // null.
            Interactive = card != null;
            // An amount of 1 is passed as 0; 3 stays 3.
            icon.Show(offer.DataType, offer.DataId, offer.DataNum > 1 ? offer.DataNum : 0);
            // A card shows its own name with the general description's name below it; other goods
            // have that name alone.
            name.Text = card?.UnitName ?? Tables.Describe(offer.DataType, offer.DataId).Name;
            member.Text = card == null ? "" : Tables.Describe(offer.DataType, offer.DataId).Name;
        }

        private void ShowDetails() => _ = Dialogs.Show(CardDetail.OfNew(card!));
    }

    private sealed class ExchangeConfirm : DialogContent
    {
        /// <summary>
        /// The row shows the tickets before and after, such as 12 and 12 - 5 = 7. The result cannot
        /// be negative, because the button that leads here is enabled only when the tickets
        /// suffice.
        /// </summary>
        public ExchangeConfirm(TicketDataDetail offer, int tickets) : base("GachaExchangeConfirmDialog")
        {
            (Buttons, CanClose, Priority, Spends) = (EButtonSet.YesNo, false, EPriority.First, true);
            Size = new(480, 200);
            var thing = new OfferedThing();
            thing.Show(offer);
            Content =
            [
                thing.At(0, 0), new Well().At(0, 124, 480, 72),
                new ChangeRow(Tables.Describe(EDataType.ExchangeTicket).Name, Mark.Ticket, tickets, tickets - offer.TicketNum).At(24, 132),
            ];
        }
    }
}
