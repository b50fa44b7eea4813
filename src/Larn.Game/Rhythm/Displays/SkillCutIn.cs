using Larn.Game.Rhythm.Skills;
using Larn.Game.Ui;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Animation;
using Larn.Platform.Drawing;
using Larn.Platform.Views;

namespace Larn.Game.Rhythm.Displays;

/// <summary>Tells which skill fires: its name, what it does and, if the player likes, its card. It comes in from the side of its lane.</summary>
public sealed class SkillCutIn : Node
{
    private const float InSeconds = 0.2f, StaySeconds = 1, OutSeconds = 0.2f;
    private const float Seconds = InSeconds + StaySeconds + OutSeconds;
    private const int MostMarks = 2;

    private readonly Image card = new();
    private readonly Label name = new("", Skin.OnPicture(20)) { Align = TextAlign.Centre };
    private readonly Node marks = new() { Position = new(0, -88) };
    private readonly float inner, side;

    /// <param name="reverse">From the left.</param>
    public SkillCutIn(bool reverse, bool showsCard)
    {
        side = reverse ? -1 : 1;
        inner = side * (Stage.Width / 2 - 112);
        Touchable = false;
        var frame = new Painted(new Plain(Skin.White, 10)) { Size = new(166, 231), Position = new(0, 24), Rotation = -4 * side, Content = [card] };
        Content = [frame, new Glass(alpha: 0.82f) { Size = new(208, 44), Position = new(0, -128) }, name, marks];
        (name.Size, name.Position) = (new(190, 30), new(0, -128));
        card.Fill(6, 6, 6, 6);
        if (!showsCard) frame.Active = false;
        Animator.State("Wait", pose: _ => Alpha = 0).State("On", Seconds, Pose, next: "Wait");
    }

    public void PlayEnter(LaneSkill skill, Picture? picture)
    {
        card.Picture = picture;
        name.Text = skill.Name;
        marks.DestroyChildren();
        var count = Math.Min(skill.Icons.Length, MostMarks);
        for (var i = 0; i < count; i++)
        {
            var mark = SkillMark.Of(skill.Icons[i]);
            marks.Add(new IconDisc(mark.Icon, mark.Color, 40, hasRim: true) { Position = new((i - (count - 1) / 2f) * 46, 0) });
        }
        Animator.Play("On");
    }

    private void Pose(float t)
    {
        var time = t * Seconds;
        var (enter, exit) = (Ease.OutQuint(Ease.Part(time, 0, InSeconds)), Ease.Part(time, Seconds - OutSeconds, Seconds));
        Alpha = enter * (1 - exit);
        Position = new(inner + side * (Ease.Mix(120, 0, enter) + Ease.Mix(0, 60, exit)), 86);
    }
}
