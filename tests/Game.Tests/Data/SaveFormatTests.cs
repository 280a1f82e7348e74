using System.Text;
using Newtonsoft.Json.Linq;

namespace Tidemark.Game.Tests;

/// <summary>
/// The folder Saves holds one save of every format that players have.
/// A new format adds a file, a new key joins the newest one; older files are never changed.
/// </summary>
public sealed class SaveFormatTests
{
    [Fact]
    public void EveryValueComesBackUnderItsKeyAndNothingElse()
    {
        using var world = new World();
        var written = JObject.Parse(ReadSave(GameSaveData.StructureVersion));
        var save = Read(written);
        string[] unknown = [.. ToJson(save).Properties().Select(property => property.Name).Where(key => !written.ContainsKey(key))];
        Assert.True(unknown.Length == 0, $"Add to the newest file in Data/Saves, with a value that a new game does not have: {string.Join(", ", unknown)}");
        Assert.Equal(written.ToString(), ToJson(save).ToString());

        using var memory = new MemoryStream();
        new StandardBsonSerializer().Serialize(memory, save);
        memory.Position = 0;
        Assert.Equal(written.ToString(), ToJson(new StandardBsonSerializer().Deserialize<GameSaveData>(memory)!).ToString());

        // A value that looks like that of a new game would prove nothing.
        var fresh = ToJson(new GameSaveData());
        Assert.Equal(["DataVersion"], written.Properties().Where(property => JToken.DeepEquals(property.Value, fresh[property.Name])).Select(property => property.Name));
    }

    [Fact]
    public void ReadingASaveTellsNobody()
    {
        using var world = new World();
        GameSurroundings.Current = new Deaf();
        Read(JObject.Parse(ReadSave(GameSaveData.StructureVersion)));
    }

    [Theory]
    [InlineData(1, "Wood 30, Fish 5 of 35; 70c 4g 2s; xp 400; items iron_sword leather_helmet, wears iron_sword; settlers 2 Worker_0; Corn12 done; Crystal 333 Sapphire 333; foes 3; trees owned")]
    [InlineData(2, "Wood 30 of 30; 70c 4g 2s; xp 400; items , wears ; settlers 2 Worker_0; Crystal 000 Sapphire 000; foes 3; trees owned")]
    [InlineData(3, "Wood 30 of 30; 70c 5g 2s; xp 400; items , wears ; settlers 2 Worker_0; Crystal 000 Sapphire 000; foes 0")]
    [InlineData(4, "Wood 30 of 30; 70c 5g 2s; xp 400; items , wears ; settlers 2 Worker_0; Crystal 000 Sapphire 000; foes 0")]
    [InlineData(5, "Wood 30 of 30; 70c 5g 2s; xp 400; items , wears ; settlers 2 Worker_0; Crystal 000 Sapphire 000; foes 0")]
    [InlineData(6, "Wood 30, Fish 8 of 38; 70c 5g 2s; xp 450; items , wears ; settlers 0 ; Corn12 done; Crystal 333 Sapphire 333; foes 0")]
    public void OldSavesAreBroughtUpToDate(int version, string expected)
    {
        using var log = new LogCapture();
        using var world = new World(GameContent.Shared);
        world.Preferences.Set("GameSaveData", ReadSave(version));
        GameSaveData.Install();
        Assert.Empty(log.Errors);
        Assert.Equal(expected, Describe(GameSaveData.Current));
        Assert.Equal(GameSaveData.StructureVersion, (int)ToJson(GameSaveData.Current)["DataVersion"]!);
    }

