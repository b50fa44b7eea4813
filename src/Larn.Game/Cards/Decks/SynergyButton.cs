/*
 * Show finds the synergies of a deck and keeps them in a field, which the click reads when it
 * opens the dialog, so the dialog lists those of the deck shown last.
 */
using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Protocol.Masters;
using Larn.Protocol.Player;

namespace Larn.Game.Cards.Decks;

/// <summary>Lights up with the number of synergies that a deck's members have together, and tells which. 152 x 44.</summary>
public sealed class SynergyButton : Node
{
    private readonly Button button;
    private readonly Badge count = new("", Skin.GoldDeep);
    private SynergyMaster[] synergies = [];

    public SynergyButton()
    {
        Size = new(152, 44);
        button = new Button(Texts["SynergyDialog"], ButtonKind.Secondary, Icon.Spark)
        {
            Clicked = () => _ = Dialogs.Show(new SynergyDialog(synergies)),
        };
        Content = [button.Fill(), count.Around(144, 2)];
    }

    public void Show(Deck deck)
    {
        var before = synergies.Length;
        // Empty places drop out here, while a card that the tables don't know stays in as 0.
        int[] girls = [.. deck.Cards.OfType<UnitStructure>().Select(static card => Tables.UnitMaster.Search(card.unit_id)?.GirlId ?? 0)];
        synergies = Tables.SynergyMaster.EarnedBy(girls, Tables.GirlMaster);
        button.Kind = synergies.Length > 0 ? ButtonKind.Primary : ButtonKind.Secondary;
        count.Active = synergies.Length > 0;
        count.Text = $"{synergies.Length}";
        // Going from one synergy to two pops the badge; swapping one for another, or losing one,
        // doesn't.
        if (synergies.Length > before) count.Pop(from: 1.6f);
    }
}
