/*
 * Checks the animated dancer of the MotionCorner prefab in a bare world: which states it picks
 * over time, and that its animator stops while no camera sees it. Both tests tick the world by
 * hand and read the animator afterwards.
 */
namespace Tidemark.Game.Tests;

public sealed class AnimationStateTests
{
    /// <summary>The dancer of the test ground rests for a while, then does what chance and its humour allow.</summary>
    [Fact]
    public void AFigureChoosesAmongItsStatesByChanceAndHumour()
    {
        using var world = new World(GameContent.Shared) { ThrowsErrors = true };
        var corner = world.Instantiate(world.Content.FindPrefab("MotionCorner")!);
        var dancer = corner.Find("Dancer")!.GetComponent<Animator>()!;
        // Nothing here has a camera, and the trigger would switch the animator off for want of a
        // viewer.
        dancer.GetComponent<VisibilityTrigger>()!.Enabled = false;
        var (seen, last, merry) = (new HashSet<string>(), "", false);
        for (var i = 0; i < 60 * 120; i++)
        {
            world.Tick();
            var state = dancer.CurrentState().Name;
            if (state == last)
                continue;
            // Merry is the flag as read at the previous change of state, so a Whirl may only
            // follow a state that was entered merry.
            Assert.True(state != "Whirl" || merry);
            seen.Add(last = state);
            merry = dancer.GetBool(Animator.Id("Merry"));
        }
        Assert.Equal(["Hop", "Nod", "Rest", "Whirl"], seen.Order());
    }

    [Fact]
    public void WhatNobodySeesMayRest()
    {
        using var world = new World(GameContent.Shared) { ThrowsErrors = true };
        world.CreateObject("Eye").AddComponent<Camera>();
        var figure = world.Instantiate(world.Content.FindPrefab("MotionCorner")!).Find("Dancer")!;
        var animator = figure.GetComponent<Animator>()!;
        figure.Transform.Position = new System.Numerics.Vector3(0, 0, 10);
        world.Tick();
        Assert.True(figure.GetComponent<VisibilityTrigger>()!.Visible && animator.Enabled);
        // The Eye sees the figure at z 10; at -10 it is behind the camera, and one tick must
        // suffice to stop it.
        figure.Transform.Position = new System.Numerics.Vector3(0, 0, -10);
        world.Tick();
        Assert.False(figure.GetComponent<VisibilityTrigger>()!.Visible || animator.Enabled);
    }
}
