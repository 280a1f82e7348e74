namespace Tidemark.Game;

/// <summary>The middle of the picture mostly stays in this box.</summary>
public sealed class CameraBound : Component
{
    [Authored(IsMain = true)] private BoxCollider? _boxCollider;

    public Bounds Bounds => (_boxCollider ??= GetComponent<BoxCollider>() ?? throw new InvalidOperationException($"'{SceneObject.Path}' has no box.")).Bounds;

    protected override void OnCreated() => GameplayCamera.Instance?.CameraBound = this;
}
