namespace Tidemark.Game;

public sealed partial class GameSettings
{
    [Authored] private SettlementSettings _settlementSettings = new();

    /// <summary>How many workers of a settlement may have the same job. A gem mine takes only one.</summary>
    public int SettlementSameWorkersMaxCount => _settlementSettings.SettlementSameWorkersMaxCount;

    /// <summary>The monuments that the museum can put together, in the order of its screen.</summary>
    public IReadOnlyList<MonumentBlueprintDescription> MonumentBlueprintDescriptions => _settlementSettings.MonumentBlueprintDescriptions;

    private sealed class SettlementSettings
    {
        [field: Authored] public int SettlementSameWorkersMaxCount { get; private set; } = 3;
        [field: Authored] public List<MonumentBlueprintDescription> MonumentBlueprintDescriptions { get; private set; } = [];
    }
}
