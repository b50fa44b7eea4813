/*
 * Opens the SDL window and runs the program's main loop. The constructor sets SDL's hints, starts
 * it and picks the OpenGL screen or, failing that, the plain one. Run ties the stage to the
 * desktop and then alternates Pump, which hands events to the stage in the stage's coordinates,
 * with Advance, which steps the stage as often as real time asks and draws once. An event watch
 * can call Advance too while the system holds up the loop, and isAdvancing keeps the two from
 * nesting.
 */
using System.Diagnostics;
using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Larn.Platform.Drawing;
using SDL;
using static SDL.SDL3;

namespace Larn.Platform.Hosting;

/// <summary>The native window: steps the stage sixty times a second, whatever the display, and brings it the player's input.</summary>
public sealed unsafe class Window : IDisposable
{
    /// <summary>
    /// FingerOf gives 1 to 900, so the mouse never shares a number with a finger.
    /// </summary>
    private const int MouseFinger = 0;
    private const int MostStepsAtOnce = 3;
    private const int AnyProgram = -1;

    private readonly string title;
    private readonly SDL_Window* window;
    private readonly IScreen screen;
    private readonly InputMethod inputMethod;
    private readonly Painter painter = new();
    private readonly Stopwatch watch = new();
    private readonly RunStats stats = new();
    private Stage? running;
    /// <summary>
    /// When the next step is due, in seconds of the watch. It begins at 0, so the first step comes
    /// at once.
    /// </summary>
    private double next;
    private bool isAdvancing;
    /// <summary>
    /// Volatile because Close may come from another thread while the loop in Run reads it.
    /// </summary>
    private volatile bool isOpen = true;

