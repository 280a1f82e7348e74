using System.Numerics;

namespace Tidemark.Engine.Tests.Input;

public sealed class KeyTests
{
    [Fact]
    public void AKeyCountsAsPressedForOneTickEvenWhenItIsUpAgain()
    {
        using var world = new World { ThrowsErrors = true };
        world.Clock.Pause(this);
        world.Input.Hold(Key.Escape);
        world.Input.Release(Key.Escape);
        Assert.False(world.Input.WasPressed(Key.Escape));

        world.Tick();
        Assert.True(world.Input.WasPressed(Key.Escape));
        Assert.False(world.Input.IsDown(Key.Escape));

        world.Tick();
        Assert.False(world.Input.WasPressed(Key.Escape));
    }

    [Fact]
    public void WhoWritesDoesNotWalk()
    {
        using var world = new World { ThrowsErrors = true };
        world.Input.IsTyping = true;
        world.Input.Hold(Key.LeftShift);
        world.Input.Hold(Key.W);
        world.Input.Type("W");
        world.Input.Hold(Key.Backspace);
        world.Input.Repeat(Key.Backspace);
        world.Tick();

        Assert.False(world.Input.IsDown(Key.W));
        var typed = new List<(Key, string, bool)>();
        foreach (var stroke in world.Input.Strokes)
            typed.Add((stroke.Key, stroke.Text, stroke.HasShift));
        Assert.Equal([(Key.LeftShift, "", false), (Key.W, "", true), (Key.None, "W", false), (Key.Backspace, "", true), (Key.Backspace, "", true)], typed);
    }

    [Fact]
    public void ALostWindowLetsGoOfEverything()
    {
        using var world = new World { ThrowsErrors = true };
        world.Input.Hold(Key.Up);
        world.Tick();
        world.Input.Hold(Key.Left);
        world.Input.PressPointer(PointerChange.Mouse, new Vector2(5, 5));
        world.Input.ReleaseAll();
        world.Tick();

        Assert.False(world.Input.IsDown(Key.Up));
        Assert.False(world.Input.IsDown(Key.Left));
        Assert.False(world.Input.Pointing.IsRunning);
    }
}
