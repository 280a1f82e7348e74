namespace Tidemark.Game;

/// <summary>The middle of the picture stays in this box, except to keep the hero in sight or to show something. A level has at most one.</summary>
public sealed class CameraBound : Component
{
    [Authored(IsMain = true)] private BoxCollider? _boxCollider;

    public Bounds Bounds => (_boxCollider ??= GetComponent<BoxCollider>() ?? throw new InvalidOperationException($"'{SceneObject.Path}' has no box.")).Bounds;

    protected override void OnCreated() => GameplayCamera.Instance?.CameraBound = this;
}
