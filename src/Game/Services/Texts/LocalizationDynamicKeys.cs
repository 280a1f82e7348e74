namespace Tidemark.Game;

/// <summary>The keys of some texts that code puts on a label, such as "Equip".</summary>
public sealed class LocalizationDynamicKeys : ScriptableSingleton<LocalizationDynamicKeys>
{
    [field: Authored(Names = typeof(TextNames))] public string MoveToContainerKey { get; private set; } = "";
    [field: Authored(Names = typeof(TextNames))] public string MoveToInventroyKey { get; private set; } = "";
    [field: Authored(Names = typeof(TextNames))] public string EquipKey { get; private set; } = "";
    [field: Authored(Names = typeof(TextNames))] public string UnEquipKey { get; private set; } = "";
    [field: Authored(Names = typeof(TextNames))] public string OkKey { get; private set; } = "";
    [field: Authored(Names = typeof(TextNames))] public string NewKey { get; private set; } = "";
    [field: Authored(Names = typeof(TextNames))] public string InfoKey { get; private set; } = "";
    [field: Authored(Names = typeof(TextNames))] public string SellItemsKey { get; private set; } = "";
    [field: Authored(Names = typeof(TextNames))] public string BlackMarketKey { get; private set; } = "";
}
