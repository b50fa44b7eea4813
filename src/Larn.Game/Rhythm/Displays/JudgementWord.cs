/*
 * Shows one of five painted words for a short time after a judgement. ShowRating picks the picture
 * and starts the state On, whose Pose shrinks the word into place, holds it and fades it; the
 * Animator then goes to Wait, which hides the node. Hide goes there at once.
 */
using System.Numerics;
using Larn.Game.Ui;
using Larn.Platform;
using Larn.Platform.Animation;
using Larn.Platform.Drawing;
using Larn.Platform.Views;

namespace Larn.Game.Rhythm.Displays;

/// <summary>The word for the latest judgement.</summary>
public sealed class JudgementWord : Node
{
    private const float GrowSeconds = 0.1f, StaySeconds = 0.35f, FadeSeconds = 0.15f;
    private const float Seconds = GrowSeconds + StaySeconds + FadeSeconds;

    private static readonly Vector2 WordSize = new(260, 56);

    private readonly Atlas words;
    private readonly Image word = new() { Size = WordSize };
    private readonly Label helped = new("SKILL", Skin.OnPicture(18)) { Size = new(200, 24), Align = TextAlign.Centre, Position = new(0, -30) };

    public JudgementWord()
    {
        Touchable = false;
        // The order must follow the numbers of EJudgeRating, since ShowRating uses the rating as
        // an index.
        words = Own(new SpriteSheet(2,
        [
            Word("EXCELLENT", 0xFFF3D6, 0xE8C98A),
            Word("GREAT", 0xFFE0EA, 0xE59AB6),
            Word("GOOD", 0xDDEEFA, 0x92BFE0),
            Word("BAD", 0xE4DBF5, 0xAC98D0),
            Word("MISS", 0xE0DCEA, 0x9A92B4),
        ])).Atlas;
        Add(word);
        Add(helped);
        Animator.State("Wait", pose: _ => Alpha = 0).State("On", Seconds, Pose, next: "Wait");
    }

    private static (string, Vector2, Painting) Word(string text, uint top, uint foot) =>
        (text, WordSize, new WordShape(text, 34, Skin.Rgb(top), Skin.Rgb(foot), Skin.Night, 3));

    /// <param name="enableSkill">A skill has made the rating better.</param>
    public void ShowRating(EJudgeRating rating, bool enableSkill)
    {
        // Keeps other values from the index; the word on show then runs on undisturbed.
        if (rating is < EJudgeRating.Perfect or > EJudgeRating.Miss) return;
        word.Picture = words.SpriteList[(int)rating];
        helped.Active = enableSkill;
        Animator.Play("On");
    }

    public void Hide() => Animator.Play("Wait");

    private void Pose(float t)
    {
        // Back to seconds, 0.6 in all: the word shrinks until 0.1, stays until 0.45 and is half
        // faded at 0.525.
        var time = t * Seconds;
        Scale = new(Ease.Mix(1.25f, 1, Ease.OutQuad(Ease.Part(time, 0, GrowSeconds))));
        Alpha = 1 - Ease.Part(time, GrowSeconds + StaySeconds, Seconds);
    }
}
