/*
 * Shows a card's skill with a row of slots for the items to be spent on it, and buttons to empty
 * the row or start the training. It keeps no choice of its own: taps go to the callbacks, and the
 * owner calls Show again with the new list.
 */
using Larn.Game.Cards.Details;
using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using Larn.Protocol.Cards;
using Larn.Protocol.Player;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Enhance;

/// <summary>A card's skill and the places for what makes it better. 792 x 608.</summary>
internal sealed class SkillSlots : Panel
{
    private const float SlotWidth = 132, Pitch = 149;

    private readonly Label name = new("", Skin.Headline), title = new("", Skin.Heading.In(Skin.RoseInk)) { Align = TextAlign.Right };
    private readonly Node skill = new();
    private readonly Heading about = new("", 20);
    private readonly MaterialSlot[] slots;
    private readonly Button clear, decide;

    /// <param name="choose">A tap on any place.</param>
    public SkillSlots(Action choose, Action empty, Action decide)
    {
        (Size, FadesAsOne) = (new(792, 608), true);
        // One slot for each unit that a training can take, all with the same callback, so it makes
        // no difference which is tapped.
        slots = [.. Enumerable.Range(0, SkillTraining.MostItems).Select(_ => new MaterialSlot(SlotWidth) { Clicked = choose })];
        clear = new Button(Texts["ClearDeck"], ButtonKind.Secondary) { Clicked = empty };
        this.decide = new Button(Texts["TrainSkill"], icon: Icon.Note) { Clicked = decide };
        Content =
        [
            name.At(32, 20, 320, 48), title.At(360, 24, 400, 40), skill.At(32, 80, 728, 148), about.At(32, 252),
            .. slots.Select(static (slot, i) => slot.At(32 + i * Pitch, 288)),
            clear.At(32, 508, 200, 64), this.decide.At(372, 496, 388, 88),
        ];
    }

    /// <param name="items">The id of each unit.</param>
    public void Show(UnitStructure card, IReadOnlyList<int> items)
    {
        // The card must have an entry in UnitMaster; a blank card must not come this far.
        var master = Tables.UnitMaster.Search(card.unit_id)!;
        (name.Text, title.Text) = (Tables.GirlMaster.Search(master.GirlId)?.GirlName ?? "", master.UnitName);
        about.Text = Texts.Filled("SkillUp", ("Name", master.UnitName));
        // The well is built anew for the card's skill level, so the old one has to go or both
        // would lie on top of each other.
        skill.DestroyChildren();
        skill.Add(new SkillWell(master, card.skill_level)).At(0, 0);
        // Fills from the left: 2 items take slots 0 and 1, and null empties the rest, which may
        // still hold an earlier choice.
        for (var i = 0; i < slots.Length; i++) slots[i].Material = i < items.Count ? new(EDataType.Item, items[i]) : null;
        clear.IsEnabled = decide.IsEnabled = items.Count > 0;
    }
}
