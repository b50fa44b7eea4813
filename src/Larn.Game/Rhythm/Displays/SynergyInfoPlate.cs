using Larn.Game.Ui;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using Larn.Protocol.Masters;

namespace Larn.Game.Rhythm.Displays;

/// <summary>One synergy of a deck, in a numbered row.</summary>
public sealed class SynergyInfoPlate : Node
{
    private readonly Label number = new("", Skin.OnRose(22)) { Align = TextAlign.Centre };
    private readonly Label name = new("", Skin.Strong), effect = new("", Skin.Small);

    public SynergyInfoPlate()
    {
        Size = new(480, 72);
        Content =
        [
            new Painted(new RowLine()).Fill(), new Painted(new Plain(Skin.Rose, 20)).At(4, 16, 40, 40),
            number.At(4, 16, 40, 40), name.At(60, 8, 412, 28), effect.At(60, 36, 412, 28),
        ];
    }

    public void InitData(int number, SynergyMaster master)
    {
        this.number.Text = $"{number}";
        name.Text = master.SynergyName;
        effect.Text = master.Description;
    }
}
