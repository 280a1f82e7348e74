using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using Silk.NET.OpenGL;
using Tidemark.Desktop.Rendering;
using static SDL.SDL3;

namespace Tidemark.Desktop.Windows;

/// <summary>The window on the player's desktop, with OpenGL 3.3 to draw into it.</summary>
internal sealed unsafe partial class GameWindow : IWindow, IDisposable
{
    private const int LeastWidth = 240, LeastHeight = 160;
    private const float LeastRefreshRate = 30;
    private const float UsualRefreshRate = 60;

    private SDL_Window* _window;
    private readonly SDL_GLContextState* _context;
    private readonly GCHandle _self;
    private int _refreshes;
    private ulong _shownAt;
    /// <param name="size">Pixels; where none is asked for, as large as the desktop makes sensible.</param>
    /// <param name="isHidden">For pictures and tools: nobody ever sees it.</param>
    /// <exception cref="StartException">There is no display, or its driver is too old.</exception>
    public GameWindow((int Width, int Height)? size, bool isHidden)
    {
        Display.Open(isHidden);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, (int)SDL_GLProfile.SDL_GL_CONTEXT_PROFILE_CORE);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DEPTH_SIZE, 0);
        var (width, height) = size ?? SensibleSize();
        _window = Create(width, height);
        _context = _window is null ? null : SDL_GL_CreateContext(_window);
        if (_context is null)
        {
            var reason = SDL_GetError();
            SDL_Quit();
            throw new StartException($"Tidemark draws with OpenGL 3.3, which the graphics driver of this machine does not offer ({reason}); a newer driver will help, on Linux also Mesa, which needs no graphics card.");
        }
        XWindow.SurviveErrors();
        SDL_SetWindowMinimumSize(_window, LeastWidth, LeastHeight);
        Gl = GL.GetApi(name => (nint)SDL_GL_GetProcAddress(name));
        if (!isHidden)
            WaitForScreen(1);
        MeasureSize();
        _self = GCHandle.Alloc(this);
        SDL_AddEventWatch(&OnEvent, GCHandle.ToIntPtr(_self));
    }

    public event Action? Resized;

    /// <summary>Draws the next picture while the player holds an edge of the window. Some systems let the program do nothing else then.</summary>
    public Action? Redraw { get; set; }

    public GL Gl { get; }
    public DrawTarget Target => new(0, (int)Size.X, (int)Size.Y);
    public Vector2 Size { get; private set; }
    public Rect SafeArea { get; private set; }

    /// <summary>Whether the player or the game has asked for the end.</summary>
    public bool HasEnded { get; private set; }

    /// <summary>Whether <see cref="Show"/> waits for the screen.</summary>
    public bool HasVerticalSync { get; private set; }

    /// <summary>Seconds from one picture of the screen to the next.</summary>
    public double RefreshTime
    {
        get
        {
            if (field > 0)
                return field;
            var mode = SDL_GetCurrentDisplayMode(SDL_GetDisplayForWindow(_window));
            return field = 1 / (mode is not null && mode->refresh_rate >= LeastRefreshRate ? mode->refresh_rate : UsualRefreshRate);
        }
        private set;
    }

    public string Clipboard
    {
        get => SDL_GetClipboardText() ?? "";
        set => SDL_SetClipboardText(value);
    }

    /// <summary>Lets each picture wait for so many refreshes of the screen.</summary>
    public void WaitForScreen(int refreshes)
    {
        if (_refreshes == refreshes)
            return;
        _refreshes = refreshes;
        HasVerticalSync = SDL_GL_SetSwapInterval(refreshes) && refreshes > 0;
    }

    public void OpenLink(string address)
    {
        // Only pages: a link must never start a program or open a file of this machine.
        if (!Uri.TryCreate(address, UriKind.Absolute, out var link) || (link.Scheme != Uri.UriSchemeHttps && link.Scheme != Uri.UriSchemeHttp && link.Scheme != Uri.UriSchemeMailto))
            Log.Warning($"'{address}' is no address of a page.");
        else if (!SDL_OpenURL(link.AbsoluteUri))
            Log.Warning($"'{address}' could not be opened: {SDL_GetError()}");
    }

    public void Quit() => HasEnded = true;

    /// <summary>Shows what has been drawn; the first time, the window itself.</summary>
    public void Show()
    {
        SDL_GL_SwapWindow(_window);
        WaitForScreen();
        if (_isShown)
            return;
        _isShown = true;
        SDL_ShowWindow(_window);
        // Looking for gamepads takes a while, so the first picture comes before.
        SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_GAMEPAD);
    }

    /// <summary>Gives the window its sign in task bars and lists.</summary>
    /// <param name="pixels">A square, rows from the bottom up.</param>
    public void SetIcon(ReadOnlySpan<Color32> pixels)
    {
        var side = (int)Math.Sqrt(pixels.Length);
        var upright = new Color32[pixels.Length];
        for (var row = 0; row < side; row++)
            pixels.Slice(row * side, side).CopyTo(upright.AsSpan((side - 1 - row) * side));
        fixed (Color32* first = upright)
        {
            var surface = SDL_CreateSurfaceFrom(side, side, SDL_PIXELFORMAT_RGBA32, (nint)first, side * sizeof(Color32));
            SDL_SetWindowIcon(_window, surface);
            SDL_DestroySurface(surface);
        }
    }

    public void Dispose()
    {
        SDL_RemoveEventWatch(&OnEvent, GCHandle.ToIntPtr(_self));
        _self.Free();
        Gl.Dispose();
        SDL_GL_DestroyContext(_context);
        SDL_DestroyWindow(_window);
        SDL_Quit();
    }

    private static SDL_Window* Create(int width, int height) =>
        SDL_CreateWindow("Tidemark", width, height, SDL_WindowFlags.SDL_WINDOW_OPENGL | SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY | SDL_WindowFlags.SDL_WINDOW_HIDDEN);

    /// <summary>Opens the window anew after another program took it away. All that was drawn with lives in the context, which stays.</summary>
    private void Reopen()
    {
        Log.Warning("The window was lost and is opened again.");
        int width, height;
        SDL_GetWindowSize(_window, &width, &height);
        SDL_DestroyWindow(_window);
        _window = Create(width, height);
        if (_window is null || !SDL_GL_MakeCurrent(_window, _context))
            throw new StartException($"The window was lost and cannot be opened again: {SDL_GetError()}");
        SDL_ShowWindow(_window);
        MeasureSize();
    }

    // Where the driver does not wait by itself, pictures that nobody can see would take a whole core.
    private void WaitForScreen()
    {
        var refresh = (ulong)(RefreshTime * 1e9);
        var now = SDL_GetTicksNS();
        var due = _shownAt + refresh;
        if (now + (HasVerticalSync ? refresh / 2 : 0) < due)
            SDL_DelayNS(due - now);
        _shownAt = Math.Max(due, now - Math.Min(now, refresh));
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static SDLBool OnEvent(nint self, SDL_Event* happened)
    {
        if (happened->Type == SDL_EventType.SDL_EVENT_WINDOW_EXPOSED && happened->window.data1 != 0 && GCHandle.FromIntPtr(self).Target is GameWindow { Redraw: { } redraw } window)
        {
            window.MeasureSize();
            redraw();
        }
        return true;
    }

    private static (int Width, int Height) SensibleSize()
    {
        SDL_Rect desktop;
        if (!SDL_GetDisplayUsableBounds(SDL_GetPrimaryDisplay(), &desktop))
            return (1280, 720);
        var height = Math.Min(desktop.h, desktop.w * 9 / 16) * 4 / 5;
        return (height * 16 / 9, height);
    }

    private void MeasureSize()
    {
        int width, height;
        SDL_GetWindowSizeInPixels(_window, &width, &height);
        SDL_Rect safe;
        var density = SDL_GetWindowPixelDensity(_window);
        SafeArea = SDL_GetWindowSafeArea(_window, &safe) && safe is { w: > 0, h: > 0 }
            ? new Rect(new Vector2(safe.x * density, height - (safe.y + safe.h) * density), new Vector2(safe.w, safe.h) * density)
            : new Rect(Vector2.Zero, new Vector2(width, height));
        // An empty window would make cameras divide by zero.
        var size = new Vector2(Math.Max(width, 1), Math.Max(height, 1));
        if (size == Size)
            return;
        Size = size;
        Resized?.Invoke();
    }
}
