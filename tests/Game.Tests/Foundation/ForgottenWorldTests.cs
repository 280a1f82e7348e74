using System.Runtime.CompilerServices;

namespace Tidemark.Game.Tests;

/// <summary>What is closed has to leave the memory, or each island would make the game heavier.</summary>
public sealed class ForgottenWorldTests
{
    [Fact]
    public void NothingHoldsAClosedGame() => Assert.False(IsHeld(PlayAndClose()));

    [Fact]
    public void NothingHoldsALevelThatWasLeft()
    {
        using var level = new PlayedLevel();
        var beach = LeaveFor(level, "DistantIsland_47_Hunt");
        Assert.False(IsHeld(beach));
    }

    // In a method of its own, so that no variable here holds on to it.
    [MethodImpl(MethodImplOptions.NoInlining)]
    private static WeakReference PlayAndClose()
    {
        using var level = new PlayedLevel();
        level.World.Run(3);
        return new WeakReference(level.World);
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    private static WeakReference LeaveFor(PlayedLevel level, string name)
    {
        level.HearStory();
        var left = new WeakReference(Location.Instance);
        level.Game.CurrentLevelName = name;
        level.Game.RestartLevel(showTransition: true);
        level.Run(5);
        Assert.Equal(name, Location.Instance!.SceneObject.Scene!.Name);
        return left;
    }

    private static bool IsHeld(WeakReference thing)
    {
        for (var round = 0; round < 3 && thing.IsAlive; round++)
        {
            GC.Collect();
            GC.WaitForPendingFinalizers();
        }
        return thing.IsAlive;
    }
}
