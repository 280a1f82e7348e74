namespace Tidemark.Game;

/// <summary>Tells the save and the settings about the running game. Their code should ask the rest of the game only through this class.</summary>
public partial class GameSurroundings
{
    public static GameSurroundings Current
    {
        get => World.Current.State<Holder>().Value;
        set => World.Current.State<Holder>().Value = value;
    }

    public virtual bool HasAnySubscription => SubscriptionHandler.Instance is { HasAnySubscription: true };

    /// <summary>Whether the loaded level is a cave, a castle or the arena of the kraken.</summary>
    public virtual bool IsBattleZone => Location.Instance is { BattleZone: true };

    /// <summary>Whether the loaded level belongs to the prologue.</summary>
    public virtual bool IsIntroScene => Location.Instance is { IntroScene: true };

    /// <summary>The mission on the task card.</summary>
    public virtual string? CurrentMission => MissionsManager.Instance?.CurrentMission?.Id;

    public virtual string? CurrentMissionLevel => MissionsManager.Instance?.CurrentMission?.LevelName;

    /// <summary>The higher this is, the more often an enemy drops shells, gold or equipment instead of coins.</summary>
    public virtual float Drop => HeroValues?.Drop.Value ?? 1;

    public virtual float DiamondDropChance => HeroValues?.DiamondDropChance.Value ?? 1;
    public virtual float ArtifactDrop => HeroValues?.ArtifactDrop.Value ?? 1;

    /// <summary>Apples grow back this many times as fast as usual.</summary>
    public virtual float Fruit => HeroValues?.Fruit.Value ?? 1;
    public virtual float Vegetable => HeroValues?.Vegetable.Value ?? 1;

    /// <summary>Null while the hero's values are not known.</summary>
    public virtual HeroStats? Hero => HeroValues is { } hero ? new HeroStats(hero.Health.Value, hero.AttackPower.Value, hero.HealthRestore.Value, hero.AttackCriticalChance.Value) : null;

    public virtual bool HasMission(string id) => MissionsManager.Instance?.GetMission(id) is not null;

    /// <summary>Seconds until the hero loses this backpack; null unless he has it for a limited time.</summary>
    public virtual float? GetBackpackOfferTime(BackpackType type) =>
        CharacterBackpackOfferController.Instance is { } offers && offers.HasActive(type) ? offers.GetOfferTime(type) : null;

    /// <summary>Shows on the inventory button how long the larger backpack stays.</summary>
    public virtual void ShowExtendedCapacity(float seconds) => UIInventoryButton.Instance?.ShowExtendedCapacity(seconds);

    public virtual void FillWithNewDailyShopItems(List<DailyShopItem> items, bool tryPredefined) => EquipmentManager.FillWithNewDailyShopItems(items, tryPredefined);

    public virtual void UpdateDailyShopItems(List<DailyShopItem> items) => EquipmentManager.UpdateDailyShopItems(items);

    /// <summary>Lets a chest with a golden tool jump out of what the hero strikes next, unless that is a crop. Usually this is left to chance.</summary>
    public virtual void ForceToolOffer() => OfferResource.ForceCreateTool = true;

    public virtual string GetText(string key) => LocalizationService.Instance.GetLocalizedString(key);

    /// <summary>The hero's values; null while the game starts, as his health is still 0 then.</summary>
    private static GameplayData? HeroValues => GameplayData.Instance is { Health.Value: > 0 } values ? values : null;

    /// <summary>The hero's values in a fight.</summary>
    public readonly record struct HeroStats(float Health, float AttackPower, float HealthRestore, float AttackCriticalChance);

    private sealed class Holder
    {
        public GameSurroundings Value { get; set; } = new();
    }
}
