using SDL;
using static SDL.SDL3;

namespace Tidemark.Desktop.Windows;

/// <summary>Gets hold of the display. A hidden window can do without one.</summary>
internal static unsafe class Display
{
    /// <summary>Whether this machine has a display. Only on Linux and its kin it may have none.</summary>
    private static bool IsThere =>
        OperatingSystem.IsWindows() || OperatingSystem.IsMacOS() || HasValue("DISPLAY") || HasValue("WAYLAND_DISPLAY") || HasValue("SDL_VIDEO_DRIVER");

    /// <exception cref="StartException">There is no display.</exception>
    public static void Open(bool isHidden)
    {
        if (!IsThere)
        {
            if (!isHidden)
                throw new StartException("This machine has no display to open a window on (DISPLAY and WAYLAND_DISPLAY are empty); to draw a picture instead, add: --picture island.png");
            SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "offscreen");
        }
        SDL_SetAppMetadata("Tidemark", "1.0", "tidemark");
        SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");
        SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1");
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO))
            throw new StartException($"The display cannot be used ({SDL_GetError()}); to draw a picture instead, add: --picture island.png");
    }

    /// <summary>Shows a message to a player who has no terminal to read it in, such as why the game ends.</summary>
    public static void Tell(string message)
    {
        if (IsThere && Console.IsErrorRedirected)
            SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, "Tidemark", message, null);
    }

    private static bool HasValue(string variable) => !string.IsNullOrEmpty(Environment.GetEnvironmentVariable(variable));
}
