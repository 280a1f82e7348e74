namespace Tidemark.Game;

/// <summary>Decides what may be chosen in a grid of resources.</summary>
public interface InventoryElementHandler
{
    void ElementWasChosen(ResourceType resourceType, bool chosen);
    bool ElementCanBeChosen(ResourceType resourceType);
}
