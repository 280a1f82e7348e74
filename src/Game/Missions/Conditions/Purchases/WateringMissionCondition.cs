namespace Tidemark.Game;

/// <summary>Asks for a site that wants water: leads to the nearest pool until the backpack holds what is lacking, or no more.</summary>
public sealed class WateringMissionCondition : PurchaseMissionCondition
{
    private ResourceStorageContainer? _backpack;
    private Transform? _shown;

    public override Transform? GetCameraFocus(Transform? defaultTarget) => _shown = FindPool() ?? base.GetCameraFocus(defaultTarget);

    protected override void OnInitialize()
    {
        _backpack = Save.Backpack;
        _backpack.ResourceUpdated += OnResourceUpdated;
        base.OnInitialize();
    }

    protected override void OnDeInitialize()
    {
        _backpack?.ResourceUpdated -= OnResourceUpdated;
        _backpack = null;
        base.OnDeInitialize();
    }

    private Transform? FindPool() =>
        ResourceReceiver is { } site && site.GetLeftAmount(ResourceType.Water) > Save.GetResource(ResourceStorage.PlayerStorageName, ResourceType.Water)
            && MissionsManager.CountRoom(ResourceType.Water) > 0
            ? Nearest.Source(ResourceType.Water, _shown) : null;

    private void OnResourceUpdated(ResourceType type, int amount, int previousAmount, string placement)
    {
        if (!WasPerformed && _shown.IsAlive() && (FindPool() ?? base.GetCameraFocus(null)) != _shown)
            UpdateHintArrow();
    }
}
