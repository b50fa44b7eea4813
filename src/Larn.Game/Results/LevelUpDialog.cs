using Larn.Game.Ui;
using Larn.Game.Ui.Dialog;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using static Larn.Game.Core.Audio.SoundManager;

namespace Larn.Game.Results;

/// <summary>A new level, and what grows with it.</summary>
internal sealed class LevelUpDialog : DialogContent
{
    private const int Voice = 5;

    public LevelUpDialog(Standing before, Standing after) : base("ResultLvUpDialog")
    {
        (Buttons, CanClose, Sound) = (EButtonSet.Yes, false, ESeTable.se_menu_levelup01);
        Size = new(480, 264);
        Content =
        [
            new Label(Texts["ResultLevelUp"], Skin.Body) { Align = TextAlign.Centre }.At(0, 0, 480, 40),
            Row("ResultPlayerLevel", before.Level, after.Level).At(0, 56, 480, 64), Row("ResultMaxLp", before.MaxLp, after.MaxLp).At(0, 128, 480, 64),
            Row("ResultFollows", before.Follows, after.Follows).At(0, 200, 480, 64),
        ];
    }

    protected internal override void OnShow() => Voices.Play(Player.PushGirlId, Voice);

    private static Well Row(string textId, int before, int after) => new()
    {
        Content =
        [
            new Label(Texts[textId], Skin.Strong).At(24, 0, 200, 64),
            new Label($"{before}", Skin.Heading.In(Skin.Mist)) { Align = TextAlign.Right }.At(224, 0, 80, 64),
            new Label("→", Skin.Heading.In(Skin.Mist)) { Align = TextAlign.Centre }.At(312, 0, 40, 64),
            new Label($"{after}", after == before ? Skin.Title : Skin.Title.In(Skin.RoseInk)) { Align = TextAlign.Right }.At(352, 0, 104, 64),
        ],
    };
}
