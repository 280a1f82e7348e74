namespace Tidemark.Game;

/// <summary>A blueprint that a laboratory sells.</summary>
public sealed class SettlementResearchLabBlueprint : Component
{
    /// <summary>What it shows and how it is called.</summary>
    [field: Authored] public string ProductId { get; private set; } = "";

    /// <summary>What the player may build then.</summary>
    [field: Authored(IsMain = true)] public string BlueprintToUnlock { get; private set; } = "";

    /// <summary>The mission that puts it on offer.</summary>
    [field: Authored(Names = typeof(MissionNames))] public string LockMissionId { get; private set; } = "";
}
