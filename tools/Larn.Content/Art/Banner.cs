using Larn.Content.Art.Scenes;
using SkiaSharp;

namespace Larn.Content.Art;

/// <summary>A banner, 492 x 236 units: members before a concert, a label and a title.</summary>
public sealed class Banner(Lettering lettering)
{
    public const int Width = 492, Height = 236;

    public void Draw(Pen pen, string label, string title, IReadOnlyList<Member> members, Mood mood)
    {
        pen.With(SKMatrix.CreateScale(0.56f, 0.56f).PreConcat(SKMatrix.CreateTranslation(-190, -30)), () => new Concert(mood, 4).Draw(pen, 0.1f));
        pen.Fill(Pen.Rounded(new(0, 0, Width, Height), 0), Light.Rgb(mood.Middle).Fade(0.35f));
        pen.Glow(350, 120, 210, Light.Rgb(mood.Beams[0]).Fade(0.7f));
        Members(pen, members);
        pen.Fill(Pen.Rounded(new(0, 130, Width, Height), 0), Pen.Down(146, Height, Light.Rgb(mood.Ground).Fade(0),
            Light.Rgb(mood.Ground).Fade(0.92f)));
        pen.Sparkles(new Random(title.Length), new(10, 10, 240, 120), 9, 9, 1);
        // Where the game itself writes on it.
        if (title == "") return;
        // Without a label it is seen small.
        if (label == "")
        {
            lettering.Logo(pen, title, 24, 188, 72, SKTextAlign.Left, width: 440);
            return;
        }

        var width = lettering.Width(label, 17) + 30;
        pen.Fill(Pen.Rounded(new(18, 16, 18 + width, 46), 15), Palette.White);
        pen.Fill(Pen.Rounded(new(20.5f, 18.5f, 15.5f + width, 43.5f), 12.5f), Pen.Down(18, 44, new(0xFFFF86A8), new(0xFFF0477A)));
        lettering.Line(pen, label, 18 + width / 2, 31, 17, Palette.White, SKTextAlign.Center);
        lettering.Logo(pen, title, 24, 190, 40, SKTextAlign.Left, width: 440);
    }

    /// <summary>The first stands in the middle and in front.</summary>
    private static void Members(Pen pen, IReadOnlyList<Member> members)
    {
        var middle = members.Count == 2 ? 350 : 352;
        for (var i = members.Count - 1; i >= 0; i--)
        {
            var side = members.Count == 2 ? (i == 0 ? -0.55f : 0.55f) : i == 0 ? 0 : i == 1 ? -1 : 1;
            var scale = i == 0 ? 0.52f : 0.45f;
            using var glow = new SKPaint { ImageFilter = SKImageFilter.CreateDropShadow(0, 2, 7, 7, Palette.Ink.Fade(0.45f)) };
            pen.Canvas.SaveLayer(glow);
            pen.Canvas.Translate(middle + side * 92, i == 0 ? 4 : 18);
            pen.Canvas.Scale(scale);
            new Figure(pen.Canvas, members[i], members[i].Face is Expression.Laugh or Expression.Gentle ? Expression.Smile : null).Draw();
            pen.Canvas.Restore();
        }
    }
}
