using System.Numerics;
using SDL;
using Tidemark.Desktop.Play;
using static SDL.SDL3;

namespace Tidemark.Desktop.Windows;

internal sealed unsafe partial class GameWindow
{
    private const int HiddenWait = 500;         // milliseconds between two checks whether the minimized window still exists
    private const ulong EchoTime = 40_000_000;  // nanoseconds; no finger clicks twice in so short a time
    private const SDL_WindowFlags Unseen = SDL_WindowFlags.SDL_WINDOW_MINIMIZED | SDL_WindowFlags.SDL_WINDOW_HIDDEN;

    private readonly List<SDL_FingerID?> _fingers = [.. new SDL_FingerID?[PointerChange.MostFingers]];
    private readonly MouseCursor _cursor = new();
    private ulong _lastClick;
    private bool _takesText;
    private bool? _hasTouchscreen;

    /// <summary>Tells the world what happened since the last call. While the window is minimized or hidden, this call waits. False at the end of the run.</summary>
    public bool PumpEvents(World world, Pace pace)
    {
        SDL_Event happened;
        while (SDL_PollEvent(&happened))
            Handle(happened, world);
        if (_isShown && IsUnseen && !HasEnded)
        {
            world.ReportPause(true);
            while (IsUnseen && !HasEnded)
            {
                if (SDL_WaitEventTimeout(&happened, HiddenWait))
                    Handle(happened, world);
                else if (XWindow.IsLost(_window))
                    Reopen();
            }
            pace.Skip();
        }
        if (HasEnded)
            return false;
        world.ReportPause(false);
        (world.Input.HasKeyboard, world.Input.HasTouchscreen) = (SDL_HasKeyboard(), _hasTouchscreen ??= FindTouchscreen());
        FollowTyping(world.Input.IsTyping);
        _cursor.Follow(world.Ui.Hovered);
        return true;
    }

    private bool IsUnseen => (SDL_GetWindowFlags(_window) & Unseen) != 0;

    private void Handle(in SDL_Event happened, World world)
    {
        var input = world.Input;
        switch (happened.Type)
        {
            case SDL_EventType.SDL_EVENT_QUIT:
            case SDL_EventType.SDL_EVENT_WINDOW_CLOSE_REQUESTED:
                HasEnded = true;
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED:
            case SDL_EventType.SDL_EVENT_WINDOW_SAFE_AREA_CHANGED:
                MeasureSize();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_MOVED:
            case SDL_EventType.SDL_EVENT_WINDOW_RESIZED:
                FollowPlace();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_DISPLAY_CHANGED:
            case SDL_EventType.SDL_EVENT_DISPLAY_CURRENT_MODE_CHANGED:
                RefreshTime = 0;        // the refresh rate is read again when it is needed
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                input.ReleaseAll();
                world.ReportFocus(false);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED:
                world.ReportFocus(true);
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN:
                Press(happened.key, input);
                break;
            case SDL_EventType.SDL_EVENT_KEY_UP when KeyTable.Find(happened.key.scancode) is var key and not Key.None:
                input.Release(key);
                break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                input.Type(happened.text.GetText() ?? "");
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                input.MovePointer(PointerChange.Mouse, Place(happened.motion.x, happened.motion.y));
                break;
            // Leaving the window is ignored while a mouse button is held: the player may be dragging something past the edge.
            case SDL_EventType.SDL_EVENT_WINDOW_MOUSE_LEAVE when SDL_GetMouseState(null, null) == 0:
                input.MovePointer(PointerChange.Mouse, -Vector2.One);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN when happened.button.Button == SDLButton.SDL_BUTTON_LEFT:
                Click(happened.button, input);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP when happened.button.Button == SDLButton.SDL_BUTTON_LEFT:
                input.ReleasePointer(PointerChange.Mouse, Place(happened.button.x, happened.button.y));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                input.Scroll(new Vector2(happened.wheel.x, happened.wheel.y), Place(happened.wheel.mouse_x, happened.wheel.mouse_y));
                break;
            case SDL_EventType.SDL_EVENT_FINGER_DOWN:
            case SDL_EventType.SDL_EVENT_FINGER_MOTION:
            case SDL_EventType.SDL_EVENT_FINGER_UP:
            case SDL_EventType.SDL_EVENT_FINGER_CANCELED:
                Touch(happened.tfinger, input);
                break;
            case SDL_EventType.SDL_EVENT_GAMEPAD_ADDED:
                SDL_OpenGamepad(happened.gdevice.which);
                break;
            case SDL_EventType.SDL_EVENT_GAMEPAD_REMOVED:
                LoseGamepad(happened.gdevice.which, input);
                break;
            case SDL_EventType.SDL_EVENT_GAMEPAD_BUTTON_DOWN when KeyTable.Find(happened.gbutton.Button) is var pressed and not Key.None:
                _gamepad = happened.gbutton.which;
                input.Hold(pressed);
                break;
            case SDL_EventType.SDL_EVENT_GAMEPAD_BUTTON_UP when KeyTable.Find(happened.gbutton.Button) is var released and not Key.None:
                input.Release(released);
                break;
            case SDL_EventType.SDL_EVENT_GAMEPAD_AXIS_MOTION:
                Tilt(happened.gaxis, input);
                break;
        }
    }

