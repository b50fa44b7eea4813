using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Larn.Platform.Hosting;

/// <summary>For machines without OpenGL: the processor draws.</summary>
internal sealed unsafe class PlainScreen(SDL_Window* window) : IScreen
{
    private SKSurface? surface;
    private nint pixels;

    public SKSurface Begin(int width, int height)
    {
        var shown = SDL_GetWindowSurface(window);
        if (shown == null) throw new InvalidOperationException($"The window can't be drawn to: {SDL_GetError()}");
        if (surface != null && shown->pixels == pixels) return surface;
        surface?.Dispose();
        pixels = shown->pixels;
        return surface = SKSurface.Create(new SKImageInfo(shown->w, shown->h, SKColorType.Bgra8888, SKAlphaType.Opaque), pixels, shown->pitch);
    }

    public void Present()
    {
        surface?.Flush();
        SDL_UpdateWindowSurface(window);
    }

    public void Dispose() => surface?.Dispose();
}
