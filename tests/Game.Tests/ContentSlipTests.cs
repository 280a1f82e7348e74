namespace Tidemark.Game.Tests;

/// <summary>Mistakes that are easily made in a new island, mission or enemy. None of them stops the game; something would only be missing, much later.</summary>
public sealed class ContentSlipTests
{
    private static readonly Slip[] Slips =
    [
        new("Intro_2_Cave.scene.yaml", "targetLevel: Intro_3_Dungeon", "targetLevel: Intro_3_Dungoen", "'Intro_3_Dungeon'"),
        new("GameSettings.Level.settings.yaml", "firstCaves: [Cave_01_Roots", "firstCaves: [Cave_01_Rots", "'Cave_01_Roots'"),
        new("WildBoarAnimal.prefab.yaml", "weaponMask: hunting_bow", "weaponMask: huntingbow", "'hunting_bow'"),
        new("GameSettings.Hero.settings.yaml", "{ id: steel_sword", "{ id: stele_sword", "'steel_sword'"),
        new("Level.scene.yaml", "commonStorageName: Storehouse", "commonStorageName: Storhouse", "'Storehouse'"),
        new("ResearchLabPlans.prefab.yaml", "lockMissionId: Buy_Blueprint_Armory", "lockMissionId: Buy_Blueprint_Armoury", "'Buy_Blueprint_Armory'"),
        new("GameSettings.Store.settings.yaml", "missionID: Build_StoneMine", "missionID: Build_Stonemines", "'Build_StoneMine'"),
        new("GameSettings.Store.settings.yaml", "rewardStepMissions: [CompleteCave_1", "rewardStepMissions: [CompletCave_1", "'CompleteCave_1'"),
        // Here the mistake lies where something is missing, or in what needs it.
        new("GameSettings.Enemies.settings.yaml", "{ type: Ghost,", "{ type: Orc,", "Ghost", ("GameSettings.Enemies.settings.yaml", "enemies:")),
        new("GameSettings.Enemies.settings.yaml", "{ type: Anubis, damage", "{ type: Bat, damage", "Anubis", ("AnubisEnemy.prefab.yaml", "")),
        new("IslandsMapScreen.scene.yaml", ", IslandMapFarm]", "]", "picture for Farm", ("GameSettings.Islands.settings.yaml", "{ levelName: DistantIsland_48_Farm")),
        new("localization_table.csv", "ironmine_name_key", "irnmine_name_key", "'ironmine_name_key'", ("GameSettings.Products.settings.yaml", "{ id: IronMine, price")),
        new("GameSettings.Islands.settings.yaml", "levelName: DistantIsland_54_Grain", "levelName: Island_54_Grain", "'DistantIsland'"),
        new("DistantIsland_52_Bamboo.scene.yaml", "/DI_52_Build_Factory:", "/DI_52_Build_Factroy:", "'DI_52_Build_Factory'"),
        new("DistantIsland_46_Fishing.scene.yaml", "interactableObjects: ~/SwimmingTool", "cameraFocus: ~/SwimmingTool", "'interactableObjects'"),
        new("DistantIsland_47_Hunt.scene.yaml", ", missionLinks: ~/*", "", "'missionLinks: ~/*'", ("DistantIsland_47_Hunt.scene.yaml", "IslandMissionsSet:")),
        new("DistantIsland_51_Dead.scene.yaml", "resourceEmitters: ~/*, ", "", "'resourceEmitters: ~/*'", ("DistantIsland_51_Dead.scene.yaml", "IslandMissionsSet:")),
        new("DistantIsland_49_Winter.scene.yaml", "isIsland: true", "# isIsland: true", "'isIsland: true'", ("DistantIsland_49_Winter.scene.yaml", "Location:")),
        new("DistantIsland_50_Cactus.scene.yaml", "playerCharacterSpawnPoint: ~/Arrival", "# playerCharacterSpawnPoint: ~/Arrival", "'playerCharacterSpawnPoint'", ("DistantIsland_50_Cactus.scene.yaml", "Location:")),
        new("DistantIsland_48_Farm.scene.yaml", "ResourceHoleManager:, ", "", "'ResourceHoleManager'", ("DistantIsland_48_Farm.scene.yaml", "Location:")),
        new("GameSettings.Missions.settings.yaml", "- DI_48_Build_BreadFactory", "- DI_47_Build_BurgerFactory   # too", "'DI_47_Build_BurgerFactory'"),
        new("GameSettings.Islands.settings.yaml", "levelName: DistantIsland_53_Sakura", "levelName: DistantIsland_52_Bamboo", "'islandMapContainers'", ("DistantIsland_53_Sakura.scene.yaml", "")),
        new("GameSettings.Products.settings.yaml", "{ id: TeaHouse, price: [80 Sakura, 10 SakuraPlank]", "{ id: TeaHouse", "price"),
        new("localization_table.csv", "pumpmill_name_key", "pumpmil_name_key", "'pumpmill_name_key'", ("GameSettings.Products.settings.yaml", "{ id: PumpMill, price")),
        new("DI_53_Clear_Camp.prefab.yaml", "descriptionKey: di_53_clear_camp_key, ", "", "'descriptionKey'", ("DI_53_Clear_Camp.prefab.yaml", "Mission:")),
        new("DistantIsland_48_Farm.scene.yaml", "prefab: BreadFactorySite, position: 0 1.4", "prefab: BreadFactorySite, position: 0 3.4", "'BreadFactory'", ("DistantIsland_48_Farm.scene.yaml", "/Pad: { position: 0 7.6")),
        new("DI_53_Clear_Cave.prefab.yaml", ", additionalHideActions: .", "", "'additionalHideActions: .'", ("DI_53_Clear_Cave.prefab.yaml", "SpawnOfferResourceMissionAction:")),
    ];

    [Fact]
    public void EachIsNamedWithItsPlaceAndTheWordThatWasMeant()
    {
        var content = ReadWithSlips();
        var files = content.ReadFiles().ToDictionary(file => Path.GetFileName(file.Path), file => file.Text);
        var mistakes = content.Check();
        Assert.All(Slips, slip =>
        {
            var (file, text) = slip.Found ?? (slip.File, slip.Wrong);
            var line = files[file].AsSpan(0, files[file].IndexOf(text, StringComparison.Ordinal)).Count('\n') + 1;
            Assert.Contains(mistakes, mistake => Path.GetFileName(mistake.File) == file && mistake.Line == line && mistake.Message.Contains(slip.Word, StringComparison.Ordinal));
        });
    }

    private static ContentLibrary ReadWithSlips()
    {
        var content = new ContentLibrary(typeof(Helpers).Assembly);
        var folder = new Platform().ContentFolder;
        foreach (var path in Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories))
        {
            var text = File.ReadAllText(path);
            foreach (var slip in Slips.Where(slip => slip.File == Path.GetFileName(path)))
            {
                Assert.Contains(slip.Right, text);
                text = text.Replace(slip.Right, slip.Wrong);
            }
            content.AddText(Path.GetRelativePath(folder, path).Replace('\\', '/'), text);
        }
        return content;
    }

    /// <param name="File">The file with the slip.</param>
    /// <param name="Right">The right text in the file.</param>
    /// <param name="Wrong">The slip that takes its place.</param>
    /// <param name="Word">A part of what the check answers.</param>
    /// <param name="Found">The file and the text to which it points, unless that is the slip itself.</param>
    private sealed record Slip(string File, string Right, string Wrong, string Word, (string File, string Text)? Found = null);
}
