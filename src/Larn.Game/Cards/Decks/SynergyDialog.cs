/*
 * Lists the synergies it is given in a scrolling list, or says in one text that there are none.
 */
using Larn.Game.Rhythm.Displays;
using Larn.Game.Ui;
using Larn.Game.Ui.Dialog;
using Larn.Game.Ui.Kit;
using Larn.Game.Ui.Lists;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using Larn.Protocol.Masters;

namespace Larn.Game.Cards.Decks;

/// <summary>What the members of a deck bring about together.</summary>
public sealed class SynergyDialog : DialogContent
{
    private const float RowHeight = 72, MostRows = 5;

    public SynergyDialog(SynergyMaster[] synergies) : base("SynergyDialog")
    {
        // None or one still gets two rows, 144 high; three get 216; eight get five rows, 360, and
        // the rest is reached by scrolling.
        Size = new(520, Math.Clamp(synergies.Length, 2, MostRows) * RowHeight);
        if (synergies.Length == 0)
        {
            Content = [new Label(Texts["NoSynergy"], Skin.Body) { Align = TextAlign.Centre, Wraps = true }.Fill()];
            return;
        }
        var list = new ItemListGroup(static () => new SynergyInfoPlate()) { CellSize = new(480, RowHeight) };
        // Items count from 0, the numbers on the plates from 1.
        list.Bind<SynergyInfoPlate>((plate, item) => plate.InitData(item + 1, synergies[item]));
        Content = [list.At(0, 0, 488, Height), new ScrollBar(list).At(508, 0, 12, Height)];
        list.Show(synergies.Length);
    }
}
