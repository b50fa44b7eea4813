/*
 * Plays a burst of sparkles at each press of the first finger. One particle node is built in the
 * constructor and moved to every new press, which it learns of from the stage's touches rather
 * than by being touched. Sparkles builds the same look for other effects, each adapting the style.
 */
using Larn.Game.Ui.Brushes;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Input;
using Larn.Platform.Views;
using SkiaSharp;

namespace Larn.Game.Ui;

/// <summary>Sparkles where a finger comes down.</summary>
public sealed class TouchEffect : Node
{
    private readonly Particles sparkle;

    public TouchEffect()
    {
        Touchable = false;
        Add(sparkle = Sparkles(static style => style with
        {
            Burst = 10,
            Most = 40,
            Radius = 14,
            Life = (0.3f, 0.55f),
            Speed = (90, 240),
            Drag = 0.75f,
            Size = (14, 30),
            Spin = (-90, 90),
            // Light added to a cream panel would only be white.
            Colors = [Skin.White, Skin.Gold, Skin.RoseLight, Skin.Peach],
            Glows = false,
        }));
        // The stage's event would keep calling a destroyed node, so OnDestroyed takes this handler
        // off again.
        Stage.Touches.AnyPress += Play;
    }

    /// <summary>Off while a live is played.</summary>
    public bool IsEnable { get; set; } = true;

    private void Play(Touch touch)
    {
        // Further fingers, numbered from 1, start nothing.
        if (!IsEnable || touch.Finger != 0) return;
        sparkle.Position = touch.Position;
        sparkle.Play();
    }

    protected override void OnDestroyed() => Stage.Touches.AnyPress -= Play;

    /// <summary>An effect of the same sparkles, moving in its own way.</summary>
    public static Particles Sparkles(Func<ParticleStyle, ParticleStyle> adapt)
    {
        var image = Draw();
        var effect = new Particles(adapt(new(new Picture(image))));
        // The particles draw this image, so it is handed to them to be released with them and not
        // before.
        effect.Own(image);
        return effect;
    }

    private static SKImage Draw()
    {
        const int Size = 26;
        using var surface = SKSurface.Create(new SKImageInfo(Size, Size));
        var light = Brush.Around(new(Size / 2, Size / 2), Size / 2, [Skin.White.Fade(0.35f), Skin.White.Fade(0)]);
        surface.Canvas.Disc(Size / 2, Size / 2, Size / 2, light);
        surface.Canvas.Sparkle(Size / 2, Size / 2, Size / 2, Brush.Fill(Skin.White));
        return surface.Snapshot();
    }
}
