using Larn.Game.Ui.Brushes;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using SkiaSharp;

namespace Larn.Game.Ui.Kit;

/// <summary>The cream panel that carries everything to read; fingers don't reach what lies behind it.</summary>
public class Panel : Painted
{
    public Panel(float radius = Skin.PanelRadius) : base(new PanelShape(radius, 0.30f))
    {
        Solid = true;
    }
}

/// <summary>A sunk area in a panel.</summary>
public sealed class Well : Painted
{
    public Well(float radius = Skin.TileRadius) : base(new Plain(Skin.Well, radius)) { }
}

/// <summary>Dark glass, for what stands over a scene.</summary>
public sealed class Glass : Painted
{
    public Glass(float radius = Skin.TileRadius, float alpha = 0.72f) : base(new GlassShape(radius, alpha)) { }
}

/// <summary>One colour with round corners.</summary>
public sealed record Plain(SKColor Color, float Radius = 0) : Painting
{
    public override float Bleed => 1;

    public override void Paint(SKCanvas canvas, SKRect area) => canvas.Round(area, Radius, Brush.Fill(Color));
}

internal sealed record PanelShape(float Radius, float Shadow) : Painting
{
    public override void Paint(SKCanvas canvas, SKRect area)
    {
        canvas.Shadow(area, Radius, alpha: Shadow);
        canvas.Round(area, Radius, Brush.Down(area, Skin.PanelFace));
        canvas.Round(area.Inset(1), Radius - 1, Brush.Stroke(Skin.White, 2));
    }
}

internal sealed record GlassShape(float Radius, float Alpha) : Painting
{
    public override float Bleed => 1;

    public override void Paint(SKCanvas canvas, SKRect area)
    {
        canvas.Round(area, Radius, Brush.Fill(Skin.Night.Fade(Alpha)));
        canvas.Round(area.Inset(0.75f), Radius - 0.75f, Brush.Stroke(Skin.White.Fade(0.18f), 1.5f));
    }
}
