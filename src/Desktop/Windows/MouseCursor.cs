using SDL;
using static SDL.SDL3;

namespace Tidemark.Desktop.Windows;

/// <summary>Changes the shape of the mouse pointer, for example to a hand over a button.</summary>
internal sealed unsafe class MouseCursor
{
    private readonly Dictionary<SDL_SystemCursor, nint> _cursors = [];
    private SDL_SystemCursor _shown = SDL_SystemCursor.SDL_SYSTEM_CURSOR_DEFAULT;

    /// <param name="widget">The widget that a click would press now.</param>
    public void Follow(Component? widget)
    {
        var shape = widget switch
        {
            null => SDL_SystemCursor.SDL_SYSTEM_CURSOR_DEFAULT,
            InputField => SDL_SystemCursor.SDL_SYSTEM_CURSOR_TEXT,
            _ => SDL_SystemCursor.SDL_SYSTEM_CURSOR_POINTER,
        };
        if (_shown == shape)
            return;
        _shown = shape;
        if (!_cursors.TryGetValue(shape, out var cursor))
            _cursors[shape] = cursor = (nint)SDL_CreateSystemCursor(shape);
        SDL_SetCursor((SDL_Cursor*)cursor);
    }
}
