/*
 * Builds the row once with empty labels, which InitData fills from a master and may fill again for
 * another one.
 */
using System.Globalization;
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
    private readonly Label name = new("", Skin.Strong), terms = new("", Skin.Small);
    private readonly Label gain = new("", Skin.Heading.In(Skin.GoodInk)) { Align = TextAlign.Right };

    public SynergyInfoPlate()
    {
        Size = new(480, 72);
        Content =
        [
            new Painted(new RowLine()).Fill(), new Painted(new Plain(Skin.Rose, 20)).At(4, 16, 40, 40),
            number.At(4, 16, 40, 40), name.At(60, 8, 250, 28), terms.At(60, 36, 412, 28), gain.At(312, 6, 160, 32),
        ];
    }

    public void InitData(int number, SynergyMaster master)
    {
        this.number.Text = $"{number}";
        name.Text = master.SynergyName;
        terms.Text = master.Description;
        // ProcParam counts hundredths of a percent, and the whole-number division drops the rest:
        // "1250" shows as +12%. Text that is no whole number makes int.Parse throw. Several
        // effects stand side by side with a wide space between them; without effects the label is
        // empty.
        gain.Text = string.Join('　', master.ProcData.Select(static one => $"{Texts[$"Synergy{one.ProcType}"]} +{int.Parse(one.ProcParam, CultureInfo.InvariantCulture) / 100}%"));
    }
}
