using System.Numerics;

namespace Tidemark.Engine.Tests.Input;

public sealed class ActionTests
{
    private const string Json = """
        {
          "name": "Sample",
          "maps": [{
            "name": "Player",
            "actions": [
              { "name": "Walk", "type": "Value", "id": "w1", "expectedControlType": "Vector2", "initialStateCheck": true },
              { "name": "Jump", "type": "Button" }
            ],
            "bindings": [
              { "name": "Keys", "path": "2DVector", "action": "Walk", "isComposite": true },
              { "name": "up", "path": "<Keyboard>/upArrow", "groups": "Default", "action": "Walk", "isPartOfComposite": true },
              { "name": "down", "path": "<Keyboard>/downArrow", "groups": "Default", "action": "Walk", "isPartOfComposite": true },
              { "name": "left", "path": "<Keyboard>/leftArrow", "groups": "Default", "action": "Walk", "isPartOfComposite": true },
              { "name": "right", "path": "<Keyboard>/rightArrow", "groups": "Default", "action": "Walk", "isPartOfComposite": true },
              { "path": "<Gamepad>/leftStick", "groups": "Pad", "action": "Walk" },
              { "path": "<Keyboard>/shift", "action": "Jump" }
            ]
          }],
          "controlSchemes": [{ "name": "Default", "bindingGroup": "Default", "devices": [{ "devicePath": "<Keyboard>", "isOptional": true }] }]
        }
        """;

    private readonly List<string> _heard = [];

    [Theory]
    [InlineData(new[] { Key.Up }, 0, 1)]
    [InlineData(new[] { Key.Up, Key.Right }, 0.7071, 0.7071)]
    [InlineData(new[] { Key.Left, Key.Right }, 0, 0)]
    [InlineData(new[] { Key.Left, Key.Right, Key.Down }, 0, -1)]
    public void FourKeysMakeADirection(Key[] held, float x, float y)
    {
        using var world = new World { ThrowsErrors = true };
        var walk = Make("Walk");
        walk.Enable();
        foreach (var key in held)
            world.Input.Hold(key);
        world.Tick();

        Assert.Equal(0, Vector2.Distance(new Vector2(x, y), walk.Read<Vector2>()), 3);
        Assert.Equal(x != 0 || y != 0, walk.IsRunning);
    }

    [Fact]
    public void AValueIsPerformedWithEachChangeAndAButtonOnce()
    {
        using var world = new World { ThrowsErrors = true };
        var walk = Make("Walk");
        var jump = Make("Jump");
        walk.Enable();
        jump.Enable();
        world.Input.Hold(Key.Up);
        world.Input.Hold(Key.LeftShift);
        world.Input.Hold(Key.RightShift);
        world.Input.Hold(Key.Left);
        world.Run(0.1f);
        world.Input.Release(Key.Up);
        world.Input.Release(Key.Left);
        world.Input.Release(Key.LeftShift);
        world.Tick();
        Assert.Equal("Walk started, Walk performed, Jump started, Jump performed, Walk performed, Walk performed, Walk canceled", string.Join(", ", _heard));

        world.Input.Release(Key.RightShift);
        world.Tick();
        Assert.Equal("Jump canceled", _heard[^1]);
    }

    [Fact]
    public void SwitchedOnWithItsKeyHeldAnActionStartsOnlyIfItAsksForThat()
    {
        using var world = new World { ThrowsErrors = true };
        var walk = Make("Walk");
        var jump = Make("Jump");
        world.Input.Hold(Key.Up);
        world.Input.Hold(Key.LeftShift);
        world.Tick();
        walk.Enable();
        jump.Enable();
        Assert.Empty(_heard);

        world.Tick();
        Assert.Equal(["Walk started", "Walk performed"], _heard);

        walk.Disable();
        Assert.Equal("Walk canceled", _heard[^1]);
        Assert.Equal(Vector2.Zero, walk.Read<Vector2>());

        world.Input.Release(Key.LeftShift);
        world.Input.Hold(Key.LeftShift);
        world.Tick();
        Assert.Equal("Jump performed", _heard[^1]);
    }

