namespace Tidemark.Game;

/// <summary>Marks a place for tools that show levels. In the game it is removed at once.</summary>
public sealed class SphereGizmo : Component
{
    [Authored] private float _size = 0.1f;
    [Authored] private Color _color = new(1, 0, 1);

    public float Size => _size;
    public Color Color => _color;

    protected override void OnCreated() => World.Destroy(this);
}
