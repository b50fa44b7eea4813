using Larn.Game.Ui;
using Larn.Game.Ui.Kit;
using Larn.Platform.Views;

namespace Larn.Game.CardBox;

/// <summary>How many cards the player has, whatever the list shows of them, and how many the box can hold.</summary>
internal sealed class CardCount : Row
{
    private readonly Label number = new("", Skin.Title), room = new("", Skin.Heading.In(Skin.Mist));
    private readonly Progress gauge = new(height: 10) { Width = 128 };

    public CardCount(CardList list)
    {
        Spacing = 6;
        Content = [new Label(Texts["CardCount"], Skin.Small.In(Skin.Mist)), number, room, gauge];
        list.Arranged += _ => Show(Player.UnitStructure.Count, Player.UserGameStructure.unit_max_num);
    }

    private void Show(int count, int most)
    {
        number.Text = $"{count:N0}";
        room.Text = $"/{most:N0}";
        gauge.Amount = count / (float)Math.Max(1, most);
    }
}
