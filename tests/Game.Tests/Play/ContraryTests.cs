namespace Tidemark.Game.Tests;

/// <summary>A player with a mind of his own at places whose missions cannot be done twice.</summary>
public sealed class ContraryTests
{
    [Theory]
    [InlineData("DI_46_Build_TridentAltar", 1)]
    [InlineData("DI_49_Thaw_Penguins", 2)]
    [InlineData("Build_Armory", 3)]
    [InlineData("Unlock_Level_Progress_3", 4)]
    public void TheRoadGoesOnWhateverHeDoes(string mission, int seed)
    {
        using var log = new LogCapture();
        using var level = new PlayedLevel(seed: seed);
        level.SkipTo(mission);
        var (player, whim) = (new Player(level), new Random(seed));
        player.Begin();
        var island = level.Save.LastIslandLocation;
        player.Stray(whim, 2);
        player.ComeBack(island);
        player.Travel();
        player.PlayMissionLate(() =>
        {
            player.Stray(whim, 2);
            player.Quit();
        });
        player.Travel();
        player.PlayMission();
        Assert.Empty(log.Errors);
    }

    /// <summary>Without his sword the hero could never drive off the turtles.</summary>
    [Fact]
    public void WhoQuitsBeforeHeTakesUpHisSwordIsLedToItAnew()
    {
        using var level = new PlayedLevel();
        level.SkipTo("Kill_Turtles_1");
        level.Save.UnEquipItem(EquipmentItemType.Weapon);
        level.Save.FirstEquippedItemTutorialStep = 1;       // the hand has just come
        var player = new Player(level);
        player.Quit();
        player.PlayMission();
        Assert.True(level.Save.IsItemTypeEquipped(EquipmentItemType.Weapon));
    }

    /// <summary>No market buys anything yet, so coins that are spent do not come back.</summary>
    [Theory]
    [InlineData("Upgrade_Axe_2", true)]
    [InlineData("Upgrade_Bag_2", false)]
    public void TheFirstCoinsAreForTheAxe(string mission, bool isAxeAlone)
    {
        using var level = new PlayedLevel();
        level.SkipTo(mission);
        Assert.False(GameSettings.Instance.GetUpgradeDescriptor(UpgradeType.Axe).IsLockedByMission());
        Assert.Equal(isAxeAlone, GameSettings.Instance.GetUpgradeDescriptor(UpgradeType.PlayerHealth).IsLockedByMission());
        Assert.Equal(isAxeAlone, GameSettings.Instance.GetUpgradeDescriptor(UpgradeType.PlayerBagCapacity).IsLockedByMission());
    }

    /// <summary>Shells bring gold before anybody sells wood, and with that the market's screen takes the counter's place.</summary>
    [Fact]
    public void WhoHasGoldAlreadyStillSellsHisFirstWoodAtOnce()
    {
        using var level = new PlayedLevel();
        level.SkipTo("Sell_Wood_1");
        level.Save.AddResource(ResourceStorage.PlayerStorageName, ResourceType.Gold, 1, "test");
        level.Save.AddResource(ResourceStorage.PlayerStorageName, ResourceType.Wood, 20, "test");
        var player = new Player(level);
        player.Begin();
        player.PlayMission();
        Assert.True(level.Save.WasTutorialCompleted("Sell_Wood_1"));
    }
}
