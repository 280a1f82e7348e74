using System.Numerics;

namespace Tidemark.Game.Tests;

public sealed class GameInputActionsTests : GameInputActions.IPlayerActions
{
    private readonly List<(bool IsRunning, Vector2 Value)> _heard = [];

    void GameInputActions.IPlayerActions.OnJoystick(InputAction context) => _heard.Add((context.IsRunning, context.Read<Vector2>()));

    [Fact]
    public void OneListenerHearsAllPhasesUntilHeIsSentAway()
    {
        using var world = TestWorld.Create();
        var actions = GameInputActions.Current;
        actions.Player.SetCallbacks(this);
        actions.Player.Enable();
        Tap(world);
        Assert.Equal([(true, Vector2.UnitY), (true, Vector2.UnitY), (false, Vector2.Zero)], _heard);

        actions.Player.SetCallbacks(null);
        Tap(world);
        Assert.Equal(3, _heard.Count);
    }

    [Fact]
    public void ActionsAndTheirBindingsAreFound()
    {
        using var world = TestWorld.Create();
        var actions = GameInputActions.Current;
        Assert.Same(actions.General.Touch, actions.FindAction("General/Touch"));
        Assert.Null(actions.FindAction("Fly"));
        Assert.Throws<ArgumentException>(() => actions.FindAction("Fly", throwIfNotFound: true));
        Assert.Equal(0, actions.FindBinding(new InputBinding { Path = "<Keyboard>/shift" }, out var key));
        Assert.Same(actions.Cheats.OptionsKey, key);
        Assert.Equal("Default", actions.DefaultScheme.BindingGroup);
    }

    private static void Tap(World world)
    {
        world.Input.Hold(Key.Up);
        world.Tick();
        world.Input.Release(Key.Up);
        world.Tick();
    }
}
