/*
 * Follows the light of a level as Look components come and go: the newest active one sets
 * Graphics.Level, and LevelShare tells how far the change has come.
 */
namespace Tidemark.Engine.Tests.Graphics;

public sealed class LookTests
{
    [Fact]
    public void EveningFallsSlowlyUnlessItComesWithItsLevel()
    {
        using var world = new World { ThrowsErrors = true };
        Begin("Day", 0);
        var early = Begin("Early", 8);
        // Before the first tick there is nothing to fade from, so the 8 seconds are skipped.
        Assert.Equal((early.Level, 1f), (world.Graphics.Level, world.Graphics.LevelShare));

        world.Run(3);
        var evening = Begin("Evening", 8);
        Assert.Equal((evening.Level, 0f), (world.Graphics.Level, world.Graphics.LevelShare));
        world.Run(4);
        // 4 of 8 seconds have passed. After 5 more the share stops at 1.
        Assert.Equal(0.5f, world.Graphics.LevelShare, 0.02f);
        world.Run(5);
        Assert.Equal(1, world.Graphics.LevelShare);

        // Morning takes as long.
        evening.SceneObject.SetActive(false);
        Assert.Equal((early.Level, 0f), (world.Graphics.Level, world.Graphics.LevelShare));
        world.Run(9);
        Assert.Equal(1, world.Graphics.LevelShare);

        Look Begin(string name, float time) => world.CreateObject(name).AddComponent<Look>(look => (look.Level, look.Time) = (new LevelLook(), time));
    }
}
