/*
 * Keeps one plate for one lane and uses it again each time a skill fires there. The constructor
 * fixes its side, row and layout; PlayEnter then refills the card, name and marks and starts the
 * "On" state. That state lasts 1.4 s, while Pose turns its progress into a fade and a slide, and
 * it ends in "Wait", which hides the plate by its opacity alone.
 */
using Larn.Game.Rhythm.Skills;
using Larn.Game.Ui;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Animation;
using Larn.Platform.Drawing;
using Larn.Platform.Views;

namespace Larn.Game.Rhythm.Displays;

/// <summary>
/// Tells that the skill of a lane fires: its name, what it does and, if the player likes, its card. Each lane has its own row,
/// beside the runway.
/// </summary>
public sealed class SkillCutIn : Node
{
    private const float InSeconds = 0.2f, StaySeconds = 1, OutSeconds = 0.2f;
    private const float Seconds = InSeconds + StaySeconds + OutSeconds;
    private const float PlateWidth = 232, PlateHeight = 64, RowPitch = 80, LowestRow = 4;
    private const int MostMarks = 2;

    private readonly Image card = new();
    private readonly Label name = new("", Skin.OnPicture(18)) { Align = TextAlign.Left };
    private readonly Node marks = new();
    private readonly float side;
    private readonly float row;

    public SkillCutIn(int lane, bool showsCard)
    {
        var isLeft = lane < PlayRules.MaxLane / 2;
        side = isLeft ? -1 : 1;
        // Rows count up from the outermost lane on both sides. With six lanes, 0 and 5 get row 4,
        // 1 and 4 get 84, 2 and 3 get 164.
        row = LowestRow + (isLeft ? lane : PlayRules.MaxLane - 1 - lane) * RowPitch;
        Size = new(PlateWidth, PlateHeight);
        Touchable = false;
        var textLeft = showsCard ? 80 : 16;
        var frame = new Painted(new Plain(Skin.White, 14)) { Rotation = -4 * side, Active = showsCard };
        frame.Add(new Node { Clip = true, ClipRadius = 11, Content = [card] }).Fill(3, 3, 3, 3);
        Content =
        [
            new Glass(Skin.TileRadius, alpha: 0.82f).Fill(),
            frame.At(4, -6, 68, 76),
            name.At(textLeft, 4, PlateWidth - textLeft - 12, 28),
            marks.At(textLeft, 34, 80, 26),
        ];
        Animator.State("Wait", pose: _ => Alpha = 0).State("On", Seconds, Pose, next: "Wait");
    }

    public void PlayEnter(LaneSkill skill, Picture? picture)
    {
        card.Picture = picture;
        // Her face fills the window, the rest of the card hangs below it.
        if (picture != null) card.At(-29, -27, 120, 120f * picture.Part.Height / picture.Part.Width);
        name.Text = skill.Name;
        // The marks of the last skill must go first, since the plate is used again.
        marks.DestroyChildren();
        for (var i = 0; i < Math.Min(skill.Icons.Length, MostMarks); i++)
        {
            var mark = SkillMark.Of(skill.Icons[i]);
            marks.Add(new IconDisc(mark.Icon, mark.Color, 26, hasRim: true)).At(i * 32, 0);
        }
        Animator.Play("On");
    }

    private void Pose(float t)
    {
        var time = t * Seconds;
        // The two ramps don't overlap: enter ends at 0.2 s and exit starts at 1.2 s, so the plate
        // stands still for 1 s between them.
        var (enter, exit) = (Ease.OutQuint(Ease.Part(time, 0, InSeconds)), Ease.Part(time, Seconds - OutSeconds, Seconds));
        Alpha = enter * (1 - exit);
        // The plate rests 12 from the stage's edge; side mirrors the slide, so it comes from 120
        // further out and leaves 60 outwards.
        Position = new(side * (Stage.Width / 2 - PlateWidth / 2 - 12 + Ease.Mix(120, 0, enter) + Ease.Mix(0, 60, exit)), row);
    }
}
