using System.Numerics;
using System.Runtime.InteropServices;
using SDL;
using Silk.NET.OpenGL;
using Tidemark.Desktop.Rendering;
using static SDL.SDL3;

namespace Tidemark.Desktop.Windows;

/// <summary>The game's window, or a hidden one for pictures and tools.</summary>
internal sealed unsafe partial class GameWindow : IWindow, IDisposable
{
    private const int LeastWidth = 240, LeastHeight = 160;
    private const int DepthBits = 24, StencilBits = 8;

    private readonly SDL_GLContextState* _context;
    private readonly GCHandle _self;
    private readonly bool _isHidden;
    private readonly bool _hasDepths;
    private SDL_Window* _window;

    /// <param name="size">Pixels; null for a size that suits the desktop.</param>
    /// <exception cref="StartException">There is no display, or its driver is too old.</exception>
    public GameWindow((int Width, int Height)? size, bool isHidden)
    {
        Display.Open(isHidden);
        XWindow.SurviveErrors();
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, (int)SDL_GLProfile.SDL_GL_CONTEXT_PROFILE_CORE);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DEPTH_SIZE, DepthBits);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_STENCIL_SIZE, StencilBits);
        var (width, height) = size ?? SensibleSize();
        _isHidden = isHidden;
        _window = Create(width, height);
        _context = _window is null ? null : SDL_GL_CreateContext(_window);
        if (_context is null)
        {
            var reason = SDL_GetError();
            SDL_Quit();
            throw new StartException($"Tidemark draws with OpenGL 3.3, which the graphics driver of this machine does not offer ({reason}); a newer driver will help, on Linux also Mesa, which needs no graphics card.");
        }
        _hasDepths = Has(SDL_GLAttr.SDL_GL_DEPTH_SIZE, DepthBits) && Has(SDL_GLAttr.SDL_GL_STENCIL_SIZE, StencilBits);
        Gl = GL.GetApi(name => (nint)SDL_GL_GetProcAddress(name));
        if (!isHidden)
        {
            WaitForScreen(1);
            // The system may measure windows in points that are larger than a pixel.
            var density = SDL_GetWindowPixelDensity(_window);
            if (size is not null && density > 1)
                SDL_SetWindowSize(_window, (int)(width / density), (int)(height / density));
        }
        MeasureSize();
        _self = GCHandle.Alloc(this);
        SDL_AddEventWatch(&OnEvent, GCHandle.ToIntPtr(_self));
    }

    public event Action? Resized;

    public GL Gl { get; }
    public DrawTarget Target => new(0, (int)Size.X, (int)Size.Y, _hasDepths);
    public Vector2 Size { get; private set; }
    public Rect SafeArea { get; private set; }
    public long PictureCount { get; private set; }

    /// <summary>Whether the player, the game or the system has asked for the end.</summary>
    public bool HasEnded { get; private set; }

    public string Clipboard
    {
        get => SDL_GetClipboardText() ?? "";
        set => SDL_SetClipboardText(value);
    }

    public void OpenLink(string address)
    {
        // Only web pages and mail addresses are opened. Other links could start any program or open a file of this machine.
        if (!Uri.TryCreate(address, UriKind.Absolute, out var link) || (link.Scheme != Uri.UriSchemeHttps && link.Scheme != Uri.UriSchemeHttp && link.Scheme != Uri.UriSchemeMailto))
            Log.Warning($"'{address}' is no address of a page.");
        else if (!SDL_OpenURL(link.AbsoluteUri))
            Log.Warning($"'{address}' could not be opened: {SDL_GetError()}");
    }

    public void Quit() => HasEnded = true;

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

    /// <summary>Whether the driver has given this many bits. It may give fewer than the program has asked for.</summary>
    private static bool Has(SDL_GLAttr attribute, int bits)
    {
        int given;
        return SDL_GL_GetAttribute(attribute, &given) && given >= bits;
    }

    private SDL_Window* Create(int width, int height)
    {
        const SDL_WindowFlags Usual = SDL_WindowFlags.SDL_WINDOW_OPENGL | SDL_WindowFlags.SDL_WINDOW_HIDDEN;
        const SDL_WindowFlags Seen = SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY;
        var window = SDL_CreateWindow("Tidemark", width, height, _isHidden ? Usual : Usual | Seen);
        if (window is not null && !_isHidden)
            SDL_SetWindowMinimumSize(window, LeastWidth, LeastHeight);
        return window;
    }

    /// <summary>Opens the window anew after another program took it away. Textures and shaders live in the context, which stays.</summary>
    private void Reopen()
    {
        Log.Warning("The window was lost and is opened again.");
        int width, height;
        SDL_GetWindowSize(_window, &width, &height);
        SDL_DestroyWindow(_window);
        _window = Create(width, height);
        if (_window is null || !SDL_GL_MakeCurrent(_window, _context))
            throw new StartException($"The window was lost and cannot be opened again: {SDL_GetError()}");
        (_refreshes, _takesText) = (0, false);
        SDL_ShowWindow(_window);
        MeasureSize();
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
        // Some systems make a minimized window empty. The old size is kept, as the window will come back with it.
        if (_isShown && IsUnseen && Size != Vector2.Zero)
            return;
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
