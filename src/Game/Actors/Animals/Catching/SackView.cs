namespace Tidemark.Game;

/// <summary>A place for an animal in the hero's sack, with a figure for each kind that may sit there.</summary>
public sealed class SackView : Component
{
    [Authored(IsMain = true)] private List<Container> _containers = [];

    /// <param name="value">Whether an animal sits there.</param>
    public void SetActive(bool value, ResourceType type)
    {
        SceneObject.SetActive(value);
        foreach (var container in _containers)
            container.Object.SetActive(container.Type == type);
    }

    public sealed class Container
    {
        [field: Authored] public SceneObject Object { get; private set; } = null!;
        [field: Authored] public ResourceType Type { get; private set; }
    }
}
