namespace Tidemark.Game.Tests;

public sealed class ShoreTests
{
    [Fact]
    public void WhoHasARodRowsOutFishesAndLandsAgain()
    {
        using var log = new LogCapture();
        using var level = new PlayedLevel();
        level.SkipTo("PurchaseFishingRod");
        var player = new Player(level);
        player.Begin();
        Assert.False(player.Shows("Cell_11/Boat"));
        player.PlayMission();
        player.PlayMission();
        var save = level.Save;
        // Striped ones count as well.
        Assert.True(save.GetResource(ResourceStorage.PlayerStorageName, ResourceType.Fish) >= 6);
        Assert.True(Location.Instance!.PlayerCharacter!.Agent.IsOnMesh);
        Assert.Empty(log.Errors);
    }
}
