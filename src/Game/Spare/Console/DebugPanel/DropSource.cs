using System.Numerics;

namespace Tidemark.Game;

/// <summary>For testers: drops pickups where this object stands.</summary>
public sealed class DropSource : Component
{
    public const string Placement = "editor_drop_button";

    private Vector3 Place => Transform.Position;

    public void DropItem(string id) => InventoryResource.Create(id, Place, Placement);
    public void DropXP(int value) => XPResource.Create(value, Place);
    public void DropHealth() => HealthResource.Create(Place);
    public void DropBlueprint(string product) => BlueprintResource.Create(product, Place);
    public void DropFromHole() => FossilResourceHoleDropController.Instance?.DropContents(Place, Placement);

    /// <param name="type">The name of a tool.</param>
    public void DropToolOffer(string type)
    {
        if (Enum.TryParse<UpgradeType>(type, out var tool))
            OfferResource.Create(OfferResourceType.Tool, tool, Place, Placement);
    }

    /// <param name="type">The name of the goods.</param>
    public void DropResource(string type)
    {
        if (Enum.TryParse<ResourceType>(type, out var goods))
            Resource.Create(goods, Place, 1, ResourceBehaviourType.DontDestroy, Placement);
    }
}
