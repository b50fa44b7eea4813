/*
 * Builds the strip that shows what an event is paid with. Of chooses the parts by event type and
 * hands them to the private constructor, which sets them in one row. Owned makes the count of one
 * kind of goods, while Way makes a tappable link to voting or to the bonus days. The numbers are
 * fixed when the panel is built, so after a change it has to be built again.
 */
using Larn.Game.Cards;
using Larn.Game.Events.Tickets;
using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using Larn.Protocol.Goods;
using Larn.Protocol.Masters;
using SkiaSharp;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Events;

/// <summary>What an event is paid with and how much of it the player has. 704 x 88.</summary>
internal sealed class EventGoodsPanel : Panel
{
    private EventGoodsPanel(params Node[] parts)
    {
        // Coins with a link beside them can make more than three parts, which then stand closer. A
        // medal, a divider and an entry ticket are just three and keep the wide spacing.
        Add(new Row { Spacing = parts.Length > 3 ? 12 : 24, Align = Anchors.Centre, Padding = (24, 0), Content = parts }).Fill();
    }

    /// <summary>Null for an event without any.</summary>
    public static EventGoodsPanel? Of(EventMaster master, EventDataParameter state) => master.EventType switch
    {
        EEventType.Marathon => null,
        EEventType.ItemExchange => new([.. CoinCount.Row(state.EventItem), .. Favoured(master)]),
        EEventType.Vote => new(
            Owned(EDataType.RequestTicket, master.Id, ShownVotes(state.RequestTicket)),
            new Way(new IconView(Icon.Ticket, 28, Skin.Rose), Texts["EventVote"], () => VoteScene.Open(master, EventDoor.Open))),
        _ => new([Owned(EDataType.EventMedal, master.Id, state.Token), .. EntryTickets(master, state)]),
    };

    /// <summary>There may be more than are told.</summary>
    public static int ShownVotes(int tickets) => Math.Min(tickets, Tables.DefineMaster.GetValue(EDefine.EventVoteMaxRequestTicket));

    /// <summary>
    /// Only the name grows, so it takes the width that icon and number leave over.
    /// </summary>
    private static Row Owned(EDataType type, int id, int number) => new()
    {
        Grow = 1, Spacing = 12,
        Content =
        [
            new RewardIcon(type, id, 56), new Label(Tables.Describe(type, id).Name, Skin.Strong) { Grow = 1 },
            new Label($"{number:N0}", Skin.Headline) { Align = TextAlign.Right },
        ],
    };

    /// <summary>
    /// The divider comes only together with the ticket. An event without an entry in the table
    /// counts as having none, since null is not Lottery.
    /// </summary>
    private static IEnumerable<Node> EntryTickets(EventMaster master, EventDataParameter state)
    {
        if (Tables.EventEntryMaster.Search(master.Id)?.EntryTicketType != EEventEntryTicketType.Lottery) return [];
        return [new Painted(new Plain(Skin.Line)) { Size = new(2, 56) }, Owned(EDataType.EntryTicket, master.Id, state.EntryTicket)];
    }

    /// <summary>The attribute whose songs bring more coins now; a tap shows the days of all.</summary>
    private static IEnumerable<Node> Favoured(EventMaster master)
    {
        var sections = Tables.EventSectionMaster.Search(master.Id)?.EventData ?? [];
        // With no table entry or no section for this moment nothing matches, and the row holds the
        // coins alone.
        if (Array.Find(sections, static section => section.IsCurrent(Clock.Now)) is not { Attribute: var attribute }) return [];
        var text = Texts.Filled("EventFavoured", ("Name", Texts[$"{attribute}"]));
        // The schedule gets all sections, not only the current one.
        return [new Way(new Painted(Mark.Of(attribute)) { Size = new(36, 36) }, text, () => _ = Dialogs.Show(new BonusSchedule(sections)))];
    }

    /// <summary>A word that leads on.</summary>
    private sealed class Way : Pressable
    {
        /// <summary>
        /// Kept in a field so that ShowPress can tint it while the link is held.
        /// </summary>
        private readonly Painted face = new(new Plain(Skin.Well, 22));

        public Way(Node sign, string text, Action open)
        {
            (Size, Clicked) = (new(232, 56), open);
            Content =
            [
                face.Fill(),
                new Row
                {
                    Spacing = 8, Padding = (12, 0),
                    Content = [sign, new Label(text, Skin.Note.In(Skin.Ink) with { Bold = true }) { Grow = 1 }, new IconView(Icon.Next, 16, Skin.Rose)],
                }.Fill(),
            ];
        }

        protected override void ShowPress(float depth, SKColor shade)
        {
            base.ShowPress(depth, shade);
            face.Tint = shade;
        }
    }
}
