/*
 * Lays out the chosen materials in rows of five, above buttons that clear the choice or have it
 * made. It keeps no choice of its own: taps go to the callbacks, and Show fills the slots from a
 * Feed.
 */
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Protocol.Cards;
using Larn.Protocol.Player;

namespace Larn.Game.Enhance;

/// <summary>The places for a card's materials. 792 x 608.</summary>
internal sealed class MaterialSlots : Panel
{
    private const int Columns = 5;
    /// <summary>
    /// Two rows fit above the buttons at 512: the second ends at 76 + 199 + 187 = 462, and a third
    /// would start at 474.
    /// </summary>
    private const float SlotWidth = 136, SlotHeight = 187, Gap = 12;

    private readonly MaterialSlot[] slots;
    private readonly Button clear;

    /// <param name="choose">A tap on any place.</param>
    /// <param name="showDetails">Of a card that is held.</param>
    /// <param name="fill">Lets the game choose.</param>
    public MaterialSlots(Action choose, Action<UnitStructure> showDetails, Action empty, Action fill)
    {
        (Size, FadesAsOne) = (new(792, 608), true);
        slots = [.. Enumerable.Range(0, PowerUp.MostMaterials).Select(_ => new MaterialSlot(SlotWidth) { Clicked = choose })];
        clear = new Button(Texts["ClearDeck"], ButtonKind.Secondary) { Clicked = empty };
        Content =
        [
            new Heading(Texts["Materials"]).At(32, 28),
            .. slots.Select(static (slot, i) => slot.At(32 + i % Columns * (SlotWidth + Gap), 76 + i / Columns * (SlotHeight + Gap))),
            clear.At(32, 512, 358, 64),
            new Button(Texts["ChooseForMe"], ButtonKind.Secondary, Icon.Spark) { Clicked = fill }.At(402, 512, 358, 64),
        ];
        foreach (var slot in slots) slot.Held += () =>
        {
            // Holding an empty place or an item does nothing, as only a card has details.
            if (slot.Material?.Card is { } card) showDetails(card);
        };
    }

    public void Show(Feed feed)
    {
        clear.IsEnabled = feed.Count > 0;
        var materials = feed.Materials.ToList();
        // Places beyond the last material get null and so become empty again.
        for (var i = 0; i < slots.Length; i++) slots[i].Material = materials.ElementAtOrDefault(i);
    }
}