    [Fact]
    public void SwitchingOffAllActionsSilencesEverythingAndSwitchingThoseOnRestoresIt()
    {
        using var world = new World { ThrowsErrors = true };
        var walk = Make("Walk");
        var jump = Make("Jump");
        walk.Enable();
        var all = world.Input.EnabledActions;
        foreach (var action in all)
            action.Disable();
        world.Input.Hold(Key.Up);
        world.Input.PressPointer(1, Vector2.One);
        world.Tick();
        Assert.Empty(world.Input.EnabledActions);
        Assert.Empty(_heard);
        Assert.True(world.Input.PointerChanges.IsEmpty);

        foreach (var action in all)
            action.Enable();
        world.Input.MovePointer(1, Vector2.Zero);
        world.Tick();
        Assert.Equal(["Walk started", "Walk performed"], _heard);
        Assert.Equal(1, world.Input.PointerChanges.Length);
        Assert.False(jump.IsEnabled);
    }

    [Fact]
    public void AMaskLeavesOnlyMatchingBindings()
    {
        using var world = new World { ThrowsErrors = true };
        using var actions = InputActions.FromJson(Json);
        actions.BindingMask = new InputBinding { Groups = "Default" };
        actions.Enable();
        world.Input.TiltStick(0, new Vector2(0, 1));
        world.Tick();
        Assert.Equal(Vector2.Zero, actions.Find("w1")!.Read<Vector2>());

        actions.BindingMask = null;
        Assert.Equal(Vector2.UnitY, actions.Find("Player/Walk")!.Read<Vector2>());
    }

    [Fact]
    public void TheMouseFeedsThePrimaryTouchAndTheThirdFingerTaps()
    {
        using var world = new World { ThrowsErrors = true };
        var touch = Listen(new InputAction("Touch", InputActionType.Value, "<Touchscreen>/primaryTouch"));
        var tap = Listen(new InputAction("Tap", InputActionType.Button, "<Touchscreen>/touch2/tap"));
        touch.Enable();
        tap.Enable();
        var phases = new List<TouchPhase>();
        touch.Performed += action => phases.Add(action.Read<Touch>().Phase);
        world.Input.PressPointer(PointerChange.Mouse, new Vector2(10, 20));
        world.Tick();
        Assert.Equal(new Vector2(10, 20), touch.Read<Touch>().Position);

        world.Input.MovePointer(PointerChange.Mouse, new Vector2(30, 20));
        world.Tick();
        world.Tick();
        world.Input.ReleasePointer(PointerChange.Mouse, new Vector2(30, 20));
        world.Tick();
        Assert.Equal([TouchPhase.Began, TouchPhase.Moved], phases);
        Assert.Equal("Touch canceled", _heard[^1]);

        world.Input.PressPointer(PointerChange.Mouse, Vector2.One);
        world.Input.ReleasePointer(PointerChange.Mouse, Vector2.One);
        world.Input.PressPointer(3, Vector2.One);
        world.Tick();
        Assert.DoesNotContain("Tap performed", _heard);
        world.Input.ReleasePointer(3, Vector2.One);
        world.Tick();
        Assert.Equal(["Tap started", "Tap performed", "Tap canceled"], _heard.Where(line => line.StartsWith("Tap", StringComparison.Ordinal)));

        world.Input.PressPointer(3, Vector2.One);
        world.Run(1);
        world.Input.ReleasePointer(3, Vector2.One);
        world.Tick();
        Assert.Single(_heard, "Tap performed");
    }

    [Theory]
    [InlineData("<Keyboard>/upArrow", "<Keyboard>/upArow", "Walk")]
    [InlineData("\"action\": \"Jump\"", "\"action\": \"Jmup\"", "Jmup")]
    [InlineData("\"maps\": [{", "\"maps\": [", "no input actions")]
    public void AMistakeIsNamed(string right, string wrong, string named)
    {
        var error = Assert.Throws<FormatException>(() => InputActions.FromJson(Json.Replace(right, wrong)));
        Assert.Contains(named, error.Message);
    }

    private InputAction Make(string name) => Listen(InputActions.FromJson(Json).Find(name)!);

    private InputAction Listen(InputAction action)
    {
        action.Started += heard => _heard.Add($"{heard.Name} started");
        action.Performed += heard => _heard.Add($"{heard.Name} performed");
        action.Canceled += heard => _heard.Add($"{heard.Name} canceled");
        return action;
    }
}
