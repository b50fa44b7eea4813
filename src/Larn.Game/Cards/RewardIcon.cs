using Larn.Game.Ui;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Input;
using Larn.Platform.Views;
using Larn.Protocol.Cards;
using Larn.Protocol.Goods;
using Larn.Protocol.Player;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Cards;

/// <summary>What a reward, a price or an owned thing is, and how many there are of it. A card shows itself as a tile.</summary>
public sealed class RewardIcon : Node
{
    private readonly Image picture = new();
    private readonly CardCell card;
    private readonly Label count;
    private GoodsIcon shown;

    public RewardIcon(float size = 96)
    {
        Size = new(size, size);
        card = new CardCell(size) { Touchable = false };
        count = new Label("", Skin.OnPicture(size / 4.8f)) { Align = TextAlign.Right };
        Content = [picture.Fill(), card.At(0, 0), count.At(0, size * 0.72f, size - 2, size * 0.28f)];
    }

    public RewardIcon(EDataType type, int id, float size) : this(size) => Show(type, id);

    /// <summary>What the tile says of a card beside what it is.</summary>
    public ECardMarks Marks { get; init; }

    /// <summary>What a tap or a long touch on a card does; without that, fingers reach what lies behind.</summary>
    public Action CardClicked
    {
        init
        {
            card.Touchable = true;
            card.On(TouchKind.Click, _ => value());
            card.Held += value;
        }
    }

    /// <summary>A single thing needs no number.</summary>
    public void Show(Parcel goods) => Show(goods.DataType, goods.DataId, goods.DataNum > 1 ? goods.DataNum : 0);

    /// <param name="number">0 leaves it out.</param>
    /// <param name="unit">The very card, where it is known.</param>
    public void Show(EDataType type, int id, int number = 0, UnitStructure? unit = null)
    {
        unit ??= type == EDataType.Unit ? Tables.UnitMaster.Search(id)?.Make(Tables) : null;
        card.Card = unit == null ? null : ListedCard.Of(unit, Marks, ECardValue.None);
        count.Text = number > 0 ? $"×{number:N0}" : "";
        var icon = unit == null ? Tables.Describe(type, id).Icon : default;
        if (icon == shown) return;
        (shown, picture.Picture) = (icon, null);
        if (icon.Picture != GoodsPicture.None) picture.WhenLoaded(Pictures.GetGoods(icon), loaded => Arrive(icon, loaded));
    }

    private void Arrive(GoodsIcon icon, Picture loaded)
    {
        if (shown == icon) picture.Picture = loaded;
    }
}
