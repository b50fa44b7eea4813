/*
 * Lays out the cards of a draw, turns them over in order and then offers what to do next. The
 * constructor gives each card a slot and queues the cards that are to be shown large. CallNext
 * takes the head of that queue into the inactive wings, and it must have run before Tell if the
 * first of them is to be shown. Tell slides the slots in and turns them, and passes through Reveal
 * where the slot's card is the one in next. ShowAll sets the end state at once, and Offer adds the
 * buttons and opens the cards to touch.
 */
using Larn.Game.Cards.Details;
using Larn.Game.Ui;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Animation;
using static Larn.Game.Core.Audio.SoundManager;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Gacha.Show;

/// <summary>All cards of a draw: they come in face down and turn over one by one. Then comes what to do next.</summary>
internal sealed class DrawnCards : Node
{
    private const int Columns = 5;
    private const float Wide = 186, SingleWide = 300, ColumnGap = 24, RowGap = 20;
    private const float SlideStep = 0.16f, SlideSeconds = 0.35f, TurnSeconds = 0.2f, RestSeconds = 0.33f;

    private readonly Slot[] slots;
    private readonly Queue<DrawnCard> entrances;
    private readonly Node wings = new() { Active = false };
    private CardReveal? next;

    public DrawnCards(DrawnCard[] cards)
    {
        Fill();
        var width = cards.Length == 1 ? SingleWide : Wide;
        slots = [.. cards.Select(card => Add(new Slot(card, width)))];
        // Keeps the order of the slots, so Tell need only compare each slot with the head. A
        // single card gets its entrance whatever its rarity.
        entrances = new(cards.Where(card => card.HasEntrance || cards.Length == 1));
        Add(wings.Fill());
        for (var i = 0; i < slots.Length; i++) slots[i].Place = PlaceOf(i, slots.Length, width);
        // Runs after the places are set, since a halo is centred on its slot's place. It stays
        // inactive until Turn reaches 1.
        foreach (var slot in slots.Where(static slot => slot.Card.Card.Rarity >= ERarity.Ssr))
            slot.Halo = Add(new Halo(3 * width) { Order = -1, Active = false }).Around(slot.Place.X, slot.Place.Y);
    }

    /// <summary>Whoever enters next gets ready while the one before is seen.</summary>
    public void CallNext()
    {
        // Null once the queue is empty; then no slot matches in Tell and the rest just turn over.
        next = entrances.TryDequeue(out var card) ? wings.Add(new CardReveal(card)) : null;
        _ = Stage.Paintings.MakeReady(this);
    }

    private static (float X, float Y) PlaceOf(int i, int count, float width)
    {
        var height = TallCard.HeightOf(width);
        if (count == 1) return (640, 320);
        // The last row may be shorter and is centred by its own count. With 7 cards, i = 5 gives
        // inRow = 2, so the last two stand at x = 640 ∓ 105, while a full row runs from 220 to
        // 1060.
        var inRow = Math.Min(Columns, count - i / Columns * Columns);
        var y = count <= Columns ? 300 : 32 + height / 2 + i / Columns * (height + RowGap);
        return (640 + (i % Columns - (inRow - 1) / 2f) * (width + ColumnGap), y);
    }

    /// <param name="stage">Where cards are shown large, while what lies behind it rests.</param>
    public async Task Tell(Telling telling, Node stage, Node behind)
    {
        telling.Calm();
        if (slots.Length > 1) await SlideIn(telling);
        foreach (var slot in slots)
        {
            if (next?.Drawn == slot.Card) await Reveal(slot, telling, stage, behind);
            telling.Hear(slot.Card.Reward.new_flag ? ESeTable.se_menu_gacha_change01_1 : ESeTable.se_menu_gacha_already01);
            await telling.Step(TurnSeconds, slot.Turn);
            // A step that does nothing is the pause before the next card.
            await telling.Step(RestSeconds, static _ => { });
        }
    }

    private Task SlideIn(Telling telling)
    {
        // Card i moves from i * 0.16 s for 0.35 s, so the starts overlap. Ten cards take 9 * 0.16
        // + 0.35 = 1.79 s in all.
        var seconds = (slots.Length - 1) * SlideStep + SlideSeconds;
        return telling.Step(seconds, part =>
        {
            for (var i = 0; i < slots.Length; i++) slots[i].Slide(Ease.Part(part * seconds, i * SlideStep, i * SlideStep + SlideSeconds));
        });
    }

