namespace Tidemark.Game;

/// <summary>A button that finishes all missions of the loaded level and fills in the price of all its sites. It also gives all tools, skills and equipment if it has the controllers for them.</summary>
public sealed class UIGameProgressController : Component
{
    [Authored] private LoomButton _unlockAllButton = null!;
    [Authored] private UIUpgradeController? _upgradeController;
    [Authored] private UIInventoryController? _inventoryController;

    protected override void OnCreated() => _unlockAllButton.OnClick += UnlockAll;

    private void UnlockAll()
    {
        foreach (var mission in World.FindAll<Mission>())
            mission.ForceComplete();
        foreach (var site in IslandMissionsSet.Instance?.Receivers ?? [])
            site.Unlock();
        _upgradeController?.UnlockAll();
        if (_inventoryController is null)
            return;
        GameplayConsoleWindow.UnlockAllInventoryItems();
        GameSaveData.Current.EquipDefaultWeapon();
    }
}
