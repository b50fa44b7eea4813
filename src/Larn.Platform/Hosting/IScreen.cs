using SkiaSharp;

namespace Larn.Platform.Hosting;

/// <summary>Where a window's frames are drawn.</summary>
internal interface IScreen : IDisposable
{
    SKSurface Begin(int width, int height);
    void Present();
}
