namespace Tidemark.Game.Tests;

/// <summary>Takes a new player to a mission far down the road, with all that the missions before it would have left him.</summary>
internal static class Shortcut
{
    private const string Homeshore = GameSaveData.LevelName, Voyage = "Build_Ship", Princess = "Free_Princess", LastTrade = "DistantIsland_48_Farm";
    private const int Savings = 300;                        // coins
    private const int Heaps = 3;                            // that lie in the first room at home

    /// <summary>What a player has bought at home before he sails to the islands of the stones, though no mission asks for it.</summary>
    private static readonly (UpgradeType Type, int Level)[] Learned =
    [
        (UpgradeType.PlayerBagCapacity, 5), (UpgradeType.Axe, 5), (UpgradeType.Pickaxe, 5), (UpgradeType.Sickle, 5), (UpgradeType.PlayerAttackPower, 6), (UpgradeType.PlayerHealth, 4),
    ];

    /// <summary>The game starts anew at that mission, on its own island; the player still has to <see cref="Player.Begin"/>.</summary>
    /// <param name="mission">Its id, or the name of an island for the first one there.</param>
    public static void SkipTo(this PlayedLevel level, string mission)
    {
        var lists = GameSettings.Instance.MissionLists;
        var island = lists.FirstOrDefault(list => list.LevelName == mission) ?? lists.First(list => list.Missions.Contains(mission));
        level.HearStory();
        level.WakeUp();
        if (island.LevelName != Homeshore)
        {
            Complete(level, FindReason(island.LevelName));
            level.Save.CurrentLocation = island.LevelName;
            level.Restart();
        }
        Complete(level, island.LevelName == mission ? island.Missions[0] : mission);
        level.Save.SetMoney(Savings, "test");
        var settings = GameSettings.Instance;
        if (island.LevelName != settings.PrincessIsland && settings.IsSpecialDistantIsland(island.LevelName))
            Improve(level.Save, Learned);
        if (lists.SkipWhile(list => list.LevelName != LastTrade).Skip(1).Contains(island))
            GrowStrong(level.Save);
        if (island.LevelName == GameSaveData.UndergroundLevelName)
            BecomeMaster(level.Save);
        LearnToDress(level.Save);
        level.Restart();
    }

    /// <summary>What the fights on the way have taught him, and what he has bought for them.</summary>
    private static void GrowStrong(GameSaveData save)
    {
        const int Experience = 2000;
        (UpgradeType Type, int Level)[] strength = [(UpgradeType.PlayerAttackPower, 4), (UpgradeType.PlayerBagCapacity, 5), (UpgradeType.PlayerHealth, 3), (UpgradeType.Shovel, 1), (UpgradeType.Sickle, 1)];
        Improve(save, strength);
        save.SetPlayerXP(Experience);
        save.IsFirstEquippedItemWasSpawned = true;
    }

    /// <summary>Whoever goes down to the hollow has seen everything else.</summary>
    private static void BecomeMaster(GameSaveData save)
    {
        const int Attack = 8, Health = 6, Gold = 20;
        Improve(save, [(UpgradeType.PlayerAttackPower, Attack), (UpgradeType.PlayerHealth, Health)]);
        save.AddResource(ResourceStorage.PlayerStorageName, ResourceType.Gold, Gold, "test");
    }

    private static void Improve(GameSaveData save, (UpgradeType Type, int Level)[] goals)
    {
        foreach (var (type, goal) in goals)
        {
            while (save.GetLevel(type) < goal)
                save.AddLevel(type);
        }
    }

    /// <summary>The mission at home during which he sails there.</summary>
    private static string FindReason(string island)
    {
        var missions = GameSettings.Instance.MissionLists[0].Missions;
        return island switch
        {
            GameSaveData.UndergroundLevelName => "",
            "Princess_Island" => missions[missions.IndexOf(Voyage) + 1],
            "DistantIsland_46_Fishing" => "FindPortalStone_Red",
            "DistantIsland_47_Hunt" => "FindPortalStone_Blue",
            "DistantIsland_48_Farm" => "FindPortalStone_Green",
            _ => missions[missions.IndexOf(Princess) + 1],
        };
    }

