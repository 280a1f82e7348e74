namespace Tidemark.Game;

// Brings older saves up to date. The record is not the game's yet while this runs, so everything here works on itself only.
public sealed partial class GameSaveData
{
    private const int MostMineGrades = 36;

    private static readonly ResourceType[] Gems = [ResourceType.Crystal, ResourceType.Ruby, ResourceType.Emerald, ResourceType.Sapphire];

    /// <summary>Also for a record that came from elsewhere, before it takes the place of the present one.</summary>
    internal void DoMigrations()
    {
        BringTreasures();
        if (DataVersion == StructureVersion)
            return;
        if (DataVersion > StructureVersion)
        {
            Log.Warning("Version of saved data is more than version of class. It may cause unexpected behaviour.");
            return;
        }

        var backpack = Backpack;
        if (DataVersion < 2)
            GiveItemsRarity();
        if (DataVersion < 3)
        {
            _prepurchasedTrees = true;
            _emitterToReviveTimeLeftMap.Clear();
            EnemyLevelIndex = _enemyLevelIndex;         // within its limits, which are new
        }
        if (DataVersion < 4)
        {
            backpack.MigrateResourceToCurrency(ResourceType.Gold);
            backpack.MigrateResourceToCurrency(ResourceType.Scroll);
        }
        if (DataVersion < 5)
            backpack.RecalculateResources();
        if (DataVersion < 6)
        {
            _upgradeLevels[UpgradeType.HuntTool] = 0;
            backpack.RecalculateResources();
            MoveSettlers();
            var level = Settings.GetOldLevelForXP(_xp);
            _xp += Settings.GetXPForLevel(level - 1) - Settings.GetXPForOldLevel(level - 1);
        }
        if (DataVersion < 7)
        {
            if (_currentTutorial == Mission.Collect_Corn12)
                TutorialWasCompletedInternal(_currentTutorial);
            SplitMineGrades();
        }
        if (DataVersion < 8)
        {
            MergeFish();
            NoteEarlierDeeds();
        }
        DataVersion = StructureVersion;
    }

    /// <summary>The same version has kept what a boss leaves in his cave.</summary>
    private void BringTreasures()
    {
        foreach (var treasure in _islandCaveUpdateContainers.Values.Select(static cave => cave.Treasure))
        {
            foreach (var (type, amount) in treasure.GetResources().Where(static pile => pile.Value > 0))
                Owe(new Debt { Goods = type, Amount = amount, From = "boss_kill_drop" });
            treasure.Clear();
        }
    }

    /// <summary>Items were only counted once, so each kind gives a single one.</summary>
    private void GiveItemsRarity()
    {
        if (_inventory.Count > 0)
            return;
        foreach (var id in _collectedItems.Keys)
            CollectItem(new EquipmentItem(id, ItemRarity.Common, 1), "");
        foreach (var id in _equippedItems.Values)
        {
            if (GetItemFromInventory(id, ItemRarity.Common) is { } item)
                EquipItem(item);
        }
    }

    /// <summary>There was only one settlement.</summary>
    private void MoveSettlers()
    {
        if (_settlementWorkers.Count > 0)
            GetSettlementWorkerContainer(LevelName).SetWorkers(_settlementWorkers);
        if (_resourceCollectorToHouseLinks.Count > 0)
            GetSettlementWorkerContainer(LevelName).SetHouseLinks(_resourceCollectorToHouseLinks);
        _settlementWorkers.Clear();
        _resourceCollectorToHouseLinks.Clear();
    }

    /// <summary>Two kinds of fish were given up, but could be caught for a while yet.</summary>
    private void MergeFish()
    {
        foreach (var id in _resourceStorages.Keys)
        {
            GetStorage(id).ConvertResource(ResourceType.Fish2, ResourceType.Fish, "save_migration");
            GetStorage(id).ConvertResource(ResourceType.Fish3, ResourceType.Fish, "save_migration");
        }
    }

    /// <summary>What cannot be done a second time, or not today, was not kept for the missions that ask for it.</summary>
    private void NoteEarlierDeeds()
    {
        if (PrincessCaveCompleted && !WasTutorialCompleted("Complete_Princess_Cave"))
            _uncountedDeeds[GetCaveDeed(Settings.PrincessIsland)] = 1;
        if (_dailyShopItems?.Count(item => item.IsSold) is > 0 and var sold)
            _uncountedDeeds[EquipmentPurchase] = sold;
    }

    /// <summary>One counter stood for all gem mines: nine improvements for each, of production, speed and capacity in turn.</summary>
    private void SplitMineGrades()
    {
        if (_resourceMinesGradesLevel <= 0)
            return;
        ResourceLevelContainer[] tracks = [SpecialMineProduction, SpecialMineSpeed, SpecialMineCapacity];
        foreach (var gem in Gems)
        {
            foreach (var track in tracks)
                track.SetLevelIndex(gem, 0);
        }
        for (var grade = 0; grade < Math.Min(_resourceMinesGradesLevel, MostMineGrades); grade++)
            tracks[grade % 3].IncreaseLevelIndex(Gems[grade / 9]);
        _resourceMinesGradesLevel = -1;
    }
}
