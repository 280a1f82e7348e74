using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Tidemark.Desktop.Windows;

internal sealed unsafe partial class GameWindow
{
    private const float LeastRefreshRate = 30;
    private const float UsualRefreshRate = 60;

    private int _refreshes;
    private ulong _shownAt;
    private bool _isShown;

    /// <summary>Shows the next picture while the player moves or resizes the window. On some systems the main loop stands still until he lets go.</summary>
    public Action? Redraw { get; set; }

    /// <summary>Whether the driver makes <see cref="Show"/> wait for the screen.</summary>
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

    /// <summary>Lets each picture wait for this many refreshes of the screen.</summary>
    public void WaitForScreen(int refreshes)
    {
        if (_refreshes == refreshes)
            return;
        _refreshes = refreshes;
        HasVerticalSync = SDL_GL_SetSwapInterval(refreshes) && refreshes > 0;
    }

    /// <summary>Shows what has been drawn; the first time, the window too.</summary>
    public void Show()
    {
        if (!_isShown)
            SDL_ShowWindow(_window);
        _isShown = true;
        SDL_GL_SwapWindow(_window);
        PictureCount++;
        Rest();
    }

    /// <summary>Starts to use gamepads. That takes a while, so it is done after the first picture.</summary>
    public void FindGamepads() => SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_GAMEPAD);

    // Where the driver does not wait for the screen, the program does: pictures that nobody can see would take a whole core.
    private void Rest()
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
}