    /// <summary>Lets the hero wear his first sword, as if the player had followed the pointing hand.</summary>
    private static void LearnToDress(GameSaveData save)
    {
        const int Done = 10;
        if (save.GetLevel(UpgradeType.PlayerAttackPower) == 0)
            return;
        save.EquipDefaultWeapon();
        save.FirstEquippedItemTutorialStep = save.FirstSwordTutorialStep = Done;
    }

    private static void Complete(PlayedLevel level, string end)
    {
        foreach (var mission in MissionsManager.Instance!.Missions.TakeWhile(mission => mission.Id != end))
        {
            // It finds its site only when it starts.
            mission.StartMission();
            Leave(level.Save, mission.Condition!);
            level.Save.TutorialWasCompletedInternal(mission.Id);
            mission.Condition!.DeInitialize();
            level.Save.XP += Math.Max(GameSettings.Instance.MissionXP, level.Save.TutorialXP);
            level.Save.TutorialXP = 0;
        }
    }

    /// <summary>What a wild island's monument is put together from: one fossil from its camp, one and the gold from its cave, two from its holes.</summary>
    private static void LeaveFinds(GameSaveData save, Range finds)
    {
        if (save.CurrentLocation == Homeshore || World.Current.FindAll<MonumentLink>(includeInactive: true).FirstOrDefault() is not { } monument)
            return;
        var settings = GameSettings.Instance;
        var blueprint = settings.MonumentBlueprintDescriptions.First(description => description.MonumentType == monument.MonumentType);
        var parts = settings.GetProductPrice(blueprint.BlueprintProductId).ToList();
        parts.Insert(2, settings.GetBlueprintCraftPrice(blueprint.BlueprintId));
        foreach (var part in parts.Take(finds))
            save.AddResource(ResourceStorage.PlayerStorageName, part.Type, part.Count, "test");
    }

    /// <summary>What a mission leaves behind, besides its experience.</summary>
    private static void Leave(GameSaveData save, MissionCondition condition)
    {
        switch (condition)
        {
            case PurchaseMissionCondition { ResourceReceiver: { } site }:
                site.MarkPurchased();
                break;
            case MultyPurchaseMissionCondition { ResourceReceivers: var sites, TargetValue: var count }:
                sites.Take(count).ToList().ForEach(site => site.MarkPurchased());
                break;
            case AnyPurchaseMissionCondition land:
                IslandMissionsSet.Instance!.GetResourceReceiversByName(land.ProductId)[0].MarkPurchased();
                break;
            case FindPortalStoneMissionCondition { PortalStoneType: ResourceType.PortalStoneRed }:
                save.RedPortalStoneWasFound = true;
                break;
            case FindPortalStoneMissionCondition { PortalStoneType: ResourceType.PortalStoneBlue }:
                save.BluePortalStoneWasFound = true;
                break;
            case EscapePrincessMissionCondition:
                (save.PrincessWasEscaped, save.KrackenWasDefeated) = (true, true);
                break;
            case SetPortalStoneMissionCondition stone:
                save.AddResource(ResourceStorage.CrystalPortal, stone.ResourceType, 1, "test");
                break;
            case CollectBlueprintMissionCondition plan:
                save.PurchaseBlueprintProduct(plan.Blueprint);
                break;
            case PurchaseHomeProductMissionCondition furniture:
                save.PurchaseHomeProduct(furniture.ProductId);
                break;
            case PlaceHomeProductMissionCondition furniture:
                save.SetRoomCleaned(HomeRoomType.DefaultRoom, Heaps);
                save.PlacedHomeProduct(furniture.ProductId);
                break;
            case GetUpgradeMissionCondition upgrade:
                while (save.GetLevel(upgrade.UpgradeType) < upgrade.TargetValue)
                    save.AddLevel(upgrade.UpgradeType);
                break;
            case DestroyZoneEnemiesMissionCondition camp:
                IslandMissionsSet.Instance!.GetEnemySets(camp.ZoneEntityId)[0].Complete();
                LeaveFinds(save, ..1);
                break;
            case CompleteCaveMissionCondition:
                LeaveFinds(save, 1..3);
                break;
            case DigHoleMissionCondition:
                LeaveFinds(save, 3..);
                break;
            case CollectResourceMissionCondition { ResourceType: ResourceType.Map }:
                save.AddResource(ResourceStorage.PlayerStorageName, ResourceType.Map, 1, "test");
                break;
        }
    }
}
