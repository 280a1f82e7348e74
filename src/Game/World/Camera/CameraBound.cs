namespace Tidemark.Game;

/// <summary>While the camera follows the hero, the middle of the picture stays inside this box. The camera goes farther only to keep the hero in the picture.</summary>
public sealed class CameraBound : Component
{
    [Authored(IsMain = true)] private BoxCollider? _boxCollider;

    public Bounds Bounds => (_boxCollider ??= GetComponent<BoxCollider>() ?? throw new InvalidOperationException($"'{SceneObject.Path}' has no box.")).Bounds;

    protected override void OnCreated() => GameplayCamera.Instance?.CameraBound = this;
}
