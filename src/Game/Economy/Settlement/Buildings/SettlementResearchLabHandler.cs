namespace Tidemark.Game;

/// <summary>Lets a blueprint that the player has bought come down beside the hero, who picks it up.</summary>
public sealed class SettlementResearchLabHandler : Component
{
    private readonly HashSet<string> _researchableBlueprints = [];

    protected override void OnCreated() =>
        _researchableBlueprints.UnionWith(GetComponentsInChildren<UnlockableByResource>(includeInactive: true).Select(plan => plan.BlueprintToUnlock));

    protected override void OnEnabled() => GameSaveData.Current.BlueprintPurchased += OnBlueprintPurchased;
    protected override void OnDisabled() => GameSaveData.Current.BlueprintPurchased -= OnBlueprintPurchased;

    private void OnBlueprintPurchased(string id)
    {
        if (_researchableBlueprints.Contains(id) && Location.Instance?.PlayerCharacter is { } hero)
            BlueprintResource.Create(id, hero.Transform.Position);
    }
}
