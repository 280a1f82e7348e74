namespace Tidemark.Game.Tests;

/// <summary>The missions from the princess's return to the portal, in the order in which they are played.</summary>
public abstract class SettlementRoadTests
{
    /// <summary>What a player has found in caves by then.</summary>
    private const int Gold = 20;

    protected static void Play(string first, int count, int iron = 0)
    {
        using var log = new LogCapture();
        using var level = new PlayedLevel();
        level.SkipTo(first);
        level.Save.AddResource(ResourceStorage.PlayerStorageName, ResourceType.Gold, Gold, "test");
        level.Save.AddResource(ResourceStorage.PlayerStorageName, ResourceType.IronOre, iron, "test");
        var player = new Player(level);
        player.Begin();
        var missions = GameSettings.Instance.GetMissionsListFor(GameSaveData.LevelName)!.Missions;
        Assert.Equal(missions.GetRange(missions.IndexOf(first), count), Enumerable.Range(0, count).Select(_ => player.PlayMission()));
        Assert.Empty(log.Errors);
    }
}

public sealed class FirstHutRoadTests : SettlementRoadTests
{
    [Fact]
    public void TheFirstSettlerGetsAHutAndWork() => Play("Dynamic-PurchaseCell-Cell_09", 3);
}

public sealed class PlankRoadTests : SettlementRoadTests
{
    [Fact]
    public void TreesBecomePlanksAndPlanksBecomeLand() => Play("Build_WoodFactory", 3, iron: 60);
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
    public void BricksBuildTheArmory() => Play("Build_Armory", 1);
}

public sealed class StoneRoadTests : SettlementRoadTests
{
    [Fact]
    public void GemsLightTheLevelStone() => Play("Unlock_Level_Progress_1", 1);
}

public sealed class BridgeRoadTests : SettlementRoadTests
{
    [Fact]
    public void ForPlanksAndBricksTheTurtlesRise() => Play("Build_Bridge_Portal", 1);
}
