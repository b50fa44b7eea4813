using Larn.Game.Cards.Details;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Protocol.Goods;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Cards;

/// <summary>Goods that the player could get; a tap on a card tells all about it.</summary>
public sealed class RewardPicture : Pressable
{
    public RewardPicture(Parcel goods, float size)
    {
        Size = new(size, size);
        var icon = new RewardIcon(size) { Marks = ECardMarks.EventBonus };
        icon.Show(goods);
        Add(icon).At(0, 0);
        if (goods.DataType == EDataType.Unit && Tables.UnitMaster.Search(goods.DataId) is { } card)
            Clicked = () => _ = Dialogs.Show(CardDetail.OfNew(card));
        else Touchable = false;
    }
}