    private void Press(in SDL_KeyboardEvent pressed, InputSystem input)
    {
        _gamepad = null;
        var key = KeyTable.Find(pressed.scancode);
        var wantsFullScreen = key == Key.F11 || (key == Key.Enter && (pressed.mod & SDL_Keymod.SDL_KMOD_ALT) != 0);
        if (wantsFullScreen && !pressed.repeat)
            SDL_SetWindowFullscreen(_window, (SDL_GetWindowFlags(_window) & SDL_WindowFlags.SDL_WINDOW_FULLSCREEN) == 0);
        else if (key != Key.None && pressed.repeat)
            input.Repeat(key);
        else if (key != Key.None && !wantsFullScreen)
            input.Hold(key);
    }

    // Some window managers send a very short click twice. A switch would then go on and off at once.
    private void Click(in SDL_MouseButtonEvent pressed, InputSystem input)
    {
        _gamepad = null;
        var isEcho = pressed.clicks > 1 && pressed.timestamp - _lastClick < EchoTime;
        _lastClick = pressed.timestamp;
        if (!isEcho)
            input.PressPointer(PointerChange.Mouse, Place(pressed.x, pressed.y));
    }

    private void Touch(in SDL_TouchFingerEvent touched, InputSystem input)
    {
        var finger = touched.fingerID;
        var place = new Vector2(touched.x, 1 - touched.y) * Size;
        var slot = _fingers.IndexOf(finger);
        if (touched.type == SDL_EventType.SDL_EVENT_FINGER_DOWN && slot < 0)
        {
            slot = _fingers.IndexOf(null);
            if (slot < 0)
                return;
            _fingers[slot] = finger;
            input.PressPointer(slot + 1, place);
        }
        else if (slot >= 0 && touched.type == SDL_EventType.SDL_EVENT_FINGER_MOTION)
        {
            input.MovePointer(slot + 1, place);
        }
        else if (slot >= 0)
        {
            _fingers[slot] = null;
            if (touched.type == SDL_EventType.SDL_EVENT_FINGER_UP)
                input.ReleasePointer(slot + 1, place);
            else
                input.CancelPointer(slot + 1);
        }
    }

    private static bool FindTouchscreen()
    {
        using var devices = SDL_GetTouchDevices();
        return devices?.Count > 0;
    }

    // Text input is on only while the player types. During play it could open a list of accents when he holds a key down.
    private void FollowTyping(bool isTyping)
    {
        if (_takesText == isTyping)
            return;
        _takesText = isTyping;
        if (isTyping)
            SDL_StartTextInput(_window);
        else
            SDL_StopTextInput(_window);
    }

    private Vector2 Place(float x, float y)
    {
        var density = SDL_GetWindowPixelDensity(_window);
        return new Vector2(x * density, Size.Y - y * density);
    }
}
