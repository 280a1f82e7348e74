namespace Tidemark.Game;

/// <summary>Asks for the fossils of a monument, unless the player has its plan or has built it already.</summary>
public sealed class DigFossilSetMissionCondition : DigResourceSetMissionCondition
{
    protected override void OnInitialize()
    {
        base.OnInitialize();
        if (Link?.GetInteractableComponent<LimitedResourceReceiver>() is { } site
            && (site.IsFull || site.BlueprintRequired && Save.IsProductBlueprintPurchased(site.ProductId)))
        {
            ForceComplete();
        }
    }
}
