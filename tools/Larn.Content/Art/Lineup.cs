using SkiaSharp;

namespace Larn.Content.Art;

/// <summary>Up to three members side by side, each as far from the first as hair, hats and hands ask for: all faces show.</summary>
public sealed class Lineup
{
    /// <summary>How far hair may stand out over the room's right end.</summary>
    private const float Overhang = 24;

    private readonly Standing first;
    private readonly Standing[] others;

    /// <param name="members">The first stands in the middle and is the largest; of two she stands on the left.</param>
    public Lineup(IReadOnlyList<Member> members)
    {
        first = new(members[0], 1);
        others = [.. members.Skip(1).Select(member => new Standing(member, 0.87f))];
        for (var i = 0; i < others.Length; i++) others[i].StandBeside(first, side: i == 0 && others.Length > 1 ? -1 : 1);
    }

    /// <summary>Their faces stand at the right end of the room, or as far to the left as the last one's hair asks for.</summary>
    /// <param name="scale">Of the first, where the room is wide enough for it.</param>
    public void Draw(SKCanvas canvas, SKRect room, float scale)
    {
        Standing[] all = [.. others.Where(other => !other.IsBefore), first, .. others.Where(other => other.IsBefore)];
        var (left, right) = (all.Min(one => one.X - one.HalfFace), all.Max(one => one.X + one.HalfFace));
        scale = Math.Min(scale, room.Width / (right - left));
        var whole = room.Right + Overhang - all.Max(one => one.Right) * scale;
        var middle = Math.Min(room.Right - right * scale, Math.Max(room.Left - left * scale, whole));
        using var shadow = new SKPaint { ImageFilter = SKImageFilter.CreateDropShadow(0, 2, 7, 7, Palette.Ink.Fade(0.45f)) };
        foreach (var one in all)
        {
            canvas.SaveLayer(shadow);
            canvas.Translate(middle, room.MidY);
            canvas.Scale(scale);
            one.Draw(canvas);
            canvas.Restore();
        }
    }

    /// <summary>One of them; the middle of the first one's face is the origin.</summary>
    private sealed class Standing
    {
        private const float Ear = 88, Brow = 50, Chin = 92;

        private readonly Member member;
        private readonly float scale;
        private readonly Contour contour;

        public Standing(Member member, float scale)
        {
            (this.member, this.scale) = (member, scale);
            contour = new(DrawAround, new(-400, -240, 400, 200), 4);
        }

        public float X { get; private set; }
        public bool IsBefore { get; private set; }
        public float HalfFace => Ear * scale;
        public float Right => X + contour.Between(-Brow, Chin).Right * scale;

        /// <summary>Behind the other's hair, or before it where that would lead too far away.</summary>
        public void StandBeside(Standing other, int side)
        {
            var (behind, before) = (other.Reach(side, this) + HalfFace, Reach(-side, other) + other.HalfFace);
            IsBefore = before < behind * 0.8f;
            X = side * (IsBefore ? before : behind);
        }

        public void Draw(SKCanvas canvas)
        {
            canvas.Translate(X, 0);
            canvas.Scale(scale);
            DrawAround(canvas);
        }

        /// <summary>How far she covers what is beside her at the height of the other's face.</summary>
        private float Reach(int side, Standing other)
        {
            var part = contour.Between(-Brow * other.scale / scale, Chin * other.scale / scale);
            return scale * (side > 0 ? part.Right : -part.Left);
        }

        /// <summary>The middle of her face is the origin. Who laughs or dreams opens her eyes for the picture.</summary>
        private void DrawAround(SKCanvas canvas)
        {
            var face = Figure.FaceOf(member.Pose);
            canvas.Translate(-face.X, -face.Y);
            new Figure(canvas, member, member.Face is Expression.Laugh or Expression.Gentle ? Expression.Smile : null).Draw();
        }
    }
}
