namespace Tidemark.Game.Tests;

/// <summary>The game reads many lists without asking whether the entry is there. Here everything that is missing is named at once.</summary>
public sealed class SettingsContentTests : IDisposable
{
    private readonly World _world = new(GameContent.Shared);
    private readonly List<string> _missing = [];

    private static GameSettings Settings => GameSettings.Instance;

    public void Dispose() => _world.Dispose();

    [Fact]
    public void EveryKindOfThingHasItsEntry()
    {
        Expect<AIEnemyType>("foe", type => Settings.GetEnemyDescriptor(type));
        Expect<AIAnimalType>("animal", type => Settings.GetAnimalDescriptor(type));
        Expect<DungeonTrapType>("trap", type => Settings.GetDangeonTrapDescriptor(type));
        Expect<GrenadeType>("grenade", type => Settings.GetGrenadeDescriptor(type));
        Expect<FishResourceType>("fish", type => Settings.GetFishCountSettings(type));
        Expect<AIResourceCollectorType>("worker", type => Settings.GetResourceCollectorSettings(type));
        Expect<UpgradeType>("upgrade", type => Settings.GetUpgradeEconomyDescriptor(type) is null ? null : Settings.GetUpgradeContentDescriptor(type));
        Expect<ResourceType>("resource", type => Settings.GetResourceDescription(type));
        Expect<StatType>("value of the hero", type => Settings.GetBoostTypeDescriptor(type));
        foreach (var gem in new[] { ResourceType.Sapphire, ResourceType.Emerald, ResourceType.Ruby, ResourceType.Crystal })
            Expect("gem mine", gem, Settings.GetSpecialMineSettings(gem));
        foreach (var item in Settings.InventoryItemEconomyDescriptors.Where(item => item.Type == EquipmentItemType.Weapon))
            Expect("weapon", item.Id, Settings.GetWeaponDescriptor(item.Id));
        Assert.Empty(_missing);
    }

    [Fact]
    public void WhatSettingsNameIsThere()
    {
        foreach (var product in Settings.PriceDescriptors.SelectMany(product => product.ParentProducts.Concat(product.LockedProducts)))
            Expect("product", product, Settings.GetProductEconomyDescriptor(product));
        foreach (var monument in Settings.MonumentBlueprintDescriptions)
        {
            Expect("fossils of", monument.BlueprintProductId, Settings.GetProductEconomyDescriptor(monument.BlueprintProductId));
            Expect("boost of", monument.MonumentType, Settings.GetProductBoost(monument.MonumentType));
        }
        string[] pieces =
        [
            .. Settings.PrepurchasedHomeParts, .. Settings.FirstHomePartsForShop, .. Settings.HomePartLevelDropDescriptors.SelectMany(drop => drop.ObjectIds),
            Settings.LockedRoomFloor, Settings.LockedRoomWalls, Settings.DefaultRoomFloor, Settings.DefaultRoomWalls,
            Settings.FirstTutorialHomeProductPurchaseId, Settings.FirstPurchaseTutorialHomeProductPurchaseId,
        ];
        foreach (var piece in pieces)
            Expect("piece for the home", piece, Settings.GetHomePartEconomyDescriptor(piece) is null ? null : Settings.GetHomePartContentDescriptor(piece));
        string[] items = [.. Settings.FirstDailyShopItems, Settings.FirstInventoryItemToSpawn, .. Settings.InventoryResourceSpawnChances.Select(item => item.Id)];
        foreach (var item in items)
            Expect("item", item, Settings.GetEquipmentItemEconomyDescriptor(item));
        Expect("flag", "colour", Settings.GetVavazovoColor(Settings.DefaultVavazovoColorType));
        Expect("flag", "emblem", Settings.GetVavazovoEmblem(Settings.DefaultVavazovoEmblemType));
        Expect("flag", "pattern", Settings.GetVavazovoPattern(Settings.DefaultVavazovoPatternType));
        Assert.Empty(_missing);
        Assert.Equal("Level", Settings.IslandMapContainers[0].LevelName);
    }

    [Fact]
    public void EveryPriceMeansWhatItSays()
    {
        Assert.DoesNotContain(Settings.PriceDescriptors, product => product.Price.Exists(part => part.Type is ResourceType.Fish2 or ResourceType.Fish3));
        Assert.DoesNotContain(Settings.PriceDescriptors, product => product.Price.DistinctBy(part => part.Type).Count() != product.Price.Count);
        Assert.DoesNotContain(Settings.GetUpgradeEconomyDescriptors(), upgrade => Enumerable.Range(upgrade.InitialLevel + 1, 9).Any(level => level > 1 && upgrade.GetPrice(level) < 10));
    }

    /// <summary>None and Count stand for no thing.</summary>
    private void Expect<T>(string what, Func<T, object?> find) where T : struct, Enum
    {
        foreach (var type in Enum.GetValues<T>().Where(type => type.ToString() is not ("None" or "Count" or "UnemployedCollector")))
            Expect(what, type, find(type));
    }

    private void Expect(string what, object name, object? found)
    {
        if (found is null)
            _missing.Add($"{what} {name}");
    }
}