    public Window(string title, string version, string icon)
    {
        this.title = title;
        SDL_SetAppMetadata(title, version, title);
        // Otherwise SDL could report a finger as a mouse as well, or a pen as a finger, and the
        // stage would get one press twice. Hints must be set before SDL_Init to count from the
        // start.
        SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");
        SDL_SetHint(SDL_HINT_MOUSE_TOUCH_EVENTS, "0");
        SDL_SetHint(SDL_HINT_PEN_TOUCH_EVENTS, "0");
        InputMethod.Announce();
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO)) throw new InvalidOperationException($"No window can be opened here: {SDL_GetError()}");
        // This counts only for windows created afterwards, so it stands before SDL_CreateWindow.
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_STENCIL_SIZE, 8);
        const SDL_WindowFlags Flags = SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY;
        var size = FirstSize();
        window = SDL_CreateWindow(title, (int)size.X, (int)size.Y, Flags | SDL_WindowFlags.SDL_WINDOW_OPENGL);
        // OpenPlain replaces the window as well as the screen, so the field is passed by
        // reference, and whatever keeps the pointer has to be made below this line.
        screen = window != null && GlScreen.Open(window) is { } gl ? gl : OpenPlain(title, size, Flags, ref window);
        // On a small display the first size may itself be below 640 × 360, and the minimum must
        // not exceed it.
        SDL_SetWindowMinimumSize(window, Math.Min(640, (int)size.X), Math.Min(360, (int)size.Y));
        inputMethod = new(window);
        // There it has the program's own, which is sharp in every size.
        if (!OperatingSystem.IsWindows()) ShowIcon(icon);
    }

    /// <summary>As large as the display's scale asks for, but within what taskbars and the window's own title leave.</summary>
    private static Vector2 FirstSize()
    {
        const int TitleBar = 32;
        SDL_Rect whole, usable;
        var display = SDL_GetPrimaryDisplay();
        // When the display won't tell its bounds, the window gets the stage's own size, unscaled.
        if (!SDL_GetDisplayBounds(display, &whole) || !SDL_GetDisplayUsableBounds(display, &usable)) return new(Stage.Width, Stage.Height);
        var scale = MathF.Max(1, SDL_GetDisplayContentScale(display));
        // The title bar is taken off only where the system keeps some height for itself: of 1080
        // with 1040 usable, 1008 are left at scale 1.
        var height = usable.h < whole.h ? usable.h - TitleBar * scale : usable.h;
        // One factor for both sides keeps the stage's proportions; the smallest of the three wins.
        return new Vector2(Stage.Width, Stage.Height) * MathF.Min(scale, MathF.Min(usable.w / Stage.Width, height / Stage.Height));
    }

    private void ShowIcon(string file)
    {
        var picture = SDL_LoadPNG(file);
        SDL_SetWindowIcon(window, picture);
        SDL_DestroySurface(picture);
    }

    /// <summary>For a program without a terminal that can't even open its window.</summary>
    public static void Tell(string title, string message) =>
        SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, title, message, null);

    /// <summary>Lets another program come to the front. Some systems leave that to the one which the player has started last.</summary>
    public static void GiveWay()
    {
        if (OperatingSystem.IsWindows()) _ = AllowSetForegroundWindow(AnyProgram);
    }

    [DllImport("user32.dll")]
    private static extern int AllowSetForegroundWindow(int process);

    /// <summary>
    /// The new window is made without the OpenGL flag, for a screen that the processor fills.
    /// </summary>
    private static PlainScreen OpenPlain(string title, Vector2 size, SDL_WindowFlags flags, ref SDL_Window* window)
    {
        // Closes the first window and forgets it: input methods would stay with it.
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
        SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
        window = SDL_CreateWindow(title, (int)size.X, (int)size.Y, flags);
        if (window == null) throw new InvalidOperationException($"No window can be opened here: {SDL_GetError()}");
        return new PlainScreen(window);
    }

    /// <summary>Until the player closes the window, or the time is up.</summary>
    public RunStats Run(Stage stage, double seconds = double.PositiveInfinity)
    {
        stage.Browser.Opener = static address => SDL_OpenURL(address);
        stage.Attention.Raiser = Raise;
        stage.Attention.Caller = Call;
        stage.TextInput.ReadClipboard = static () => SDL_GetClipboardText() ?? "";
        stage.TextInput.WriteClipboard = static text => SDL_SetClipboardText(text);
        // OnEvent finds the stage through this field, so it is set before the watch is added.
        running = stage;
        // SDL can carry only a plain pointer to OnEvent; the handle serves as one and keeps this
        // object alive meanwhile.
        var self = GCHandle.Alloc(this);
        SDL_AddEventWatch(&OnEvent, GCHandle.ToIntPtr(self));
        watch.Restart();
        while (isOpen && watch.Elapsed.TotalSeconds < seconds)
        {
            Pump(stage);
            // Sleeps only when no frame was due, so that the loop doesn't keep a processor core
            // busy between frames.
            if (!Advance(stage)) Thread.Sleep(1);
        }
        // The watch goes before the handle is freed, or a late event would reach OnEvent with a
        // dead handle.
        SDL_RemoveEventWatch(&OnEvent, GCHandle.ToIntPtr(self));
        self.Free();
        return stats;
    }

    /// <summary>
    /// While the player drags or sizes the window, some systems keep the program inside its own question for events and only ask for
    /// a new picture now and then. The stage goes on there, as the song does.
    /// </summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static SDLBool OnEvent(IntPtr self, SDL_Event* happened)
    {
        if (happened->Type == SDL_EventType.SDL_EVENT_WINDOW_EXPOSED && GCHandle.FromIntPtr(self).Target is Window { running: { } stage } window)
            window.Advance(stage);
        return true;
    }

    /// <summary>
    /// The frames that are due, and a picture of the last. False when it is too early for one, or when the system asks for a picture
    /// while one is being made.
    /// </summary>
    private bool Advance(Stage stage)
    {
        var now = watch.Elapsed.TotalSeconds;
        // A frame may come 2 ms early. A display's refresh doesn't fall exactly on the schedule,
        // and a frame just short of its time would otherwise be put off.
        if (isAdvancing || now < next - 0.002) return false;
        isAdvancing = true;
        var (begun, allocated) = (Stopwatch.GetTimestamp(), GC.GetAllocatedBytesForCurrentThread());
        // More than three frames behind, which is 50 ms at sixty a second, the missed time is
        // dropped; the stage goes on from now instead of racing through it.
        if (now - next > MostStepsAtOnce * Stage.FrameSeconds) next = now;
        // With next at 1.000 and now at 1.020, the first step moves next to 1.017, still within
        // 1.022, and the second to 1.033, which ends the loop: two steps, one picture. As next
        // grows by whole frames, small delays don't add up.
        while (next <= now + 0.002)
        {
            next += Stage.FrameSeconds;
            stage.Step();
            // Every step is followed by either a drawing or SkipDraw; the last one gets its own in
            // Draw.
            if (next <= now + 0.002) stage.SkipDraw();
        }
        var updated = Stopwatch.GetTimestamp();
        Draw(stage);
        stats.Add(begun, updated, Stopwatch.GetTimestamp(), GC.GetAllocatedBytesForCurrentThread() - allocated);
        isAdvancing = false;
        return true;
    }

    /// <summary>From any thread.</summary>
    public void Close() => isOpen = false;

    private void Draw(Stage stage)
    {
        int width, height;
        // Pixels, not window coordinates: on a dense display there are more of them, and the
        // picture would be blurred otherwise.
        SDL_GetWindowSizeInPixels(window, &width, &height);
        // A paused stage isn't drawn, and no surface can be made without pixels, as when the
        // window is minimised.
        if (stage.IsPaused || width <= 0 || height <= 0)
        {
            stage.SkipDraw();
            return;
        }
        var surface = screen.Begin(width, height);
        painter.Begin(surface.Canvas, width, height);
        stage.Draw(painter);
        painter.End();
        screen.Present();
    }

    private void Pump(Stage stage)
    {
        // Served before the events are read, so that the system knows the current field and caret
        // first. Without a target the area isn't used.
        var target = stage.TextInput.Target;
        inputMethod.Serve(target, target == null ? default : AreaOf(target.Caret));
        SDL_Event happened;
        while (SDL_PollEvent(&happened)) Handle(stage, happened);
    }

    private void Raise()
    {
        if ((SDL_GetWindowFlags(window) & SDL_WindowFlags.SDL_WINDOW_MINIMIZED) != 0)
        {
            SDL_RestoreWindow(window);
            // Only what is on the screen again can come to the front.
            SDL_SyncWindow(window);
        }
        SDL_RaiseWindow(window);
    }

    /// <summary>Every desktop shows this in its list of windows.</summary>
    private void Call(string text)
    {
        // The text stays in the title until the window gains the focus, when Handle puts the plain
        // title back.
        SDL_SetWindowTitle(window, $"{title} - {text}");
        SDL_FlashWindow(window, SDL_FlashOperation.SDL_FLASH_UNTIL_FOCUSED);
    }

    private void Handle(Stage stage, in SDL_Event e)
    {
        // The event's own moment on the stage's clock: the present less the event's age, which SDL
        // counts in nanoseconds. An event 5 ms old, handled at second 10, gets 9.995.
        var time = stage.Time.Exact - (SDL_GetTicksNS() - e.common.timestamp) * 1e-9;
        switch (e.Type)
        {
            case SDL_EventType.SDL_EVENT_QUIT:
                isOpen = false;
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED:
                stage.Touches.ReleaseAll(time);
                stage.SetPaused(true);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_RESTORED or SDL_EventType.SDL_EVENT_WINDOW_MAXIMIZED:
                stage.SetPaused(false);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                // A button or finger let go while another window has the focus may not be reported
                // here, so whatever is held is released now.
                stage.Touches.ReleaseAll(time);
                stage.Attention.Set(isAway: true);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED:
                SDL_SetWindowTitle(window, title);
                stage.Attention.Set(isAway: false);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN when e.button.Button == SDLButton.SDL_BUTTON_LEFT:
                stage.Touches.Press(MouseFinger, Place(e.button.x, e.button.y), time);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP when e.button.Button == SDLButton.SDL_BUTTON_LEFT:
                stage.Touches.Release(MouseFinger, Place(e.button.x, e.button.y), time);
                break;
            // The back button on the side of a mouse acts when it is let go.
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP when e.button.Button == SDLButton.SDL_BUTTON_X1:
                stage.GoBack();
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                stage.Touches.Move(MouseFinger, Place(e.motion.x, e.motion.y), time);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                stage.Touches.Wheel(Place(e.wheel.mouse_x, e.wheel.mouse_y), e.wheel.y, time);
                break;
            case SDL_EventType.SDL_EVENT_FINGER_DOWN:
                stage.Touches.Press(FingerOf(e.tfinger), PlaceOf(e.tfinger), time);
                break;
            case SDL_EventType.SDL_EVENT_FINGER_MOTION:
                stage.Touches.Move(FingerOf(e.tfinger), PlaceOf(e.tfinger), time);
                break;
            case SDL_EventType.SDL_EVENT_FINGER_UP or SDL_EventType.SDL_EVENT_FINGER_CANCELED:
                stage.Touches.Release(FingerOf(e.tfinger), PlaceOf(e.tfinger), time);
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN or SDL_EventType.SDL_EVENT_KEY_UP:
                stage.Keys.Push(KeyName(e.key.key), e.key.down, time);
                break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                stage.TextInput.Insert(e.text.GetText() ?? "");
                break;
            case SDL_EventType.SDL_EVENT_TEXT_EDITING:
                stage.TextInput.Compose(e.edit.GetText() ?? "");
                break;
        }
    }

    /// <summary>
    /// Left and right modifiers become one name, so the stage needn't tell the sides apart. Names
    /// from an InputScript don't pass through here, so a script writes Shift, not Left Shift.
    /// </summary>
    private static string KeyName(SDL_Keycode key) => SDL_GetKeyName(key) switch
    {
        "Left Shift" or "Right Shift" => "Shift",
        "Left Ctrl" or "Right Ctrl" => "Ctrl",
        // What the command key does there, Ctrl does everywhere else.
        "Left GUI" or "Right GUI" when OperatingSystem.IsMacOS() => "Ctrl",
        null => "",
        var name => name,
    };

    /// <summary>
    /// The remainder brings a 64-bit number into the range 1 to 900: 2705 gives 1 + 5 = 6.
    /// </summary>
    private static int FingerOf(SDL_TouchFingerEvent finger) => 1 + (int)((ulong)finger.fingerID % 900);

    /// <summary>
    /// SDL gives a finger's place as a fraction of the window, from 0 to 1, but the mouse's in
    /// window coordinates. Multiplying by the size lets both go through Place.
    /// </summary>
    private Vector2 PlaceOf(SDL_TouchFingerEvent finger)
    {
        int width, height;
        SDL_GetWindowSize(window, &width, &height);
        return Place(finger.x * width, finger.y * height);
    }

    /// <summary>
    /// From window to stage, where y grows upwards from the centre. With the middle at (640, 360)
    /// and a scale of 2, (740, 160) becomes (50, 100).
    /// </summary>
    private Vector2 Place(float x, float y)
    {
        var (scale, middle) = Fit();
        return new((x - middle.X) / scale, (middle.Y - y) / scale);
    }

    /// <summary>
    /// The way back from Place, for the input method: the corner is mirrored and moved, while the
    /// size is only scaled.
    /// </summary>
    private (Vector2 Corner, Vector2 Size) AreaOf((Vector2 Corner, Vector2 Size) part)
    {
        var (scale, middle) = Fit();
        return (middle + new Vector2(part.Corner.X, -part.Corner.Y) * scale, part.Size * scale);
    }

    /// <summary>Window coordinates a unit, and where the stage's centre lies.</summary>
    private (float Scale, Vector2 Middle) Fit()
    {
        int width, height;
        SDL_GetWindowSize(window, &width, &height);
        // The smaller ratio keeps the whole stage visible and leaves margins on the other two
        // sides. The floor of 0.01 keeps Place from dividing by zero when the window has no size.
        return (MathF.Max(0.01f, MathF.Min(width / Stage.Width, height / Stage.Height)), new(width / 2f, height / 2f));
    }

    public void Dispose()
    {
        painter.Dispose();
        // The screen draws into the window, so it goes first; SDL_Quit comes last, as the calls
        // before it still need SDL.
        screen.Dispose();
        SDL_DestroyWindow(window);
        SDL_Quit();
    }
}
