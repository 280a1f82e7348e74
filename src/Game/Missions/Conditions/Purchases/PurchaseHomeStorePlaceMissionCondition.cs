namespace Tidemark.Game;

/// <summary>Asks for one of the places where furniture is sold.</summary>
public sealed class PurchaseHomeStorePlaceMissionCondition : WatchingMissionCondition
{
    [Authored(IsMain = true, Names = typeof(EntityNames))] private List<string> _productIds = [];

    protected override bool IsDone => _productIds.Count == 0 || _productIds.Exists(Save.IsProductPurchased);

    public void PerformCondition() => CurrentValue = 1;
}
