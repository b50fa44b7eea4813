/*
 * Shows one parcel as a list row with icon, name, description and, for items that restore LP, a
 * button. Show may be called again with other goods, so it sets all that depends on the parcel,
 * and the button hands the item remembered there to the callback given at construction.
 */
using Larn.Game.Cards;
using Larn.Game.Ui;
using Larn.Game.Ui.Kit;
using Larn.Game.Ui.Lists;
using Larn.Platform;
using Larn.Platform.Views;
using Larn.Protocol.Goods;
using Larn.Protocol.Masters;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Menu.Items;

/// <summary>What something is and how many of it there are; what gives LP can be used here.</summary>
internal sealed class OwnedItemRow : Node
{
    public const float RowHeight = 104;

    private const float ButtonWidth = 144;

    private readonly RewardIcon icon = new(80);
    private readonly Label name = new("", Skin.Heading), about = new("", Skin.Small.In(Skin.Mist)) { Wraps = true, FromTop = true };
    private readonly Button use;
    private ItemMaster? recovery;

    public OwnedItemRow(Action<ItemMaster> used)
    {
        // The item is looked up at the click, not now. It can't be null then, as Show activates
        // the button only when there is one.
        use = new Button(Texts["Use"], ButtonKind.Secondary)
        {
            Clicked = () => used(recovery!), Anchor = Anchors.Right, Pivot = Anchors.Right, Position = new(-24, 0), Size = new(ButtonWidth, 44),
        };
        var words = new Node { Content = [name.Fill(0, 16, 0, 54), about.Fill(0, 52)] };
        Content = [new Painted(new RowFace()).Fill(), icon.At(12, 12), words.Fill(108, 0, ButtonWidth + 40), use];
    }

    public void Show(Parcel goods)
    {
        var (type, id, number) = goods;
        // Ids are looked up as items only for that type; another type's id might match an
        // unrelated item.
        recovery = type == EDataType.Item && Tables.ItemMaster.Search(id) is { ItemType: EItemType.Recover } item ? item : null;
        var facts = Tables.Describe(type, id);
        (name.Text, about.Text) = (facts.Name, facts.About);
        icon.Show(type, id, number);
        use.Active = recovery != null;
        // With full LP the button stays visible but disabled, and its text says why.
        use.IsEnabled = Player.NowLp.Value < Player.MaxLp.Value;
        use.Text = Texts[use.IsEnabled ? "Use" : "LpFull"];
    }
}
