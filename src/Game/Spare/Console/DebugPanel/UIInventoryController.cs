namespace Tidemark.Game;

/// <summary>For testers: gives the player equipment.</summary>
public sealed class UIInventoryController : Component
{
    [Authored] private Dropdown _inventorySelector = null!;
    [Authored] private LoomButton _getItemButton = null!;
    [Authored] private LoomButton _getAllItemsButton = null!;

    protected override void OnCreated()
    {
        _inventorySelector.Options.Clear();
        _inventorySelector.Options.AddRange(GameSettings.Instance.GetInventoryItemDescriptors().Select(item => item.Id));
        _inventorySelector.Refresh();
        _getItemButton.OnClick += () => GameplayConsoleWindow.AddAllRaritiesOf(_inventorySelector.Options[_inventorySelector.Value]);
        _getAllItemsButton.OnClick += GameplayConsoleWindow.UnlockAllInventoryItems;
    }
}
