using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using Tidemark.Desktop.Play;
using Tidemark.Desktop.Windows;
using static SDL.SDL3;

namespace Tidemark.Desktop.Tests;

/// <summary>A gamepad that only the system believes in.</summary>
public sealed unsafe class GamepadTests
{
    private static int _shakes;

    [Fact]
    public void AGamepadSteersPressesAndShakesOnlyInTheHand()
    {
        // Nobody looks at the window.
        SDL_SetHint(SDL_HINT_JOYSTICK_ALLOW_BACKGROUND_EVENTS, "1");
        using var window = new GameWindow((320, 240), isHidden: true);
        window.FindGamepads();
        using var world = new World();
        var pace = new Pace(TimeProvider.System);
        var description = new SDL_VirtualJoystickDesc
        {
            version = (uint)sizeof(SDL_VirtualJoystickDesc),
            type = (ushort)SDL_JoystickType.SDL_JOYSTICK_TYPE_GAMEPAD,
            naxes = 6,
            nbuttons = 15,
            Rumble = &Shake,
        };
        var gamepad = SDL_AttachVirtualJoystick(&description);
        Pump();
        var joystick = SDL_GetJoystickFromID(gamepad);
        window.Shake(0.02f);
        Assert.Equal(0, _shakes);

        SDL_SetJoystickVirtualAxis(joystick, (int)SDL_GamepadAxis.SDL_GAMEPAD_AXIS_LEFTY, short.MinValue);
        SDL_SetJoystickVirtualButton(joystick, (int)SDL_GamepadButton.SDL_GAMEPAD_BUTTON_SOUTH, true);
        Pump();
        Assert.Equal(Vector2.UnitY, world.Input.LeftStick);
        Assert.True(world.Input.IsDown(Key.PadSouth));
        window.Shake(0.02f);
        Assert.Equal(1, _shakes);

        SDL_DetachVirtualJoystick(gamepad);
        Pump();
        Assert.Equal(Vector2.Zero, world.Input.LeftStick);
        Assert.False(world.Input.IsDown(Key.PadSouth));
        window.Shake(0.02f);

        void Pump()
        {
            window.PumpEvents(world, pace);
            world.Tick();
        }
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static SDLBool Shake(nint _, ushort low, ushort high)
    {
        _shakes += low > 0 && high > 0 ? 1 : 0;
        return true;
    }
}
