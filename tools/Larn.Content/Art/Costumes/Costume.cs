using SkiaSharp;

namespace Larn.Content.Art.Costumes;

/// <summary>Clothes, cut for the flat figure: x = 0 is its middle, the shoulders are at y = 330 and the waist at 470.</summary>
public abstract class Costume(Pen pen, Member member)
{
    protected const string BodiceHalf =
        "M0,352 C20,350 34,338 41,313 C54,315 66,318 74,326 C83,342 76,370 70,392 C67,420 50,440 46,474 C30,480 14,482 0,482";

    protected static readonly Tone White = Tone.Of(new(0xFFFFFAF7)), Gold = Tone.Of(new(0xFFF9C64A)), Dark = Tone.Of(new(0xFF4A4080));

    protected Pen Pen => pen;
    protected Member Wearer => member;
    protected Detail Detail => member.Detail;
    protected Group Group => member.Group;

    /// <summary>The colour of the clothes: that of her group unless the card has its own.</summary>
    protected Tone Main { get; } = Tone.Of(member.Cloth ?? Palette.Of(member.Group));
    protected Tone Pale { get; } = Tone.Of((member.Cloth ?? Palette.Of(member.Group)).Mix(Palette.White, 0.7f));
    /// <summary>The second colour of rich costumes.</summary>
    protected Tone Accent { get; } = Tone.Of(member.Trim ?? (member.Cloth ?? Palette.Of(member.Group)).Mix(Palette.White, 0.55f));

    /// <summary>Null for bare hands.</summary>
    public virtual Tone? Gloves => null;

    public static Costume Of(Pen pen, Member member) => member.Outfit switch
    {
        Outfit.Dress => new StageDress(pen, member),
        Outfit.Jacket => new ParadeJacket(pen, member),
        Outfit.Uniform => new SchoolUniform(pen, member),
        Outfit.Yukata => new Yukata(pen, member),
        Outfit.Coat => new WinterCoat(pen, member),
        Outfit.Sundress => new Sundress(pen, member),
        Outfit.Training => new Training(pen, member),
        Outfit.Apron => new Apron(pen, member),
        Outfit.Gown => new Gown(pen, member),
        Outfit.Regalia => new Regalia(pen, member),
        Outfit.Petals => new PetalDress(pen, member),
        Outfit.Kimono => new Kimono(pen, member),
        _ => new Everyday(pen, member),
    };

    /// <summary>What hangs behind the body.</summary>
    public virtual void Behind() { }

    public abstract void Skirt();
    public abstract void Bodice();

    /// <summary>What lies over the neckline.</summary>
    public virtual void Collar() { }

    /// <summary>The part of a wide sleeve that hangs down behind the hand.</summary>
    public virtual void Drape(Stem fore, int side) { }

    /// <param name="upper">The upper arm.</param>
    /// <param name="fore">The forearm; both are drawn for the right side.</param>
    public virtual void Sleeve(Stem upper, Stem fore, int side) { }

    /// <summary>The top of the sleeve, drawn over the shoulder.</summary>
    public virtual void Shoulder(Stem upper) { }

    public virtual void Sock(Stem leg) { }

    /// <summary>A boot; the ankle is at 0, 0.</summary>
    public virtual void Shoe() => Boot(Main, White);

    /// <summary>The top from behind.</summary>
    public virtual void Back() => Back(Main, Gold);

    protected void Back(Tone top, Tone belt)
    {
        pen.Cel(Pen.Mirrored(BodiceHalf), top, 7, 0);
        pen.Taper(top.Line.Fade(0.7f), 2.4f, 0, 352, 1, 410, 0, 466);
        Belt(belt);
    }

    protected void Boot(Tone tone, Tone trim)
    {
        pen.Cel("M-15,-52 C-5,-48 5,-48 15,-52 L16,-4 C24,8 25,24 20,34 C8,40 -8,40 -20,34 C-25,24 -24,8 -16,-4 Z", tone, 5, 0);
        pen.Cel("M-21,29 C-8,35 8,35 21,29 L21,37 C8,43 -8,43 -21,37 Z", trim, 0, 3);
        pen.Cel("M-17,-56 C-5,-51 5,-51 17,-56 L17,-45 C5,-40 -5,-40 -17,-45 Z", trim, 0, 3);
        pen.Taper(tone.Line.Fade(0.7f), 2.2f, -14, 4, 0, 9, 14, 4);
    }

