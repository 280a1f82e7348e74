namespace Tidemark.Game;

// How much a mine produces, and how much room it has.
public sealed partial class ResourceMine
{
    private const int DefaultLimit = 10;
    private const float SecondsPerMinute = 60;
    private const float SecondsPerHour = 3600;

    private BaseValueContainer? _joinedCapacity;

    private string PlacementId => ResourceStorage.PlacementId;

    private bool IsGemMine => _resourceType is >= ResourceType.Sapphire and <= ResourceType.Crystal;

    private GameSettings.SpecialMineSettings GemSettings => GameSettings.Instance.GetSpecialMineSettings(_resourceType)
        ?? throw new InvalidOperationException($"The settings do not know a mine for {_resourceType}.");

    private void JoinUpgrades()
    {
        if (IsGemMine)
        {
            var save = GameSaveData.Current;
            save.SpecialMineCapacity.SubscribeLevelChanged(_resourceType, OnCapacityLevelChanged);
            save.SpecialMineProduction.SubscribeLevelChanged(_resourceType, OnProductionLevelChanged);
            save.SpecialMineSpeed.SubscribeLevelChanged(_resourceType, OnSpeedLevelChanged);
            return;
        }
        _joinedCapacity = GameplayData.Instance?.GetCapacity(_resourceType);
        if (_joinedCapacity is null)
        {
            ResourceStorage.SetResourceLimit(DefaultLimit);
            return;
        }
        _joinedCapacity.Subscribe(OnCapacityChanged);
        _container.Multiplier = 1;
        var rate = GameSettings.Instance.GetResourceMineSettings(_resourceType)?.ResourcesPerMinute ?? 0;
        _container.Interval = rate > 0 ? SecondsPerMinute / rate : 0;
        CatchUp();
    }

    private void LeaveUpgrades()
    {
        _joinedCapacity?.Unsubscribe(OnCapacityChanged);
        var save = GameSaveData.Current;
        save.SpecialMineCapacity.UnsubscribeLevelChanged(_resourceType, OnCapacityLevelChanged);
        save.SpecialMineProduction.UnsubscribeLevelChanged(_resourceType, OnProductionLevelChanged);
        save.SpecialMineSpeed.UnsubscribeLevelChanged(_resourceType, OnSpeedLevelChanged);
    }

    private void OnCapacityChanged(float value) => ResourceStorage.SetResourceLimit((int)value);

    private void OnCapacityLevelChanged(int level)
    {
        CheckRoom();
        ResourceStorage.SetResourceLimit((int)GemSettings.CapacityLevels[level].Value);
    }

    // What the mine has produced before the upgrade is paid out first, at the old rate.
    private void OnProductionLevelChanged(int level)
    {
        CatchUp();
        _container.Multiplier = GemSettings.ProductionLevels[level].Value;
    }

    private void OnSpeedLevelChanged(int level)
    {
        CatchUp();
        _container.Interval = GemSettings.SpeedLevels[level].Value * SecondsPerHour;
    }
}
