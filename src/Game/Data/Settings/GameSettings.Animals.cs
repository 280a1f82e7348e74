namespace Tidemark.Game;

public sealed partial class GameSettings
{
    [Authored] private AnimalSettings _animalSettings = new();
    [Authored] private FarmSettings _farmSettings = new();

    public float HuntSensivity => _animalSettings.HuntSensivity;

    /// <summary>Seconds until the next animal comes to a hunting place.</summary>
    public float WildAnimalRespawnTimeout => _animalSettings.WildAnimalRespawnTimeout;

    /// <summary>Seconds until a sheep or an alpaca can be shorn again.</summary>
    public int SheepGrowingTime => _farmSettings.SheepGrowingTime;

    public float AnimalCatchCooldownTime => _farmSettings.AnimalCatchCooldownTime;
    public bool AllowHoldingAnimalsModifySpeed => _farmSettings.AllowHoldingAnimalsModifySpeed;
    public int HoldingAnimalSpeedReductionPercent => _farmSettings.HoldingAnimalSpeedReductionPercent;

    public AnimalDescriptor? GetAnimalDescriptor(AIAnimalType type) => _animalSettings.Animals.Find(animal => animal.Type == type);
    public FarmDescriptor? GetFarmDescriptor(AIAnimalType type) => _farmSettings.FarmDescriptors.Find(farm => farm.Type == type);

    /// <param name="index">0 for the second animal that the player buys, 1 for the third. The first animal costs as much as the second.</param>
    public int GetAnimalPrice(AIAnimalType type, int index) =>
        GetFarmDescriptor(type)?.Prices is { Count: > 0 } prices ? prices[Math.Clamp(index, 0, prices.Count - 1)] : 0;

    public int GetMaxAnimalCount(AIAnimalType type) => GetFarmDescriptor(type)?.MaxCount ?? 0;

    public sealed class FarmDescriptor
    {
        [field: Authored] public AIAnimalType Type { get; private set; }

        /// <summary>Prices in coins. The first one holds for the first two animals that the player buys, the last one for all further animals.</summary>
        [field: Authored] public List<int> Prices { get; private set; } = [];

        [field: Authored] public int MaxCount { get; private set; } = 12;
    }

    private sealed class AnimalSettings
    {
        [field: Authored] public List<AnimalDescriptor> Animals { get; private set; } = [];
        [field: Authored] public float HuntSensivity { get; private set; } = 0.85f;
        [field: Authored] public float WildAnimalRespawnTimeout { get; private set; } = 30;
    }

    private sealed class FarmSettings
    {
        [field: Authored] public List<FarmDescriptor> FarmDescriptors { get; private set; } = [];
        [field: Authored] public bool AllowHoldingAnimalsModifySpeed { get; private set; }
        [field: Authored] public int HoldingAnimalSpeedReductionPercent { get; private set; } = 90;
        [field: Authored] public int SheepGrowingTime { get; private set; } = 10;
        [field: Authored] public float AnimalCatchCooldownTime { get; private set; } = 3;
    }
}
