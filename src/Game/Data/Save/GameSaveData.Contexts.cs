using System.Globalization;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Tidemark.Game;

// The player's state in short, as JSON for the statistics. The order of the keys stays, as readers of the statistics may rely on it.
public sealed partial class GameSaveData
{
    /// <summary>Levels, money, backpack and upgrades.</summary>
    public string GetGameContext()
    {
        var context = new JObject
        {
            ["level"] = LevelNumber,
            ["island_level"] = XPLevel,
            ["player_level"] = PlayerXPLevel,
            ["home_level"] = HomeXPLevel,
            ["soft_currency"] = GetMoney(),
            ["hard_currency"] = GetTickets(),
        };
        for (var type = ResourceType.Wood; type < ResourceType.Count; type++)
        {
            if (GetResource(ResourceStorageContainer.Placement, type) is var amount and > 0)
                context["ra_" + type] = amount;
        }
        var (skills, buildings) = (0, 0);
        for (var type = UpgradeType.PlayerPower; type < UpgradeType.Count; type++)
        {
            if (Settings.GetUpgradeEconomyDescriptor(type) is not { } upgrade)
                continue;
            var level = GetLevel(type);
            if (level > 0)
                context["ul_" + type] = level;
            if (ConstructionUpgradesTypes.Contains(type))
                buildings += level - upgrade.InitialLevel;
            else
                skills += level - upgrade.InitialLevel;
        }
        context["skill_upgrades_count"] = skills;
        context["construction_upgrades_count"] = buildings;
        return context.ToString(Formatting.None);
    }

    /// <summary>The hero's state in a dungeon.</summary>
    /// <param name="seconds">How long the hero has been inside; 0 when he enters.</param>
    public string GetDungeonContext(string dungeon, int totalMonsters, int killedMonsters, float seconds)
    {
        var context = new JObject();
        if (Around.Hero is { } hero)
        {
            context["power_level"] = PlayerXPLevel;
            context["health"] = (int)hero.Health;
            context["attack"] = (int)hero.AttackPower;
            context["recovery"] = GameSettings.Boost.FormatValue(hero.HealthRestore, CultureInfo.InvariantCulture);
            context["crit_chance"] = GameSettings.Boost.FormatValue(hero.AttackCriticalChance, CultureInfo.InvariantCulture);
            context["passage"] = GetDungeonCompletedStat(dungeon);
            context["monsters_available"] = totalMonsters;
            context["monsters_level"] = EnemyLevelIndex;
        }
        if (seconds > 0)
        {
            context["kills"] = killedMonsters;
            context["time"] = seconds;
        }
        return context.ToString(Formatting.None);
    }

    /// <summary>An item that was improved, and how far the player is with equipment, mines and caves.</summary>
    public string GetItemUpgradeContext(EquipmentItem item)
    {
        var context = new JObject
        {
            ["item_category"] = Settings.GetInventoryItemType(item.ID).ToString(),
            ["item_rarity"] = item.Rarity.ToString(),
            ["upgrades_count"] = _equipmentUpgrades,
            ["level"] = LevelNumber,
        };
        foreach (var gem in Gems)
        {
            context[$"{(gem == ResourceType.Crystal ? "crystals" : gem.ToString().ToLowerInvariant())}_mine_level"] =
                SpecialMineProduction.GetLevelIndex(gem) + SpecialMineSpeed.GetLevelIndex(gem) + SpecialMineCapacity.GetLevelIndex(gem);
        }
        context["dungeons_completed"] = _completedDungeons.Values.Sum();
        context["items_from_drop"] = _equipmentFromDrop;
        context["items_from_shop"] = _equipmentFromShop;
        context["iaps_count"] = TotalSuccessfulIAPs;
        return context.ToString(Formatting.None);
    }
}
