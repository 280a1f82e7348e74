namespace Tidemark.Game;

/// <summary>The object that a <see cref="FishSet"/> shows for one kind of fish.</summary>
public sealed class FishSetElement
{
    [field: Authored] public ResourceType ResourceType { get; private set; }
    [field: Authored] public SceneObject Object { get; private set; } = null!;
}
