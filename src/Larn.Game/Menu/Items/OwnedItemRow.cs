using Larn.Game.Cards;
using Larn.Game.Ui;
using Larn.Game.Ui.Kit;
using Larn.Game.Ui.Lists;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using Larn.Protocol.Masters;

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
        use = new Button(Texts["Use"], ButtonKind.Secondary)
        {
            Clicked = () => used(recovery!), Anchor = Anchors.Right, Pivot = Anchors.Right, Position = new(-24, 0), Size = new(ButtonWidth, 44),
        };
        var words = new Node { Content = [name.Fill(0, 16, 0, 54), about.Fill(0, 52)] };
        Content = [new Painted(new RowFace()).Fill(), icon.At(12, 12), words.Fill(108, 0, ButtonWidth + 40), use];
    }

    public void Show(OwnedItem item)
    {
        recovery = item.Recovery;
        (name.Text, about.Text) = (item.Name, item.Description);
        icon.Show(item.Type, item.Id, item.Number);
        use.Active = recovery != null;
        use.IsEnabled = Player.NowLp.Value < Player.MaxLp.Value;
        use.Text = Texts[use.IsEnabled ? "Use" : "LpFull"];
    }
}
