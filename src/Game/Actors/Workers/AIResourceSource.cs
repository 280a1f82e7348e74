namespace Tidemark.Game;

/// <summary>A place beside a tree or a rock where somebody works.</summary>
public sealed class AIResourceSource : MultiInstanceBehaviour<AIResourceSource>
{
    [Authored(IsMain = true)] private ResourceEmitter _resourceEmitter = null!;

    public ResourceType ResourceType => _resourceEmitter.ResourceType;
}
