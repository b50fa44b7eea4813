/*
 * Draws a window's frames with Skia on the graphics card, through an OpenGL context made by SDL.
 * Open gives either a finished screen or null, with the context already destroyed, so that the
 * caller can go another way. Begin hands out one surface until the size changes, and Present sends
 * off what was drawn and swaps the buffers. The window stays the caller's to destroy.
 */
using System.Runtime.InteropServices;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Larn.Platform.Hosting;

internal sealed unsafe class GlScreen : IScreen
{
    private const uint Rgba8 = 0x8058, Renderer = 0x1F01;
    /// <summary>
    /// At 1920 × 1080 the product is about 133 million bytes, so the least, 256 MiB, holds; at 3840
    /// × 2160 it is about 531 million and wins.
    /// </summary>
    private const long LeastCache = 256 << 20, CacheBytesPerPixel = 64;

    /// <summary>OpenGL without a graphics card: there Skia draws faster by itself.</summary>
    private static readonly string[] Emulators = ["llvmpipe", "softpipe", "SwiftShader", "GDI Generic"];

    private readonly SDL_Window* window;
    private readonly SDL_GLContextState* gl;
    private readonly GRContext context;
    private GRBackendRenderTarget? target;
    private SKSurface? surface;

    private GlScreen(SDL_Window* window, SDL_GLContextState* gl, GRContext context)
    {
        this.window = window;
        this.gl = gl;
        this.context = context;
    }

    public static GlScreen? Open(SDL_Window* window)
    {
        var gl = SDL_GL_CreateContext(window);
        if (gl == null) return null;
        SDL_GL_SetSwapInterval(1);
        // Skia finds the functions itself: a callback to SDL's own look-up crashes on some X servers.
        using var functions = IsEmulated() ? null : GRGlInterface.Create();
        if (functions != null && GRContext.CreateGl(functions) is { } context) return new GlScreen(window, gl, context);
        SDL_GL_DestroyContext(gl);
        return null;
    }

    private static bool IsEmulated()
    {
        var getString = (delegate* unmanaged[Cdecl]<uint, byte*>)SDL_GL_GetProcAddress("glGetString"u8);
        var renderer = getString == null ? null : Marshal.PtrToStringUTF8((nint)getString(Renderer));
        // A driver that tells no name counts as emulated too. The names are looked for anywhere in
        // the text, as drivers add versions and hardware to them.
        return renderer == null || Array.Exists(Emulators, renderer.Contains);
    }

    public SKSurface Begin(int width, int height)
    {
        if (surface != null && target!.Width == width && target.Height == height) return surface;
        Forget();
        // Pictures are drawn in the window's size. A scene that doesn't fit would be sent to the graphics card anew in every frame.
        context.SetResourceCacheLimit(Math.Max(LeastCache, CacheBytesPerPixel * width * height));
        // Framebuffer 0 is the window's own. The 8 stencil bits are those that Window asks for
        // before it creates the window.
        target = new GRBackendRenderTarget(width, height, 0, 8, new GRGlFramebufferInfo(0, Rgba8));
        return surface = SKSurface.Create(context, target, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888)
            ?? throw new InvalidOperationException("The graphics driver gave no surface.");
    }

    public void Present()
    {
        context.Flush();
        SDL_GL_SwapWindow(window);
    }

    private void Forget()
    {
        surface?.Dispose();
        target?.Dispose();
    }

    public void Dispose()
    {
        Forget();
        // Skia still calls OpenGL while it cleans up, so the GL context goes last.
        context.Dispose();
        SDL_GL_DestroyContext(gl);
    }
}
