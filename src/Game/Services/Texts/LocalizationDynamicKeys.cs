namespace Tidemark.Game;

/// <summary>Keys of labels that change while they are seen.</summary>
public sealed class LocalizationDynamicKeys : ScriptableSingleton<LocalizationDynamicKeys>
{
    [field: Authored] public string MoveToContainerKey { get; private set; } = "";
    [field: Authored] public string MoveToInventroyKey { get; private set; } = "";
    [field: Authored] public string EquipKey { get; private set; } = "";
    [field: Authored] public string UnEquipKey { get; private set; } = "";
    [field: Authored] public string OkKey { get; private set; } = "";
    [field: Authored] public string NewKey { get; private set; } = "";
    [field: Authored] public string InfoKey { get; private set; } = "";
    [field: Authored] public string SellItemsKey { get; private set; } = "";
    [field: Authored] public string BlackMarketKey { get; private set; } = "";
}
