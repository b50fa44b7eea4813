/*
 * Shows birthday, blood type, height and constellation in a grid of two by two tiles. The labels
 * are created once and placed in their tiles by the constructor, and Show only replaces their
 * texts.
 */
using Larn.Game.Ui;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using Larn.Protocol.Masters;

namespace Larn.Game.Story.Members;

/// <summary>Four things that one asks of a member first.</summary>
public sealed class MemberProfile : Node
{
    private readonly Label birthday = Fact(), blood = Fact(), height = Fact(), constellation = Fact();

    public MemberProfile()
    {
        Size = new(360, 256);
        Content =
        [
            Tile("Birthday", birthday, 0, 0), Tile("BloodType", blood, 188, 0),
            Tile("Height", height, 0, 136), Tile("Constellation", constellation, 188, 136),
        ];
    }

    public void Show(GirlMaster girl)
    {
        birthday.Text = girl.Birthday;
        // The text is looked up by a name made from the value, and an empty result falls back to
        // the text for an unknown type.
        blood.Text = Texts[$"Blood{girl.Blood}"] is { Length: > 0 } known ? known : Texts["BloodUnknown"];
        height.Text = $"{girl.Height}cm";
        constellation.Text = Texts[$"{girl.Constellation}"];
    }

    private static Label Fact() => new("", Skin.Title) { Align = TextAlign.Centre };

    /// <summary>
    /// Two tiles of 172 with a gap of 16 fill the width of 360, and two of 120 with the same gap
    /// the height of 256.
    /// </summary>
    private static Well Tile(string nameId, Label fact, float left, float top) => new Well
    {
        Content =
        [
            new Label(Texts[nameId], Skin.Small.In(Skin.Mist) with { Bold = true }) { Align = TextAlign.Centre }.At(0, 18, 172, 28),
            fact.At(8, 52, 156, 48),
        ],
    }.At(left, top, 172, 120);
}
