using Larn.Content.Art.Scenes;
using SkiaSharp;

namespace Larn.Content.Art;

/// <summary>A banner, 492 x 236 units: members before a concert, a label and a title.</summary>
public sealed class Banner(Lettering lettering)
{
    public const int Width = 492, Height = 236;

    /// <summary>Where faces are seen whole: clear of title, time and arrows, or beside what the game itself writes.</summary>
    private static readonly SKRect Usual = new(190, 70, 460, 156), Small = new(120, 66, 424, 146), Alone = new(402, 80, 486, 172);

    public void Draw(Pen pen, string label, string title, IReadOnlyList<Member> members, Mood mood)
    {
        pen.With(SKMatrix.CreateScale(0.56f, 0.56f).PreConcat(SKMatrix.CreateTranslation(-190, -30)), () => new Concert(mood, 4).Draw(pen, 0.1f));
        pen.Fill(Pen.Rounded(new(0, 0, Width, Height), 0), Light.Rgb(mood.Middle).Fade(0.35f));
        pen.Glow(350, 120, 210, Light.Rgb(mood.Beams[0]).Fade(0.7f));
        pen.Sparkles(new Random(title.Length), new(10, 10, 240, 120), 9, 9, 1);
        new Lineup(members).Draw(pen.Canvas, title == "" ? Alone : label == "" ? Small : Usual, 0.52f);
        pen.Fill(Pen.Rounded(new(0, 130, Width, Height), 0), Pen.Down(146, Height, Light.Rgb(mood.Ground).Fade(0),
            Light.Rgb(mood.Ground).Fade(0.92f)));
        // Where the game itself writes on it.
        if (title == "") return;
        // Without a label it is seen small.
        if (label == "")
        {
            lettering.Logo(pen, title, 24, 196, 60, SKTextAlign.Left, width: 440);
            return;
        }

        var width = lettering.Width(label, 17) + 30;
        pen.Fill(Pen.Rounded(new(18, 16, 18 + width, 46), 15), Palette.White);
        pen.Fill(Pen.Rounded(new(20.5f, 18.5f, 15.5f + width, 43.5f), 12.5f), Pen.Down(18, 44, new(0xFFFF86A8), new(0xFFF0477A)));
        lettering.Line(pen, label, 18 + width / 2, 31, 17, Palette.White, SKTextAlign.Center);
        lettering.Logo(pen, title, 24, 190, 40, SKTextAlign.Left, width: 440);
    }
}
