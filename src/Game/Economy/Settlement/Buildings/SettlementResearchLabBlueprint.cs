namespace Tidemark.Game;

/// <summary>A blueprint that a laboratory sells.</summary>
public sealed class SettlementResearchLabBlueprint : Component
{
    /// <summary>The product whose picture and name the blueprint has.</summary>
    [field: Authored] public string ProductId { get; private set; } = "";

    /// <summary>The product that the player can build with the blueprint.</summary>
    [field: Authored(IsMain = true)] public string BlueprintToUnlock { get; private set; } = "";

    /// <summary>The mission that puts the blueprint on offer.</summary>
    [field: Authored(Names = typeof(MissionNames))] public string LockMissionId { get; private set; } = "";
}
