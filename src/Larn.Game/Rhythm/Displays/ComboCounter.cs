/*
 * Shows the combo as large digits that jump at each change. SetComboCount stores the number in the
 * DigitCounter, picks its tint by GetGradeIndex and starts one of three Animator states, two of
 * which run through Pose. The number held by the counter is also the memory of the last call,
 * which decides whether anything is played.
 */
using System.Numerics;
using Larn.Game.Ui;
using Larn.Platform;
using Larn.Platform.Animation;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using SkiaSharp;

namespace Larn.Game.Rhythm.Displays;

/// <summary>The running combo, from the second note on; its colour rises with the ranks of the stage.</summary>
public sealed class ComboCounter : Node
{
    /// <summary>It stands behind the notes and must not outshine them.</summary>
    private const float RestingAlpha = 0.45f;
    /// <summary>
    /// The advance is smaller than the 96 units of a digit's picture, so neighbouring pictures
    /// overlap by 30 and the digits stand close.
    /// </summary>
    private const float FontSize = 104, DigitAdvance = 66;

    private static readonly Vector2 DigitSize = new(96, 128);
    private static readonly SKColor[] GradeTints = [SKColors.White, Skin.Rgb(0xD9F4FF), Skin.Rgb(0xFFE3EC), Skin.Rgb(0xFFF0B0), Skin.Rgb(0xFFD257)];

    private readonly int[] comboRankValues;
    private readonly DigitCounter number;
    private readonly SkillEffectIcons skillIcons = new("0201", "0202") { Position = new(180, 24) };
    private readonly Label title = new("COMBO", Skin.OnPicture(22)) { Size = new(200, 30), Align = TextAlign.Centre, Position = new(0, 66) };

    /// <param name="comboRankValues">Counts at which the colour changes.</param>
    public ComboCounter(int[] comboRankValues)
    {
        this.comboRankValues = comboRankValues;
        Touchable = false;
        var sheet = Own(new SpriteSheet(2, [.. Enumerable.Range(0, 10).Select(static digit =>
            ($"{digit}", DigitSize, (Painting)new WordShape(
                $"{digit}", FontSize, Skin.White, Skin.Rgb(0xFFD0E2), Skin.Night.Mix(Skin.Plum, 0.4f), 5)))]));
        number = Add(new DigitCounter(sheet.Atlas.SpriteList, DigitSize.Y, DigitAdvance) { MaxNum = PlayRules.MaxComboCount });
        Add(title);
        Add(skillIcons);
        Animator
            .State("ComboWait", pose: _ => Alpha = 0)
            .State("Combo", 0.12f, t => Pose(t, 1.18f))
            .State("Combo100", 0.35f, t => Pose(t, 1.6f));
    }

    public void SetComboCount(int count)
    {
        // Must be read before SetNum overwrites it.
        var former = number.GetNum();
        number.SetNum(count);
        // More thresholds than tints are allowed: further grades keep the last tint.
        number.Tint = GradeTints[Math.Min(GetGradeIndex(count), GradeTints.Length - 1)];
        // An unchanged count plays nothing, and hiding is played only on the step down from a
        // visible combo.
        if (count >= PlayRules.ShowComboCount && count != former) Animator.Play(count % 100 == 0 ? "Combo100" : "Combo");
        else if (count < PlayRules.ShowComboCount && former >= PlayRules.ShowComboCount) Animator.Play("ComboWait");
    }

    public void ShowIcons(SkillIcons icons)
    {
        if ((icons & SkillIcons.ComboBonus) != 0) skillIcons.Enter(0);
        if ((icons & SkillIcons.ComboAssist) != 0) skillIcons.Enter(1);
    }

    /// <summary>
    /// Counts the thresholds reached, which must ascend because the loop stops at the first one
    /// missed. With 10 and 50, a combo of 49 gives 1 and 50 gives 2.
    /// </summary>
    public int GetGradeIndex(int comboCount)
    {
        var grade = 0;
        while (grade < comboRankValues.Length && comboCount >= comboRankValues[grade]) grade++;
        return grade;
    }

    private void Pose(float t, float from)
    {
        // Set in each frame, since ComboWait leaves the node at 0.
        Alpha = RestingAlpha;
        number.Scale = new(Ease.Mix(from, 1, Ease.OutQuad(t)));
    }
}