    [Fact]
    public void RetiredFishBecomeCommonOnesAndWhatWasDoneEarlyIsKept()
    {
        using var world = new World(GameContent.Shared);
        var old = JObject.Parse(ReadSave(7));
        old["_resourceStorages"]![ResourceStorage.PlayerStorageName] = JObject.Parse("""{"r":{"Fish":1,"Fish2":200,"Fish3":6}}""");
        var save = Read(old);
        save.OnAfterLoad();
        ResourceType[] fish = [ResourceType.Fish, ResourceType.Fish2, ResourceType.Fish3];
        Assert.Equal([207, 0, 0], fish.Select(type => save.GetResource(ResourceStorage.PlayerStorageName, type)));
        Assert.Equal((1, 1), (save.GetUncountedDeeds(GameSaveData.EquipmentPurchase), save.GetUncountedDeeds(GameSaveData.GetCaveDeed(GameSettings.Instance.PrincessIsland))));
    }

    [Fact]
    public void ASaveOfANewerGameIsLeftAsItIs()
    {
        using var world = new World();
        using var log = new LogCapture();
        var save = Read(JObject.Parse("""{"DataVersion":9,"_resourceMinesGradesLevel":5}"""));
        save.OnAfterLoad();
        Assert.Single(log.Warnings);
        Assert.Equal((9, 5), ((int)ToJson(save)["DataVersion"]!, (int)ToJson(save)["_resourceMinesGradesLevel"]!));
    }

    [Fact]
    public void WhatCannotBeNothingBeginsAnewWhereASaveHoldsNothing()
    {
        using var world = new World();
        var fresh = ToJson(new GameSaveData());
        var emptied = new JObject(fresh.Properties().Select(member => member.Value is JContainer ? new JProperty(member.Name, JValue.CreateNull()) : member));
        Assert.Equal(fresh.ToString(), ToJson(Read(emptied)).ToString());
    }

    private static string ReadSave(int version) => File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "Data", "Saves", $"Version{version}.json"));

    private static GameSaveData Read(JObject save) =>
        new StandardJsonSerializer().Deserialize<GameSaveData>(new MemoryStream(Encoding.UTF8.GetBytes(save.ToString())))!;

    /// <summary>The save as JSON, with its keys in order.</summary>
    private static JObject ToJson(GameSaveData save)
    {
        using var memory = new MemoryStream();
        new StandardJsonSerializer().Serialize(memory, save);
        return JObject.Parse(Encoding.UTF8.GetString(memory.ToArray()));
    }

    private static string Describe(GameSaveData save)
    {
        var storage = ResourceStorageContainer.Placement;
        var goods = save.GetResources(storage).Where(pair => pair.Value != 0).Select(pair => $"{pair.Key} {pair.Value}");
        var settlers = save.GetSettlementWorkerContainer("Level");
        string Mine(ResourceType gem) => $"{gem} {save.SpecialMineProduction.GetLevelIndex(gem)}{save.SpecialMineSpeed.GetLevelIndex(gem)}{save.SpecialMineCapacity.GetLevelIndex(gem)}";
        Assert.Equal(save.XP == 450, save.GetLevel(UpgradeType.HuntTool) == 3);
        return $"{string.Join(", ", goods)} of {save.GetResourcesTotal(storage)}; {save.GetMoney()}c {save.GetCurrency(2)}g {save.GetCurrency(3)}s; xp {save.XP}; "
            + $"items {string.Join(' ', save.GetInventory().Select(item => item.ID))}, wears {save.GetEquippedItem(EquipmentItemType.Weapon)?.ID}; "
            + $"settlers {settlers.SettlementWorkersCount} {settlers.GetResourceCollectorContainer("SettlementHut1").Id}; "
            + (save.WasTutorialCompleted("DI_48_Collect_Corn12") ? "Corn12 done; " : "")
            + $"{Mine(ResourceType.Crystal)} {Mine(ResourceType.Sapphire)}; foes {save.EnemyLevelIndex}{(save.PrepurchasedTrees ? "; trees owned" : "")}";
    }

    /// <summary>Nothing may be reported while a save is read.</summary>
    private sealed class Deaf : GameSurroundings
    {
        public override void LogEvent(GameEventType type, string id) => Assert.Fail("The log heard of it.");
        public override void UploadSave(CloudSaveTriggers trigger) => Assert.Fail("The cloud heard of it.");
        public override void LevelUp(int levelNumber) => Assert.Fail("The statistics heard of it.");
    }
}
