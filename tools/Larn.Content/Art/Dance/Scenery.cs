namespace Larn.Content.Art.Dance;

/// <summary>Where a shot is filmed: what lies behind the dancers and what passes in front of them.</summary>
public abstract class Scenery : IDisposable
{
    public abstract void DrawBehind(Pen pen, Camera camera, Lighting lighting, float beat);

    /// <summary>The light and the shadow at the feet of a dancer.</summary>
    public abstract void DrawPool(Pen pen, Lighting lighting);

    public abstract void DrawBefore(Pen pen, Camera camera, Lighting lighting, float beat, float seconds);

    public abstract void Dispose();
}
