using Tidemark.Game.Edition;

namespace Tidemark.Game.Tests;

/// <summary>A screen comes a tick after its tap, and a double click during a hitch is quicker than that.</summary>
public sealed class DoubleTapTests
{
    [Fact]
    public void AScreenThatIsAskedForTwiceOpensOnce()
    {
        using var level = new PlayedLevel();
        new Player(level).Begin();
        for (var taps = 0; taps < 2; taps++)
        {
            level.World.Ui.Click(UIInventoryButton.Instance!.GetComponentInChildren<Button>()!);
            new DesktopCore().OpenPrivacyPolicy();
            VavazovoScreen.ShowFor(GameSaveData.LevelName);
            NotEnough.Gems();
        }
        level.Run(1);
        Assert.Equal([typeof(InventoryScreen), typeof(NoticeScreen), typeof(VavazovoScreen), typeof(ResourcesHintScreen)], UIScreenLayout.Screens.Select(screen => screen.GetType()));
    }
}
