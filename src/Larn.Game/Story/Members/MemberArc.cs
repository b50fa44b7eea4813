using Larn.Game.Core.Audio;
using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using Larn.Platform;
using Larn.Platform.Animation;
using Larn.Platform.Drawing;
using Larn.Platform.Input;
using Larn.Platform.Views;
using Larn.Protocol.Masters;
using SkiaSharp;

namespace Larn.Game.Story.Members;

/// <summary>
/// A team on an arc that bulges towards the chosen member in its middle. It turns without end under the finger and comes
/// to rest with a member in the middle.
/// </summary>
public sealed class MemberArc : Node
{
    private const int MostSeen = 7;
    private const float Pitch = 104, Middle = 316, Left = 112;

    /// <summary>By distance from the middle: how far a plate stands back, and how far up or down.</summary>
    private static readonly (float Back, float Away)[] Places = [(0, 0), (33, 112), (62, 204), (113, 292), (190, 370)];

    private readonly Painted bow = new(new Bow());
    private readonly List<MemberPlate> plates = [];
    private IReadOnlyList<GirlMaster> members = [];

    /// <summary>What stands in the middle; it runs on without bounds, and lies between two members while the arc turns.</summary>
    private float place;
    private int chosen, passed;

    public MemberArc()
    {
        Size = new(448, 632);
        Clip = true;
        Add(bow).Fill();
        On(TouchKind.DragBegin, BeginDrag);
        On(TouchKind.Drag, touch => Turn(place + touch.Delta.Y / Pitch));
        On(TouchKind.DragEnd, touch => EndDrag(touch.Delta.Y / Pitch));
        On(TouchKind.Wheel, touch => Choose(chosen - Math.Sign(touch.Delta.Y)));
    }

    /// <summary>A member comes to the middle and stays there; said as soon as that is certain.</summary>
    public event Action<GirlMaster>? Chosen;

    /// <summary>A member passes the middle.</summary>
    public event Action<GirlMaster>? Passed;

    public event Action? DragBegan;

    public void Show(IReadOnlyList<GirlMaster> team, int first)
    {
        members = team;
        foreach (var plate in plates) plate.Destroy();
        plates.Clear();
        // One more than can be seen, for the one that comes as another goes.
        for (var i = 0; i < Math.Min(team.Count, MostSeen) + 1; i++) plates.Add(Add(MakePlate()));
        bow.Active = Interactive = team.Count > 1;
        Stage.Tweens.Kill(this, "turn");
        (place, chosen, passed) = (first, first, first);
        Arrange();
        Chosen?.Invoke(team[first]);
    }

    public void Next() => Choose(chosen + 1);
    public void Back() => Choose(chosen - 1);

    private MemberPlate MakePlate()
    {
        var plate = new MemberPlate { Sound = SoundManager.ESeTable.se_menu_button_slide01 };
        plate.On(TouchKind.Click, _ => Choose((int)MathF.Round(place + plate.Away)));
        return plate;
    }

    private void BeginDrag(Touch touch)
    {
        touch.Take();
        Stage.Tweens.Kill(this, "turn");
        DragBegan?.Invoke();
    }

    /// <summary>A drag too short to bring the next member to the middle still means her.</summary>
    private void EndDrag(float speed)
    {
        const float Throw = 6, Meant = 0.12f;
        var (way, target) = (place - chosen, (int)MathF.Round(place + speed * Throw));
        Choose(target == chosen && MathF.Abs(way) > Meant ? chosen + Math.Sign(way) : target);
    }

    private void Choose(int index)
    {
        if (members.Count < 2) return;
        chosen = index;
        var from = place;
        this.Tween("turn", Skin.TurnSeconds, t => Turn(Ease.Mix(from, index, t)));
        Chosen?.Invoke(MemberAt(index));
    }

    private void Turn(float to)
    {
        place = to;
        Arrange();
        var middle = (int)MathF.Round(place);
        if (middle == passed) return;
        passed = middle;
        Sounds.PlaySe(SoundManager.ESeTable.se_menu_button_slide01);
        Passed?.Invoke(MemberAt(middle));
    }

    private GirlMaster MemberAt(int index) => members[Wrap(index, members.Count)];

    private static int Wrap(int index, int count) => (index % count + count) % count;

    private void Arrange()
    {
        var seen = plates.Count - 1;
        var (above, first) = (seen / 2, (int)MathF.Floor(place) - seen / 2);
        for (var index = first; index <= first + seen; index++)
        {
            // The same member keeps her plate while she moves.
            var plate = plates[Wrap(index, plates.Count)];
            var away = index - place;
            plate.Girl = MemberAt(index);
            plate.Alpha = Math.Clamp(Math.Min(away + above + 1, seen - above - away), 0, 1);
            plate.Touchable = plate.Alpha > 0;
            Stand(plate, away);
        }
    }

    private static void Stand(MemberPlate plate, float away)
    {
        var distance = Math.Min(MathF.Abs(away), Places.Length - 1.001f);
        var (near, part) = ((int)distance, distance % 1);
        var back = Ease.Mix(Places[near].Back, Places[near + 1].Back, part);
        var drop = MathF.CopySign(Ease.Mix(Places[near].Away, Places[near + 1].Away, part), away);
        plate.Around(Left - back, Middle + drop);
        (plate.Away, plate.Prominence) = (away, Math.Max(0, 1 - distance));
        plate.Scale = new(Ease.Mix(1, MemberPlate.SmallScale, Math.Min(1, distance)));
    }

    /// <summary>The line that the plates are strung on.</summary>
    private sealed record Bow : Painting
    {
        public override void Paint(SKCanvas canvas, SKRect area)
        {
            using var line = new SKPathBuilder();
            line.MoveTo(50, 24);
            line.CubicTo(66, 60, 76, 84, 90, 112);
            line.CubicTo(99, 140, 110, 176, 119, 204);
            line.CubicTo(136, 246, 156, 282, 164, 316);
            line.CubicTo(156, 350, 136, 386, 119, 428);
            line.CubicTo(110, 456, 99, 492, 90, 520);
            line.CubicTo(76, 548, 66, 572, 50, 608);
            using var path = line.Detach();
            canvas.SaveLayer();
            using (var glow = Brush.Soft(Skin.Rgb(0xFF9AD0).Fade(0.7f), 14))
            {
                (glow.IsStroke, glow.StrokeWidth) = (true, 16);
                canvas.DrawPath(path, glow);
            }
            using (var core = Brush.Stroke(Skin.White.Fade(0.9f), 5)) canvas.DrawPath(path, core);
            SKColor[] veil = [SKColors.Transparent, SKColors.Black, SKColors.Black, SKColors.Transparent];
            using var ends = Brush.Along(new(0, 40), new(0, 592), veil, [0, 0.25f, 0.75f, 1]);
            ends.BlendMode = SKBlendMode.DstIn;
            canvas.DrawPaint(ends);
            canvas.Restore();
        }
    }
}
