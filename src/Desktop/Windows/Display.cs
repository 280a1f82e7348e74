using SDL;
using static SDL.SDL3;

namespace Tidemark.Desktop.Windows;

/// <summary>Opens the display of this machine. A hidden window can do without one.</summary>
internal static unsafe class Display
{
    /// <summary>Whether this machine has a display, or a setting that replaces it. A Linux server may have neither.</summary>
    private static bool IsThere =>
        OperatingSystem.IsWindows() || OperatingSystem.IsMacOS() || HasValue("DISPLAY") || HasValue("WAYLAND_DISPLAY") || HasValue("SDL_VIDEO_DRIVER");

    /// <exception cref="StartException">There is no display, or it cannot be used.</exception>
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

    /// <summary>Shows a message in a window, if the player has no terminal to read it in.</summary>
    public static void Tell(string message)
    {
        if (IsThere && Console.IsErrorRedirected)
            SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, "Tidemark", message, null);
    }

    private static bool HasValue(string variable) => !string.IsNullOrEmpty(Environment.GetEnvironmentVariable(variable));
}
