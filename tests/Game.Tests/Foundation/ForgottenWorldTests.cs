using System.Runtime.CompilerServices;

namespace Tidemark.Game.Tests;

/// <summary>What is closed has to leave the memory, or each island would make the game heavier.</summary>
public sealed class ForgottenWorldTests
{
    [Fact]
    public void NothingHoldsAClosedGame() => Assert.False(IsHeld(PlayAndClose()));

    [Fact]
    public void NothingHoldsTheWorldsOfEarlierSaves()
    {
        using var level = new PlayedLevel();
        WeakReference[] worlds = [.. Enumerable.Range(0, 5).Select(_ => TakeAnotherSave(level))];
        Assert.DoesNotContain(worlds, IsHeld);
    }

    [Fact]
    public void NothingHoldsALevelThatWasLeft()
    {
        using var level = new PlayedLevel();
        var beach = LeaveFor(level, "DistantIsland_47_Hunt");
        Assert.False(IsHeld(beach));
    }

    [Fact]
    public void NothingHoldsALevelThatWasLeftThroughAGate()
    {
        using var level = new PlayedLevel("DistantIsland_50_Cactus");
        Assert.False(IsHeld(EnterCave(level)));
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
    private static WeakReference TakeAnotherSave(PlayedLevel level)
    {
        var last = new WeakReference(level.World);
        level.Take(new GameSaveData());
        return last;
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

    [MethodImpl(MethodImplOptions.NoInlining)]
    private static WeakReference EnterCave(PlayedLevel level)
    {
        level.WakeUp();
        var left = new WeakReference(Location.Instance);
        level.Visit(level.World.Find<CaveGate>()!.Trigger!.Transform);
        level.Run(10);                                      // no gate opens while somebody speaks
        Assert.Equal("Cave_DI_Cactus", Location.Instance!.SceneObject.Scene!.Name);
        return left;
    }

    // Another thread may just be writing or rehearsing a save, and lets go when it is done.
    private static bool IsHeld(WeakReference thing) => !SpinWait.SpinUntil(() =>
    {
        GC.Collect();
        GC.WaitForPendingFinalizers();
        return !thing.IsAlive;
    }, TimeSpan.FromSeconds(10));
}
