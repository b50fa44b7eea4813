using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Larn.Platform.Hosting;

/// <summary>For machines without OpenGL: the processor draws, and SDL brings the picture into the window's own format.</summary>
internal sealed unsafe class PlainScreen : IScreen
{
    private readonly SDL_Window* window;
    private SDL_Surface* picture;
    private SKSurface? surface;

    public PlainScreen(SDL_Window* window)
    {
        this.window = window;
        // There SDL would show it through the emulated OpenGL, which takes longer than drawing it. Other systems know no other way.
        if (SDL_GetCurrentVideoDriver() == "x11") SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0"u8);
    }

    public SKSurface Begin(int width, int height)
    {
        if (surface != null && picture->w == width && picture->h == height) return surface;
        Dispose();
        picture = SDL_CreateSurface(width, height, SDL_PixelFormat.SDL_PIXELFORMAT_XRGB8888);
        if (picture == null) throw Failure();
        return surface = SKSurface.Create(new SKImageInfo(width, height, SKColorType.Bgra8888, SKAlphaType.Opaque), picture->pixels, picture->pitch);
    }

    public void Present()
    {
        // Asked for anew each time, as it changes with the window's size.
        var shown = SDL_GetWindowSurface(window);
        if (shown == null) throw Failure();
        SDL_BlitSurface(picture, null, shown, null);
        SDL_UpdateWindowSurface(window);
    }

    private static InvalidOperationException Failure() => new($"The window can't be drawn to: {SDL_GetError()}");

    public void Dispose()
    {
        surface?.Dispose();
        SDL_DestroySurface(picture);
    }
}
