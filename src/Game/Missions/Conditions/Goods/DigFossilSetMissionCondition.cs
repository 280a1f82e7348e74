namespace Tidemark.Game;

/// <summary>Asks for the fossils of a monument, unless it is on its way already.</summary>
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
