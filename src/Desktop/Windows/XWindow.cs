using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Tidemark.Desktop.Windows;

/// <summary>
/// Keeps the game alive if another program destroys its window on X11. Otherwise the system would end the game, and unsaved progress would be lost.
/// </summary>
internal static unsafe partial class XWindow
{
    private const int AttributesSize = 256;     // bytes; enough for the XWindowAttributes of X11

    private static bool IsUsed => SDL_GetCurrentVideoDriver() == "x11";

    public static void SurviveErrors()
    {
        if (IsUsed)
            XSetErrorHandler(&Ignore);
    }

    public static bool IsLost(SDL_Window* window)
    {
        if (!IsUsed)
            return false;
        var facts = SDL_GetWindowProperties(window);
        var display = SDL_GetPointerProperty(facts, SDL_PROP_WINDOW_X11_DISPLAY_POINTER, 0);
        var number = SDL_GetNumberProperty(facts, SDL_PROP_WINDOW_X11_WINDOW_NUMBER, 0);
        var attributes = stackalloc byte[AttributesSize];
        return XGetWindowAttributes(display, (nuint)number, attributes) == 0;
    }

    [LibraryImport("libX11.so.6")]
    private static partial nint XSetErrorHandler(delegate* unmanaged[Cdecl]<nint, nint, int> handler);

    [LibraryImport("libX11.so.6")]
    private static partial int XGetWindowAttributes(nint display, nuint window, byte* attributes);

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static int Ignore(nint display, nint error) => 0;
}
