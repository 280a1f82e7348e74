using SDL;
using static SDL.SDL3;

namespace Tidemark.Desktop.Windows;

internal sealed unsafe partial class GameWindow
{
    private const int LeastInSight = 100;       // if less of the window's width would be on a screen, the window does not return to its old place
    private const string PlaceKey = "Window.";

    private const SDL_WindowFlags FullScreen = SDL_WindowFlags.SDL_WINDOW_FULLSCREEN;
    private const SDL_WindowFlags Maximized = SDL_WindowFlags.SDL_WINDOW_MAXIMIZED;

    /// <summary>The window's place, or the one that it had before it filled the screen.</summary>
    private SDL_Rect _place;

    /// <summary>Puts the window where the player left it, if that is still on a screen.</summary>
    public void Restore(Preferences preferences)
    {
        var place = new SDL_Rect
        {
            x = preferences.GetInt(PlaceKey + "X"),
            y = preferences.GetInt(PlaceKey + "Y"),
            w = preferences.GetInt(PlaceKey + "Width"),
            h = preferences.GetInt(PlaceKey + "Height"),
        };
        if (!IsInSight(place))
            return;
        _place = place;
        SDL_SetWindowSize(_window, place.w, place.h);
        SDL_SetWindowPosition(_window, place.x, place.y);
        var state = (SDL_WindowFlags)preferences.GetInt(PlaceKey + "State");
        if (state == Maximized)
            SDL_MaximizeWindow(_window);
        if (state == FullScreen)
            SDL_SetWindowFullscreen(_window, true);
        SDL_SyncWindow(_window);
        MeasureSize();
    }

    public void Remember(Preferences preferences)
    {
        if (_place.w == 0)
            return;
        preferences.Set(PlaceKey + "X", _place.x);
        preferences.Set(PlaceKey + "Y", _place.y);
        preferences.Set(PlaceKey + "Width", _place.w);
        preferences.Set(PlaceKey + "Height", _place.h);
        var flags = SDL_GetWindowFlags(_window);
        preferences.Set(PlaceKey + "State", (int)((flags & FullScreen) != 0 ? FullScreen : flags & Maximized));
    }

    private static bool IsInSight(SDL_Rect place)
    {
        if (place.w < LeastWidth || place.h < LeastHeight)
            return false;
        using var displays = SDL_GetDisplays();
        for (var i = 0; i < displays?.Count; i++)
        {
            SDL_Rect desktop;
            if (SDL_GetDisplayUsableBounds(displays[i], &desktop) && place.y >= desktop.y && place.y < desktop.y + desktop.h
                && Math.Min(place.x + place.w, desktop.x + desktop.w) - Math.Max(place.x, desktop.x) >= LeastInSight)
                return true;
        }
        return false;
    }

    private void FollowPlace()
    {
        if (!_isShown || (SDL_GetWindowFlags(_window) & (FullScreen | Maximized | Unseen)) != 0)
            return;
        SDL_Rect place;
        SDL_GetWindowPosition(_window, &place.x, &place.y);
        SDL_GetWindowSize(_window, &place.w, &place.h);
        _place = place;
    }
}
