/*
 * Compares the player's standing before and after a live in three rows below a medal with the new
 * level. The constructor lays everything out, and OnShow starts the medal's fall and the voice.
 * GainsScreen shows it last, and only when the level rose.
 */
using Larn.Game.Live;
using Larn.Game.Ui;
using Larn.Game.Ui.Dialog;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Animation;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using static Larn.Game.Core.Audio.SoundManager;

namespace Larn.Game.Results;

/// <summary>A new level, and what grows with it.</summary>
internal sealed class LevelUpDialog : DialogContent
{
    private const int Voice = 5;
    private const float FallSeconds = 0.25f;

    private readonly RankMedal medal;

    public LevelUpDialog(Standing before, Standing after) : base("ResultLvUpDialog")
    {
        Buttons = EButtonSet.Yes;
        CanClose = false;
        Sound = ESeTable.se_menu_levelup01;
        Size = new(480, 384);
        medal = new RankMedal($"{after.Level}", Texts["ResultPlayerLevel"], 176);
        // The rows are 60 high and 68 apart, so the last ends at 380 of 384; another row needs a
        // greater Size.
        Content =
        [
            Row("ResultPlayerLevel", before.Level, after.Level).At(0, 184, 480, 60),
            Row("ResultMaxLp", before.MaxLp, after.MaxLp).At(0, 252, 480, 60),
            Row("ResultFollows", before.Follows, after.Follows).At(0, 320, 480, 60),
            medal.Around(240, 84),
        ];
    }

    protected internal override void OnShow()
    {
        // The shake is chained to the end of the fall, while the voice below does not wait for
        // either.
        medal.Tween("fall", FallSeconds, medal.Fall, Ease.Linear, delay: Skin.InSeconds).Then(() => medal.Shake(FallSeconds, power: 6));
        Voices.Play(Player.PushGirlId, Voice);
    }

    /// <summary>
    /// The new value is coloured only if it changed: 30 to 31 stands out, 30 to 30 does not.
    /// </summary>
    private static Well Row(string textId, int before, int after) => new()
    {
        Content =
        [
            new Label(Texts[textId], Skin.Strong).At(24, 0, 200, 60),
            new Amount(Skin.Heading.In(Skin.Mist), before).At(224, 0, 80, 60),
            new Label("→", Skin.Heading.In(Skin.Mist)) { Align = TextAlign.Centre }.At(312, 0, 40, 60),
            new Amount(after == before ? Skin.Title : Skin.Title.In(Skin.RoseInk), after).At(352, 0, 104, 60),
        ],
    };
}
