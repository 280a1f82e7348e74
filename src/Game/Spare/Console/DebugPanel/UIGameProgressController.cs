namespace Tidemark.Game;

/// <summary>For testers: finishes the level's missions and fills its building sites with the goods that they need.</summary>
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
