using System.Numerics;
using Larn.Platform.Input;
using SDL;
using static SDL.SDL3;

namespace Larn.Platform.Hosting;

/// <summary>The system's help with writing. It is on only while the player writes, as it would take the keys of a live.</summary>
internal sealed unsafe class InputMethod(SDL_Window* window)
{
    private ITextTarget? served;
    private (Vector2 Corner, Vector2 Size) near;

    /// <summary>Before SDL begins: some systems ask then whether the game itself shows what is being composed.</summary>
    public static void Announce() => SDL_SetHint(SDL_HINT_IME_IMPLEMENTED_UI, "composition"u8);

    /// <param name="caret">In the window. The system puts its list of words beside it.</param>
    public void Serve(ITextTarget? target, (Vector2 Corner, Vector2 Size) caret)
    {
        // What is half written doesn't follow the player into the next field.
        if (target != served && served != null) SDL_StopTextInput(window);
        if (target != null && caret != near) Point(caret);
        if (target != served && target != null) SDL_StartTextInput(window);
        served = target;
    }

    private void Point((Vector2 Corner, Vector2 Size) caret)
    {
        near = caret;
        var area = new SDL_Rect { x = (int)caret.Corner.X, y = (int)caret.Corner.Y, w = (int)caret.Size.X, h = (int)caret.Size.Y };
        SDL_SetTextInputArea(window, &area, 0);
    }
}
