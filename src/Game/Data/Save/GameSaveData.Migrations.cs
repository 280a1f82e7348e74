namespace Tidemark.Game;

// Brings older saves up to date. The save may come from the cloud while the player still plays with another one. So this code changes
// nothing but the save.
public sealed partial class GameSaveData
{
    private const int MostMineGrades = 36;

    private static readonly ResourceType[] Gems = [ResourceType.Crystal, ResourceType.Ruby, ResourceType.Emerald, ResourceType.Sapphire];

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
            EnemyLevelIndex = _enemyLevelIndex;         // brings the value of older saves within the limits of the property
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

    /// <summary>Older saves kept the treasure of a beaten boss with his cave. This moves it to <see cref="Debts"/>, and the player gets it from there.</summary>
    private void BringTreasures()
    {
        foreach (var treasure in _islandCaveUpdateContainers.Values.Select(static cave => cave.Treasure))
        {
            foreach (var (type, amount) in treasure.GetResources().Where(static pile => pile.Value > 0))
                Owe(new Debt { Goods = type, Amount = amount, From = "boss_kill_drop" });
            treasure.Clear();
        }
    }

    /// <summary>Older saves only counted items. Now the player gets one common item of each kind.</summary>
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

    /// <summary>Older saves had only one settlement.</summary>
    private void MoveSettlers()
    {
        if (_settlementWorkers.Count > 0)
            GetSettlementWorkerContainer(LevelName).SetWorkers(_settlementWorkers);
        if (_resourceCollectorToHouseLinks.Count > 0)
            GetSettlementWorkerContainer(LevelName).SetHouseLinks(_resourceCollectorToHouseLinks);
        _settlementWorkers.Clear();
        _resourceCollectorToHouseLinks.Clear();
    }

    /// <summary>Fish2 and Fish3 are now the same goods as Fish, but older saves may still hold them.</summary>
    private void MergeFish()
    {
        foreach (var id in _resourceStorages.Keys)
        {
            GetStorage(id).ConvertResource(ResourceType.Fish2, ResourceType.Fish, "save_migration");
            GetStorage(id).ConvertResource(ResourceType.Fish3, ResourceType.Fish, "save_migration");
        }
    }

    /// <summary>
    /// Some missions also count what the player did before they began, but older saves did not note that. This notes the finished cave on
    /// the princess's island and bought equipment, so that he need not repeat them.
    /// </summary>
    private void NoteEarlierDeeds()
    {
        if (PrincessCaveCompleted && !WasTutorialCompleted("Complete_Princess_Cave"))
            _uncountedDeeds[GetCaveDeed(Settings.PrincessIsland)] = 1;
        // If the mission Buy_Equipment_1 is done, it may have counted these purchases already. They must not count for Buy_Equipment_2 as well.
        if (!WasTutorialCompleted("Buy_Equipment_1") && _dailyShopItems?.Count(item => item.IsSold) is > 0 and var sold)
            _uncountedDeeds[EquipmentPurchase] = sold;
    }

    /// <summary>Older saves had one count of improvements for all gem mines: the first nine for the first mine, and so on.</summary>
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
