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

    private static readonly Vector2 WordSize = new(420, 90);

    private readonly Atlas words;
    private readonly Image word = new() { Size = WordSize };
    private readonly Label helped = new("SKILL", Skin.OnPicture(18)) { Size = new(200, 24), Align = TextAlign.Centre, Position = new(0, 38) };

    public JudgementWord()
    {
        Touchable = false;
        words = Own(new SpriteSheet(2,
        [
            Word("EXCELLENT", 0xFFF6C0, 0xFFB52E, 0x8A2A62),
            Word("GREAT", 0xFFD3E2, 0xFF5C8A, 0x7A1F5C),
            Word("GOOD", 0xD6F3FF, 0x3FA9F5, 0x1F3F8A),
            Word("BAD", 0xE9DCFF, 0xA07BE8, 0x3A2A6B),
            Word("MISS", 0xE6E1F0, 0x9A92B4, 0x2C2350),
        ])).Atlas;
        Add(word);
        Add(helped);
        Animator.State("Wait", pose: _ => Alpha = 0).State("On", Seconds, Pose, next: "Wait");
    }

    private static (string, Vector2, Painting) Word(string text, uint top, uint foot, uint rim) =>
        (text, WordSize, new WordShape(text, 52, Skin.Rgb(top), Skin.Rgb(foot), Skin.Rgb(rim)));

    /// <param name="enableSkill">A skill has made the rating better.</param>
    public void ShowRating(EJudgeRating rating, bool enableSkill)
    {
        if (rating is < EJudgeRating.Perfect or > EJudgeRating.Miss) return;
        word.Picture = words.SpriteList[(int)rating];
        helped.Active = enableSkill;
        Animator.Play("On");
    }

    private void Pose(float t)
    {
        var time = t * Seconds;
        Scale = new(Ease.Mix(1.25f, 1, Ease.OutQuad(Ease.Part(time, 0, GrowSeconds))));
        Alpha = 1 - Ease.Part(time, GrowSeconds + StaySeconds, Seconds);
    }
}
