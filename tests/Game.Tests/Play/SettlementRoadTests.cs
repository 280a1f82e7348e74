namespace Tidemark.Game.Tests;

/// <summary>The missions from the princess's return to the portal, in the order in which they are played.</summary>
public abstract class SettlementRoadTests
{
    /// <summary>What a player has found in caves by then.</summary>
    private const int Gold = 20;

    /// <param name="goods">What he has brought from elsewhere.</param>
    private protected static void Play(string first, int count, Action<Player, GameSaveData>? then = null, params (ResourceType Type, int Amount)[] goods)
    {
        using var log = new LogCapture();
        using var level = new PlayedLevel();
        level.SkipTo(first);
        foreach (var (type, amount) in goods.Append((ResourceType.Gold, Gold)))
            level.Save.AddResource(ResourceStorage.PlayerStorageName, type, amount, "test", force: true);
        var player = new Player(level);
        player.Begin();
        var missions = GameSettings.Instance.GetMissionsListFor(GameSaveData.LevelName)!.Missions;
        Assert.Equal(missions.GetRange(missions.IndexOf(first), count), Enumerable.Range(0, count).Select(_ => player.PlayMission()));
        then?.Invoke(player, level.Save);
        Assert.Empty(log.Errors);
    }
}

public sealed class FirstHutRoadTests : SettlementRoadTests
{
    [Fact]
    public void TheFirstSettlerGetsAHutAndWork() => Play("Dynamic-PurchaseCell-Cell_09", 4);
}

public sealed class CosyRoadTests : SettlementRoadTests
{
    [Fact]
    public void ARaftBringsMoreFurniture() => Play("Open_HomeRaft", 1);

    [Fact]
    public void WithItsFurnitureTheHomeGrows() => Play("UpgradeHome_2", 1, (_, save) => Assert.Equal(2, save.HomeXPLevel));
}

public sealed class PlankRoadTests : SettlementRoadTests
{
    [Fact]
    public void TreesBecomePlanksAndPlanksBecomeLand() => Play("Build_WoodFactory", 3, goods: (ResourceType.IronOre, 60));
}

public sealed class LabRoadTests : SettlementRoadTests
{
    [Fact]
    public void TheLabSellsThePlanOfTheBrickworks() => Play("Build_ResearchLab", 3);
}

public sealed class GemRoadTests : SettlementRoadTests
{
    [Fact]
    public void ASettlerDigsForSapphires() => Play("Build_SapphireMine", 4);
}

public sealed class ArmoryRoadTests : SettlementRoadTests
{
    [Fact]
    public void TheArmoryIsBuiltAndSellsBeforeTheNextCave() => Play("Build_Armory", 3);
}

public sealed class StoneRoadTests : SettlementRoadTests
{
    [Fact]
    public void GemsLightTheLevelStone() => Play("Unlock_Level_Progress_1", 1, (player, _) => Assert.Equal((true, false), (Shines(player, "First"), Shines(player, "Second"))));

    [Fact]
    public void MoreGemsLightItAgain() => Play("Unlock_Level_Progress_2", 1, Look, (ResourceType.Sapphire, 10));

    private static void Look(Player player, GameSaveData save)
    {
        Assert.False(save.XPLocked);
        Assert.Equal((true, true), (Shines(player, "First"), Shines(player, "Second")));
    }

    private static bool Shines(Player player, string light) => player.Shows($"Cell_12/Land/{light}Light/Light/Shine");
}

public sealed class BridgeRoadTests : SettlementRoadTests
{
    [Fact]
    public void ForPlanksAndBricksTheTurtlesRise() => Play("Build_Bridge_Portal", 1);
}

public sealed class MuseumRoadTests : SettlementRoadTests
{
    [Fact]
    public void FourFossilsBecomeASpringThatHeals()
    {
        var fossils = new[] { ResourceType.FossilHeart1, ResourceType.FossilHeart2, ResourceType.FossilHeart3, ResourceType.FossilHeart4 };
        Play("Build_Museum", 2, BuildSpring, [(ResourceType.WoodenPlank, 60), (ResourceType.StoneBrick, 30), .. fossils.Select(fossil => (fossil, 1))]);

        static void BuildSpring(Player player, GameSaveData save)
        {
            player.MakeMonument();
            Assert.True(save.IsProductBlueprintPurchased("Healing_Monument"));
            save.AddResource(ResourceStorage.PlayerStorageName, ResourceType.WoodenPlank, 100, "test", force: true);
            save.AddResource(ResourceStorage.PlayerStorageName, ResourceType.StoneBrick, 60, "test", force: true);
            var before = GameplayData.Instance!.HealthRestore.Value;
            player.PayAt(IslandMissionsSet.Instance!.GetResourceReceiversByName("Healing_Monument")[0]);
            player.Rest(1);
            Assert.True(GameplayData.Instance.HealthRestore.Value > before);
        }
    }
}

public sealed class PortalRoadTests : SettlementRoadTests
{
    [Fact]
    public void TheLastStoneOpensThePortal() => Play("SetPortalStone_Green", 1, Look, (ResourceType.PortalStoneGreen, 1));

    private static void Look(Player player, GameSaveData save)
    {
        player.Rest(8);
        Assert.True(player.Shows("Islet/Portal/Lines/star"));
    }
}
