namespace Tidemark.Game;

/// <summary>Where goods of a type land at a site. The type None stands for all others.</summary>
public sealed class ResourceReceivePose
{
    [field: Authored] public ResourceType ResourceType { get; private set; } = ResourceType.None;
    [field: Authored(IsMain = true)] public Transform Pose { get; private set; } = null!;
}
