namespace Tidemark.Game.Tests;

/// <summary>The hero stands on the mats of two stalls at once.</summary>
public sealed class VisitTests
{
    [Theory]
    [InlineData(-0.3f, true)]
    [InlineData(0.3f, false)]
    public void OfTwoNeighboursOnlyTheNearerOneOpens(float x, bool isFirst)
    {
        using var arena = new Arena(FormattableString.Invariant($$"""
            /First: { prefab: DoorMat, position: {{-0.5f - x}} 0 0.6, UpgradeScreenTrigger: }
            /Second: { prefab: DoorMat, position: {{0.5f - x}} 0 0.6, ItemsShopScreenTrigger: }
            """));
        LoneScene.Prepare();
        arena.Walk(Key.Up, 0.1f);
        arena.Run(1);
        var screen = Assert.Single(UIScreenLayout.Screens);
        Assert.Equal(isFirst, screen is UpgradeScreen);

        // The player has seen what is here, and did not want it.
        ((IGameplayScreen)screen).Close();
        arena.Run(8);
        Assert.Empty(UIScreenLayout.Screens);
        // Space says that he wants it after all.
        arena.Walk(Key.Space, 0.1f);
        Assert.Single(UIScreenLayout.Screens);
    }
}
