using System.Numerics;
using SDL;
using static SDL.SDL3;

namespace Tidemark.Desktop.Windows;

internal sealed unsafe partial class GameWindow
{
    private const float FullShake = 0.04f;      // seconds; a shorter shake is weaker
    private const float ShortestShake = 0.06f;  // seconds that the motors run at least; in less time they hardly begin to turn
    private const float WeakestShake = 0.25f;   // share of the full strength
    private const float MeantTilt = 0.5f;       // from 0 to 1; a gamepad whose stick is tilted further is in the player's hands

    private SDL_JoystickID? _gamepad;           // the gamepad in the player's hands; none while he uses keys or the mouse
    private Vector2 _leftStick, _rightStick;

    public void Shake(float seconds)
    {
        if (_gamepad is not { } gamepad)
            return;
        var strength = (ushort)(ushort.MaxValue * Math.Clamp(seconds / FullShake, WeakestShake, 1));
        SDL_RumbleGamepad(SDL_GetGamepadFromID(gamepad), strength, strength, (uint)(1000 * MathF.Max(seconds, ShortestShake)));
    }

    private void Tilt(in SDL_GamepadAxisEvent tilted, InputSystem input)
    {
        var value = tilted.value / 32768f;
        if (MathF.Abs(value) > MeantTilt)
            _gamepad = tilted.which;
        switch (tilted.Axis)
        {
            case SDL_GamepadAxis.SDL_GAMEPAD_AXIS_LEFTX:
                input.TiltStick(0, _leftStick = _leftStick with { X = value });
                break;
            case SDL_GamepadAxis.SDL_GAMEPAD_AXIS_LEFTY:
                input.TiltStick(0, _leftStick = _leftStick with { Y = -value });
                break;
            case SDL_GamepadAxis.SDL_GAMEPAD_AXIS_RIGHTX:
                input.TiltStick(1, _rightStick = _rightStick with { X = value });
                break;
            case SDL_GamepadAxis.SDL_GAMEPAD_AXIS_RIGHTY:
                input.TiltStick(1, _rightStick = _rightStick with { Y = -value });
                break;
        }
    }

    // The gamepad may have been lost while buttons were held down, so they are released here.
    private void LoseGamepad(SDL_JoystickID gamepad, InputSystem input)
    {
        SDL_CloseGamepad(SDL_GetGamepadFromID(gamepad));
        _gamepad = null;
        (_leftStick, _rightStick) = (Vector2.Zero, Vector2.Zero);
        input.ReleaseAll();
    }
}
