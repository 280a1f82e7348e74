using SDL;
using static SDL.SDL_Scancode;

namespace Tidemark.Desktop.Windows;

/// <summary>Finds the game's key for a place on the keyboard or a button of a gamepad.</summary>
internal static class KeyTable
{
    private static readonly Dictionary<SDL_Scancode, Key> Others = new()
    {
        [SDL_SCANCODE_UP] = Key.Up,
        [SDL_SCANCODE_DOWN] = Key.Down,
        [SDL_SCANCODE_LEFT] = Key.Left,
        [SDL_SCANCODE_RIGHT] = Key.Right,
        [SDL_SCANCODE_ESCAPE] = Key.Escape,
        [SDL_SCANCODE_AC_BACK] = Key.Escape,
        [SDL_SCANCODE_RETURN] = Key.Enter,
        [SDL_SCANCODE_SPACE] = Key.Space,
        [SDL_SCANCODE_TAB] = Key.Tab,
        [SDL_SCANCODE_BACKSPACE] = Key.Backspace,
        [SDL_SCANCODE_DELETE] = Key.Delete,
        [SDL_SCANCODE_INSERT] = Key.Insert,
        [SDL_SCANCODE_HOME] = Key.Home,
        [SDL_SCANCODE_END] = Key.End,
        [SDL_SCANCODE_PAGEUP] = Key.PageUp,
        [SDL_SCANCODE_PAGEDOWN] = Key.PageDown,
        [SDL_SCANCODE_LSHIFT] = Key.LeftShift,
        [SDL_SCANCODE_RSHIFT] = Key.RightShift,
        [SDL_SCANCODE_LCTRL] = Key.LeftCtrl,
        [SDL_SCANCODE_RCTRL] = Key.RightCtrl,
        [SDL_SCANCODE_LGUI] = OperatingSystem.IsMacOS() ? Key.LeftCtrl : Key.None,
        [SDL_SCANCODE_RGUI] = OperatingSystem.IsMacOS() ? Key.RightCtrl : Key.None,
        [SDL_SCANCODE_LALT] = Key.LeftAlt,
        [SDL_SCANCODE_RALT] = Key.RightAlt,
        [SDL_SCANCODE_0] = Key.Digit0,
        [SDL_SCANCODE_MINUS] = Key.Minus,
        [SDL_SCANCODE_EQUALS] = Key.EqualSign,
        [SDL_SCANCODE_LEFTBRACKET] = Key.LeftBracket,
        [SDL_SCANCODE_RIGHTBRACKET] = Key.RightBracket,
        [SDL_SCANCODE_BACKSLASH] = Key.Backslash,
        [SDL_SCANCODE_SEMICOLON] = Key.Semicolon,
        [SDL_SCANCODE_APOSTROPHE] = Key.Quote,
        [SDL_SCANCODE_GRAVE] = Key.Backquote,
        [SDL_SCANCODE_COMMA] = Key.Comma,
        [SDL_SCANCODE_PERIOD] = Key.Period,
        [SDL_SCANCODE_SLASH] = Key.Slash,
        [SDL_SCANCODE_KP_0] = Key.Numpad0,
        [SDL_SCANCODE_KP_PERIOD] = Key.NumpadPeriod,
        [SDL_SCANCODE_KP_DIVIDE] = Key.NumpadDivide,
        [SDL_SCANCODE_KP_MULTIPLY] = Key.NumpadMultiply,
        [SDL_SCANCODE_KP_MINUS] = Key.NumpadMinus,
        [SDL_SCANCODE_KP_PLUS] = Key.NumpadPlus,
        [SDL_SCANCODE_KP_ENTER] = Key.NumpadEnter,
    };

    /// <summary>Finds a button by its place, whatever is written on it.</summary>
    public static Key Find(SDL_GamepadButton button) => button switch
    {
        SDL_GamepadButton.SDL_GAMEPAD_BUTTON_SOUTH => Key.PadSouth,
        SDL_GamepadButton.SDL_GAMEPAD_BUTTON_EAST => Key.PadEast,
        SDL_GamepadButton.SDL_GAMEPAD_BUTTON_WEST => Key.PadWest,
        SDL_GamepadButton.SDL_GAMEPAD_BUTTON_NORTH => Key.PadNorth,
        SDL_GamepadButton.SDL_GAMEPAD_BUTTON_DPAD_UP => Key.PadUp,
        SDL_GamepadButton.SDL_GAMEPAD_BUTTON_DPAD_DOWN => Key.PadDown,
        SDL_GamepadButton.SDL_GAMEPAD_BUTTON_DPAD_LEFT => Key.PadLeft,
        SDL_GamepadButton.SDL_GAMEPAD_BUTTON_DPAD_RIGHT => Key.PadRight,
        SDL_GamepadButton.SDL_GAMEPAD_BUTTON_LEFT_SHOULDER => Key.PadLeftShoulder,
        SDL_GamepadButton.SDL_GAMEPAD_BUTTON_RIGHT_SHOULDER => Key.PadRightShoulder,
        SDL_GamepadButton.SDL_GAMEPAD_BUTTON_START => Key.PadStart,
        SDL_GamepadButton.SDL_GAMEPAD_BUTTON_BACK => Key.PadSelect,
        _ => Key.None,
    };

    public static Key Find(SDL_Scancode place) => place switch
    {
        >= SDL_SCANCODE_A and <= SDL_SCANCODE_Z => Key.A + (place - SDL_SCANCODE_A),
        >= SDL_SCANCODE_1 and <= SDL_SCANCODE_9 => Key.Digit1 + (place - SDL_SCANCODE_1),
        >= SDL_SCANCODE_KP_1 and <= SDL_SCANCODE_KP_9 => Key.Numpad1 + (place - SDL_SCANCODE_KP_1),
        >= SDL_SCANCODE_F1 and <= SDL_SCANCODE_F12 => Key.F1 + (place - SDL_SCANCODE_F1),
        _ => Others.GetValueOrDefault(place),
    };
}
