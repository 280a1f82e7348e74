namespace Tidemark.Game;

/// <summary>Shows one of several kinds of fish.</summary>
public sealed class FishSet : Component
{
    [Authored(IsMain = true)] private List<FishSetElement> _elements = [];

    public void Select(ResourceType type) => _elements.ForEach(element => element.Object.SetActive(element.ResourceType == type));
}
