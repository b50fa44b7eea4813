/*
 * Lays out the score, the HP, the effect icons and one skill cut-in for each lane. Score, HP and
 * guard are polled from the PlayContext in Update, so nobody has to report their changes; skills
 * and icons are events and come in through ShowSkill and ShowIcons. The Animator slides the whole
 * node in through Pose.
 */
using System.Numerics;
using Larn.Game.Rhythm.Skills;
using Larn.Game.Ui;
using Larn.Platform;
using Larn.Platform.Animation;
using Larn.Platform.Drawing;
using SkiaSharp;

namespace Larn.Game.Rhythm.Displays;

/// <summary>Score, HP and skills round the play field. It shows the context as it stands in each frame.</summary>
public sealed class PlayHud : Node
{
    private static readonly Vector2 DigitSize = new(32, 48);

    private readonly PlayContext context;
    private readonly PartyPictures? pictures;
    private readonly ScoreGauge scoreBar;
    private readonly HpGauge hpBar;
    private readonly SkillEffectIcons scoreIcons = new("0101"), hpIcons = new("0502", "0501", "0401");
    private readonly SkillCutIn[] cutIns;

    public PlayHud(PlayContext context, int[] rankScores, PartyPictures? pictures)
    {
        (this.context, this.pictures) = (context, pictures);
        // The order matters: DigitCounter takes a picture by its digit and the eleventh as the
        // comma. Both gauges share this sheet.
        var digits = Own(new SpriteSheet(2, [.. "0123456789,".Select(static digit =>
            ($"{digit}", DigitSize, (Painting)new WordShape($"{digit}", 36, Skin.White, Skin.White, SKColors.Transparent, 0)))])).Atlas;
        scoreBar = new(rankScores, digits) { Active = context.LiveMode != ELiveMode.TestLive };
        var showsCards = pictures?.SkillCutinCards != null;
        cutIns = [.. Enumerable.Range(0, PlayRules.MaxLane).Select(lane => new SkillCutIn(lane, showsCards))];
        // Built in all modes, so Update can feed it without a test; it is only switched off.
        hpBar = new(digits) { Active = context.LiveMode is ELiveMode.Normal or ELiveMode.Tutorial };
        Fill();
        Content =
        [
            .. cutIns, scoreBar.At(24, 16, 416, 80), hpBar.At(840, 16, 328, 80),
            scoreIcons.Around(464, 40), hpIcons.Around(816, 40),
        ];
        Animator
            .State("Wait", pose: _ => Pose(0))
            .State("Enter", Skin.InSeconds, Pose, next: "Loop")
            .State("Loop", pose: _ => Pose(1))
            .On("Enter", "Enter");
    }

    public void ShowSkill(LaneSkill skill)
    {
        // Null when there are no pictures or no cards; the cut-in then plays only if the skill has
        // icons.
        var card = pictures?.SkillCutinCards?[skill.Lane];
        if (card != null || skill.Icons.Length > 0) cutIns[skill.Lane].PlayEnter(skill, card);
    }

    public void ShowIcons(SkillIcons icons)
    {
        if ((icons & SkillIcons.ScoreBonus) != 0) scoreIcons.Enter(0);
        // When both flags are set, DamageInvalid wins and DamageGuard is not shown.
        if ((icons & SkillIcons.DamageInvalid) != 0) hpIcons.Enter(0);
        else if ((icons & SkillIcons.DamageGuard) != 0) hpIcons.Enter(1);
        if ((icons & SkillIcons.Recovery) != 0) hpIcons.Enter(2);
    }

    protected override void Update()
    {
        // Clamped while still a decimal, because the cast to int throws when the value doesn't
        // fit.
        scoreBar.SetScore((int)decimal.Clamp(context.Score, 0, PlayRules.MaxScore));
        hpBar.SetHp(context.HP, context.MaxHP);
        // The guard ends at the very moment the time is reached.
        hpBar.IsGuarded = context.ElapsedGameTime < context.LiveContinueDamageGuardTime;
    }

    private void Pose(float t)
    {
        Alpha = t;
        Y = Ease.Mix(Skin.SlideIn, 0, Ease.OutQuint(t));
    }
}
