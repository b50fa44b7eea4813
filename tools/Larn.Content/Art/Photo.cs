/*
 * Composes a picture in two steps: Of looks up the place of the member's first card, and the
 * action it returns draws the whole photo. Draw works from back to front, with the place and the
 * figure inside a clipped frame and the lettering and sign added after the clip is lifted.
 */
using Larn.Content.Art.Scenes;
using Larn.Content.Pictures;
using SkiaSharp;

namespace Larn.Content.Art;

/// <summary>A signed photo, 1280 x 720 units: the card's member in the place where her story began.</summary>
public static class Photo
{
    public static Action<Pen> Of(Cast cast, Card card)
    {
        var place = Places.Of(cast.FirstCardOf(card.Member).Scene);
        return pen => Draw(pen, cast, card, place);
    }

    private static void Draw(Pen pen, Cast cast, Card card, Action<Pen> place)
    {
        var member = cast.Dressed(card);
        var color = Palette.Of(member.Group);
        pen.Fill(Pen.Rounded(Light.Stage, 0), Palette.Cream);
        using (var soft = new SKPaint { ImageFilter = SKImageFilter.CreateBlur(2, 2, SKShaderTileMode.Clamp) })
        {
            pen.Canvas.Save();
            pen.Canvas.ClipRect(new(36, 36, 1244, 606));
            // Only the place goes into this layer. Its Restore applies the blur, so the figure
            // drawn afterwards stays sharp.
            pen.Canvas.SaveLayer(soft);
            place(pen);
            pen.Canvas.Restore();
            pen.Glow(640, 320, 460, Palette.White.Fade(0.55f));
            pen.With(SKMatrix.CreateTranslation(640, 40).PreConcat(SKMatrix.CreateScale(1.12f, 1.12f)), () =>
                new Figure(pen.Canvas, member, Expression.Smile).Draw());
            // The card's id as seed gives a card the same sparkles each time.
            pen.Sparkles(new Random(card.Id), new(60, 60, 1220, 400), 30, 14, 0.95f);
            pen.Canvas.Restore();
        }
        cast.Lettering.Line(pen, card.Title, 60, 660, 40, Palette.Ink);
        pen.With(SKMatrix.CreateRotationDegrees(-5, 1030, 600), () => cast.Lettering.Line(pen, member.Name, 1030, 600, 62, color, SKTextAlign.Center,
            outline: Palette.White, outlineWidth: 7));
        // Sign enlarges the path itself, so the line keeps its normal width.
        pen.Cel(Ornament.Sign(member.Group, 1196, 650, 24), Tone.Of(color), 4, 4);
    }
}
