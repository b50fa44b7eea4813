/*
 * Paints the player's current frame over the node's whole rectangle, so the frame's proportions
 * give way to the node's; while there is no frame, nothing is drawn.
 */
using Larn.Platform.Drawing;
using Larn.Platform.Movies;
using SkiaSharp;

namespace Larn.Platform.Views;

/// <summary>Shows what a player plays, stretched over its rectangle.</summary>
public sealed class MovieView : Node
{
    private readonly MoviePlayer player;

    public MovieView(MoviePlayer player)
    {
        this.player = player;
        Touchable = false;
    }

    protected override void Draw(Painter painter)
    {
        if (player.CurrentFrame is not { } frame) return;
        painter.Image(frame, SKRect.Create(frame.Width, frame.Height), SKRect.Create(Size.X, Size.Y), SKColors.White);
    }
}