    private async Task Reveal(Slot slot, Telling telling, Node stage, Node behind)
    {
        telling.Calm();
        // Leaves next as it is, so the slots after this one don't match it either and turn over
        // without an entrance.
        if (telling.IsHurried) return;
        var reveal = stage.Add(next!);
        // Comes after next was moved to the stage, because it overwrites the field.
        CallNext();
        // However the play ends, by an exception too, what lies behind is active again and the
        // large card is gone.
        try { await reveal.Play(telling, behind); }
        finally
        {
            behind.Active = true;
            reveal.Destroy();
        }
        slot.Turn(1);
    }

    public void ShowAll()
    {
        foreach (var slot in slots)
        {
            slot.Slide(1);
            slot.Turn(1);
        }
    }

    /// <param name="again">None where the same draw can't be made again.</param>
    public void Offer(Action? again, Action end)
    {
        // A tap that was meant to hurry doesn't choose.
        var buttons = Add(new Node { Interactive = false }.Fill());
        // Both layouts are centred on x = 640: one button spans 454 to 826, two span 256 to 628
        // and 652 to 1024.
        buttons.Add(new Button(Texts["GachaDone"], ButtonKind.Secondary) { Clicked = end }).At(again == null ? 454 : 256, 612, 372, 80);
        if (again != null) buttons.Add(new Button(Texts["GachaAgain"]) { Clicked = again, Spends = true }).At(652, 612, 372, 80);
        // The buttons take touches only when fully in, and the cards open their details only after
        // that.
        buttons.Tween("enter", Skin.InSeconds, part => (buttons.Y, buttons.Alpha, buttons.Interactive) = (Skin.SlideIn * (part - 1), part, part >= 1))
            .Then(() => Array.ForEach(slots, static slot => slot.IsOpen = true));
    }

    private sealed class Slot : Node
    {
        private readonly CardBack back;
        private readonly TallCard face;
        private readonly Badge fresh = new();

        public Slot(DrawnCard card, float width)
        {
            Card = card;
            Order = card.Card.Rarity >= ERarity.Ssr ? 1 : 0;
            face = new TallCard(width) { Card = card.Card, Interactive = false };
            face.Held += ShowDetails;
            back = new CardBack(card.Promised, width);
            // Set before the badge is placed, which needs the height.
            Size = face.Size;
            Content = [back, face, fresh.Around(34, Height - 10)];
            Turn(0);
        }

        public DrawnCard Card { get; }
        public (float X, float Y) Place { get; set; }
        public Halo? Halo { get; set; }

        public bool IsOpen
        {
            set => face.Interactive = value;
        }

        /// <summary>
        /// At 0 the card is 1280 to the right of its place, at 1 on it.
        /// </summary>
        public void Slide(float part) => this.Around(Ease.Mix(Place.X + 1280, Place.X, Ease.OutCubic(part)), Place.Y);

        /// <summary>
        /// Imitates a turn by narrowing the card to the middle and widening it again, with back and
        /// face swapped at 0.5. The width never falls below 0.02. For an Ssr card at part 0.75 it
        /// is 0.5 * 1.06 = 0.53. The constructor calls this before Halo is set, hence the null
        /// check.
        /// </summary>
        public void Turn(float part)
        {
            (back.Active, face.Active) = (part < 0.5f, part >= 0.5f);
            var grown = Card.Card.Rarity >= ERarity.Ssr ? Ease.Mix(1, 1.08f, part) : 1;
            Scale = new(Math.Max(0.02f, MathF.Abs(1 - 2 * part)) * grown, grown);
            fresh.Active = part >= 1 && Card.Reward.new_flag;
            if (Halo != null) Halo.Active = part >= 1;
        }

        private void ShowDetails() => _ = Dialogs.Show(new CardDetail(Card.Reward.unit_structure)
        {
            CanEnlarge = true, ShowsGrowth = true, CanFavorite = !Card.Reward.present_flag,
        });
    }
}
