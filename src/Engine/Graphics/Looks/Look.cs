namespace Tidemark.Engine;

/// <summary>Gives its level light, air and water. The newest one that is on counts.</summary>
public sealed class Look : Component
{
    [Authored(IsMain = true)] private LevelLook _look = null!;

    public LevelLook Level { get => _look; set => _look = value; }

    protected internal override void OnEnabled() => World.Graphics.Add(this);
    protected internal override void OnDisabled() => World.Graphics.Remove(this);
}