    protected void LongSocks(Stem leg, Tone tone, Tone band)
    {
        pen.Outline(leg.Band(0.52f, 1, -1, 1, 0.6f), tone.Line);
        pen.Fill(leg.Band(0.52f, 1, -1, 1, 0.6f), tone.Base);
        pen.Fill(leg.Band(0.52f, 1, -1, -0.5f, 0.6f), tone.Shade);
        pen.Cel(leg.Band(0.52f, 0.56f, -1, 1, 2.2f), band, 0, 4);
    }

    /// <summary>A skirt in folds; the pattern lies on the cloth, below them.</summary>
    protected void Layer(Flare flare, Tone tone, Action? pattern = null)
    {
        var path = flare.Path();
        pen.Cel(path, tone, 0, 0);
        pen.Inside(path, () =>
        {
            pattern?.Invoke();
            for (var i = 1; i < flare.Waves; i++)
            {
                var u = 2f * i / flare.Waves - 1;
                var (hem, x, y) = (flare.At(u), flare.Waist * u, flare.WaistY);
                var (mx, my) = (x * 1.5f + (hem.X - x) * 0.32f, y + (hem.Y - y) * 0.5f);
                pen.Fill(new Stem((x, y, 0), (mx, my, 3), (hem.X + 5, hem.Y + 6, 60f / flare.Waves + 2)).Band(), tone.Shade);
                pen.Taper(tone.Line.Fade(0.75f), 2.2f, hem.X, hem.Y + 4, mx, my, x * 1.3f, y + (hem.Y - y) * 0.2f);
            }
            pen.Fill(Pen.Svg($"M-60,{flare.WaistY} H60 V{flare.WaistY + 10} C20,{flare.WaistY + 20} -20,{flare.WaistY + 20} "
                + $"-60,{flare.WaistY + 10} Z"), tone.Shade);
        });
    }

    /// <summary>A band of another colour that follows the hem.</summary>
    protected Action Border(Flare flare, float up, float width, SKColor color) => () =>
    {
        using var path = new SKPathBuilder();
        path.MoveTo(-flare.Hem - 10, flare.HemY - up - 4);
        path.QuadTo(0, flare.HemY + flare.Drop * 2 - up + 4, flare.Hem + 10, flare.HemY - up - 4);
        pen.Stroke(path.Detach(), color, width);
    };

    /// <summary>Cloth that takes on another colour towards its hem.</summary>
    protected Action Dip(Flare flare, SKColor color) => () => pen.Fill(flare.Path(),
        Pen.Down(flare.WaistY + (flare.HemY - flare.WaistY) * 0.35f, flare.HemY + flare.Drop, color.Fade(0), color));

    /// <summary>Sequins that catch the light.</summary>
    protected void Glitter(Flare flare)
    {
        var random = new Random(member.Id);
        for (var i = 0; i < 46; i++)
        {
            var (u, down) = (random.NextSingle() * 2 - 1, random.NextSingle());
            var half = flare.Waist + (flare.Hem - flare.Waist) * down;
            pen.Fill(Pen.Star(u * half, flare.WaistY + 14 + (flare.HemY - flare.WaistY) * down, 2 + 4 * random.NextSingle(), 4, 0.3f),
                Palette.White.Fade(0.85f));
        }
    }

    protected void Belt(Tone tone) => pen.Cel("M-47,464 C-20,474 20,474 47,464 L49,480 C20,490 -20,490 -49,480 Z", tone, 0, 4);

    protected void Button(float x, float y, float radius)
    {
        pen.Cel(Pen.Oval(x, y, radius, radius), Gold, 1.5f, 1.5f);
        pen.Fill(Pen.Oval(x - radius * 0.3f, y - radius * 0.35f, radius * 0.3f, radius * 0.3f), Palette.White.Fade(0.8f));
    }

    protected void Bow(float x, float y, float size, Tone tone) => Ornament.Bow(pen, x, y, size, tone);

    /// <summary>A cut stone in a golden setting.</summary>
    protected void Gem(float x, float y, float radius, Tone tone)
    {
        pen.Cel(Pen.Oval(x, y, radius + 2.4f, radius + 2.4f), Gold, 1, 2);
        pen.Fill(Pen.Oval(x, y, radius, radius), Pen.Down(y - radius, y + radius, tone.Base.Mix(Palette.White, 0.25f),
            tone.Base.Times(new(0xFFB89AC8))));
        pen.Fill(Pen.Oval(x - radius * 0.3f, y - radius * 0.4f, radius * 0.36f, radius * 0.28f), Palette.White.Fade(0.95f));
        pen.Fill(Pen.Oval(x + radius * 0.35f, y + radius * 0.42f, radius * 0.2f, radius * 0.16f), Palette.White.Fade(0.6f));
    }
}
