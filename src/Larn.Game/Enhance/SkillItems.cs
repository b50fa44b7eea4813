/*
 * Lists the owned items that can raise a skill and lets the player pick several units of each.
 * Show loads the stock with an earlier choice, Chosen gives the picked units as a flat list of
 * ids, and the button calls back to the owner, which reads that list.
 */
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Protocol.Cards;
using Larn.Protocol.Player;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Enhance;

/// <summary>All items that make a skill better, as many as it can use. 792 x 608.</summary>
internal sealed class SkillItems : Panel
{
    private readonly ItemChoice items;
    private readonly Button decide;
    private int levelsLeft;

    public SkillItems(Action decide)
    {
        (Size, FadesAsOne) = (new(792, 608), true);
        // The first function gives the room left among all items together, the second the limit
        // for a single item.
        items = new ItemChoice(() => SkillTraining.MostItems - Chosen.Count, UnitsNeeded, "NoNeedSkillItemSelect");
        this.decide = new Button(Texts["Decide"]) { Clicked = decide };
        items.Changed += Permit;
        Content = [items.At(28, 24, 744, 456), this.decide.At(372, 496, 388, 88)];
    }

    /// <summary>The id of each unit.</summary>
    public IReadOnlyList<int> Chosen => [.. items.Items.SelectMany(static item => Enumerable.Repeat(item.Id, item.Chosen))];

    public void Show(UnitStructure card, IReadOnlyList<int> chosen)
    {
        levelsLeft = card.LastSkillLevel(Tables) - card.skill_level;
        // Turns the flat list back into counts: [7, 7, 9] marks two units of item 7 and one of
        // item 9.
        items.Items =
        [
            .. from owned in Player.Goods.List(EDataType.Item)
               let item = Tables.ItemMaster.Search(owned.DataId)
               where item != null && SkillTraining.ChanceOf(item) > 0
               select new ItemStock(EDataType.Item, item.Id, owned.DataNum) { Chosen = chosen.Count(id => id == item.Id) },
        ];
        Permit();
    }

    private void Permit() => decide.IsEnabled = Chosen.Count > 0;

    /// <summary>Once the items that never fail reach the last level, nothing more is of use.</summary>
    private int UnitsNeeded(ItemStock item)
    {
        // With 3 levels left and 1 sure unit chosen, left is 2: a sure item may add 2 more, while
        // one that can fail gets the general limit.
        var left = levelsLeft - items.Items.Where(IsSure).Sum(static sure => sure.Chosen);
        return left <= 0 ? 0 : IsSure(item) ? left : SkillTraining.MostItems;
    }

    private static bool IsSure(ItemStock item) => SkillTraining.ChanceOf(Tables.ItemMaster.Search(item.Id)!) >= SkillTraining.Sure;
}
